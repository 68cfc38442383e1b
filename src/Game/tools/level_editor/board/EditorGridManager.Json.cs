namespace ClientCore;

// Ground and pieces in the level.
public sealed partial class EditorGridManager
{
    public override void updateToJson() => updateEntryFloorToJson();

    public override void refreshFromJson() => refreshGrids();

    /// <summary>Where there is no ground, the level keeps what it says.</summary>
    public void updateEntryFloorToJson()
    {
        foreach (var grid in grids)
            for (int layer = 0; layer < EditorLayer.Floor && grid.enable; layer++)
                grid.updateLevelJson(layer, grid.getPieceForLayer(layer));
        main.module<EditorSectionManager>().grid = string.Concat(grids.Select(grid => grid.enable ? '1' : '0'));
    }

    public void refreshGrids()
    {
        var page = main.module<EditorSectionManager>();
        foreach (var grid in grids)
        {
            for (int layer = 0; layer < EditorLayer.Floor; layer++)
            {
                int id = page.piece[layer].row[grid.y].col[grid.x];
                grid.setPieceForLayer(layer, id, Common.getPiecePrefabNameByID(id));
            }
            grid.setFloorEnable(page.grid[grid.y * Size + grid.x] == '1');
        }
    }

    /// <summary>How many obstacles of that name the level has: those of other pages are none.</summary>
    public int countObstacles(string name)
    {
        updateEntryFloorToJson();
        return LevelRules.Count(main.level, name);
    }
}

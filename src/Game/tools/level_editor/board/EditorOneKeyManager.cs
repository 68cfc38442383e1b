namespace ClientCore;

/// <summary>Empties the board of one kind of thing, or of all, in one step.</summary>
public sealed class EditorOneKeyManager : EditorModuleBase
{
    private readonly EditorGridManager gridManager;

    public EditorOneKeyManager(EditorMain main) : base(main)
    {
        gridManager = main.module<EditorGridManager>();
        addTitle("一键清理", 90, 60, Vector2.Zero);
        (string Text, string Hint, Action Click)[] tools =
        [
            ("棋子", "Take all fruit and obstacles away", clearPieces),
            ("底格", "Ground everywhere", clearFloors),
            ("传送门", "Remove all portals", clearPortals),
            ("入口", "Let fruit in along the top row only", clearEntry),
            ("埋藏物", "Remove all that is buried", clearHiddens),
            ("传动带", "Remove all conveyors", clearConveyor),
        ];
        for (int i = 0; i < tools.Length; i++)
        {
            Action clear = tools[i].Click;
            addButton(tools[i].Text, tools[i].Hint, 60 + 80 * i, 20, Vector2.Zero, () =>
            {
                clear();
                main.hints.tell("Ctrl+Z takes it back");
            });
        }
    }

    public void clearPieces()
    {
        foreach (var grid in gridManager.grids)
            for (int layer = 0; layer < EditorLayer.Floor; layer++) grid.setPieceForLayer(layer, 0, "");
    }

    public void clearFloors()
    {
        foreach (var grid in gridManager.grids) grid.setFloorEnable(true);
        gridManager.refreshMarks();
    }

    public void clearAllEntry()
    {
        foreach (var grid in gridManager.grids)
            if (grid.isEntry()) grid.togglePort();
    }

    /// <summary>Fruit comes in along the top row alone.</summary>
    public void clearEntry()
    {
        clearAllEntry();
        for (int x = 0; x < EditorGridManager.Size; x++)
            if (gridManager.m_grids[x, EditorGridManager.Size - 1] is { enable: true } top) top.togglePort();
    }

    public void clearPortals() => main.module<EditorPortalManager>().removeAllPortal();

    public void clearHiddens()
    {
        main.module<EditorHiddenManager>().removeAllHiddens();
        main.module<EditorLayerManager>().reselectLayer();
    }

    public void clearConveyor()
    {
        main.module<EditorConveyorManager>().removeAllConveyor();
        main.module<EditorLayerManager>().reselectLayer();
    }

    /// <summary>An empty board with ground everywhere, into which nothing comes.</summary>
    public void clearAll()
    {
        clearPieces();
        clearFloors();
        clearAllEntry();
        clearPortals();
        clearHiddens();
        clearConveyor();
    }
}

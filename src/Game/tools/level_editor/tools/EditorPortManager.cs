/*
 * Registers the entry tools with the palette and the board, and carries entries between the cells
 * and the level. The cells themselves hold the entries; nothing is kept here but the two list
 * modules. Their base constructor ties the "_set" and "_edit" names to actions, so those names
 * must match the ones registered for the palette.
 */
namespace ClientCore;

/// <summary>The cells through which fruit comes in, and what comes.</summary>
public sealed class EditorPortManager : EditorModuleBase
{
    /// <summary>The two lists that an entry may have.</summary>
    public readonly EditorModuleManager moduleManager = new();

    public EditorPortManager(EditorMain main) : base(main)
    {
        var palette = main.module<EditorPieceManager>();
        palette.registerPiece("entry", EditorLayer.Entry, "_toggle", "_custom_set", "_custom_edit", "_tap_set", "_tap_edit");
        palette.registerPieceNames("entry_toggle", "入口开关", "Let fruit in here, or no longer");
        palette.registerPieceNames("entry_custom_set", "自定义设置", "Make a list, then click the cells that get it");
        palette.registerPieceNames("entry_custom_edit", "自定义编辑", "Change the list of a cell");
        palette.registerPieceNames("entry_tap_set", "水龙头设置", "Make a tap, then click its cells");
        palette.registerPieceNames("entry_tap_edit", "水龙头编辑", "Change a tap");
        main.module<EditorGridManager>().registerBlockFunction("entry_toggle",
            grid => { if (isFree(grid, false) && Pointer.TakeTap()) grid.togglePort(); });
        moduleManager.AddModule(new EditorPortCustom(main));
        moduleManager.AddModule(new EditorPortTap(main));
    }

    /// <summary>
    /// The row comes first in the stored place: a cell with x = 2 and y = 5 is written as [5, 2].
    /// </summary>
    public override void updateToJson() =>
        main.level.portType = [.. main.module<EditorGridManager>().grids.Where(grid => grid.isEntry())
            .Select(grid =>
                new EditorModelPort { postion = [grid.y, grid.x], type = grid.portType.type, pieces = grid.portType.pieces })];

    public override void refreshFromJson()
    {
        // Swaps the pair back, since m_grids is indexed by x and then y.
        foreach (var port in main.level.portType)
            main.module<EditorGridManager>().m_grids[port.postion[1], port.postion[0]].setPort(port.type, port.pieces);
    }
}

/*
 * Offers a row of buttons that each clear one kind of thing from the board. A press first asks the
 * tool's check whether anything would be lost; if so a popup asks before the clearing runs,
 * otherwise it runs at once. Pieces, ground and entries are changed through the cells, while
 * portals, buried things and conveyors are left to their own modules.
 */
namespace ClientCore;

/// <summary>Empties the board of one kind of thing, or of all, in one step.</summary>
public sealed class EditorOneKeyManager : EditorModuleBase
{
    private readonly EditorGridManager _gridManager;

    public EditorOneKeyManager(EditorMain main) : base(main)
    {
        _gridManager = main.module<EditorGridManager>();
        addTitle("一键清理", "Clear the whole board of one kind of thing", 90, 60, Vector2.Zero);
        (string Text, string Hint, Func<bool> Costs, Action Clear)[] tools =
        [
            ("棋子", "Take all fruit and obstacles away", hasPieces, clearPieces),
            ("底格", "Ground everywhere", () => _gridManager.grids.Any(grid => !grid.enable), clearFloors),
            ("传送门", "Remove all portals", () => has<EditorPortalManager>(level => level.portal.Count), clearPortals),
            ("入口", "Let fruit in along the highest row only", hasOwnEntries, clearEntry),
            ("埋藏物", "Remove all that is buried", () => has<EditorHiddenManager>(level => level.hidden.Count), clearHiddens),
            ("传动带", "Remove all conveyors", () => has<EditorConveyorManager>(level => level.conveyor.Count), clearConveyor),
        ];
        for (int i = 0; i < tools.Length; i++)
        {
            // Declared inside the loop, so that each button's handler keeps its own check and
            // action.
            var (text, hint, costs, clear) = tools[i];
            addButton(text, hint, 60 + 80 * i, 20, Vector2.Zero, () =>
            {
                if (costs()) ask(hint, clear);
                else clear();
            });
        }
    }

    /// <summary>What goes here may be the work of an hour.</summary>
    private void ask(string what, Action clear)
    {
        var asked = new EditorPopup(main, 400, 150);
        asked.text($"{what}? There is no undo.", 30);
        asked.button("清理", what, -140, -35, clear);
        asked.button("取消", "Leave the board as it is", 140, -35);
    }

    private bool hasPieces() => _gridManager.grids.Any(grid => grid.pieces[..EditorLayer.Floor].Any(id => id != 0));

    // Entries that this button would not make itself.
    private bool hasOwnEntries() =>
        _gridManager.grids.Any(grid => grid.isEntry() && (grid.y != top || grid.portType.type != EditorGrid.Plain));

    // The highest row with ground.
    private int top => _gridManager.grids.LastOrDefault(grid => grid.enable)?.y ?? 0;

    // What is only begun counts, too.
    private bool has<T>(Func<EditorModelLevel, int> count) where T : EditorModuleBase
    {
        var module = main.module<T>();
        // Brings the level up to date before count reads it, or a thing put on the board since the
        // last update could be cleared without a question.
        module.updateToJson();
        return module.begun != "" || count(main.level) > 0;
    }

    public void clearPieces()
    {
        foreach (var grid in _gridManager.grids)
            for (int layer = 0; layer < EditorLayer.Floor; layer++) grid.setPieceForLayer(layer, 0, "");
    }

    public void clearFloors()
    {
        // Ground comes back bare where there was a hole, since closing a cell has emptied its
        // layers; cells that had ground keep their pieces.
        foreach (var grid in _gridManager.grids) grid.setFloorEnable(true);
        // A hole also wipes the pictures of the marks, though entries, portals and the rest may
        // still be held by the cell or their modules; this draws them again.
        _gridManager.refreshMarks();
    }

    public void clearAllEntry()
    {
        // togglePort would open a closed cell, so only open entries may be passed to it.
        foreach (var grid in _gridManager.grids)
            if (grid.isEntry()) grid.togglePort();
    }

    /// <summary>Fruit comes in along the highest row with ground alone.</summary>
    public void clearEntry()
    {
        // Needed first because togglePort flips: an entry still open in the top row would be
        // closed below instead of becoming a plain one.
        clearAllEntry();
        // With holes all along row 8 and some ground in row 7, top is 7 and only its cells with
        // ground open. Without any ground top is 0, and the test of enable lets nothing open.
        foreach (var grid in _gridManager.grids)
            if (grid.y == top && grid.enable) grid.togglePort();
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
        // Runs without the questions of the buttons, so a caller has to ask beforehand. Pieces and
        // holes go from the page that is shown only.
        clearPieces();
        clearFloors();
        clearAllEntry();
        clearPortals();
        clearHiddens();
        clearConveyor();
    }
}

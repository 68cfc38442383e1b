namespace ClientCore;

/// <summary>Conveyors: the fruit on their cells moves on by one cell a turn, from the last one to the first.</summary>
public sealed class EditorConveyorManager : EditorModuleBase
{
    private readonly List<EditorModelConveyorItem> _conveyors = [];
    /// <summary>The cells of the belt that is being laid.</summary>
    private readonly List<EditorModelPoint> _list = [];

    public EditorConveyorManager(EditorMain main) : base(main)
    {
        var palette = main.module<EditorPieceManager>();
        palette.registerPiece("conveyor", EditorLayer.Conveyor, "_start", "_end", "_remove");
        palette.registerPieceNames("conveyor_start", "传送带开始", "Click cells in the order in which the fruit travels");
        palette.registerPieceNames("conveyor_end", "传送带结束", "Close the belt");
        palette.registerPieceNames("conveyor_remove", "传送带删除", "Remove a belt");
        palette.registerClickFunction("conveyor_end", () => { if (endConveyor()) showEndPopup(); });
        var board = main.module<EditorGridManager>();
        board.registerBlockFunction("conveyor_start", setConveyor);
        board.registerBlockFunction("conveyor_remove", removeConveyor);
    }

    /// <summary>Takes the cell into the belt that is being laid.</summary>
    public void setConveyor(EditorGrid grid)
    {
        if (!isFree(grid, grid.isConveyor)) return;
        _list.Add(new(grid.x, grid.y));
        showConveyors();
    }

    private static void setConveyorForGrid(EditorGrid grid, bool isRemove)
    {
        grid.isConveyor = !isRemove;
        grid.setPieceForLayer(EditorLayer.Conveyor, 0, isRemove ? "" : "moveup_up");
    }

    /// <summary>Closes the belt, if the game can play it: it may jump, but not into its last cell.</summary>
    public bool endConveyor()
    {
        if (_list.Count < 2) main.hints.warn("A belt needs two cells");
        else if (Math.Abs(_list[^1].x - _list[^2].x) + Math.Abs(_list[^1].y - _list[^2].y) != 1)
            main.hints.warn("The last two cells of a belt are neighbours");
        else
        {
            _conveyors.Add(new() { list = [.. _list] });
            _list.Clear();
            return true;
        }
        return false;
    }

    private void showEndPopup() => new EditorPopup(main, 200, 150).button("OK!", "The belt is closed", 0, 0);

    /// <summary>Removes the belt that leads over the cell, also one that is still being laid.</summary>
    public void removeConveyor(EditorGrid grid)
    {
        if (_list.Exists(isHere)) _list.Clear();
        else if (_conveyors.Find(belt => belt.list.Exists(isHere)) is { } found) _conveyors.Remove(found);
        else return;
        showConveyors();

        bool isHere(EditorModelPoint point) => point.x == grid.x && point.y == grid.y;
    }

    public void removeAllConveyor()
    {
        _conveyors.Clear();
        _list.Clear();
        showConveyors();
    }

    public override string begun => _list.Count > 0 ? "传送带: a belt is still open, 传送带结束 closes it" : "";

    public override void updateToJson() => main.level.conveyor = [.. _conveyors];

    public override void refreshFromJson()
    {
        _conveyors.Clear();
        _conveyors.AddRange(main.level.conveyor);
        showConveyors();
    }

    public void showConveyors()
    {
        var board = main.module<EditorGridManager>();
        foreach (var grid in board.grids) setConveyorForGrid(grid, true);
        foreach (var belt in _conveyors.Select(belt => belt.list).Append(_list))
            foreach (var (i, point) in belt.Index())
            {
                var grid = board.m_grids[point.x, point.y];
                setConveyorForGrid(grid, false);
                grid.getBlockForLayer(EditorLayer.Conveyor).getTransform().Angle = angleOf(belt, i);
            }
    }

    /// <summary>The arrow of a cell leads to the next one; before a jump it goes on as the fruit came.</summary>
    private static float angleOf(List<EditorModelPoint> belt, int i)
    {
        EditorModelPoint before = belt[(i + belt.Count - 1) % belt.Count], next = belt[(i + 1) % belt.Count];
        return angle(belt[i], next) ?? angle(before, belt[i]) ?? 0;

        static float? angle(EditorModelPoint from, EditorModelPoint to) => (to.x - from.x, to.y - from.y) switch
        {
            (0, 1) => 0,
            (-1, 0) => 90,
            (0, -1) => 180,
            (1, 0) => 270,
            _ => null,
        };
    }
}

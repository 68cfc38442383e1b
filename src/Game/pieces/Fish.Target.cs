namespace ClientCore;

/// <summary>Where a fish jumps: to covers and obstacles first, then to what the level asks for, then anywhere.</summary>
public partial class Fish
{
    protected Grid targetGrid = null!;

    private Grid chooseTarget()
    {
        var board = GridManager.Instance();
        var wanted = board.targetManager.getFishTargets();
        List<Grid> covers = [], obstacles = [], floors = [], wishes = [], others = [];

        // What matches together with the fish is gone before it lands.
        var leaving = board.m_match.getElemList().SelectMany(group => group).ToHashSet();
        foreach (var grid in board.Columns())
        {
            if (grid == getGrid() || !grid.enabled || grid.getHighestPiece() is not { isCrushing: false } piece) continue;
            if (leaving.Contains(new(grid.x, grid.y))) continue;
            if (board.weeklyMatch is WeeklyMatchNewyear)
            {
                if (grid.middlePiece is ZsFirework { isPrefired: true }) covers.Add(grid);
            }
            else if (piece.isObstacle)
            {
                if (piece.layer == "top") covers.Add(grid);
                else if (piece.name != "collect") obstacles.Add(grid);
            }
            else if (grid.bottomPiece is { drawsFish: true } floor)
            {
                floors.Add(grid);
                if (wanted.Contains(floor.name)) wishes.Add(grid);
            }
            else (piece.name == "normal" && wanted.Contains(piece.pieceColor!) ? wishes : others).Add(grid);

            if (wanted.Contains(piece.name)) wishes.Add(grid);
            if (grid.jamPiece != null && wanted.Contains("jam")) wishes.Add(grid);
            if (haveStream != -1 && wanted.Contains("stream")) addForHoney(grid, covers, wishes);
            if (piece.name == "collect" && below(grid) is { } way) wishes.Add(way);
        }
        return draw(covers) ?? draw(obstacles) ?? draw(floors) ?? draw(wishes) ?? draw(others) ?? getGrid();
    }

    private static void addForHoney(Grid grid, List<Grid> covers, List<Grid> wishes)
    {
        var board = GridManager.Instance();
        int stream = grid.haveStream();
        if (stream == -1) wishes.Add(grid);
        else if (board.level.m_TargetType == TARGET_TYPE.BATTLE && stream != board.default_stream) covers.Add(grid);
    }

    /// <summary>The cell through which a collect piece would fall on.</summary>
    private Grid? below(Grid grid)
    {
        var board = GridManager.Instance();
        var cell = board.getGrid(grid.x, grid.y - 1);
        if (cell == getGrid()) cell = board.getGrid(grid.x, grid.y - 2);
        return cell?.getHighestPiece() is { name: not "collect" } ? cell : null;
    }

    /// <summary>One of the cells to which no other fish flies.</summary>
    private static Grid? draw(List<Grid> grids)
    {
        while (grids.Count > 0)
        {
            int index = ToolsFunctions.GetRandom(0, grids.Count);
            if (grids[index].fishCount == 0) return grids[index];
            grids.RemoveAt(index);
        }
        return null;
    }
}

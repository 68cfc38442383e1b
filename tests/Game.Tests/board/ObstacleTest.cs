namespace GameTests;

/// <summary>A small board on which three purple fruits of row 7 match with one swap; nothing falls in.</summary>
public abstract class ObstacleTest : BoardTest
{
    /// <summary>The match fills columns 0 to 2 of row 7; column 3 stands beside it.</summary>
    protected static EditorModelLevel Ready(params string[] below)
    {
        var level = Draw(["gpgr", "pypg", .. below]);
        level.portType.Clear();
        return level;
    }

    /// <summary>Puts an obstacle into its layer of the level.</summary>
    protected static void Put(EditorModelLevel level, string name, int x, int y)
    {
        var row = RowOf(name);
        level.piece[row.m_ObstacleLayer].row[y].col[x] = row.m_ID;
    }

    protected static TableObstacle RowOf(string name) =>
        TableDB.Singleton.ObstacleTable.Rows.First(row => row.m_ObstaclePath == name);

    /// <summary>Starts the level and plays the match.</summary>
    protected void PlayMatch(EditorModelLevel level)
    {
        Start(level);
        Settle();
        Swap(1, 8, 0, -1);
    }

    /// <summary>The obstacles of a cell with their hit points.</summary>
    protected static string Obstacles(int x, int y)
    {
        var grid = Board.m_grids[x, y];
        BasePiece?[] slots = [grid.topPiece, grid.middlePiece, grid.bottomPiece, grid.jamPiece];
        return string.Join(' ', slots.OfType<BaseObstacle>().Select(piece => $"{piece.name} {piece.hp}"));
    }
}

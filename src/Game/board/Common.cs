namespace ClientCore;

/// <summary>What every part of the board needs: places, names, colours and ids of pieces.</summary>
public static partial class Common
{
    private static HashSet<string> _obstacles = [];

    static Common() => Singletons.OnReset(() => _obstacles = []);

    /// <summary>Where the piece of a cell stands in the world.</summary>
    public static Vector3 getPiecePosition(int x, int y) =>
        new Vector3((x - 4) * Constants.gap, (y - 5) * Constants.gap - 0.4f, 0) + Constants.boardOffset;

    /// <summary>Where the tile of a cell stands: behind its piece.</summary>
    public static Vector3 getGridPosition(int x, int y) => getPiecePosition(x, y) with { Z = Constants.boardOffset.Z + 1 };

    /// <summary>Where a portal shows its mark: at the lower edge of its entrance, at the upper edge of its exit.</summary>
    public static Vector3 getPortalPosition(Vector2 pos, bool isEntry)
    {
        float edge = Constants.gap * 0.5f + 0.06f;
        return getGridPosition((int)pos.X, (int)pos.Y) + (isEntry ? new Vector3(0, -edge, 0.1f) : new Vector3(0, edge, -1.1f));
    }

    /// <summary>The place moved a tenth of a cell in one direction.</summary>
    public static Vector3 getShockedPositionByDirection(Vector3 position, string direction)
    {
        var step = getPosByDirection(0, 0, direction);
        return position + new Vector3(step.x, step.y, 0) * (Constants.gap / 10);
    }

    /// <summary>The neighbour cell to the left, right, up or down.</summary>
    public static Point getPosByDirection(int x, int y, string direction) => direction switch
    {
        "left" => new(x - 1, y),
        "right" => new(x + 1, y),
        "up" => new(x, y + 1),
        "down" => new(x, y - 1),
        _ => new(x, y),
    };

    /// <summary>Where an event travels: "left", "up", or both as "left,up"; nowhere for the same cell.</summary>
    public static string getEventDirection(Cell from, Cell to)
    {
        string across = from.x > to.x ? "left" : from.x < to.x ? "right" : "";
        string along = from.y > to.y ? "down" : from.y < to.y ? "up" : "";
        return across != "" && along != "" ? $"{across},{along}" : across + along;
    }

    public static string getPieceColorByType(int type) => Constants.normal_colors[type - 1];

    /// <summary>1 to 6 for a colour, 7 for "random", 0 for any other name.</summary>
    public static int getPieceTypeByColor(string? color) => Array.IndexOf(Constants.normal_colors_map, color) + 1;

    public static bool isStringAColor(string name) => Constants.normal_colors_map.Contains(name);
    public static bool isStringASpecial(string name) => Constants.special_pieces.Contains(name);

    /// <summary>Is that a name in the table of obstacles, or the first part of one?</summary>
    public static bool isStringAObstacle(string name)
    {
        if (_obstacles.Count == 0) _obstacles = namesOfObstacles();
        return _obstacles.Contains(name);
    }

    private static HashSet<string> namesOfObstacles() =>
        [.. TableDB.Singleton.ObstacleTable.Rows.SelectMany(row =>
            new[] { row.m_ObstacleName, row.m_ObstaclePath.Split('_')[0] })];

    /// <summary>The name from which the factory makes the piece of an id; empty for an unknown one.</summary>
    public static string getPiecePrefabNameByID(int id) =>
        TableDB.Singleton.ObstacleTable.Find(id)?.m_ObstaclePath ?? TableDB.Singleton.PieceTable.Find(id)?.m_PiecePrefab ?? "";

    /// <summary>The name by which goals call the piece of an id; empty for an unknown one.</summary>
    public static string getPieceNameByID(int id) =>
        TableDB.Singleton.ObstacleTable.Find(id)?.m_ObstacleName ?? TableDB.Singleton.PieceTable.Find(id)?.m_PieceName ?? "";

    /// <summary>The first piece that goals call so: it stands for all of them, however strong or special.</summary>
    public static int getKindByID(int id)
    {
        string name = getPieceNameByID(id);
        return TableDB.Singleton.ObstacleTable.Find(row => row.m_ObstacleName == name)?.m_ID
            ?? TableDB.Singleton.PieceTable.Find(row => row.m_PieceName == name)?.m_ID ?? id;
    }

    /// <summary>The food that a piece becomes when it is fed to an animal; -1 for an unknown one.</summary>
    public static int getFoodAwardItemIDByID(int id)
    {
        if (TableDB.Singleton.PieceTable.ContainsRow(id)) return TableDB.Singleton.PieceTable[id].m_FoodAwardItemID;
        if (TableDB.Singleton.ObstacleTable.ContainsRow(id)) return TableDB.Singleton.ObstacleTable[id].m_FoodAwardItemID;
        ToolsFunctions.LogError($"getPieceNoShadowNameByID error pieceID:{id}");
        return -1;
    }

    /// <summary>Puts the cells into a random order, in place.</summary>
    public static List<Grid> ShuffleGrid(List<Grid> grids)
    {
        for (int i = 0; i < grids.Count; i++)
        {
            int j = ToolsFunctions.GetRandom(i, grids.Count);
            (grids[i], grids[j]) = (grids[j], grids[i]);
        }
        return grids;
    }

    /// <summary>A time in board ticks, rounded down.</summary>
    public static int getFrames(float seconds) => (int)(seconds * Clock.Rate + 0.001f);
}

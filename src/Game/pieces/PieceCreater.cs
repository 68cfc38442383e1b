namespace ClientCore;

/// <summary>Makes a piece from its configuration name, such as "red", "random", "blue_striped_v" or "ice_2".</summary>
public static partial class PieceCreater
{
    /// <summary>A new piece for a cell, or none for an unknown name. The caller puts it into the slot.</summary>
    public static BasePiece? createPieceByConfigName(string name, int x, int y)
    {
        var piece = name == "bomb" ? new Bomb(x, y, getLegalRandomType(x, y)) : createPieceBySplitConfigName(name, x, y);
        piece?.refreshComponent();
        return piece;
    }

    private static BasePiece? createPieceBySplitConfigName(string name, int x, int y)
    {
        string[] parts = name.Split('_');
        if (Common.isStringAObstacle(parts[0])) return createObstacleByParam(parts[0], x, y, parts);
        if (!Common.isStringAColor(parts[0])) return null;
        if (parts.Length == 1) return createPieceByColor(name, x, y);
        if (parts[1].Length == 1) return createPieceByColorGroup(StringUtils.StringToInt(parts[1]), x, y);
        return Common.isStringASpecial(parts[1]) ? createSpecialPieceByParam(parts[1], parts[0], x, y, parts) : null;
    }

    public static BasePiece createPieceByColor(string color, int x, int y) =>
        new NormalPiece(x, y, color == "random" ? getLegalRandomType(x, y) : color);

    /// <summary>Cells that name the same group get the same colour; a group beyond the level's colours gets any.</summary>
    public static BasePiece createPieceByColorGroup(int index, int x, int y) =>
        createPieceByColor(GridManager.Instance().pieceControl.getRandomGroupType(index) is { Length: > 0 } color
            ? color
            : "random", x, y);

    private static BasePiece? createSpecialPieceByParam(string type, string color, int x, int y, string[] param)
    {
        if (color == "random") color = GridManager.Instance().pieceControl.getRandomType();
        return (type, param.ElementAtOrDefault(2)) switch
        {
            (_, "fish") => new CombianFish(x, y, color, type, param.ElementAtOrDefault(3) == "v"),
            ("striped", { } direction) => new Striped(x, y, color, direction == "v"),
            ("wrapped", _) => new Wrapped(x, y, color),
            ("fish", _) => new Fish(x, y, color),
            ("xshape", _) => new XShape(x, y, color),
            ("coloring", _) => new Coloring(x, y, color),
            _ => null,
        };
    }

    /// <summary>Pieces beside a gap or the edge of the board are easier to touch on that side while they stand there.</summary>
    public static void checkEdgeBoxCollider(BasePiece piece)
    {
        if (piece.m_piece?.Get<Area>() is not { } area) return;
        var level = GridManager.Instance().getLevelConfig();
        bool left = level.isValid(piece.x - 1, piece.y), right = level.isValid(piece.x + 1, piece.y);
        bool isInside = left && right;
        area.Size = new(isInside ? Constants.gap : 0.8f, Constants.gap);
        area.Center = new(isInside ? 0 : left ? 0.055f : -0.055f, 0);
    }
}

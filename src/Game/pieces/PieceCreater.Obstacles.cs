/*
 * Turns the split parts of an obstacle name into an object: the first part picks the class, the
 * others give hit points, colour or kind. createPieceBySplitConfigName sends names here, and
 * createPieceByConfigName then refreshes the component of what comes back. The result is normally
 * new, but a cell under an existing four-cell tank gets that same tank. Unknown names give null.
 */
namespace ClientCore;

/// <summary>Obstacles by name; hit points, colour or kind stand in the further parts of the name.</summary>
public static partial class PieceCreater
{
    private static BasePiece? createObstacleByParam(string type, int x, int y, string[] param)
    {
        string first = param.ElementAtOrDefault(1) ?? "";
        // The last part counts if it is a number, and never below 1: "ice_2" gives 2, "ice" and
        // "ice_0" give 1.
        int hp = int.TryParse(param[^1], out int count) ? Math.Max(1, count) : 1;
        return type switch
        {
            "ice" => new Ice(x, y, hp),
            "biscuits" => new IceNew(x, y, hp),
            "jam" => makeJam(x, y),
            "lock" => new Lock(x, y),
            "shield" => new Shield(x, y, 1),
            "chess" => new Chess(x, y),
            "yun" => new Cloud(x, y, hp),
            "blackchoc" => new Blackchoc(x, y),
            "whitechoc" => new Whitechoc(x, y, hp),
            "cake" => new Cake(x, y, hp),
            "cupcake" => new Cupcake(x, y, hp),
            "collect" => new Collect(x, y, 0),
            "coom" => new Coom(x, y, Math.Min(hp, 2)),
            "tree" => new Tree(first, x, y, hp),
            "strawberry" => new Strawberry(x, y, hp),
            "wifi" => new Wifi(x, y, hp),
            "stream" => new Stream(x, y, first == "purple" ? STREAM_TYPES.STREAM_PURPLE : STREAM_TYPES.STREAM_NORMAL,
                !GridManager.Instance().isHintClose),
            "zs4grid" => findTank(x, y) ?? new ZsGrid(x, y),
            "zs" => createWeeklyPiece(string.Join('_', param.Skip(1)), x, y),
            _ => null,
        };
    }

    private static BasePiece? createWeeklyPiece(string name, int x, int y) => name switch
    {
        "iceroad" => new ZsRoad(x, y),
        "yuansu_gift" => new ZsGift(x, y),
        "yuansu_add5" => new ZsPocket(x, y, 1, ZsPocket.Steps),
        "yuansu_jf" => new ZsPocket(x, y, 1, ZsPocket.Points),
        "yuansu_ys" => new ZsFirework(x, y),
        _ => null,
    };

    /// <summary>Jam goes into its slot at once.</summary>
    private static Jam makeJam(int x, int y)
    {
        Jam jam = new(x, y);
        GridManager.Instance().m_grids[x, y].jamPiece = jam;
        return jam;
    }

    /// <summary>The tank of four cells that already covers this one from its lower left cell.</summary>
    private static ZsGrid? findTank(int x, int y)
    {
        // A tank placed at (3,4) is found from (4,5), (3,5) and (4,4), so it must already be in
        // its slot when those cells are made. The place check refuses a neighbour's tank: from
        // (5,4) the cell (4,4) holds it too, but its place is (3,4).
        foreach (var corner in (ReadOnlySpan<Cell>)[new(x - 1, y - 1), new(x, y - 1), new(x - 1, y)])
            if (GridManager.Instance().getGrid(corner.x, corner.y)?.middlePiece is ZsGrid tank
                && (tank.x, tank.y) == (corner.x, corner.y)) return tank;
        return null;
    }
}

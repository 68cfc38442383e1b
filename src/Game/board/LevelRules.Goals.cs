namespace ClientCore;

// What a level asks the player to do. One that is not finished can be tried all the same.
public static partial class LevelRules
{
    // They lie where the level has put them, and none is added while it is played.
    private static readonly string[] Lasting = ["cake", "cupcake", "ice", "lock", "biscuits"];

    /// <summary>What is still missing before the level is one for players.</summary>
    public static IEnumerable<LevelFault> Missing(EditorModelLevel level)
    {
        string kind = KindOf(level);
        IEnumerable<LevelFault> faults = kind switch
        {
            "boss" or "chest" => MissingOfBoss(level.target_boss ?? new(), kind),
            "battle" => MissingOfDuel(level.target_common),
            "collect" when level.target_collect.Count == 0 && !level.piece.Exists(HoldsCollect) =>
                [new("target_collect", "nothing has to come down")],
            "common" => MissingOfOrders(level),
            _ => [],
        };
        // The race of the week digs things up beside its own goal.
        if (kind != "weekly" && level.hidden.Count > 0 && (kind != "common" || level.target_common.Count > 0))
            faults = faults.Append(new("hidden", "buried things are a goal of their own, and no other one can stand beside it"));
        return faults;
    }

    // As the board reads it: some keys decide whatever "leveltype" says.
    private static string KindOf(EditorModelLevel level) =>
        level.weekly_next != 0 ? "weekly"
        : level.leveltype is "common" && level.target_collect.Count > 0 ? "collect"
        : level.leveltype is "common" && level.target_boss is { target.Count: > 0 } ? "boss"
        : level.leveltype;

    private static IEnumerable<LevelFault> MissingOfOrders(EditorModelLevel level)
    {
        if (level.target_common.Count == 0 && level.hidden.Count == 0) yield return new("target_common", "the level has no goal");
        if (level.target_common.Count > 1 && level.target_common.Exists(item => item.piece == PieceIds.Stream))
            yield return new("target_common", "honey is a goal of its own, and no other one can stand beside it");
        for (int i = 0; i < level.target_common.Count; i++)
            if (level.target_common[i].piece < 1)
                yield return new("target_common", "no animal asks for a fruit that chance will choose", i);
            // Honey may begin with no cell at all.
            else if (level.target_common[i] is { count: < 1, piece: not PieceIds.Stream })
                yield return new("target_common.count", "how many are wanted?", i);
            else if (OnBoard(level, level.target_common[i].piece) is var there && there < level.target_common[i].count)
                yield return new("target_common.count", $"{level.target_common[i].count} are wanted, and the board has {there}", i);
    }

    /// <summary>How many of an obstacle there will ever be; of what falls, grows or comes back nobody can tell.</summary>
    private static int OnBoard(EditorModelLevel level, int piece)
    {
        var obstacles = TableDB.Singleton.ObstacleTable;
        string name = NameOf(piece);
        if (!Lasting.Contains(name) || level.portType.Exists(port => port.pieces.Exists(item => NameOf(item.piece) == name)))
            return int.MaxValue;
        return level.piece.Sum(layer => layer.row.Index().Sum(row =>
            row.Item.col.Index().Count(cell => NameOf(cell.Item) == name && IsCell(level, cell.Index, row.Index))));

        string NameOf(int id) => obstacles.ContainsRow(id) ? obstacles[id].m_ObstacleName : "";
    }

    private static IEnumerable<LevelFault> MissingOfBoss(EditorModelBossItem boss, string kind)
    {
        if (kind == "boss" && !IsAnimal(NumberOf(boss.boss))) yield return new("target_boss.boss", "which animal is it?");
        if (boss.hp < 1) yield return new("target_boss.hp", "how much does it stand?");
        if (!boss.target.Exists(item => item.count > 0))
            yield return new("target_boss.target", "no piece takes anything from it");
    }

    private static IEnumerable<LevelFault> MissingOfDuel(List<EditorModelPieceItem> honey)
    {
        if (honey.Count < 2 || !IsAnimal(honey[0].pet_id)) yield return new("target_common.pet_id", "which animal is the rival?");
        if (honey.Count < 2 || honey[0].count < 1 || honey[1].count < 1)
            yield return new("target_common", "both sides need honey on the board");
    }

    private static bool IsAnimal(int number) => TableDB.Singleton.PetTable.ContainsRow(number);

    private static bool HoldsCollect(EditorModelPieceLayer layer) =>
        layer.row.Exists(row => row.col.Contains(PieceIds.Collect));
}

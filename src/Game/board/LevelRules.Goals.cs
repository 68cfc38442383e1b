namespace ClientCore;

// What a level asks the player to do. One that is not finished can be tried all the same.
public static partial class LevelRules
{
    // They lie where the level has put them, and none is added while it is played.
    private static readonly string[] Lasting = ["cake", "cupcake", "ice", "lock", "biscuits"];

    // Honey spreads no more to a cell that holds one of these: they stay for good.
    private static readonly string[] WithoutHoney = ["stream", "tree", "strawberry", "zs4grid"];

    // No hit takes them away.
    private static readonly string[] Uncounted = ["zs4grid", "zsgift", "zsroad", "stream_purple"];

    private const string Drawn = "no animal asks for a fruit that chance will choose";

    /// <summary>What is still missing before the level is one for players.</summary>
    public static IEnumerable<LevelFault> Missing(EditorModelLevel level)
    {
        string kind = KindOf(level);
        IEnumerable<LevelFault> faults = kind switch
        {
            "boss" or "chest" => MissingOfBoss(level.target_boss ?? new(), kind),
            "battle" => MissingOfDuel(level),
            "collect" when level.target_collect.Count == 0 && !HoldsCollect(level) =>
                [new("target_collect", "nothing has to come down")],
            "collect" when level.target_collect.Count > 0 && !level.portType.Exists(LetsCollectIn) =>
                [new("target_collect", "no entry lets them in: a tap gives only what its own list holds")],
            "collect" when !BeginsToComeDown(level) =>
                [new("target_collect", "each waits for one before it, and none is there to begin with")],
            "common" => MissingOfOrders(level),
            "weekly" when level.weekly_next == 0 => [new("weekly_next", "-1 ends the race, and 0 leads nowhere")],
            "weekly" when level.weekly_type == 1 && !level.piece.Exists(HoldsRoad) =>
                [new("weekly_type", "the reindeer of a winter race has no road")],
            "collect" or "weekly" => [],
            _ => [new("leveltype", $"there is no \"{kind}\"")],
        };
        // The race of the week digs things up beside its own goal.
        if (kind != "weekly" && level.hidden.Count > 0 && (kind != "common" || level.target_common.Count > 0))
            faults = faults.Append(new("hidden", "buried things are a goal of their own, and no other one can stand beside it"));
        return faults.Concat(
            from hidden in level.hidden.Index()
            where !hidden.Item.list.TrueForAll(place => IsCovered(level, place))
            select new LevelFault("hidden", "without ice above it a buried thing is found at once", hidden.Index));
    }

    /// <summary>
    /// What keeps a level from players where it stands: the numbers of the road are no place for a duel, and a race goes on with
    /// maps that there are.
    /// </summary>
    public static IEnumerable<LevelFault> Misnumbered(EditorModelLevel level, int number, Func<int, bool> isThere)
    {
        if (KindOf(level) == "battle" && TableDB.Singleton.LevelBtnTable.ContainsRow(number))
            yield return new("leveltype", $"{number} is a level of the road, and a duel gives and opens nothing there");
        foreach (int next in NextMaps(level))
            if (!isThere(next)) yield return new("weekly_next", $"there is no level {next}");
    }

    /// <summary>The maps to which a race may lead from this one.</summary>
    public static IEnumerable<int> NextMaps(EditorModelLevel level) =>
        level.weekly_next < 1 ? []
        // On New Year's Eve chance chooses among the maps of its ten.
        : level.weekly_type == 2 ? Enumerable.Range(level.weekly_next / 10 * 10 + 1, Math.Max(1, level.weekly_next % 10))
        : [level.weekly_next];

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
            if (IsDrawn(level.target_common[i]))
                yield return new("target_common", Drawn, i);
            else if (Uncounted.Contains(NameOf(level.target_common[i].piece)))
                yield return new("target_common", "nothing ever counts for the animal that asks for this", i);
            // Honey may begin with no cell at all.
            else if (level.target_common[i] is { count: < 1, piece: not PieceIds.Stream })
                yield return new("target_common.count", "how many are wanted?", i);
            else if (level.target_common[i].piece is >= 1 and <= 6 and var fruit && !Comes(level, fruit))
                yield return new("target_common", $"no {Constants.normal_colors[fruit - 1]} fruit comes into the level", i);
            else if (level.target_common[i] is { piece: PieceIds.Stream, count: var done } && Closed(level) is var closed
                && closed > done)
                yield return new("target_common.count",
                    $"{closed} cells have honey or never take any: the level would not end with {done}", i);
            else if (OnBoard(level, level.target_common[i].piece) is var there && there < level.target_common[i].count)
                yield return new("target_common.count", $"{level.target_common[i].count} are wanted, and the board has {there}", i);
    }

    /// <summary>How many of an obstacle there will ever be; of what falls, grows or comes back nobody can tell.</summary>
    private static int OnBoard(EditorModelLevel level, int piece)
    {
        string name = NameOf(piece);
        if (!Lasting.Contains(name) || level.portType.Exists(port => port.pieces.Exists(item => NameOf(item.piece) == name))
            || level.piece_setting.Exists(item => item.count > 0 && NameOf(item.piece) == name))
            return int.MaxValue;
        return Count(level, name);
    }

    /// <summary>Does a fruit ever have this colour? It may fall in, lie there from the start, or be painted.</summary>
    private static bool Comes(EditorModelLevel level, int fruit) =>
        level.piece_setting.Where(item => item.count > 0).Concat(level.portType.SelectMany(port => port.pieces))
            .Select(item => item.piece).Concat(level.piece.SelectMany(layer => layer.row.SelectMany(row => row.col)))
            .Any(piece => ColourOf(piece) == fruit);

    /// <summary>The colour of a fruit, special, paint bucket or bush is the last figure of its number.</summary>
    private static int ColourOf(int piece) => NameOf(piece) is "" or "tree" ? piece % 10 : 0;

    /// <summary>How many cells no honey can come to.</summary>
    private static int Closed(EditorModelLevel level) =>
        level.piece.SelectMany(layer => layer.row.Index().SelectMany(row => row.Item.col.Index()
            .Where(cell => WithoutHoney.Contains(NameOf(cell.Item)) && IsCell(level, cell.Index, row.Index))
            .Select(cell => (cell.Index, row.Index)))).Distinct().Count();

    /// <summary>How many cells and layers hold an obstacle of that name, whatever its strength.</summary>
    public static int Count(EditorModelLevel level, string name) =>
        level.piece.Sum(layer => layer.row.Index().Sum(row =>
            row.Item.col.Index().Count(cell => NameOf(cell.Item) == name && IsCell(level, cell.Index, row.Index))));

    private static string NameOf(int piece) =>
        TableDB.Singleton.ObstacleTable is var obstacles && obstacles.ContainsRow(piece) ? obstacles[piece].m_ObstacleName : "";

    private static bool IsCovered(EditorModelLevel level, EditorModelHiddenItem place) =>
        level.piece.Exists(layer => layer.row.Index().Any(row => IsBetween(row.Index, place.from.y, place.to.y)
            && row.Item.col.Index().Any(cell => IsBetween(cell.Index, place.from.x, place.to.x)
                && NameOf(cell.Item) == "ice" && IsCell(level, cell.Index, row.Index))));

    private static bool IsBetween(int place, int one, int other) =>
        place >= Math.Min(one, other) && place <= Math.Max(one, other);

    private static IEnumerable<LevelFault> MissingOfBoss(EditorModelBossItem boss, string kind)
    {
        if (kind == "boss" && !IsAnimal(NumberOf(boss.boss))) yield return new("target_boss.boss", "which animal is it?");
        if (boss.hp < 1) yield return new("target_boss.hp", "how much does it stand?");
        if (!boss.target.Exists(item => item.count > 0))
            yield return new("target_boss.target", "no piece takes anything from it");
        if (boss.target.Exists(IsDrawn)) yield return new("target_boss.target", Drawn);
    }

    private static IEnumerable<LevelFault> MissingOfDuel(EditorModelLevel level)
    {
        var honey = level.target_common;
        if (honey.Count < 2 || !IsAnimal(honey[0].pet_id)) yield return new("target_common.pet_id", "which animal is the rival?");
        if (honey.Count < 2 || honey[0].count < 1 || honey[1].count < 1)
            yield return new("target_common", "both sides need honey on the board");
        else if (honey.FindIndex(side => Count(level, NameOf(side.piece)) != side.count) is >= 0 and var i)
            yield return new("target_common.count",
                $"{Count(level, NameOf(honey[i].piece))} cells have this honey from the start, not {honey[i].count}", i);
    }

    // Of specials, too, the seventh is one of any colour.
    private static bool IsDrawn(EditorModelPieceItem item) => item.piece < 1 || item.piece is > 10 and < 100 && item.piece % 10 == 7;

    private static bool IsAnimal(int number) => TableDB.Singleton.PetTable.ContainsRow(number);

    private static bool BeginsToComeDown(EditorModelLevel level) =>
        HoldsCollect(level) || level.target_collect.Exists(CollectManager.canBegin)
        || level.portType.Exists(GivesCollect);

    private static bool LetsCollectIn(EditorModelPort port) => port.type != 3 || GivesCollect(port);

    private static bool GivesCollect(EditorModelPort port) => port.pieces.Exists(item => item.piece == PieceIds.Collect);

    private static bool HoldsRoad(EditorModelPieceLayer layer) => layer.row.Exists(row => row.col.Contains(PieceIds.Road));

    private static bool HoldsCollect(EditorModelLevel level) => Count(level, NameOf(PieceIds.Collect)) > 0;
}

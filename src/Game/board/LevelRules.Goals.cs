namespace ClientCore;

// What a level asks the player to do. One that is not finished can be tried all the same.
public static partial class LevelRules
{
    // They lie where the level has put them; there are more only where more fall in.
    private static readonly string[] Lasting =
        ["cake", "cupcake", "ice", "lock", "biscuits", "coom", "yun", "shield", "chess", "wifi"];

    // They never leave their cells: no honey comes there, and what lies below them is never hit.
    private static readonly string[] Staying = ["tree", "strawberry", "zs4grid"];

    // No hit takes them away.
    private static readonly string[] Uncounted = ["zs4grid", "zsgift", "zsroad", "zsfirework", "stream_purple"];

    private const string NoGoal = "nothing counts for this: chance chooses its colour, or no hit takes it away";

    /// <summary>What is still missing before the level is one for players.</summary>
    public static IEnumerable<LevelFault> Missing(EditorModelLevel level)
    {
        string kind = KindOf(level);
        IEnumerable<LevelFault> faults = kind switch
        {
            "common" => MissingOfOrders(level),
            "boss" or "chest" => MissingOfBoss(level, level.target_boss ?? new(), kind),
            "battle" => MissingOfDuel(level),
            "collect" when !DoAcornsCome(level) => [new("target_collect",
                "the first acorn has to lie on the board, or to come in without another; a tap gives only what its own list holds")],
            "weekly" when level.weekly_next == 0 => [new("weekly_next", "-1 ends the race, and 0 leads nowhere")],
            "weekly" when level.weekly_type == 1 && Count(level, "zsroad") == 0 =>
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

    private static IEnumerable<LevelFault> MissingOfOrders(EditorModelLevel level) => level.target_common switch
    {
        [] when level.hidden.Count == 0 => [new("target_common", "the level has no goal")],
        [{ piece: PieceIds.Stream }] => MissingOfHoney(level, Staying),
        var goals when goals.Exists(goal => goal.piece == PieceIds.Stream) =>
            [new("target_common", "honey is a goal of its own, and no other one can stand beside it")],
        var goals => goals.Index().Select(goal => FaultOfOrder(level, goal.Item, goal.Index)).OfType<LevelFault>(),
    };

    private static LevelFault? FaultOfOrder(EditorModelLevel level, EditorModelPieceItem goal, int entry) =>
        !CanCount(goal) ? new("target_common", NoGoal, entry)
        : goal.count < 1 ? new("target_common.count", "how many are wanted?", entry)
        : Most(level, goal) is var most && most < goal.count
            ? new("target_common.count", $"{goal.count} are wanted, and the board has {most}", entry)
        : null;

    /// <summary>The number of honey says how many cells are done from the start.</summary>
    /// <param name="closed">What is done without honey.</param>
    private static IEnumerable<LevelFault> MissingOfHoney(EditorModelLevel level, params string[] closed)
    {
        foreach (var (i, honey) in level.target_common.Index())
            if (Count(level, NameOf(honey.piece)) is var there && there == 0)
                yield return new("target_common", "honey spreads from where some lies at the start, that of a rival too", i);
            else if (there + closed.Sum(name => Count(level, name)) is var done && done != honey.count)
                yield return new("target_common.count", $"{done} cells have honey already or never take any, not {honey.count}", i);
    }

    private static IEnumerable<LevelFault> MissingOfDuel(EditorModelLevel level)
    {
        if (level.target_common is not [var side, _] || !IsAnimal(side.pet_id))
            yield return new("target_common.pet_id", "which animal is the rival?");
        foreach (var fault in MissingOfHoney(level).Take(1)) yield return fault;
    }

    private static IEnumerable<LevelFault> MissingOfBoss(EditorModelLevel level, EditorModelBossItem boss, string kind)
    {
        if (kind == "boss" && !IsAnimal(NumberOf(boss.boss))) yield return new("target_boss.boss", "which animal is it?");
        if (boss.hp < 1) yield return new("target_boss.hp", "how much does it stand?");
        // The helper of a boss may throw what does not fall.
        if (!boss.target.Exists(item => item.count > 0 && (kind == "boss" || Most(level, item) > 0)))
            yield return new("target_boss.target", "no piece takes anything from it");
        if (!boss.target.TrueForAll(CanCount)) yield return new("target_boss.target", NoGoal);
    }

    private static bool CanCount(EditorModelPieceItem goal) =>
        Common.getKindByID(goal.piece) > 0 && !Uncounted.Contains(NameOf(goal.piece));

    /// <summary>How many there will ever be of what is wanted; of what falls in, grows or is painted nobody can tell.</summary>
    private static int Most(EditorModelLevel level, EditorModelPieceItem goal)
    {
        string name = NameOf(goal.piece);
        bool isFruit = Common.isStringAColor(name);
        if (!isFruit && !Lasting.Contains(name)) return int.MaxValue;
        var sources = level.piece_setting.Where(item => item.count > 0).Concat(level.portType.SelectMany(port => port.pieces))
            .Select(item => item.piece);
        // A bush or a paint bucket on the board gives its colour to others.
        if (isFruit) sources = sources.Concat(Pieces(level).Select(cell => cell.Piece));
        return sources.Any(piece => Common.getPiecePrefabNameByID(piece).Split('_').Contains(name)) ? int.MaxValue : Count(level, name);
    }

    /// <summary>How many pieces of that name can be reached, whatever their strength.</summary>
    public static int Count(EditorModelLevel level, string name) => Pieces(level).Count(cell => NameOf(cell.Piece) == name);

    private static IEnumerable<(int X, int Y, int Piece)> Pieces(EditorModelLevel level) =>
        from layer in Enumerable.Range(0, level.piece.Count)
        from y in Enumerable.Range(0, Size)
        from x in Enumerable.Range(0, Size)
        where IsCell(level, x, y)
            && !(layer == EditorModelLevel.Bottom && Staying.Contains(NameOf(PieceAt(level, EditorModelLevel.Middle, x, y))))
        select (x, y, PieceAt(level, layer, x, y));

    private static int PieceAt(EditorModelLevel level, int layer, int x, int y) =>
        level.piece.ElementAtOrDefault(layer)?.row.ElementAtOrDefault(y)?.col.ElementAtOrDefault(x) ?? 0;

    private static string NameOf(int piece) => Common.getPieceNameByID(piece);

    private static bool IsCovered(EditorModelLevel level, EditorModelHiddenItem place) =>
        Pieces(level).Any(cell => NameOf(cell.Piece) == "ice"
            && IsBetween(cell.X, place.from.x, place.to.x) && IsBetween(cell.Y, place.from.y, place.to.y));

    private static bool IsBetween(int place, int one, int other) =>
        place >= Math.Min(one, other) && place <= Math.Max(one, other);

    private static bool IsAnimal(int number) => TableDB.Singleton.PetTable.ContainsRow(number);

    private static bool DoAcornsCome(EditorModelLevel level)
    {
        if (level.portType.Exists(port => port.pieces.Exists(item => item.piece == PieceIds.Collect))) return true;
        bool isFirstThere = Count(level, "collect") > 0 || level.target_collect.Exists(CollectManager.canBegin);
        bool canEnter = level.portType.Exists(port => port.type != 3);
        return isFirstThere && (canEnter || level.target_collect.Count == 0);
    }
}

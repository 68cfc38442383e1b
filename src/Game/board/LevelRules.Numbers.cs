/*
 * Checks the range of a level's numbers without asking whether they make sense together.
 * AllNumbers flattens the level into one list, each number with its key, entry and LevelNumber
 * range, and Numbers turns those that the range refuses into faults. A number that is not listed
 * there is not checked here.
 */
namespace ClientCore;

// Numbers that no level can have: somebody has mistyped them.
public static partial class LevelRules
{
    /// <summary>Every number that its place does not take.</summary>
    public static IEnumerable<LevelFault> Numbers(EditorModelLevel level) =>
        from item in AllNumbers(level)
        where !item.Range.Takes(item.Number)
        select new LevelFault(item.Key, $"takes {item.Range}", item.Entry);

    /// <summary>
    /// The entry of a port's count is the port's index, not that of the piece in it. A missing
    /// target_boss counts as 0 and passes, while a boss text such as "12a" becomes int.MinValue,
    /// which even Any refuses.
    /// </summary>
    private static IEnumerable<(string Key, int Entry, int Number, LevelNumber Range)> AllNumbers(EditorModelLevel level) =>
    [
        .. level.star.Select((score, i) => ("star", i, score, LevelNumber.Score)),
        ("step", 0, level.step, LevelNumber.Steps),
        ("weight", 0, level.weight, LevelNumber.Any),
        .. Items("target_common", level.target_common, LevelNumber.Amount),
        ("target_boss.boss", 0, NumberOf(level.target_boss?.boss ?? ""), LevelNumber.Any),
        ("target_boss.hp", 0, level.target_boss?.hp ?? 0, LevelNumber.Strength),
        .. Items("target_boss.target", level.target_boss?.target ?? [], LevelNumber.Amount),
        .. level.target_collect.SelectMany((item, i) =>
            Conditions(item).Select(number => ("target_collect", i, number, LevelNumber.Any))),
        ("weekly_next", 0, level.weekly_next, LevelNumber.Any),
        ("weekly_type", 0, level.weekly_type, LevelNumber.Week),
        .. Items("piece_setting", level.piece_setting, LevelNumber.Share),
        .. level.portType.SelectMany((port, i) => port.pieces.Select(item => ("portType", i, item.count, LevelNumber.Share))),
    ];

    /// <summary>
    /// Both numbers of an item share its index; a count of 1000 under Share gives a fault at
    /// "piece_setting.count".
    /// </summary>
    private static IEnumerable<(string, int, int, LevelNumber)> Items(string key, List<EditorModelPieceItem> items,
        LevelNumber range) =>
        items.SelectMany((item, i) =>
            new[] { (key + ".count", i, item.count, range), (key + ".pet_id", i, item.pet_id, LevelNumber.Any) });

    /// <summary>
    /// The six share one key and entry, so two bad ones in an item give two equal faults.
    /// </summary>
    private static int[] Conditions(EditorModelCollectItem item) =>
        [item.needPrevious, item.needScore, item.needStep, item.isRandom, item.combineMode, item.type];

    // A boss has a number, though its key holds a text.
    private static int NumberOf(string text) => text == "" ? 0 : int.TryParse(text, out int number) ? number : int.MinValue;
}

namespace ClientCore;

/// <summary>
/// Remembers what was given once and for all, beside the record and written in the same step: a letter or a code that
/// the server hands over again, because it cannot know whether its answer arrived, brings nothing more. Each player of
/// this computer signs for himself.
/// </summary>
public static class Receipts
{
    private const string Key = "receipts";
    private const int Kept = 1000;

    /// <summary>Signs for a thing; false when that was done before.</summary>
    public static bool Sign(string thing)
    {
        if (IsSigned(thing)) return false;
        PlayerPrefsSystem.Singleton.SetString(Key, string.Join('\n', Read().TakeLast(Kept - 1).Append(Signed(thing))), false);
        return true;
    }

    /// <summary>Throws a player's receipts away: whoever comes after him may get his number.</summary>
    public static void Forget(long player) => PlayerPrefsSystem.Singleton.SetString(Key,
        string.Join('\n', Read().Where(receipt => !receipt.EndsWith($", {player}", StringComparison.Ordinal))), false);

    // The oldest receipts have no signature.
    public static bool IsSigned(string thing) => Read().Any(receipt => receipt == Signed(thing) || receipt == thing);

    private static string Signed(string thing) => $"{thing}, {GameRecord.User.userID}";

    private static string[] Read() =>
        PlayerPrefsSystem.Singleton.GetString(Key, "").Split('\n', StringSplitOptions.RemoveEmptyEntries);
}

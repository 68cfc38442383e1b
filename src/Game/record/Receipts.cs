namespace ClientCore;

/// <summary>
/// Remembers what was given once and for all, beside the record and written in the same step: a letter or a code that
/// the server hands over again, because it cannot know whether its answer arrived, brings nothing more.
/// </summary>
public static class Receipts
{
    private const string Key = "receipts";
    private const int Kept = 1000;

    /// <summary>Signs for a thing; false when that was done before.</summary>
    public static bool Sign(string thing)
    {
        string[] signed = Read();
        if (signed.Contains(thing)) return false;
        PlayerPrefsSystem.Singleton.SetString(Key, string.Join('\n', signed.TakeLast(Kept - 1).Append(thing)), false);
        return true;
    }

    public static bool IsSigned(string thing) => Read().Contains(thing);

    private static string[] Read() => PlayerPrefsSystem.Singleton.GetString(Key, "").Split('\n', StringSplitOptions.RemoveEmptyEntries);
}

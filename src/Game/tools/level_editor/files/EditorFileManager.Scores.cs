namespace ClientCore;

// The star scores of the whole road at a glance.
public sealed partial class EditorFileManager
{
    private const int Levels = 120, Stars = 3;

    public static string ScoreFile => Path.Combine(Folder, "scores.csv");

    /// <summary>
    /// Writes a line for each level with the scores of its stars into the folder of the levels; a missing level has none.
    /// </summary>
    /// <returns>Why it could not, or nothing.</returns>
    public static string? OutputLevelScoreToCsv()
    {
        var lines = Enumerable.Range(1, Levels)
            .Select(level => string.Join(',', [level, .. peek(level.ToString())?.star.Take(Stars) ?? []]));
        string[] all = ["关卡,1星,2星,3星", .. lines];
        return EditorFileUtils.WriteFile(ScoreFile,
            string.Concat(all.Select(line => line + Environment.NewLine)));
    }
}

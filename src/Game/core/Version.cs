namespace ClientCore;

/// <summary>The version of the program.</summary>
public static class Version
{
    public const int major = 1;
    public const int minor = 0;
    public const int build = 15;
    public const string suffix = "";

    public static string GetAppVersion() => $"{major}.{minor}.{build}{suffix}";

    /// <summary>The newest content that has been installed; "0" when there is only what came with the program.</summary>
    public static string GetPatchNum() => new PatchVersion(PathUtils.PatchVersionFile).Version;

    public static string GetAppPatchVersion() => $"{GetAppVersion()}.{GetPatchNum()}";

    /// <summary>Whether a version is older than the one that the server names; also when that says nothing.</summary>
    public static bool IsBehind(string client, string server)
    {
        int[] own = Numbers(client), other = Numbers(server);
        return own.Length != other.Length || own.AsSpan().SequenceCompareTo(other) < 0;
    }

    private static int[] Numbers(string version) => [.. version.Split('.').Select(StringUtils.StringToInt)];
}

namespace ClientCore;

/// <summary>The version of the program.</summary>
public static class Version
{
    public const int major = 1;
    public const int minor = 0;
    public const int build = 15;
    public const string suffix = "";

    public static string GetAppVersion() => $"{major}.{minor}.{build}{suffix}";
}

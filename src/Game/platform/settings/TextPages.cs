/*
 * Fills three windows that only show text. Each Open hands the calling panel to UIManager with
 * hideFrom off, and each Fill sets the window's one label. The about text comes from a table and
 * has its marks replaced by the storage folder and the version; the other two are read whole
 * through SettingText.
 */
namespace ClientCore;

/// <summary>Says what the game is, what it stores and where.</summary>
public sealed class SettingAbout : WWindow
{
    [Layout] public Label textAbout = null!;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<SettingAbout>(UIWindowType.UI_ABOUT, from, hideFrom: false);
    public static void Sample() => Open(null);

    protected override void Fill()
    {
        // When Find gives no channel, the default text is shown.
        TableChannel? channel = TableDB.Singleton.ChannelTable.Find(GameConfig.Singleton.ChannelID);
        textAbout.Text = TableAboutConfig.GetContent(channel?.m_AboutID ?? TableAboutConfig.DEFAULT_ID)
            .Replace("%1", InLines(Files.Persistent)).Replace("%2", Version.GetAppVersion());
    }

    // A folder has no blanks at which its name could break.
    private static string InLines(string folder)
    {
        const int longest = 30;
        // Starts with an empty line so that the first part needs no special case; it stays empty
        // if that part alone is too long, and is dropped below.
        List<string> lines = [""];
        // Of /home/ann/.local/share/grove/data the first five parts make 28 characters; /data
        // would make 33, so it begins a second line. A single part over the limit stays uncut.
        foreach (string part in folder.TrimStart('/').Split('/'))
            if ($"{lines[^1]}/{part}".Length <= longest) lines[^1] += $"/{part}";
            else lines.Add($"/{part}");
        return string.Join('\n', lines.Where(line => line != ""));
    }
}

/// <summary>What players and the grove promise each other.</summary>
public sealed class SettingProtocol : WWindow
{
    [Layout] public Label textProtocol = null!;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<SettingProtocol>(UIWindowType.UI_PROTOCOL, from, hideFrom: false);
    public static void Sample() => Open(null);

    protected override void Fill() => textProtocol.Text = SettingText.Read("protocol.conf");
}

/// <summary>Questions and answers.</summary>
public sealed class SettingService : WWindow
{
    [Layout] public Label textService = null!;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<SettingService>(UIWindowType.UI_SERVICE, from, hideFrom: false);
    public static void Sample() => Open(null);

    protected override void Fill() => textService.Text = SettingText.Read("service.conf");
}

/// <summary>The longer texts, each a file of "content/settings".</summary>
public static class SettingText
{
    public static string Read(string file) =>
        FileUtils.ReadAllText(PathUtils.CombinePath(PathUtils.SettingWWWPath, file), false).Trim();
}

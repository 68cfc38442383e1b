namespace ClientCore;

/// <summary>The lion tells, once, that pets can be dressed: the album becomes a hat.</summary>
public sealed class UIManualToDecot : LionNews
{
    /// <summary>There is something to wear: nobody has said so yet, nor found it out in the album.</summary>
    public static bool IsDue => GameRecord.User.manualToDecot == 0 && Lessons.IsDressNew;

    protected override (string Before, string After) Pictures => ("icon_album", "levelselect_top_decot");
    protected override TEXTINFO_TYPE[] Words => [TEXTINFO_TYPE.MANUAL_TO_DECOT_TEXT1, TEXTINFO_TYPE.MANUAL_TO_DECOT_TEXT2];

    /// <param name="button">The button that leads to the pets.</param>
    public static void Open(Node? button) =>
        UIManager.Singleton.Open<UIManualToDecot>(UIWindowType.UI_MANUAL_TO_DECOT, null,
            window => window.From = window.To = button);

    public static void Sample() => Open(null);

    protected override void Tell()
    {
        GameRecord.User.manualToDecot = 1;
        GameRecord.Singleton.SaveUser(true);
    }
}

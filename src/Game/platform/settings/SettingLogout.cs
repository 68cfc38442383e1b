/*
 * Fills a confirmation question with texts from the dictionary and, on OK, leaves the account
 * through PlayerAccount.
 */
namespace ClientCore;

/// <summary>Asks before the player leaves the account.</summary>
public sealed class SettingLogout : WWindow
{
    [Layout] public Label cancel = null!, ok = null!, okOrCancel = null!;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<SettingLogout>(UIWindowType.UI_LOGOUT, from, hideFrom: false);
    public static void Sample() => Open(null);

    public void OnOk()
    {
        // The window is told to close before Leave runs, so the question is already on its way out
        // when the account changes.
        ToBack();
        PlayerAccount.Leave();
    }

    protected override void Fill()
    {
        cancel.Text = TDictionary.SGetString(TEXTINFO_TYPE.CANCEL);
        ok.Text = TDictionary.SGetString(TEXTINFO_TYPE.CONFIRM);
        okOrCancel.Text = TDictionary.SGetString(TEXTINFO_TYPE.LOGOUT);
    }
}

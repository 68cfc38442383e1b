using vorlat.messages;

namespace ClientCore;

/// <summary>Two records, one player: the server's, or the one of this computer.</summary>
public sealed class SettingAsync : WWindow
{
    // A lesson that begins meanwhile must not keep the player from answering.
    private static readonly DrawOrder AboveLessons = DrawOrder.UI(6);

    [Layout] public Label txt_level = null!;
    [Layout] public Label txt_gold = null!;
    [Layout] public Label txt_diamond = null!;
    [Layout] public Label txt_homeland = null!;
    [Layout] public Label txt_cancel = null!;
    [Layout] public Label txt_tittle = null!;
    [Layout] public Label txt_lion_content = null!;

    private SCPlayerData _playerData = null!;
    private bool _isBinding;

    /// <summary>Asks after a login, or when an account is bound that has a record of its own.</summary>
    public static void Open(SCPlayerData data, bool isBinding) => UIManager.Singleton.Open<SettingAsync>(
        UIWindowType.UI_SETTING_ASYNC, null, window => (window._playerData, window._isBinding) = (data, isBinding));

    public static void Sample() => Open(
        new() { playerData = new() { userData = new() { currentLevel = 42, silver = 18250, diamond = 320, homelandLevel = 3 } } },
        isBinding: true);

    public void onUseCloudData()
    {
        if (_isBinding) PlayerAccount.TakeGrove();
        else
        {
            bool isLate = Scene.Singleton.SceneConfigTable != null
                && UIManager.Singleton.GetWindow(UIWindowType.UI_BEGIN_GAME) == null;
            SCPlayerDataHandler.Begin(_playerData, useServer: true);
            // He has begun in an empty grove meanwhile.
            if (isLate) Scene.Singleton.EnterMap();
        }
        Hide();
    }

    /// <summary>Leaves the account's record alone, or begins anew, which costs the one that the server holds.</summary>
    public void onUseLocalData()
    {
        if (_isBinding)
        {
            Hide();
            return;
        }
        UserData user = _playerData.playerData!.userData!;
        WMessageBox.Ask(MESSAGEBOX_TYPE.E_START_AGAIN, StartAgain, user.currentLevel, user.diamond, user.silver);
    }

    private void StartAgain()
    {
        if (!GameRecord.Singleton.KeepCopy(_playerData.playerData!))
        {
            ClientApp.TellSaveFails();
            return;
        }
        SCPlayerDataHandler.Begin(_playerData, useServer: false);
        GameRecord.Singleton.SaveToServer(true);
        Hide();
    }

    protected override void Fill()
    {
        Node.Order = AboveLessons;
        UserData user = _playerData.playerData!.userData!;
        txt_level.Text = user.currentLevel.ToString();
        txt_gold.Text = user.silver.ToString();
        txt_diamond.Text = user.diamond.ToString();
        txt_homeland.Text = user.homelandLevel.ToString();
        txt_cancel.Text = TDictionary.SGetString(_isBinding ? TEXTINFO_TYPE.CANCEL_BIND_ACCOUNT : TEXTINFO_TYPE.BEGIN_AGAIN);
        txt_tittle.Text = Broken(_isBinding ? TEXTINFO_TYPE.SYNC_TITTLE_01 : TEXTINFO_TYPE.SYNC_TITTLE_02);
        txt_lion_content.Text = Broken(_isBinding ? TEXTINFO_TYPE.SYNC_LION_01 : TEXTINFO_TYPE.SYNC_LION_02);
    }

    private static string Broken(TEXTINFO_TYPE text) => StringUtils.TransformString(TDictionary.SGetString(text));
}

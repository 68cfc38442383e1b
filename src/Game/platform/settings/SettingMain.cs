using vorlat.messages;

namespace ClientCore;

/// <summary>The options: who plays, what is heard, what there is to read, gift codes, and the account.</summary>
public sealed class SettingMain : PlayerWindow, DateDirtyInterface
{
    /// <summary>The portrait from the game, and the one from the chat platform that takes its place.</summary>
    [Layout] public Node avaterObject = null!, talvoObject = null!;
    [Layout] public Picture talvoImage = null!;

    /// <summary>What the first name of one's own brings.</summary>
    [Layout] public Node changeNameGetDiamond = null!;
    [Layout] public Label getDimaondText = null!;

    [Layout] public TextField inPutFiled = null!;
    [Layout] public Button exchangeButton = null!;

    public static void Open(WPanelInterface? from) => UIManager.Singleton.Open<SettingMain>(UIWindowType.UI_SETTING_MAIN);

    public static void Sample() => Open(null);

    /// <summary>Closes the options, and goes on when they have gone.</summary>
    public static void CloseBefore(Action then)
    {
        if (UIManager.Singleton.GetWindow<SettingMain>(UIWindowType.UI_SETTING_MAIN) is not { } options)
        {
            then();
            return;
        }
        options.onHideFinished.Add(then);
        if (!options.Hiding) options.ToBack();
    }

    public void ProtocolSwitch() => leadTo(GameStatsButton.Setting_UserAgreement, SettingProtocol.Open);
    public void ServiceSwitch() => leadTo(GameStatsButton.Setting_Service, SettingService.Open);
    public void AboutSwitch() => leadTo(GameStatsButton.Setting_About, SettingAbout.Open);

    public void NewsSwitch() => UIAffichePanel.Open(this);

    /// <summary>For the layouts of channels that have more games.</summary>
    public void MoreGame() => SDK.Singleton.showMoreGame();

    public void OnExchangeClicked()
    {
        string code = inPutFiled.Text.Trim();
        if (code == "") PMessagePop.ShowWith(TEXTINFO_TYPE.EXCHANGE_EMPTY);
        else if (SDK.IsOnline())
        {
            GameStats.buttonClick(GameStatsButton.Setting_CDKey, "");
            exchangeButton.Enabled = false;
            Errand.Send(new CSExchange { userid = User.userID, code = code, pid = SDK.Singleton.getChannel() },
                allowNext, allowNext);
        }

        void allowNext() => exchangeButton.Enabled = true;
    }

    /// <summary>Hears what the server says to a gift code; what it brings has been given by then.</summary>
    public void OnDateChange(object[] os)
    {
        if (os is not [SCExchange reply]) Faults.Unheard(this, os);
        else if (reply.errorCode == SCExchange.Accepted) inPutFiled.Text = "";
    }

    protected override void Fill()
    {
        base.Fill();
        PictureFrame? portrait = SDK.LoadPortrait();
        (avaterObject.Active, talvoObject.Active) = (portrait is null, portrait is not null);
        if (portrait is not null) talvoImage.Frame = portrait;
        SettingChangeName.ShowAward(changeNameGetDiamond, getDimaondText);
        inPutFiled.Node.Active = exchangeButton.Node.Active = GameConfig.Singleton.IsGiftExchangeEnable;
    }

    protected override void OnShow()
    {
        base.OnShow();
        GameStats.pageShow(GameStatsPage.Setting_View);
    }

    // The answer to a code comes whether anybody looks or not; another one can be tried then.
    protected override void OnDisable()
    {
        exchangeButton.Enabled = true;
        base.OnDisable();
    }
}

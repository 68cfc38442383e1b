namespace ClientCore;

/// <summary>Lies over the map: hearts, silver and diamonds, and the ways to everything else.</summary>
public sealed partial class GameMainTop : WWindow, IUpdate, DateDirtyInterface, IRecordListener
{
    [Layout] public Label m_DiamondCount = null!;
    [Layout] public Label m_GoldCount = null!;

    /// <summary>Where lessons point.</summary>
    [Layout] public Node tutorialSign = null!, tutorialHomeland = null!, tutorialEasyLevel = null!;
    [Layout] public Node tutorialStamina = null!, tutorialFriend = null!, tutorialBattle = null!;

    private static UserSetting User => GameRecord.User;

    protected override void Init()
    {
        m_BottomNewPlayerTitle.Text = TDictionary.SGetString(TEXTINFO_TYPE.NEWPLAYER_BTN_TITLE);
        if (HubButtons.Race.IsShown) WeekMatch.Learn();
        NewDay.Watch(Node, beginDay);
        base.Init();
    }

    protected override void Fill()
    {
        Counter.Put(m_GoldCount, (int)Item_Type.SILVER_COIN);
        Counter.Put(m_DiamondCount, (int)Item_Type.DIAMOND_COIN);
        updateStamina(0);
        showButtons();
    }

    public void OnRecordChange()
    {
        updateStamina(CountTime);
        showButtons();
    }

    public void Update()
    {
        if (Scene.IsLoading()) return;
        updateTime();
        if (Clock.RealTime >= _nextLook) showButtons();
    }

    /// <summary>The hearts of a level that was won fly in from its button.</summary>
    public void OnDateChange(object[] os)
    {
        switch (os)
        {
            case [MAIN_UI_UPDATE_TYPE.STAMINA, _, _, var button]: showGetStaminaAnim(button as Node); break;
            // The red dot sees for itself.
            case [MAIN_UI_UPDATE_TYPE.MAIL]: break;
            default: Faults.Unheard(this, os); break;
        }
    }

    protected override void OnDisable()
    {
        closeDrawer();
        base.OnDisable();
    }

    // Whoever has left the map open overnight finds the letters of the new day, and on a Monday the next race.
    private static void beginDay()
    {
        if (HubButtons.Race.IsShown) WeekMatch.Learn();
        Scene.Singleton.FriendsData.AskFriendData();
    }
}

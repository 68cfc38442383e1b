namespace ClientCore;

// The ways that stand open now: what each leads to, and when, says its row in HubButtons.
public sealed partial class GameMainTop
{
    // Another day, or a gift whose time is over, changes them without a change of the record.
    private const float Look = 1;

    [Layout] public Node m_BtnShop = null!, m_BtnEasyLevel = null!, m_BtnHomeland = null!, m_BtnFriends = null!;
    [Layout]
    public Node m_BtnEvent = null!, m_BtnGuideTask = null!, m_BtnWeekMatch = null!, m_BtnRace = null!,
        m_BtnNewPlayerActivity = null!;

    /// <summary>The mark of the match that runs this week.</summary>
    [Layout] public Picture m_RaceIcon = null!;

    /// <summary>At the side of the map while something waits there, else in the drawer.</summary>
    [Layout] public Node m_BtnSign1 = null!, m_BtnSign2 = null!, m_BtnAffiche1 = null!, m_BtnAffiche2 = null!;
    [Layout] public Node m_BtnBag = null!, m_BtnPlayer = null!, m_BtnSettings = null!;
    [Layout] public Label m_BottomNewPlayerTitle = null!;

    /// <summary>The amounts above that can be bought: they lead into the shop.</summary>
    [Layout] public Button[] m_BtnsBuy = [];

    private double _nextLook;

    public void onShopClick() => HubButtons.Shop.Open(this);
    public void onEasyLevelClick() => HubButtons.Rewards.Open(this);
    public void onHomelandClick() => HubButtons.Homeland.Open(this);
    public void OnFriendsClick() => HubButtons.Friends.Open(this);
    public void onEventClick() => HubButtons.Events.Open(this);
    public void onGuideTaskClick() => HubButtons.GuideTasks.Open(this);
    public void onWeekMatchClick() => HubButtons.Battle.Open(this);
    public void onRaceClick() => HubButtons.Race.Open(this);
    public void onBagClick() => openFromDrawer(HubButtons.Bag);
    public void onUserSettingClick() => openFromDrawer(HubButtons.Player);
    public void onSettingClick() => openFromDrawer(HubButtons.Settings);
    public void onNewPlayerActivityClick() => SDK.Singleton.getInnerBrowseActivity();

    public void OnBtnAddSilverClick()
    {
        GameStats.pageShow(GameStatsPage.AddGold_Click);
        Shop.OpenSilver(this);
    }

    public void OnBtnAddDiamondClick()
    {
        GameStats.pageShow(GameStatsPage.AddDiamond_Click);
        Shop.Open(this, SHOP_UI_SELECT_TYPE.DIAMOND, TEXTINFO_TYPE.NOT_ENOUGH_DIAMOND);
    }

    /// <param name="isInDrawer">Whether the button in the drawer was pressed, not the one at the side.</param>
    public void onSignClick(bool isInDrawer) => open(HubButtons.Sign, isInDrawer);
    public void onAfficheClick(bool isInDrawer) => open(HubButtons.News, isInDrawer);

    private void open(HubButton way, bool isInDrawer)
    {
        if (isInDrawer) openFromDrawer(way);
        else way.Open(this);
    }

    private void openFromDrawer(HubButton way)
    {
        closeDrawer();
        way.Open(this);
    }

    private void showButtons()
    {
        _nextLook = Clock.RealTime + Look;
        m_BtnShop.Active = HubButtons.Shop.IsShown;
        m_BtnEasyLevel.Active = HubButtons.Rewards.IsShown;
        m_BtnHomeland.Active = HubButtons.Homeland.IsShown;
        m_BtnFriends.Active = HubButtons.Friends.IsShown;
        m_BtnEvent.Active = HubButtons.Events.IsShown;
        m_BtnGuideTask.Active = HubButtons.GuideTasks.IsShown;
        m_BtnWeekMatch.Active = HubButtons.Battle.IsShown;
        m_BtnRace.Active = HubButtons.Race.IsShown;
        m_RaceIcon.Frame = RTexture.LoadSprite($"levelselect_week_{WeekMatch.Kind}");
        m_BtnNewPlayerActivity.Active = SDK.Singleton.isShowInnerBrowse;
        (m_BtnSign1.Active, m_BtnSign2.Active) = placesOf(HubButtons.Sign);
        (m_BtnAffiche1.Active, m_BtnAffiche2.Active) = placesOf(HubButtons.News);
        m_BtnBag.Active = HubButtons.Bag.IsShown;
        m_BtnPlayer.Active = HubButtons.Player.IsShown;
        m_BtnSettings.Active = HubButtons.Settings.IsShown;
        foreach (Button amount in m_BtnsBuy) amount.Enabled = amount.Node.Find("plus")!.Active = HubButtons.Shop.IsShown;
        showGifts();
        fitDrawer();
    }

    private static (bool Side, bool Drawer) placesOf(HubButton way) =>
        !way.IsShown ? (false, false) : RedDots.Count(way.Dot) != 0 ? (true, false) : (false, true);
}

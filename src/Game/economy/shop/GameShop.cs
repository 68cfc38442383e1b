namespace ClientCore;

/// <summary>The shop under its awning: what the player owns, and four tabs with goods.</summary>
public sealed class GameShop : WWindow, IAwardPlace
{
    public const string ShopPath = "Prefabs/UI/Shop";

    private const string Tools = "GameShopItemPanel";

    [Layout] public Label m_GoldCount = null!, m_DiamondCount = null!, m_TicketCount = null!;

    /// <summary>The icons beside the counters.</summary>
    [Layout] public Node m_Gold = null!, m_Diamond = null!;

    /// <summary>Where the panel of the chosen tab stands.</summary>
    [Layout] public Node childParent = null!;

    /// <summary>The tabs and their captions, in the order of their numbers.</summary>
    [Layout] public Toggle[] toggle = [];
    [Layout] public Label[] text = [];

    private SHOP_UI_SELECT_TYPE _wanted = SHOP_UI_SELECT_TYPE.INVALID;
    private int _article;
    private Pages _pages = null!;

    private static GameConfig Config => GameConfig.Singleton;

    public SHOP_UI_SELECT_TYPE M_CurSelectType { get; private set; } = SHOP_UI_SELECT_TYPE.INVALID;

    /// <summary>Whether a tab can be chosen.</summary>
    public static bool IsOpen(SHOP_UI_SELECT_TYPE tab) => tab switch
    {
        SHOP_UI_SELECT_TYPE.GIFT => Config.IsShopGiftOpen,
        SHOP_UI_SELECT_TYPE.ITEM => Config.IsShopItemOpen,
        SHOP_UI_SELECT_TYPE.DECOR => Config.IsShopDecorOpen,
        SHOP_UI_SELECT_TYPE.DIAMOND => Config.IsShopDiamondOpen && SDK.Singleton.canPay,
        _ => false,
    };

    /// <summary>The wanted tab, or the first open one in its place.</summary>
    public static SHOP_UI_SELECT_TYPE GetFirstOpenType(SHOP_UI_SELECT_TYPE type) =>
        IsOpen(type) ? type : Enum.GetValues<SHOP_UI_SELECT_TYPE>().Order().FirstOrDefault(IsOpen, SHOP_UI_SELECT_TYPE.INVALID);

    /// <summary>Shows a tab; an open shop changes to it. False when all tabs are closed.</summary>
    /// <param name="article">The goods row that is to be in view, 0 for none.</param>
    internal static bool Open(WPanelInterface? from, SHOP_UI_SELECT_TYPE tab, int article = 0)
    {
        tab = GetFirstOpenType(tab);
        if (tab == SHOP_UI_SELECT_TYPE.INVALID) return false;
        if (UIManager.Singleton.GetWindow<GameShop>(UIWindowType.UI_GAME_SHOP) is { Hiding: false } shop)
            shop.turnTo(tab, article);
        else if (UIManager.Singleton.Open<GameShop>(UIWindowType.UI_GAME_SHOP, from,
            window => (window._wanted, window._article) = (tab, article)) is null)
            return false;
        GameRecord.System.LastShopTime = SystemTime.Singleton.ServerTimeSecond;
        return true;
    }

    public static void Sample() => Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP), SHOP_UI_SELECT_TYPE.ITEM);

    public void SelectGift() => select(SHOP_UI_SELECT_TYPE.GIFT);
    public void SelectItem() => select(SHOP_UI_SELECT_TYPE.ITEM);
    public void SelectDecor() => select(SHOP_UI_SELECT_TYPE.DECOR);
    public void SelectDiamond() => select(SHOP_UI_SELECT_TYPE.DIAMOND);

    public void OnBtnAddSilverClick() => Shop.OpenSilver(this);
    public void OnBtnAddDiamondClick() => toggle[(int)GetFirstOpenType(SHOP_UI_SELECT_TYPE.DIAMOND)].On = true;

    /// <summary>Tickets are won, not sold.</summary>
    public void OnBtnAddTicketClick()
    {
        if (Shop.CanDuel)
            WMessageBox.Ask(MESSAGEBOX_TYPE.E_SHOP_TICKET_ADD_BUY_MESSAGE, () => HubButtons.Battle.Open(this));
        else if (GameRecord.User.level < HubButtons.Battle.Level)
            PMessagePop.ShowWith(TEXTINFO_TYPE.LEVELP_TIP_BATTLEMATCH, HubButtons.Battle.Level - 1);
        else PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_ENOUGH_TICKET);
    }

    public Node? PlaceOf(int item) => (Item_Type)item switch
    {
        Item_Type.SILVER_COIN => m_Gold,
        Item_Type.DIAMOND_COIN => m_Diamond,
        _ => null,
    };

    /// <summary>What was just bought doesn't hang over the map.</summary>
    public override void ToBack()
    {
        GameGetAward.Finish();
        base.ToBack();
    }

    protected override void Init()
    {
        _pages = new(this, childParent, ShopPath);
        // Not in Fill: the window of an article closes as it is paid for, and the amount would jump.
        Counter.Put(m_GoldCount, (int)Item_Type.SILVER_COIN);
        Counter.Put(m_DiamondCount, (int)Item_Type.DIAMOND_COIN);
        Counter.Put(m_TicketCount, (int)Item_Type.TICKETS);
        base.Init();
    }

    protected override void Fill()
    {
        for (int tab = 0; tab < toggle.Length; tab++) toggle[tab].Node.Active = IsOpen((SHOP_UI_SELECT_TYPE)tab);
        // Whatever comes back from above finds the tab that the player chose last.
        if (_wanted == SHOP_UI_SELECT_TYPE.INVALID) return;
        // What somebody came for last time doesn't hide what stands above it.
        foreach (GameShopItemPanel page in childParent.GetAll<GameShopItemPanel>()) page.m_BottomWrapContent.SetCurPositionByIndex(0);
        turnTo(_wanted, _article);
        _wanted = SHOP_UI_SELECT_TYPE.INVALID;
    }

    public void UpdatePanelShow()
    {
        switch (M_CurSelectType)
        {
            case SHOP_UI_SELECT_TYPE.GIFT:
                _pages.Show<GameShopGiftPanel>("GameShopGiftPanel");
                GameStats.pageShow(GameStatsPage.Shop_Gift);
                break;
            case SHOP_UI_SELECT_TYPE.ITEM:
                _pages.Show<GameShopItemPanel>(Tools)?.Find(_article);
                _article = 0;
                GameStats.pageShow(GameStatsPage.Shop_Item);
                break;
            case SHOP_UI_SELECT_TYPE.DECOR:
                _pages.Show<GameShopItemPanel>(Tools, panel => panel.IsDress = true, "dress");
                GameStats.pageShow(GameStatsPage.Shop_Costume);
                break;
            case SHOP_UI_SELECT_TYPE.DIAMOND:
                _pages.Show<GameShopDiamondPanel>("GameShopDiamondPanel");
                GameStats.pageShow(GameStatsPage.Shop_Diamond);
                break;
        }
    }

    private void turnTo(SHOP_UI_SELECT_TYPE tab, int article)
    {
        _article = article;
        if (toggle[(int)tab].On) UpdatePanelShow();
        else toggle[(int)tab].On = true;
    }

    private void select(SHOP_UI_SELECT_TYPE tab)
    {
        // The tab that is left tells so as well.
        if (!toggle[(int)tab].On) return;
        if (M_CurSelectType != tab) GameGetAward.Finish();
        M_CurSelectType = tab;
        TabCaptions.Choose(text, (int)tab);
        UpdatePanelShow();
    }
}

namespace ClientCore;

/// <summary>Sells one kind of thing: the player says how many, and sees what a tool does.</summary>
public sealed class GameShopItemBuyPanel : WWindow
{
    private const int Most = 99;
    private const float Low = 215, High = 325;
    private const string WandDemo = "shizixiaoDemo";

    // The places of the three blocks where there is nothing to show; else they stand in a column.
    private static readonly Vector3 TextPlace = new(-160, 0, 0), AmountPlace = new(-152, -66, 0), ButtonPlace = new(132, -76, 0);

    [Layout] public LayoutGroup m_LayoutGroup = null!;
    [Layout] public Rect m_BgRect = null!;
    [Layout] public Picture m_ItemImage = null!;
    [Layout] public Picture m_IconImage = null!;
    [Layout] public Label m_ItemDesc = null!;
    [Layout] public Label m_ItemName = null!;
    [Layout] public Label m_CountTitle = null!;
    [Layout] public Label m_CountText = null!;
    [Layout] public Label m_PriceText = null!;
    [Layout] public Label m_GoodsCountText = null!;

    /// <summary>There is nothing to take away from one.</summary>
    [Layout] public Button m_Minus = null!;
    [Layout] public Picture m_MinusImage = null!;

    /// <summary>The strip on which a tool works.</summary>
    [Layout] public Node m_SplitLineObj = null!;
    [Layout] public Node m_EffectPanret = null!;

    /// <summary>The block with the button.</summary>
    [Layout] public Node m_Buy = null!;

    private TableGoods _goodsTable = null!;
    private Node? _itemDemoAnim, _awardInitPos;
    private int _count;

    private static CURRENCY_TYPE currencyOf(TableGoods goods) => (CURRENCY_TYPE)goods.m_CurrencyType;

    /// <summary>Offers an article above the window, which stays in sight.</summary>
    /// <param name="start">Where things that were bought take off.</param>
    public static void Open(WPanelInterface? from, TableGoods goods, Node? start = null) =>
        UIManager.Singleton.Open<GameShopItemBuyPanel>(UIWindowType.UI_GAME_SHOP_BUY_PANEL, from, hideFrom: false,
            prepare: window => (window._goodsTable, window._awardInitPos, window._count) = (goods, start, 1));

    public static void Sample() => Open(null, TableDB.Singleton.GoodsTable[6]);

    public void onMinusClick() => choose(_count - 1);
    public void onAddClick() => choose(_count + 1);

    public void onBuyClick()
    {
        // One answer counts, however often the button is tapped while the window goes.
        if (Hiding) return;
        GameStats.buttonClick(GameStatsButton.Shop_Item_Buy, $"{_goodsTable.m_ID}");
        WPanel? opener = toForePanel;
        bool isAffordable = m_PriceText.Node.Get<Price>()!.IsAffordable;
        bool isSold = isAffordable && ItemManager.Singleton.buyItem(originOf(_goodsTable), _count, _goodsTable);
        ToBack();
        if (isSold) showBought(opener);
        else if (!isAffordable) Shop.OfferMore(opener, currencyOf(_goodsTable));
    }

    protected override void Fill()
    {
        TableItem item = TableDB.Singleton.ItemTable[_goodsTable.m_ItemID];
        GameShopItemCell.ShowPicture(m_ItemImage, _goodsTable);
        m_ItemName.Text = item.m_ItemName;
        m_GoodsCountText.Text = $"X{_goodsTable.m_Count}";
        m_CountTitle.Text = TDictionary.SGetString(TEXTINFO_TYPE.ITEM_BUY_COUNT_TITLE);
        showDemo(item.m_DemoPrefabName);
        choose(_count);
    }

    protected override void OnShow()
    {
        // The strip has its size only when the window has come up.
        if (_itemDemoAnim?.Name == WandDemo) clipBeam(_itemDemoAnim);
        base.OnShow();
    }

    protected override void OnHide()
    {
        takeDemoBack();
        base.OnHide();
    }

    /// <summary>
    /// What it is for. Whoever cannot use it yet reads that, too, before he pays; and what comes by the three, how many that makes.
    /// </summary>
    private string explain(TableItem item) => item.m_ItemExplain + (
        _goodsTable.m_Type == (int)Goods_Type.BATTLE_TICKET && GameRecord.User.level < HubButtons.Battle.Level
            ? "\n" + TDictionary.SGetString(TEXTINFO_TYPE.LEVELP_TIP_BATTLEMATCH, [HubButtons.Battle.Level - 1])
        : !ItemManager.Singleton.unlockedItem(item.m_ID)
            ? "\n" + TDictionary.SGetString(TEXTINFO_TYPE.TOOL_LATER, [item.m_ItemLockedLevel])
        : _goodsTable.m_Count > 1 ? "\n" + TDictionary.SGetString(TEXTINFO_TYPE.ITEM_BUY_TOTAL, [_count * _goodsTable.m_Count])
        : "");

    private void choose(int count)
    {
        _count = Math.Clamp(count, 1, Most);
        m_CountText.Text = $"{_count}";
        m_ItemDesc.Text = explain(TableDB.Singleton.ItemTable[_goodsTable.m_ItemID]);
        m_Minus.Enabled = _count > 1;
        m_MinusImage.Frame = RTexture.LoadSprite(_count > 1 ? "btn_minus" : "btn_minus_0");
        Price.Show(m_PriceText, (int)currencyOf(_goodsTable).Item(), _count * _goodsTable.m_Price, m_IconImage, isSet: true);
    }

    private void showDemo(string name)
    {
        takeDemoBack();
        bool hasDemo = name != "";
        m_LayoutGroup.Enabled = m_SplitLineObj.Active = hasDemo;
        m_BgRect.Size = m_BgRect.Size with { Y = hasDemo ? High : Low };
        if (!hasDemo)
        {
            m_ItemDesc.Node.Parent!.LocalPosition = TextPlace;
            m_CountTitle.Node.Parent!.LocalPosition = AmountPlace;
            m_Buy.LocalPosition = ButtonPlace;
            return;
        }
        _itemDemoAnim = PrefabPoolManager.Singleton.SpawnObject(name, PREFAB_TYPE.UI_EFFCT, 1);
        if (_itemDemoAnim is not { } demo) return;
        demo.SetParent(m_EffectPanret, keepWorld: false);
        (demo.LocalPosition, demo.Scale) = (Vector3.Zero, Vector3.One);
    }

    // The beam of the wand ends with the strip.
    private static void clipBeam(Node demo)
    {
        string[] sides = ["left", "up", "right", "down"];
        for (int side = 0; side < sides.Length; side++)
            EffectClipping.clippingEffectForDirection(demo.Find("E_hengxiao_1_shizi"), side,
                demo.Find(sides[side])!.Position.AsVector2());
    }

    private void takeDemoBack()
    {
        PrefabPoolManager.Singleton.DespawnObject(_itemDemoAnim, PREFAB_TYPE.UI_EFFCT);
        _itemDemoAnim = null;
    }

    private void showBought(WPanel? opener)
    {
        int count = _count * _goodsTable.m_Count;
        if (_goodsTable.m_Type == (int)Goods_Type.SILVER_ITEM) GetAwardUtil.showGetGold(opener, count, _awardInitPos);
        else GetAwardUtil.showGetItem(opener, [_goodsTable.m_ItemID], [count], _awardInitPos);
    }

    private static ITEM_BUY_ORIGIN_TYPE originOf(TableGoods goods) => (Goods_Type)goods.m_Type switch
    {
        Goods_Type.SILVER_ITEM => ITEM_BUY_ORIGIN_TYPE.SHOP_SILVER,
        Goods_Type.PET_FOOD_ITEM => ITEM_BUY_ORIGIN_TYPE.SHOP_PET_FOOD,
        Goods_Type.DECOR_ITEM => ITEM_BUY_ORIGIN_TYPE.POINT_SHOP_DECOR,
        Goods_Type.BATTLE_TICKET => ITEM_BUY_ORIGIN_TYPE.SHOP_BATTLE_TICKET,
        _ => ITEM_BUY_ORIGIN_TYPE.SHOP_ITEM,
    };
}

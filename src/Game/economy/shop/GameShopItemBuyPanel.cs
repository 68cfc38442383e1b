namespace ClientCore;

/// <summary>Sells one kind of thing: the player says how many, and sees what a tool does.</summary>
public sealed class GameShopItemBuyPanel : WWindow
{
    private const int Most = 99;
    private const float Low = 215, High = 325;
    private const string WandDemo = "shizixiaoDemo";

    // The places of the three blocks where there is nothing to show; else they stand in a column.
    private static readonly Vector3 s_text = new(-160, 0, 0), s_amount = new(-152, -66, 0), s_button = new(132, -76, 0);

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

    private TableGoods m_GoodsTable = null!;
    private Node? m_ItemDemoAnim, m_AwardInitPos;
    private int m_Count;

    protected override bool SellsAtOnce => true;

    private static CURRENCY_TYPE currencyOf(TableGoods goods) => (CURRENCY_TYPE)goods.m_CurrencyType;

    /// <summary>Offers an article above the window, which stays in sight.</summary>
    /// <param name="start">Where things that were bought take off.</param>
    public static void Open(WPanelInterface? from, TableGoods goods, Node? start = null) =>
        UIManager.Singleton.Open<GameShopItemBuyPanel>(UIWindowType.UI_GAME_SHOP_BUY_PANEL, from, hideFrom: false,
            prepare: window => (window.m_GoodsTable, window.m_AwardInitPos, window.m_Count) = (goods, start, 1));

    public static void Sample() => Open(null, TableDB.Singleton.GoodsTable[6]);

    public void onMinusClick() => choose(m_Count - 1);
    public void onAddClick() => choose(m_Count + 1);

    public void onBuyClick()
    {
        // One answer counts, however often the button is tapped while the window goes.
        if (Hiding) return;
        GameStats.buttonClick(GameStatsButton.Shop_Item_Buy, $"{m_GoodsTable.m_ID}");
        WPanel? opener = toForePanel;
        bool isAffordable = m_PriceText.Node.Get<Price>()!.IsAffordable;
        bool isSold = isAffordable && ItemManager.Singleton.buyItem(originOf(m_GoodsTable), m_Count, m_GoodsTable);
        ToBack();
        if (isSold) showBought(opener);
        else if (!isAffordable) Shop.OfferMore(opener, currencyOf(m_GoodsTable));
    }

    protected override void Fill()
    {
        TableItem item = TableDB.Singleton.ItemTable[m_GoodsTable.m_ItemID];
        GameShopItemCell.ShowPicture(m_ItemImage, m_GoodsTable);
        (m_ItemName.Text, m_ItemDesc.Text) = (item.m_ItemName, item.m_ItemExplain);
        m_GoodsCountText.Text = $"X{m_GoodsTable.m_Count}";
        m_CountTitle.Text = TDictionary.SGetString(TEXTINFO_TYPE.ITEM_BUY_COUNT_TITLE);
        showDemo(item.m_DemoPrefabName);
        choose(m_Count);
    }

    protected override void OnHide()
    {
        takeDemoBack();
        base.OnHide();
    }

    private void choose(int count)
    {
        m_Count = Math.Clamp(count, 1, Most);
        m_CountText.Text = $"{m_Count}";
        m_Minus.Enabled = m_Count > 1;
        m_MinusImage.Frame = RTexture.LoadSprite(m_Count > 1 ? "btn_minus" : "btn_minus_0");
        Price.Show(m_PriceText, (int)currencyOf(m_GoodsTable).Item(), m_Count * m_GoodsTable.m_Price, m_IconImage);
    }

    private void showDemo(string name)
    {
        takeDemoBack();
        bool hasDemo = name != "";
        m_LayoutGroup.Enabled = m_SplitLineObj.Active = hasDemo;
        m_BgRect.Size = m_BgRect.Size with { Y = hasDemo ? High : Low };
        if (!hasDemo)
        {
            m_ItemDesc.Node.Parent!.LocalPosition = s_text;
            m_CountTitle.Node.Parent!.LocalPosition = s_amount;
            m_Buy.LocalPosition = s_button;
            return;
        }
        m_ItemDemoAnim = PrefabPoolManager.Singleton.SpawnObject(name, PREFAB_TYPE.UI_EFFCT, 1);
        if (m_ItemDemoAnim is not { } demo) return;
        demo.SetParent(m_EffectPanret, keepWorld: false);
        (demo.LocalPosition, demo.Scale) = (Vector3.Zero, Vector3.One);
        if (name == WandDemo) clipBeam(demo);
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
        PrefabPoolManager.Singleton.DespawnObject(m_ItemDemoAnim, PREFAB_TYPE.UI_EFFCT);
        m_ItemDemoAnim = null;
    }

    private void showBought(WPanel? opener)
    {
        int count = m_Count * m_GoodsTable.m_Count;
        if (m_GoodsTable.m_Type == (int)Goods_Type.SILVER_ITEM) GetAwardUtil.showGetGold(opener, count, m_AwardInitPos);
        else GetAwardUtil.showGetItem(opener, [m_GoodsTable.m_ItemID], [count], m_AwardInitPos);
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

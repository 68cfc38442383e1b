namespace ClientCore;

/// <summary>
/// Tools, or things to wear: packs to leaf through with one button for the pack in view, and below them single goods.
/// </summary>
public sealed class GameShopItemPanel : WPanel
{
    private const int PerRow = 3;

    // Seconds from one article to the next: the last of a screen has begun as soon as the last parcel.
    private const float CellStep = 0.02f;

    private static readonly Goods_Type[] Tools =
        [Goods_Type.NORMOR_ITEM, Goods_Type.SILVER_ITEM, Goods_Type.PET_FOOD_ITEM, Goods_Type.BATTLE_TICKET];

    [Layout] public UIWarpContent m_TopWrapContent = null!;
    [Layout] public UIWarpContent m_BottomWrapContent = null!;
    [Layout] public Node m_TemplateBottomDot = null!;

    /// <summary>The button for the pack, with the keeper beside it.</summary>
    [Layout] public Node m_BuyGroup = null!;
    [Layout] public FigurePicture m_Keeper = null!;
    [Layout] public Picture m_PrePriceIcon = null!;
    [Layout] public Picture m_CurPriceIcon = null!;
    [Layout] public Label m_PrePriceText = null!;
    [Layout] public Label m_CurPriceText = null!;

    /// <summary>The mirror, in which things to wear can be tried on.</summary>
    [Layout] public Node m_Mirror = null!;

    private TableGoods[] _goods = [], _packs = [];

    /// <summary>The pack whose price stands on the button: that one is sold, also while the next page moves in.</summary>
    private TableGoods? _pack;
    private bool _isHere;

    /// <summary>Whether it sells things to wear in place of tools.</summary>
    public bool IsDress { get; set; }

    /// <summary>The goods grow in, as those behind the other tabs do.</summary>
    public override void Show()
    {
        base.Show();
        if (_isHere) return;
        _isHere = true;
        Node[] cells = [.. m_BottomWrapContent.GetItemList().Where(static row => row.Active)
            .SelectMany(static row => row.Get<GameShopItemElement>()!.cells).Select(static cell => cell.Node)
            .Where(static cell => cell.Active)];
        PopIn.Show(cells, CellStep);
        // One that was touched just before may have stopped in the middle of its swing.
        foreach (Node cell in cells) cell.Angle = 0;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _isHere = false;
    }

    protected override void Fill()
    {
        TableGoods[] all = [.. TableDB.Singleton.GoodsTable.Rows];
        _goods = Array.FindAll(all,
            row => IsDress ? row.m_Type == (int)Goods_Type.DECOR_ITEM : Tools.Contains((Goods_Type)row.m_Type));
        _packs = Array.FindAll(all,
            row => row.m_Type == (int)(IsDress ? Goods_Type.NORMAL_DECOR_PACKAGE : Goods_Type.NORMAL_ITEM_PACKAGE)
                && IsWanted(row));
        TableGoods[][] rows = [.. _goods.Chunk(PerRow)];
        m_BottomWrapContent.Fill<GameShopItemElement>(rows.Length, (row, index) => row.Show(rows[index]));
        m_TopWrapContent.Fill<GameShopPackageContent>(_packs.Length, (page, index) => page.Show(_packs[index]));
        m_TopWrapContent.onMoveEndCallback = () =>
        {
            UpdateBuyBtnInfo();
            m_CurPriceText.Node.Get<Price>()?.Expect();
        };
        m_Mirror.Active = IsDress;
        UpdateBuyBtnInfo();
    }

    public void onBuyClick()
    {
        if (_pack is null) return;
        (GIVE_AWARD_ORIGIN_TYPE origin, GameStatsButton button) = IsDress
            ? (GIVE_AWARD_ORIGIN_TYPE.SHOP_DECOR_PACKAGE, GameStatsButton.Shop_Costume_ClickChest)
            : (GIVE_AWARD_ORIGIN_TYPE.SHOP_ITEM_PACKAGE, GameStatsButton.Shop_Item_ClickChest);
        GameStats.buttonClick(button, $"{_pack.m_ID}");
        if (!m_CurPriceText.Node.Get<Price>()!.IsAffordable) Shop.OfferMore(toForePanel, (CURRENCY_TYPE)_pack.m_CurrencyType);
        else if (ItemManager.Singleton.buyAward(origin, _pack.m_ItemID, (CURRENCY_TYPE)_pack.m_CurrencyType,
            PriceOf(_pack)) is { } award)
        {
            m_Keeper.Play("happy");
            m_Keeper.Queue("stand", true);
            GetAwardUtil.showGiven(origin, [award], toForePanel);
            Fill();
        }
    }

    /// <summary>Brings an article into view.</summary>
    public void Find(int goodsID)
    {
        if (Array.FindIndex(_goods, row => row.m_ID == goodsID) is >= 0 and var place)
            m_BottomWrapContent.SetCurPositionByIndex(place / PerRow);
    }

    /// <summary>Opens the ticket shop, where everything can be tried on.</summary>
    public void onMirrorClick()
    {
        GameGetAward.Finish();
        UIPointShop.Open(toForePanel);
    }

    /// <summary>What a pack costs: a sale of 8 takes eight tenths.</summary>
    public static int PriceOf(TableGoods pack) => pack.m_Sale > 0 ? pack.m_Price * pack.m_Sale / 10 : pack.m_Price;

    private void UpdateBuyBtnInfo()
    {
        _pack = _packs.ElementAtOrDefault(m_TopWrapContent.getCurPage() - 1);
        m_BuyGroup.Active = _pack is not null;
        PageDots.Show(m_TemplateBottomDot, _packs.Length, m_TopWrapContent.getCurPage(), "shop_dot");
        if (_pack is null) return;
        int currency = (int)((CURRENCY_TYPE)_pack.m_CurrencyType).Item();
        m_PrePriceText.Node.Parent!.Active = _pack.m_Sale > 0;
        m_PrePriceText.Text = $"{_pack.m_Price}";
        ItemManager.Singleton.getItemSprite(m_PrePriceIcon, currency, AVATAR_IMAGE_TYPE.SMALL);
        Price.Show(m_CurPriceText, currency, PriceOf(_pack), m_CurPriceIcon);
    }

    // A friend moves in once.
    private static bool IsWanted(TableGoods pack) =>
        AwardUtils.GetProbablyItem(pack.m_ItemID).petidList is not { Count: > 0 } pets
            || pets.Exists(pet => !GameRecord.Pets.petDict.ContainsKey(pet));
}

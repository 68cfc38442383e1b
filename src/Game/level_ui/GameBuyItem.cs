/*
 * Sells a chosen number of one item in a window over the one that opened it. Open sets the goods
 * and the starting count, which Fill relies on. Every later change of the count goes through
 * choose, which redraws number, total and buy button together, so a purchase can ask the price
 * label whether the total is affordable.
 */
namespace ClientCore;

/// <summary>Sells several boosters at once, before a level.</summary>
public sealed class GameBuyItem : WWindow
{
    private const int Usual = 3;

    [Layout] public Label title = null!;
    [Layout] public Picture picture = null!;
    [Layout] public Label count = null!;
    [Layout] public Label price = null!;
    [Layout] public Picture currency = null!;
    [Layout] public Button buy = null!;

    private TableGoods _goods = null!;
    private int _buyCount;

    public static void Open(WPanelInterface? from, TableGoods goods) =>
        UIManager.Singleton.Open<GameBuyItem>(UIWindowType.UI_BUY_ITEM, from,
            window => (window._goods, window._buyCount) = (goods, Usual), hideFrom: false);

    public static void Sample() => Open(null, StartBoosters.GoodsOf(0));

    public void onAddClick() => choose(_buyCount + 1);
    public void onMinusClick() => choose(_buyCount - 1);
    public void onCloseClick() => ToBack();

    public void onBuyClick()
    {
        // A second tap while the window goes away would otherwise buy again.
        if (Hiding) return;
        if (!price.Node.Get<Price>()!.IsAffordable) Shop.OfferMore(this, (CURRENCY_TYPE)_goods.m_CurrencyType);
        else if (ItemManager.Singleton.buyItem(ITEM_BUY_ORIGIN_TYPE.GAME_FRONT_ITEM, _buyCount, _goods))
        {
            // Reached only when buyItem succeeds; after a failure the window stays, with its
            // count.
            ToBack();
            // The button that starts the level lies below this one.
            if (WindowRoot.current is { } root) Hurry.LookFirst(root, 0);
        }
    }

    public override void ToBack()
    {
        // The window below stayed in sight, with all that was chosen there.
        toForePanel = null;
        base.ToBack();
    }

    protected override void Fill()
    {
        title.Text = TableDB.Singleton.ItemTable[_goods.m_ItemID].m_ItemName;
        ItemManager.Singleton.getItemSprite(picture, _goods.m_ItemID, AVATAR_IMAGE_TYPE.BIG);
        choose(_buyCount);
    }

    private void choose(int number)
    {
        // Minus at 0 stays at 0, where the button is off. Three at a price of 50 show X3 and 150.
        _buyCount = Math.Max(0, number);
        count.Text = $"X{_buyCount}";
        Price.Show(price, (int)((CURRENCY_TYPE)_goods.m_CurrencyType).Item(), _buyCount * _goods.m_Price, currency, isSet: true);
        buy.Enabled = _buyCount > 0;
    }
}

/*
 * Lets the player pick a number of bottles and pay in diamonds. Open hands over a row of the
 * recharge window; the goods, price and limit derive from it, so it must be set before Fill runs.
 * Each change of the number goes through Choose, which keeps label, price and minus button in
 * step, and OnBuy closes the window only when the purchase succeeds.
 */
namespace ClientCore;

/// <summary>Sells bottles with hearts for diamonds; the player says how many.</summary>
public sealed class StaminaItemBuy : WWindow
{
    [Layout] public Label title = null!;
    [Layout] public Label text = null!;
    [Layout] public Label buy = null!;
    [Layout] public Picture currency = null!;
    [Layout] public Picture itemImage = null!;
    [Layout] public Picture minusImage = null!;
    [Layout] public Button minusSwitch = null!;

    private StaminaRow _row = null!;
    private int _count;

    /// <summary>
    /// Needs a row that is sold; the recharge window opens this one only for such rows.
    /// </summary>
    private TableGoods Goods => TableDB.Singleton.GoodsTable[_row.goods];

    /// <summary>
    /// Whatever is not big takes the title and origin of the middle bottle.
    /// </summary>
    private bool IsBig => _row.item == (int)Item_Type.BIG_STAMINA_ITEM;
    private ITEM_BUY_ORIGIN_TYPE Origin =>
        IsBig ? ITEM_BUY_ORIGIN_TYPE.STAMINA_ITEM_BUY_BIG : ITEM_BUY_ORIGIN_TYPE.STAMINA_ITEM_BUY_MIDDLE;

    public static void Open(StaminaRechargeMain from, StaminaRow row) =>
        UIManager.Singleton.Open<StaminaItemBuy>(UIWindowType.UI_STAMINA_BUY, from, window => window._row = row, hideFrom: false);

    public static void Sample()
    {
        StaminaRechargeMain.Sample();
        UIManager.Singleton.GetWindow<StaminaRechargeMain>(UIWindowType.UI_STAMINA_RECHARGE)!.OnMiddleSwitch();
    }

    protected override void Fill()
    {
        title.Text = TDictionary.SGetString(IsBig ? TEXTINFO_TYPE.BUY_BIG_STAMINA_ITEM : TEXTINFO_TYPE.BUY_MIDDLE_STAMINA_ITEM);
        ItemManager.Singleton.getItemSprite(itemImage, _row.item, AVATAR_IMAGE_TYPE.SMALL);
        ItemManager.Singleton.getItemSprite(currency, Goods.m_CurrencyType, AVATAR_IMAGE_TYPE.SMALL);
        Choose(1);
    }

    public void OnMinus() => Choose(_count - 1);
    public void OnAdd() => Choose(_count + 1);

    public void OnBuy()
    {
        if (Hiding) return;
        // With 7 held of at most 10, room is 3: buying 3 passes, 4 is refused before diamonds are
        // compared.
        int room = ItemManager.Singleton.getItemMaxQuantity(_row.item) - _row.Count;
        if (_count > room) PMessagePop.ShowWith(TEXTINFO_TYPE.IS_FULL);
        else if (GameRecord.User.diamond < _count * Goods.m_Price) PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_ENOUGH_DIAMOND);
        else if (ItemManager.Singleton.buyItem(Origin, _count, Goods)) ToBack();
    }

    private void Choose(int number)
    {
        // Minus at 1 asks for 0 and stays at 1; the upper limit is checked only in OnBuy.
        _count = Math.Max(1, number);
        text.Text = _count.ToString();
        Price.Show(buy, (int)Item_Type.DIAMOND_COIN, _count * Goods.m_Price, isSet: true);
        minusSwitch.Enabled = _count > 1;
        minusImage.Frame = RTexture.LoadSprite(_count > 1 ? "btn_minus" : "btn_minus_0");
    }
}

namespace ClientCore;

/// <summary>The tab of the club: parcels that each player can have once.</summary>
public sealed class EventX9GiftPanel : WPanel, IRecordListener
{
    [Layout] public MonoListManager listManager = null!;

    /// <summary>The parcels that are left for the player, each with its number.</summary>
    public static IEnumerable<(int Number, TableGoods Goods)> Left =>
        TableDB.Singleton.GoodsTable.Rows.Where(goods => goods.m_Type == (int)Goods_Type.GIFT_ITEM_X9)
            .Take(GameRecord.User.isX9GiftBuyCount.Count).Select((goods, i) => (Number: i + 1, Goods: goods))
            .Where(parcel => GameRecord.User.isX9GiftBuyCount[parcel.Number - 1] < parcel.Goods.m_BuyCount);

    /// <summary>What was bought leaves the list when the player has seen it.</summary>
    public void OnRecordChange() => Fill();

    protected override void Fill() =>
        listManager.Fill<EventX9GiftElement, (int Number, TableGoods Goods)>(Left,
            (card, parcel) => card.Show(parcel.Number, parcel.Goods));
}

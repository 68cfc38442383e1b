namespace ClientCore;

/// <summary>The tab of the club: parcels that each player can have once.</summary>
public sealed class EventX9GiftPanel : WPanel, IRecordListener
{
    [Layout] public MonoListManager listManager = null!;

    /// <summary>The parcels that are left for the player, each with its number.</summary>
    public static IEnumerable<(int Number, TableGoods Goods)> Left =>
        from goods in TableDB.Singleton.GoodsTable.Rows
        where goods.m_Type == (int)Goods_Type.GIFT_ITEM_X9
        let place = goods.m_ID - (int)GIFT_ID.X9
        where place >= 0 && place < GameRecord.User.isX9GiftBuyCount.Count
            && GameRecord.User.isX9GiftBuyCount[place] < goods.m_BuyCount
        select (place + 1, goods);

    /// <summary>What was bought leaves the list when the player has seen it.</summary>
    public void OnRecordChange() => Fill();

    protected override void Fill() =>
        listManager.Fill<EventX9GiftElement, (int Number, TableGoods Goods)>(Left,
            (card, parcel) => card.Show(parcel.Number, parcel.Goods));
}

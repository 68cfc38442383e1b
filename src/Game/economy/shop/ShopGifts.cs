namespace ClientCore;

/// <summary>The parcels of the shop: how many of each can still be had.</summary>
public static class ShopGifts
{
    private const int WithoutLimit = -1;

    private static UserSetting User => GameRecord.User;

    /// <summary>The parcels on offer, in the order of the goods table.</summary>
    public static IEnumerable<TableGift> All =>
        from goods in TableDB.Singleton.GoodsTable.Rows
        where goods.m_Type == (int)Goods_Type.GIFT_ITEM_SHOP && TableDB.Singleton.GiftTable.ContainsRow(goods.m_ItemID)
        let gift = TableDB.Singleton.GiftTable[goods.m_ItemID]
        where gift.m_IsUse == 1
        select gift;

    /// <summary>How many the player can still buy: today, for a parcel that comes anew every day.</summary>
    public static int Left(TableGift gift)
    {
        BeginDay();
        return gift.m_GiftCanBuyCount == WithoutLimit
            ? int.MaxValue
            : Math.Max(0, gift.m_GiftCanBuyCount - User.GiftCount[PlaceOf(gift)]);
    }

    /// <summary>Sells one; none, and nothing changed, when it is sold out or the player cannot pay.</summary>
    public static AwardData? Buy(TableGift gift)
    {
        if (Left(gift) < 1 || GetAwardUtil.DrawGiftAward(gift.m_ID) is not { } id) return null;
        if (ItemManager.Singleton.buyAward(GIVE_AWARD_ORIGIN_TYPE.SHOP_GIFT, id, CURRENCY_TYPE.DIAMOND,
            gift.m_CurrentPrice) is not { } award)
            return null;
        User.GiftCount[PlaceOf(gift)]++;
        GameRecord.Singleton.SaveUser(true);
        return award;
    }

    // One time serves all parcels, so all that come daily begin anew together. A clock that stands before it changes nothing.
    private static void BeginDay()
    {
        SystemTime time = SystemTime.Singleton;
        if (time.ServerTime <= User.springFestivalGiftLastSaveTime
            || time.IsTheSameDay(User.springFestivalGiftLastSaveTime, time.ServerTime)) return;
        User.springFestivalGiftLastSaveTime = time.ServerTime;
        foreach (TableGift gift in All)
            if (gift.m_IsEveryDayReset == 1) User.GiftCount[PlaceOf(gift)] = 0;
        GameRecord.Singleton.SaveUser(true);
    }

    private static int PlaceOf(TableGift gift)
    {
        int place = User.GiftID.IndexOf(gift.m_ID);
        if (place < 0)
        {
            place = User.GiftID.Count;
            User.GiftID.Add(gift.m_ID);
            GameRecord.Singleton.SaveUser(true);
        }
        while (User.GiftCount.Count <= place) User.GiftCount.Add(0);
        return place;
    }
}

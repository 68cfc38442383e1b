namespace ClientCore;

// How packs change hands.
public sealed partial class GiftManager
{
    /// <summary>So long hearts have no end after the help for lost levels.</summary>
    public const int EndlessHours = 1;

    /// <summary>
    /// Sells a pack: for diamonds or silver at once, for real money as soon as the platform says that it is paid. False when it
    /// is not on offer or the player cannot pay, of which he has been told.
    /// </summary>
    public bool BuyGift(int goodsID)
    {
        if (TableDB.Singleton.GoodsTable.Find(goodsID) is not { } goods
            || GiftPack.Of((Goods_Type)goods.m_Type) is not { } pack) return false;
        if (!CanBuy(pack, goods)) return false;
        if (goods.m_CurrencyType == (int)CURRENCY_TYPE.RIAL_MONEY)
        {
            SDK.Singleton.buy(goodsID);
            return true;
        }
        if (ItemManager.Singleton.buyAward(pack.Origin, goods) is not { } award) return false;
        Deliver(pack, goods, award);
        return true;
    }

    /// <summary>Hands over a pack that was paid for outside the game.</summary>
    public void BuyCallback(int goodsID)
    {
        TableGoods goods = TableDB.Singleton.GoodsTable[goodsID];
        if (GiftPack.Of((Goods_Type)goods.m_Type) is not { } pack) return;
        if (ItemManager.Singleton.giveAward(pack.Origin, goods) is { } award) Deliver(pack, goods, award);
    }

    /// <summary>Whether a pack is on offer and of use; who has all his hearts is told so.</summary>
    public bool CanBuy(GiftPack pack, TableGoods goods)
    {
        if (pack.Type == GIFT_TYPE.X9) return EventX9GiftPanel.Left.Any(parcel => parcel.Goods == goods);
        if (!GiftCheck(pack.Kind)) return false;
        if (IsOfUse(pack)) return true;
        PMessagePop.ShowWith(TEXTINFO_TYPE.STAMINA_IS_MAX1);
        return false;
    }

    private static bool IsOfUse(GiftPack pack) => pack.Type != GIFT_TYPE.STAMINA || Stamina.IsMissing;

    private static void Deliver(GiftPack pack, TableGoods goods, AwardData award)
    {
        switch (pack.Type)
        {
            case GIFT_TYPE.X9:
                User.isX9GiftBuyCount[goods.m_ID - (int)GIFT_ID.X9]++;
                break;
            case GIFT_TYPE.TEMP:
                if (User.giftBuyCount[(int)GIFT_TYPE.TEMP] > 0) User.giftBuyCount[(int)GIFT_TYPE.TEMP]--;
                break;
            case GIFT_TYPE.ITEMS:
                User.unlimitedStamina = Math.Max(User.unlimitedStamina, Time.ServerTimeSecond)
                    + EndlessHours * (int)SystemTime.SECONDS_PER_HOUR;
                break;
        }
        if (pack.Type is not (GIFT_TYPE.X9 or GIFT_TYPE.TEMP)) pack.Take();
        if (pack.Tab != E_EVENT_UI_SELECT_TYPE.INVALIE) User.eventIsLook[(int)pack.Tab] = 2;
        Save();
        ToolsFunctions.Guard(() => GetAwardUtil.showGetAwardByAwardDataList([award], UIManager.Singleton.GetWindow(pack.Window),
            action: EventMain.LeaveClub));
    }
}

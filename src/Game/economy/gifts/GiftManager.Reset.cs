namespace ClientCore;

// How offers come back.
public sealed partial class GiftManager
{
    private static readonly GIFT_TYPE[] Resets =
        [.. Enum.GetValues<GIFT_TYPE>().Except([GIFT_TYPE.FIVE_STEP, GIFT_TYPE.X9, GIFT_TYPE.COUNT])];

    /// <summary>Brings every kind up to date, and the task of the day.</summary>
    public void GiftResetAll()
    {
        foreach (GIFT_TYPE type in Resets) GiftReset(type);
        ResetTask();
    }

    /// <summary>
    /// Ends the offer of a kind when its time is over, and makes way for the next; true when something has changed.
    /// </summary>
    public bool GiftReset(GIFT_TYPE type)
    {
        GiftPack pack = GiftPack.Of(type);
        return pack.Expire() | type switch
        {
            GIFT_TYPE.STAMINA => CanRenew(pack) && pack.Withdraw(),
            // What still waits for its visit is not taken back.
            GIFT_TYPE.REBACK => pack.State != GIFT_STATE.OFFERED && CanRenew(pack) && pack.Withdraw(),
            GIFT_TYPE.ITEMS => CanRenew(pack) && HasFewItems() && pack.Withdraw(),
            GIFT_TYPE.FEEDBACK => CanRenew(pack) && User.rechargeCount > 0 && pack.Withdraw(),
            GIFT_TYPE.LIMIT_TIME or GIFT_TYPE.DIAMOND_LIMIT_TIME => DrawLimited(pack),
            GIFT_TYPE.NEW_PLAYER or GIFT_TYPE.LUXURY_GIFT => Reopen(pack, pack.State == GIFT_STATE.NONE),
            GIFT_TYPE.EVERY_WEEK => Reopen(pack, pack.IsRested()),
            GIFT_TYPE.CHRISTMAS => Reopen(pack, Time.GetDateInt(pack.Since) / 10000 < Time.Year),
            GIFT_TYPE.TEMP => BeginCampaign(pack),
            GIFT_TYPE.STAMINA_LIMIT_TIME => ServeMeal(pack),
            GIFT_TYPE.ROULETTE => pack.IsRested() && GiveFreeTurns(pack),
            _ => false,
        };
    }

    private static bool CanRenew(GiftPack pack) => IsOpenTo(pack) && pack.EndsAt == 0 && pack.IsRested();

    // A pack that nobody has bought counts as unseen anew every day.
    private static bool Reopen(GiftPack pack, bool isDue)
    {
        bool opened = isDue && pack.Open();
        int tab = (int)pack.Tab;
        if (pack.State != GIFT_STATE.OFFERED || User.eventIsLook[tab] == 0
            || Time.IsTheSameDay(User.eventIsLookTime[tab], Time.ServerTime))
            return opened;
        User.eventIsLook[tab] = 0;
        return Save();
    }

    // On a higher level more of them are still few.
    private static bool HasFewItems() =>
        GameRecord.Items.itemMap.Sum(stack => IsTool(stack.Key.id) ? stack.Value : 0) < FewTools + User.level / 10;

    private static bool IsTool(int item) =>
        item != (int)Item_Type.SMALL_STAMINA_ITEM && TableDB.Singleton.ItemTable.ContainsRow(item) &&
        (Item_Use_Type)TableDB.Singleton.ItemTable[item].m_ItemType is Item_Use_Type.PREPARE or Item_Use_Type.GAMING
            or Item_Use_Type.BAG or Item_Use_Type.TIME_LIMIT;

    private static bool Save()
    {
        GameRecord.Singleton.SaveUser(true);
        return true;
    }
}

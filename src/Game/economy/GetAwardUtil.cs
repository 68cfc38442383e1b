namespace ClientCore;

/// <summary>Shows the player what he has just gained. Where the award is not yet given, it is given first.</summary>
public static class GetAwardUtil
{
    public static void showGetDiamond(WPanelInterface? panel, int count, Node? trans = null) =>
        showGetAward(panel, 0, count, 0, [], [], trans);

    public static void showGetGold(WPanelInterface? panel, int count, Node? trans = null) =>
        showGetAward(panel, count, 0, 0, [], [], trans);

    public static void showGetItem(WPanelInterface? panel, int[] itemID, int[] counts, Node? trans = null) =>
        showGetAward(panel, 0, 0, 0, itemID, counts, trans);

    /// <summary>Shows what the player already has.</summary>
    /// <param name="trans">Where the icons start.</param>
    /// <param name="action">Runs once the window closes.</param>
    public static void showGetAward(
        WPanelInterface? panel, int gold, int diamond, int stamina, int[] itemID, int[] counts, Node? trans = null,
        Action? action = null)
    {
        AwardData award = new() { silver = gold, diamond = diamond, stamina = stamina };
        foreach ((int item, int count) in itemID.Zip(counts)) award.AddItem(item, count);
        GameGetAward.Open(panel, trans, award, action);
    }

    /// <summary>Gives an award and shows it.</summary>
    public static void showGetAwardByAwardID(
        GIVE_AWARD_ORIGIN_TYPE type, int awardID, WPanelInterface? panel, Node? trans = null, Action? action = null) =>
        showGiven(type, ItemManager.Singleton.GiveAward(type, awardID), panel, trans, action);

    /// <summary>Gives the award that a goods row names.</summary>
    public static void showGetAwardByGoodsID(
        GIVE_AWARD_ORIGIN_TYPE type, int goodsID, WPanelInterface? panel, Node? trans = null, Action? action = null)
    {
        if (TableDB.Singleton.GoodsTable.Find(goodsID) is { } goods)
            showGetAwardByAwardID(type, goods.m_ItemID, panel, trans, action);
    }

    /// <summary>Gives an award and shows it, a new pet only where that is wanted.</summary>
    public static void showGetAwardCanShowPetByAwardID(
        GIVE_AWARD_ORIGIN_TYPE type, int awardID, WPanelInterface? panel, bool showPet, Node? trans = null)
    {
        List<AwardData> given = ItemManager.Singleton.GiveAward(type, awardID);
        if (given.Count > 0) showGetAwardByAwardDataList(given, panel, trans, null, showPet);
        else LogNothingGiven();
    }

    /// <summary>Shows awards that were already given; one new pet gets a window of its own.</summary>
    public static void showGetAwardByAwardDataList(
        List<AwardData> awardData, WPanelInterface? panel, Node? trans = null, Action? action = null,
        bool showPet = true)
    {
        AwardData sum = AwardUtils.MergeAward(awardData);
        if (showPet && sum.petidList is [int pet])
        {
            ObtainAnim.Open(panel, pet, action, sum);
            return;
        }
        if (sum.ticket > 0) sum.AddItem((int)Item_Type.TICKETS, sum.ticket);
        if (sum.battleticket > 0) sum.AddItem((int)Item_Type.BATTLE_TICKET, sum.battleticket);
        GameGetAward.Open(panel, trans, sum, action);
    }

    /// <summary>The award of a gift, or none when the gift does not exist.</summary>
    public static int? DrawGiftAward(int giftID)
    {
        if (TableDB.Singleton.GiftTable.Find(giftID) is not { m_GiftAwardId: { Length: > 0 } awards } gift) return null;
        float[] chances = gift.m_GiftAwardProbability ?? [];
        return awards[chances.Length == awards.Length ? Math.Max(AwardUtils.GetRandomIndex(chances), 0) : 0];
    }

    /// <summary>Shows what the player was given a moment ago, in the way that belongs to its origin.</summary>
    public static void showGiven(
        GIVE_AWARD_ORIGIN_TYPE type, List<AwardData> given, WPanelInterface? panel, Node? trans = null, Action? action = null)
    {
        AwardData sum = AwardUtils.MergeAward(given);
        if (given.Count == 0) LogNothingGiven();
        else if (!sum.IsValid()) ToolsFunctions.LogError("allAward is null or allAward is not Valid");
        // In the homeland everything bursts out of the pet that gives it.
        else if (type is GIVE_AWARD_ORIGIN_TYPE.HOMELAND_ANIM_CTRL or GIVE_AWARD_ORIGIN_TYPE.FEED_OTHER_PET)
            GameGetAward.Open(panel, trans, sum, isFromPet: true);
        else if (type == GIVE_AWARD_ORIGIN_TYPE.TUTORIAL_GIFT)
            GameGetAward.Open(panel, trans, sum, action, isUnpacked: true);
        else showGetAwardByAwardDataList(given, panel, trans, action);
    }

    private static void LogNothingGiven() => ToolsFunctions.LogError("awardData is null or awardData Count <= 0");
}

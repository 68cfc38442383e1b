/*
 * Turns rolled awards into things the player owns, and tells the statistics and the open windows
 * about it. Award ids are rolled one by one through AwardUtils, while GivePack takes an award that
 * buyAward or giveAward has already rolled. Both ways end in the GiveAward that takes an
 * AwardData, which hands out items, then currencies, stamina and pets. The changes are made in
 * GameRecord first and saved afterwards, so a caller that passes bSave as false has to call
 * SaveAward itself. The origin type decides the source text, whether items are reported one by
 * one, and whether a purchase is reported.
 */
namespace ClientCore;

public sealed partial class ItemManager
{
    /// <summary>Gives awards by their ids; answers what the player got, roll by roll.</summary>
    public List<AwardData> GiveAward(GIVE_AWARD_ORIGIN_TYPE type, params IEnumerable<int> awardIDs) =>
        GiveAward([.. awardIDs], SourceOf(type), HasItemStatistics(type));

    /// <summary>Gives an award; what the wheel gives counts as a purchase in the statistics.</summary>
    public List<AwardData> GiveAward(GIVE_AWARD_ORIGIN_TYPE type, int awardID)
    {
        // The brackets pick the overload that takes a sequence of ids; a bare awardID would call
        // this method again without end.
        List<AwardData> given = GiveAward(type, [awardID]);
        string source = SourceOf(type);
        // For awardID 7 the name is "event_roulette7" and the source "event_roulette", at price 0.
        if (type == GIVE_AWARD_ORIGIN_TYPE.EVENT_ROULETTE) ReportPurchase(source + awardID, 0, source, STATS_CURRENCY_TYPE.GOLD);
        return given;
    }

    /// <summary>
    /// The award must already be rolled and valid, and any price already taken: nothing is rolled
    /// or charged here, and price only feeds the report.
    /// </summary>
    private AwardData GivePack(GIVE_AWARD_ORIGIN_TYPE type, int awardID, AwardData award, int price)
    {
        string source = SourceOf(type);
        // A pot of hearts fills them up first: what it holds comes on top.
        if (type == GIVE_AWARD_ORIGIN_TYPE.GIFT_STAMINA) GameRecord.User.stamina = TableGameConfig.Row.m_MaxStamina;
        // With stamina just filled up, GiveStamina finds no room, so the stamina of a GIFT_STAMINA
        // award arrives wholly as small items.
        GiveAward(award, true, HasItemStatistics(type), source);
        switch (type)
        {
            case GIVE_AWARD_ORIGIN_TYPE.SHOP_GIFT:
                ReportPurchase(source + awardID, price, source, STATS_CURRENCY_TYPE.DIAMOND);
                break;
            case GIVE_AWARD_ORIGIN_TYPE.EVENT_EVERY_WEEK or GIVE_AWARD_ORIGIN_TYPE.CHRISTMAS or GIVE_AWARD_ORIGIN_TYPE.X9:
            // The range goes by the numeric values of the enum, here and in HasItemStatistics: a
            // member placed between the two ends joins both.
            case >= GIVE_AWARD_ORIGIN_TYPE.GIFT_STAMINA and <= GIVE_AWARD_ORIGIN_TYPE.GIFT_DIAMOND_TIME_LIMIT:
                ReportPurchase(source, 0, source, STATS_CURRENCY_TYPE.GOLD);
                break;
        }
        return award;
    }

    /// <summary>Rolls awards and gives each that holds something.</summary>
    public List<AwardData> GiveAward(List<int> awardIDList, string origin, bool flag)
    {
        // Without ids nothing is saved either.
        if (awardIDList.Count == 0) return [];
        List<AwardData> given = [];
        foreach (int id in awardIDList)
        {
            // A roll that is null or holds nothing is left out, so the result can be shorter than
            // the list of ids.
            if (AwardUtils.GiveAward(id) is not { } award || !award.IsValid()) continue;
            given.Add(GiveAward(award, false, flag, origin));
        }
        // One save covers the whole list, which is why each award above is given with bSave false.
        SaveAward();
        return given;
    }

    /// <summary>Gives exactly what an award holds.</summary>
    /// <param name="flag">Whether the statistics hear of every item.</param>
    public AwardData GiveAward(AwardData awardData, bool bSave, bool flag, string origin)
    {
        if (!awardData.IsValid()) return awardData;
        // Who lives here already is not met again: what he brings is shown in his place.
        if (awardData.itemData.Count > 0) awardData.petidList.RemoveAll(GameRecord.Pets.petDict.ContainsKey);
        // Items go straight to GameRecord here, not through addItem, which would save and report a
        // purchase for each.
        foreach ((int id, int count) in awardData.itemData)
        {
            GiveItem(id, count);
            if (flag) ReportItem(id, count, origin);
        }
        GiveCurrencies(awardData, origin);
        if (awardData.stamina > 0) GiveStamina(awardData.stamina);
        if (awardData.petidList.Count > 0) GivePets(awardData.petidList);
        // Stamina is added after GiveCurrencies has saved the user, and items are not saved there
        // at all, so both rely on this save or the caller's.
        if (bSave) SaveAward();
        return awardData;
    }

    /// <summary>
    /// An avatar is recorded as owned by its m_ItemParameter, whatever the count; all else, an id
    /// without a table row included, is added as a counted item.
    /// </summary>
    private static void GiveItem(int id, int count)
    {
        if (FindItem(id) is { m_ItemType: (int)Item_Use_Type.PET_AVATOR } avatar)
        {
            GameRecord.User.obtainAvatarID.Add(avatar.m_ItemParameter);
        }
        else GameRecord.Items.addItem(id, count);
    }

    /// <summary>
    /// Report hands back the amount it was given, so the sum reported and the sum credited cannot
    /// differ. Currencies are reported whatever the item flag says.
    /// </summary>
    private static void GiveCurrencies(AwardData award, string origin)
    {
        UserSetting user = GameRecord.User;
        if (award.diamond > 0) user.diamond += Report(award.diamond, STATS_CURRENCY_TYPE.DIAMOND);
        if (award.silver > 0) user.silver += Report(award.silver, STATS_CURRENCY_TYPE.GOLD);
        if (award.ticket > 0) user.ticket += Report(award.ticket, STATS_CURRENCY_TYPE.TICKET);
        if (award.battleticket > 0) user.battleTicket += Report(award.battleticket, STATS_CURRENCY_TYPE.BATTLE_TICKET);
        GameRecord.Singleton.SaveUser(true);

        int Report(int amount, STATS_CURRENCY_TYPE currency)
        {
            GameStats.addGem(amount, origin, (int)currency);
            return amount;
        }
    }

    // What does not fit comes as small stamina items; while there is no end of stamina nothing fits.
    private void GiveStamina(int stamina)
    {
        UserSetting user = GameRecord.User;
        // With a maximum of 5, 3 in hand and 4 awarded, room is 2 and the other 2 become items.
        // Stamina above the maximum gives a negative difference, which is clamped to 0. The award
        // must not be negative, or Clamp throws; the caller checks that.
        int room = user.isStaminaUnlimited ? 0 : Math.Clamp(TableGameConfig.Row.m_MaxStamina - user.stamina, 0, stamina);
        if (room > 0) user.stamina += room;
        if (stamina > room) addItem(ITEM_ADD_ORIGIN_TYPE.ITEM_MANAGER, (int)Item_Type.SMALL_STAMINA_ITEM, stamina - room);
    }

    /// <summary>
    /// Each pet is recorded before any window hears of it. The head selection is told pet by pet,
    /// the other windows once after the last.
    /// </summary>
    private static void GivePets(List<int> pets)
    {
        foreach (int pet in pets)
        {
            GameRecord.Pets.obtainPet(pet);
            UIManager.Singleton.OnDateChange(UIWindowType.UI_BATTLE_HEAD_SELECT, true,
                [BATTLE_HEAD_SELECT_UPDATE_TYPE.OBTAIN_ANIM, pet]);
        }
        UIManager.Singleton.OnDateChange(UIWindowType.UI_HOMELAND, true, [HOMELAND_UPDATE_TYPE.OBTAIN_ANIM]);
        UIManager.Singleton.OnDateChange(UIWindowType.UI_MANUAL, true, [MANUAL_UPDATE_TYPE.OBTAIN_ANIM]);
        // Whoever has waited on the map is hungry no more.
        UIManager.Singleton.OnDateChange(UIWindowType.UI_BIG_MAP, true, [BIGMAP_UPDATE_TYPE.PET_DRESS_UPDATE]);
    }

    private static void SaveAward()
    {
        GameRecord.Singleton.SaveUser(true);
        GameRecord.Singleton.SaveItem();
    }

    /// <summary>
    /// The enum name itself is the source in the statistics, so renaming a member changes what is
    /// reported.
    /// </summary>
    private static string SourceOf(GIVE_AWARD_ORIGIN_TYPE type) => type.ToString().ToLowerInvariant();

    /// <summary>
    /// False silences only the report per item. Each origin that reports a purchase in GivePack or
    /// for the wheel is false here, so its contents are not reported item by item as well.
    /// </summary>
    private static bool HasItemStatistics(GIVE_AWARD_ORIGIN_TYPE type) => type switch
    {
        GIVE_AWARD_ORIGIN_TYPE.EVENT_NEW_PLAYER or GIVE_AWARD_ORIGIN_TYPE.EVENT_LUXURY => false,
        GIVE_AWARD_ORIGIN_TYPE.FRIEND_INVITATION or GIVE_AWARD_ORIGIN_TYPE.NEW_VERSION => false,
        GIVE_AWARD_ORIGIN_TYPE.EVENT_EVERY_WEEK or GIVE_AWARD_ORIGIN_TYPE.EVENT_ROULETTE => false,
        GIVE_AWARD_ORIGIN_TYPE.CHRISTMAS or GIVE_AWARD_ORIGIN_TYPE.X9 or GIVE_AWARD_ORIGIN_TYPE.SHOP_GIFT => false,
        >= GIVE_AWARD_ORIGIN_TYPE.GIFT_STAMINA and <= GIVE_AWARD_ORIGIN_TYPE.GIFT_DIAMOND_TIME_LIMIT => false,
        _ => true,
    };

    private static void ReportItem(int id, int count, string source) => GameStats.onCustomEvent(
        "addItem", new Dictionary<string, object> { ["id"] = id, ["count"] = count, ["source"] = source }, true);

    private static void ReportPurchase(string name, int price, string source, STATS_CURRENCY_TYPE currency) =>
        GameStats.onPurchase(name, price, 1, source, "0", (int)currency);
}

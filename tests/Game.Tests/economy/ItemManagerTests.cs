/*
 * Checks buying and using items through ItemManager: what is paid, what arrives and what the
 * statistics write down. Each purchase runs against the player's record, and Reported then reads
 * the single OnPurchase line from the log on disk. It is null when nothing was reported and throws
 * when there is more than one, so a double report fails the test too.
 */
namespace GameTests;

public class ItemManagerTests : RecordTest
{
    private static ItemManager Manager => ItemManager.Singleton;

    /// <summary>What the statistics have heard of a purchase: its name, how many, the price.</summary>
    private static string? Reported => File.ReadLines(Path.Combine(Files.Persistent, "statistics", "events.log"))
        .SingleOrDefault(line => line.Contains("OnPurchase"));

    /// <summary>
    /// Price and count are per unit, so three units of a row with count 5 and price 20 are 15
    /// pieces for 60.
    /// </summary>
    private static TableGoods Goods(int item, int count, int price) =>
        new() { m_ID = 40, m_ItemID = item, m_Count = count, m_Price = price };

    /// <summary>Whoever owns exactly the price can pay it.</summary>
    [Theory]
    [InlineData(ITEM_BUY_ORIGIN_TYPE.SHOP_ITEM, 15, 0, 60, 60, "item_6\t15\t60")]
    [InlineData(ITEM_BUY_ORIGIN_TYPE.SHOP_PET_FOOD, 15, 60, 0, 60, "pet_food_6\t15\t60")]
    [InlineData(ITEM_BUY_ORIGIN_TYPE.POINT_SHOP_DECOR, 15, 60, 60, 0, "item_6\t15\t60")]
    [InlineData(ITEM_BUY_ORIGIN_TYPE.STAMINA_ITEM_BUY_BIG, 3, 0, 60, 60, "bigStamina_6\t3\t20")]
    [InlineData(ITEM_BUY_ORIGIN_TYPE.SHOP_SILVER, 0, 0, 75, 60, "gold_40\t15\t60")]
    public void A_purchase_takes_its_price_and_gives_the_goods(
        ITEM_BUY_ORIGIN_TYPE origin, int items, int diamond, int silver, int ticket, string reported)
    {
        (User.diamond, User.silver, User.ticket) = (60, 60, 60);
        // The balances are 60 each, exactly the total. The origin decides which one pays:
        // diamonds, silver or tickets. SHOP_SILVER adds its 15 to the silver instead of the bag,
        // and STAMINA_ITEM_BUY_BIG ignores the row's count and reports the unit price.
        Assert.True(Manager.buyItem(origin, 3, Goods(6, 5, 20)));
        Assert.Equal(items, GameRecord.Items.getItemCount(6));
        Assert.Equal((diamond, silver, ticket), (User.diamond, User.silver, User.ticket));
        Assert.Contains($"\t{reported}\t", Reported);
    }

    [Theory]
    [InlineData(6, 1, 101)]
    [InlineData(999, 1, 5)]
    [InlineData(6, 0, 5)]
    [InlineData(6, 1, -5)]
    public void What_cannot_be_sold_costs_nothing(int item, int quantity, int price)
    {
        User.diamond = 100;
        // One diamond too few, an unknown item, a quantity of zero and a negative price are all
        // refused before anything changes.
        Assert.False(Manager.buyItem(ITEM_BUY_ORIGIN_TYPE.SHOP_ITEM, quantity, Goods(item, 1, price)));
        Assert.Equal((100, 0), (User.diamond, GameRecord.Items.itemMap.Count));
    }

    [Fact]
    public void Stamina_is_not_sold_while_it_is_unlimited()
    {
        User.diamond = 50;
        User.unlimitedStamina = SystemTime.Singleton.ServerTimeSecond + 60;
        Assert.False(Manager.buyStamina(5, 10));
        // Two minutes outlast the 60 seconds of unlimited stamina, but are too short for a point
        // to recover, so 30 plus the 5 bought is exactly 35.
        Pass(TimeSpan.FromMinutes(2));
        Assert.True(Manager.buyStamina(5, 10));
        Assert.Equal((40, 35), (User.diamond, User.stamina));
        Assert.Contains("\tstaminaRecharge_fullStamina\t1\t10\t", Reported);
    }

    [Fact]
    public void A_locked_item_is_not_used()
    {
        GameRecord.Items.addItem(6, 2);
        // The player is still below level 5, so the first attempt fails although the bag holds
        // enough.
        TableDB.Singleton.ItemTable[6].m_ItemLockedLevel = 5;
        Assert.False(Manager.useItem(6, 1));
        User.level = 5;
        Assert.True(Manager.useItem(6, 1));
        // One piece is left; asking for two takes nothing rather than the remainder.
        Assert.False(Manager.useItem(6, 2));
        Assert.Equal(1, GameRecord.Items.getItemCount(6));
    }

    /// <summary>What the statistics hear of a pack: its price, nothing for it, or nothing at all.</summary>
    [Theory]
    [InlineData(GIVE_AWARD_ORIGIN_TYPE.SHOP_GIFT, "shop_gift7", 20)]
    [InlineData(GIVE_AWARD_ORIGIN_TYPE.X9, "x9", 0)]
    [InlineData(GIVE_AWARD_ORIGIN_TYPE.GIFT_STAMINA, "gift_stamina", 0)]
    [InlineData(GIVE_AWARD_ORIGIN_TYPE.SHOP_ITEM_PACKAGE, null, 0)]
    [InlineData(GIVE_AWARD_ORIGIN_TYPE.EVENT_LUXURY, null, 0)]
    public void Packs_are_reported_by_their_origin(GIVE_AWARD_ORIGIN_TYPE origin, string? name, int price)
    {
        // One certain group with a fixed count, so chance plays no part in what is reported.
        TableDB.Singleton.AwardTable.Fill(Folder,
            new TableAward { m_Index = 7, m_ItemGroupID = [1], m_ItemGroupRate = [1], m_ItemGroupCount = 1 });
        TableDB.Singleton.AwardItemGroup.Fill(Folder,
            new TableAwardItemGroup
            {
                m_Index = 1,
                m_ItemID = 6,
                m_ItemRandomModel = (int)RANDOM_MODEL.FIXED,
                m_ItemCount = [1],
                m_ItemRate = [1],
                m_PetID = -1,
            });
        User.diamond = 20;
        GameStats.pageShow(GameStatsPage.Shop_Gift);
        // The purchase has to succeed for each origin; otherwise a missing report could simply
        // mean a refused purchase.
        Assert.NotNull(Manager.buyAward(origin, 7, CURRENCY_TYPE.DIAMOND, 20));
        if (name is null) Assert.Null(Reported);
        else Assert.Contains($"\tOnPurchase\t{name}\t1\t{price}\t", Reported);
    }
}

/*
 * Checks how awards are rolled, previewed, drawn on screen and booked on the player, using small
 * tables that the constructor fills. An award names groups with a rate each, and a group names the
 * item, currency, stamina or pet it yields. AwardUtils.GiveAward only rolls the contents, while
 * ItemManager.GiveAward also puts them into the player's record. Rolls are random, so tests repeat
 * them or assert a range instead of one value. One test loads the game's own tables in place of
 * the small ones.
 */
namespace GameTests;

public class AwardTests : RecordTest
{
    public AwardTests()
    {
        // The expected numbers below come from these rows: group 1 is two of item 6, group 2 one
        // of item 9. Group 3 draws 5 or 7 diamonds, and silver from 1 to 3 or from 10 to 20. Group
        // 4 holds 30 stamina.
        TableDB.Singleton.AwardItemGroup.Fill(Folder,
            Group(1, item: 6, [2], [1]),
            Group(2, item: 9, [1], [1]),
            new TableAwardItemGroup
            {
                m_Index = 3,
                m_SilverRandomModel = (int)RANDOM_MODEL.RANGE,
                m_SilverCount = [1, 3, 10, 20],
                m_SilverRate = [0.5f, 0.5f],
                m_DiamondRandomModel = (int)RANDOM_MODEL.FIXED,
                m_DiamondCount = [5, 7],
                m_DiamonRate = [0.5f, 0.5f],
                m_PetID = 4,
            },
            new() { m_Index = 4, m_StaminaRandomModel = 0, m_StaminaCount = [30], m_StaminaRate = [1] });
        // The arguments are the id, how many groups are handed out, the group ids and their rates.
        // Award 4 has a rate of zero and award 5 has fewer rates than groups; both must come out
        // empty.
        TableDB.Singleton.AwardTable.Fill(Folder,
            Award(1, 1, [1, 2], [1, 0.3f]),
            Award(2, 3, [1, 2], [1, 0.3f]),
            Award(3, 2, [3, 3], [1, 1]),
            Award(4, 2, [2], [0]),
            Award(5, 1, [1, 2], [1]),
            Award(6, 1, [4], [1]));
    }

    private static TableAwardItemGroup Group(int id, int item, int[] counts, float[] rates) =>
        new() { m_Index = id, m_ItemRandomModel = 0, m_ItemID = item, m_ItemCount = counts, m_ItemRate = rates };

    private static TableAward Award(int id, int count, int[] groups, float[] rates) => new()
    {
        m_Index = id,
        m_AwardItemIDForShow = 30,
        m_ItemGroupCount = count,
        m_ItemGroupID = groups,
        m_ItemGroupRate = rates,
    };

    [Fact]
    public void Guaranteed_groups_always_come_and_fill_what_the_draws_miss()
    {
        // Collects how many of item 9 came in each round, to show that all possible outcomes
        // occur.
        HashSet<int> glasses = [];
        for (int i = 0; i < 200; i++)
        {
            // Award 1 hands out a single group, and group 1 with its rate of 1 takes that place,
            // which leaves no room for group 2.
            Assert.Equal([new(6, 2)], AwardUtils.GiveAward(1)!.itemData);
            AwardData award = AwardUtils.GiveAward(2)!;
            int drawn = award.itemData.GetValueOrDefault(9);
            // Three places are filled: those that item 9 does not take go to group 1. One nine
            // leaves two places, hence 4 of item 6.
            Assert.Equal(2 * (3 - drawn), award.itemData[6]);
            glasses.Add(drawn);
        }
        // Three nines are impossible because group 1 holds one place for certain.
        Assert.Equal([0, 1, 2], glasses.Order());
    }

    [Fact]
    public void Counts_are_drawn_from_their_ranges_and_a_pet_comes_once()
    {
        for (int i = 0; i < 200; i++)
        {
            AwardData award = AwardUtils.GiveAward(3)!;
            // The award takes group 3 twice, so two draws of 5 or 7 add up to 10, 12 or 14.
            Assert.Contains(award.diamond, (int[])[10, 12, 14]);
            Assert.InRange(award.silver, 2, 40);
            // Both groups carry pet 4, yet it is listed once.
            Assert.Equal([4], award.petidList);
        }
    }

    [Fact]
    public void An_award_that_holds_nothing_gives_nothing()
    {
        // Rate zero, a missing rate and an unknown id each yield an empty list, not null or an
        // exception.
        Assert.Empty(ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.SIGN, 4));
        Assert.Empty(ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.SIGN, 5));
        Assert.Empty(ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.SIGN, 99));
        Assert.Empty(GameRecord.Items.itemMap);
    }

    [Fact]
    public void An_award_reaches_the_player_and_the_store()
    {
        AwardData given = Assert.Single(ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.SIGN, 3));
        // The frame has to end before the restart, so that what is read afterwards comes from the
        // store and not from memory.
        EndFrame();
        Restart();
        Assert.Equal((given.diamond, given.silver), (User.diamond, User.silver));
        Assert.True(GameRecord.Pets.petDict.ContainsKey(4));
    }

    [Fact]
    public void Every_award_of_the_game_brings_the_tickets_that_it_tells_of()
    {
        TableDB.Singleton.LoadTables();
        foreach (TableAward row in TableDB.Singleton.AwardTable.Rows)
        {
            int before = User.ticket;
            // The announced award is compared with the balance actually reached; the id stands in
            // both tuples so that a failure names its row.
            int said = AwardUtils.MergeAward(ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.ACHIEVEMENT, [row.m_ID])).ticket;
            Assert.Equal((row.m_ID, before + said), (row.m_ID, User.ticket));
        }
        Assert.True(User.ticket > 0);
    }

    [Fact]
    public void Stamina_that_does_not_fit_comes_as_items_and_an_avatar_as_an_avatar()
    {
        ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.SIGN, 6);
        // The player starts with 30 stamina, so 20 of the 30 fill it up to 50 and the other 10
        // arrive as item 30.
        Assert.Equal((MaxStamina, 10), (User.stamina, GameRecord.Items.getItemCount(30)));

        AwardData avatar = new() { itemData = { [10] = 1 } };
        ItemManager.Singleton.GiveAward(avatar, true, true, "test");
        // Item 10 unlocks avatar 3 and must not remain in the bag as well.
        Assert.Equal([3], User.obtainAvatarID);
        Assert.Equal(0, GameRecord.Items.getItemCount(10));
    }

    [Fact]
    public void A_preview_shows_the_largest_counts_and_one_item_for_chance()
    {
        // The certain group shows its real count; the group that comes by chance is replaced by
        // the display item 30 with count 0.
        Assert.Equal([new(6, 2), new(30, 0)], AwardUtils.GetProbablyItem(2).itemData);
        AwardData preview = AwardUtils.GetProbablyItem(3);
        Assert.Equal((14, 40), (preview.diamond, preview.silver));
        Assert.False(AwardUtils.GetProbablyItem(99).IsValid());
    }

    [Theory]
    [InlineData(1, 30)]
    [InlineData(5, 31)]
    [InlineData(25, 32)]
    public void Stamina_is_shown_as_the_bottle_that_holds_it(int stamina, int item)
    {
        AwardData sum = AwardUtils.MergeAward(new AwardData { stamina = stamina }, new AwardData { silver = 3 });
        // Silver is displayed as item 2. This variant picks the stamina item by amount, the other
        // one uses item 100 whatever the amount.
        Assert.Equal([new(2, 3), new(item, stamina)], AwardUtils.GetAwardItemForShow2(sum));
        Assert.Equal([new(2, 3), new(100, stamina)], AwardUtils.GetAwardItemForShow(sum));
    }

    [Fact]
    public void An_award_fills_the_slots_of_a_screen_and_hides_the_rest()
    {
        Picture[] images = [.. Enumerable.Range(0, 3).Select(_ => new Node().Add<Picture>())];
        Label[] texts = [.. Enumerable.Range(0, 3).Select(_ => new Node().Add<Label>())];
        AwardUtils.showAwardImageAndNum(2, images, texts);
        // The preview of award 2 has two entries for three slots, so the last text is emptied and
        // its picture switched off.
        Assert.Equal(["x2", "x0", ""], texts.Select(text => text.Text));
        Assert.Equal([true, true, false], images.Select(image => image.Node.Active));
    }

    [Fact]
    public void Sharing_earns_its_award_once_a_day()
    {
        GameConfig.Singleton.ShareAwardID = 1;
        for (int i = 0; i < 3; i++) ShareAwardUtils.GiveShareAward((int)DAY_SHARE_TYPE.LEVEL);
        // One award is two of item 6, so the second and third share added nothing.
        Assert.Equal(2, GameRecord.Items.getItemCount(6));
        Assert.False(ShareAwardUtils.CanShare((int)DAY_SHARE_TYPE.COUNT));
        // Twelve hours are enough here because the limit goes by the day, not by 24 hours since
        // the last share.
        Pass(TimeSpan.FromHours(12));
        Assert.True(ShareAwardUtils.CanShare((int)DAY_SHARE_TYPE.LEVEL));
    }

    [Theory]
    [InlineData(new float[] { 0, 1 }, 2)]
    [InlineData(new float[] { 0.1f }, 1)]
    [InlineData(new float[] { 0, 0 }, 1)]
    public void A_gift_with_several_awards_always_gives_one(float[] chances, int award)
    {
        TableDB.Singleton.GiftTable.Fill(Folder,
            new TableGift { m_Index = 3, m_GiftAwardId = [1, 2], m_GiftAwardProbability = chances });
        // When no chance hits, or the list of chances is shorter than the awards, the first award
        // is given. An unknown gift yields null.
        Assert.Equal(award, GetAwardUtil.DrawGiftAward(3));
        Assert.Null(GetAwardUtil.DrawGiftAward(4));
    }
}

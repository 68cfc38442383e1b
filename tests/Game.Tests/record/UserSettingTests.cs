/*
 * Checks how the player's record is written as text and read back, how its daily counters follow
 * the clock, and how it is exchanged with the server's copy. Each test changes User and judges it
 * by its members or by the text from Format. Format and Parse lead to the text and back,
 * convertToDBData and SetUserData to the server's data and back. Where days matter, Pass moves the
 * clock and the counters are read again.
 */
using System.Reflection;
using vorlat.messages;

namespace GameTests;

public class UserSettingTests : RecordTest
{
    [Fact]
    public void The_text_is_compact_and_in_the_order_of_the_fields()
    {
        // The record already holds its staminaLastTime here, so the test relies on the server time
        // being the same now as when that was set.
        long now = SystemTime.Singleton.ServerTime;
        string text = User.Format();

        Assert.StartsWith("{\"signQuantity\":0,\"signTime\":0,\"signID\":0,\"stamina\":\"MzA=\"," +
            "\"unlimitedStamina\":\"MA==\",\"rechargeCount\":\"MA==\",\"rechargeTime\":0," +
            $"\"staminaLastTime\":{now},\"level\":1,\"battleLevel\":20001,", text);
        Assert.Contains("\"battleHeadID\":9,\"userID\":0,\"userName\":\"\",", text);
        Assert.Contains("\"lockedLevel\":[0,0],\"starAwardID\":0,\"diamond\":\"MA==\"", text);
        Assert.EndsWith("\"lastLikeFoodTime\":0,\"lastLikeFoodPet\":0,\"lastLikeFoodItem\":0,\"friends\":[]}", text);
        // The texts above cover only the start, two places in the middle and the end. The count
        // makes a field added anywhere else fail the test too.
        Assert.Equal(101, typeof(UserSetting.UserData).GetFields(BindingFlags.Public | BindingFlags.Instance).Length);
    }

    [Fact]
    public void A_full_record_reads_back_unchanged()
    {
        // Quotes, a plus, a backslash, accents, Chinese and an emoji outside the 16-bit range are
        // what a JSON writer may escape, so each has to survive the way there and back.
        User.userName = "Zoë \"+\" 小明 🍓\\";
        User.silver = int.MaxValue;
        User.firstLoginTime = long.MinValue;
        User.tutorial.AddRange([3, 1, 2]);
        User.AwardedVersion.Add("1.0.15");
        User.guideTaskReceive.Add(-1);
        string text = User.Format();

        UserSetting read = new();
        read.Parse(text);
        Assert.Equal(text, read.Format());
        // Two equal texts would also come about if Format left a value out on both sides, so two
        // values are compared directly.
        Assert.Equal((User.userName, int.MaxValue), (read.userName, read.silver));
    }

    [Fact]
    public void Keys_that_a_text_lacks_or_leaves_empty_keep_their_defaults()
    {
        // Covers three cases: a key with null (the list becomes empty, the name ""), a key that is
        // absent (battleHeadID stays 9, lastShareTime keeps three entries) and an unknown key,
        // which is passed over.
        User.Parse("{\"level\":7,\"tutorial\":null,\"userName\":null,\"fromTheFuture\":[1]}");

        Assert.Equal((7, "", 9, 3), (User.recordLevel, User.userName, User.battleHeadID, User.lastShareTime.Count));
        Assert.Empty(User.tutorial);
    }

    [Fact]
    public void Lists_have_an_entry_for_each_pack_and_tab()
    {
        // The two short lists fare differently. giftIsBuy keeps its 3 entries and is filled up
        // with -1 to 15, while isX9GiftBuyCount loses its 3 entries and becomes nine zeros.
        User.Parse("{\"giftIsBuy\":[1,0,2],\"isX9GiftBuyCount\":[1,2,3]}");
        // Taken before the lists are read, so that the comparison at the end shows that reading
        // them does not alter the record.
        string text = User.Format();

        Assert.Equal([1, 0, 2, .. Enumerable.Repeat(-1, 12)], User.giftIsBuy);
        Assert.Equal(new int[9], User.isX9GiftBuyCount);
        Assert.Equal(10, User.eventIsLookTime.Count);
        Assert.Equal(text, User.Format());
    }

    [Fact]
    public void Gifts_sent_are_counted_by_the_day()
    {
        User.sendTimes = 4;
        // From here on a mere look changes nothing: the end of the test would tell.
        EndFrame();
        // After 11 hours it is still the same day, and 2 more hours cross into the next, so the
        // day must change between 11 and 13 hours after the start.
        Pass(TimeSpan.FromHours(11));
        Assert.Equal(4, User.sendTimes);
        Pass(TimeSpan.FromHours(2));
        Assert.Equal(0, User.sendTimes);
    }

    [Fact]
    public void Battle_tickets_come_daily_and_for_the_first_rounds_of_levels()
    {
        Assert.Equal(2, User.battleTicket);
        // Twelve rounds bring just two tickets, 2 + 2 = 4, so a round does not bring one without
        // limit.
        for (int i = 0; i < 12; i++) User.levelPlayTime++;
        Assert.Equal((4, 2), (User.battleTicket, User.TicketsWonToday));

        Pass(TimeSpan.FromDays(1));
        Assert.Equal(0, User.TicketsWonToday);
        User.levelPlayTime++;
        // The count of rounds starts again from 0 and is now 1. The new day and its first round
        // together bring two tickets, 4 + 2 = 6.
        Assert.Equal((1, 6), (User.levelPlayTime, User.battleTicket));
    }

    [Fact]
    public void A_clock_that_goes_back_and_forth_brings_nothing_twice()
    {
        for (int i = 0; i < 3; i++) User.levelPlayTime++;
        (User.sendTimes, User.rewardTimes) = (3, 2);
        int tickets = User.battleTicket;
        // One day back, then forward to the day where it began. Neither step may start the
        // counters anew or hand out tickets.
        foreach (int days in (int[])[-1, 1])
        {
            Pass(TimeSpan.FromDays(days));
            User.levelPlayTime++;
            User.sendTimes++;
            Assert.Equal((tickets, 2), (User.battleTicket, User.rewardTimes));
        }
        // 3 + 1 + 1 = 5 for both: each pass of the loop adds one and no change of day has put them
        // back to 0.
        Assert.Equal((5, 5), (User.levelPlayTime, User.sendTimes));
    }

    [Fact]
    public void Achievements_wait_until_their_award_is_taken_one_at_a_time()
    {
        // m_NextID chains the achievements as 1, 2, 3, and the 0 ends the chain. With 1 awarded,
        // both 2 and 3 are open, but 3 follows 2 and has to wait, so the count is 1 and not 2.
        TableDB.Singleton.AchievementTable.Fill(Folder,
            new TableAchievement { m_Index = 1, m_NextID = 2 }, new TableAchievement { m_Index = 2, m_NextID = 3 },
            new TableAchievement { m_Index = 3, m_NextID = 0 });
        // 4 came with a pack and has gone with it.
        User.achieveHaveShow = [1, 2, 3, 4];
        User.achieveHaveGetAward = [1];
        Assert.Equal(1, User.canShowAchieveNum);
    }

    [Fact]
    public void The_servers_copy_comes_back_as_it_went()
    {
        User.diamond = 25;
        User.ticket = 3;
        // Ids and counts are paired by position. 11 has no count beside it, so it is not sent and
        // is missing from GiftID after the return.
        User.GiftID.AddRange([7, 9, 11]);
        User.GiftCount.AddRange([2, 1]);
        User.everyDayTaskID.AddRange([4, 9]);
        User.isX9GiftBuyCount[8] = 2;
        UserData sent = User.convertToDBData();
        Assert.Equal([(7, 2), (9, 1)], sent.gift.Select(gift => (gift.giftID, gift.giftCount)));

        // Empties the record, so that what is found afterwards can only have come from the sent
        // copy or from the line below.
        User.Clear();
        (User.battleHeadID, User.springFestivalGiftLastSaveTime, User.lastGetFreeTicketTime) = (3, 4, 5);
        Assert.True(User.SetUserData(sent));
        Assert.Equal((25, 3), (User.diamond, User.ticket));
        // What only this computer knows.
        Assert.Equal((3, 4, 5), (User.battleHeadID, User.springFestivalGiftLastSaveTime, User.lastGetFreeTicketTime));
        Assert.Equal([4, 9], User.everyDayTaskID);
        Assert.Equal(2, User.isX9GiftBuyCount[8]);
        Assert.Equal([7, 9], User.GiftID);
    }

    [Fact]
    public void Impossible_values_from_the_server_are_bounded()
    {
        // Each value lies outside its range and ends at the nearest bound or default: level -4
        // becomes 1, energy 900 becomes MaxStamina, diamond -5 becomes 0, battleLevel 0 becomes
        // 20001 and a null name "".
        UserData data = new() { currentLevel = -4, energy = 900, diamond = -5, battleLevel = 0, userName = null! };
        data.lastShareTime.Add(8);
        User.SetUserData(data);

        Assert.Equal((1, MaxStamina, 0, 20001), (User.recordLevel, User.stamina, User.diamond, User.battleLevel));
        // The single entry from the server stays in front and zeros fill the list up to three.
        Assert.Equal([8, 0, 0], User.lastShareTime);
        Assert.Equal("", User.userName);
        Assert.False(User.SetUserData(null));
    }
}

/*
 * Checks single rules of the game and of the neighbours' village, mostly one to a test. Login
 * comes first wherever the village must know the player. After that a request can go by
 * Connection.SendMessage and Frames, so that the game handles the answer and GameRecord changes,
 * or by Ask, which hands the answer to the test. Village.Skip moves time on for rules that depend
 * on hours or days.
 */
namespace NeighboursTests;

public class PlainRuleTests : VillageTest
{
    private static UserSetting User => GameRecord.User;
    /// <summary>
    /// Speaks to the village directly as the player "device", going past Connection. The game
    /// learns of it only when it asks for itself.
    /// </summary>
    private void Tell(Message request) => Village.Hear(ToolsFunctions.String2Hash("device"), request);

    [Fact]
    public void The_game_hears_who_has_helped()
    {
        Login();
        Tell(new CSRequestUnlockOperator { type = E_UNLOCK_OPERATOR_TYPE.UPDATE_DATA, level = 16, userId = { 1001, 1002, 1003 } });
        Village.Skip(TimeSpan.FromHours(6));
        Connection.SendMessage(new CSRequestUnlockOperator { type = E_UNLOCK_OPERATOR_TYPE.ASK_LEVEL, level = 16 });
        Frames();
        Assert.Equal(3, GameRecord.Levels.getHelpCount(16));
    }

    [Fact]
    public void The_winner_gets_the_first_prize()
    {
        Login();
        _ = Ask<SCRankData>(new CSWeekGameOperator { type = E_WEEKGAME_OPERATOR_TYPE.UPDATE_WEEKGAME, addCount = 900000 });
        Village.Skip(TimeSpan.FromDays(7));
        // The week is over, and this request comes before the mail is looked at. The prize is a
        // letter whose one and only item is 17011.
        _ = Ask<SCRankData>(new CSWeekGameOperator());
        Assert.Contains(Ask<SCMailData>(new CSMailOperator()).mailData, mail => mail.item?.mailItem is [17011]);
    }

    [Fact]
    public void The_host_is_a_friend()
    {
        Login();
        _ = Ask<SCBindingData>(new CSBindingDataOperator { type = E_BINDING_OPERATOR_TYPE.BIND_PLAYER, friendUserid = 1030 });
        Assert.Contains(Ask<SCFriendsData>(new CSFriendOperator()).friendDatas, friend => friend.userId == 1030);
    }

    [Fact]
    public void A_heart_that_is_asked_for_counts()
    {
        Login();
        Letters.Give([new MailData { mailID = 9000, type = E_MAIL_TYPE.ENERGY_APPLY }], () => { });
        Assert.Equal(1, User.sendTimes);
    }

    [Fact]
    public void A_heart_is_kept_while_hearts_have_no_end()
    {
        Login();
        User.stamina = 5;
        // Hearts are without end for another hour. Stamina 5 isn't full, so a full player can't be
        // the reason why the letter is kept.
        User.unlimitedStamina = SystemTime.Singleton.ServerTimeSecond + 3600;
        Assert.Equal((0, 1), Letters.Take(new MailData { mailID = 9000, type = E_MAIL_TYPE.ENERGY_SEND }));
    }

    [Fact]
    public void The_later_of_two_equal_levels_counts()
    {
        Login();
        (User.level, User.silver) = (12, 500);
        GameRecord.LastSaveTime.Format();
        GameRecord.Singleton.SaveToServer(null);
        Frames();
        User.silver = 100;
        // The level is 12 on both sides, so the time has to decide. The village's copy with 500
        // silver is later than "5", and the login brings it back over the local 100.
        GameRecord.LastSaveTime.Parse("5");
        Login();
        Assert.Equal(500, User.silver);
    }

    [Fact]
    public void Nobody_gets_what_another_has_won()
    {
        LevelManager.Singleton.m_ObtainAinmId = 9;
        GameRecord.Singleton.Clear(true);
        Assert.Equal(-1, LevelManager.Singleton.m_ObtainAinmId);
    }

    [Fact]
    public void Nobody_eats_who_is_full()
    {
        User.stamina = TableGameConfig.Row.m_MaxStamina;
        // The hour is one at which a meal is offered, so only the full stamina can make Take
        // refuse. The offer stays open.
        Clock.Date = new DateTime(2026, 3, 2, 13, 0, 0, DateTimeKind.Utc);
        Assert.Equal((GIFT_STATE.OFFERED, false), (Meal.State, Meal.Take()));
    }

    [Fact]
    public void Every_award_gives_what_it_says()
    {
        foreach (TableAward row in TableDB.Singleton.AwardTable.Rows)
        {
            // Read anew for each row, as the awards add up: with 3 tickets before and 2 promised
            // there must be 5. The row's number stands on both sides only so that a failure names
            // it.
            int before = User.ticket;
            int said = AwardUtils.MergeAward(ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.ACHIEVEMENT, [row.m_ID])).ticket;
            Assert.Equal((row.m_ID, before + said), (row.m_ID, User.ticket));
        }
    }

    [Fact]
    public void Neighbours_come_as_far_whether_the_player_drops_in_daily_or_stays_away()
    {
        Login();
        Login("away");
        // Looks up the same neighbour, 1020, as the given account sees him.
        int Level(string account) => Ask<SCFriendSearchData>(
            new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEARCH, userId = { 1020 } }, account).SearchData.Single().level;
        for (int day = 0; day < 28; day++)
        {
            Village.Skip(TimeSpan.FromDays(1));
            _ = Ask<SCFriendsData>(new CSFriendOperator());
        }
        // One question after 28 days must bring this neighbour as far as 28 daily ones, so
        // progress must hang on the time gone by and not on the number of visits.
        _ = Ask<SCFriendsData>(new CSFriendOperator(), "away");
        Assert.Equal(Level("away"), Level("device"));
    }

    [Fact]
    public void No_more_hearts_are_taken_than_a_day_allows()
    {
        Login();
        GameRecord.User.stamina = 5;
        // One heart short of the day's limit. Of three letters only the first may still count, so
        // stamina goes from 5 to 6 and not to 8.
        GameRecord.User.rewardTimes = TableGameConfig.Row.m_MaxGiveMeStamina - 1;
        MailData[] letters = [.. Enumerable.Range(9000, 3).Select(id => new MailData { mailID = id, type = E_MAIL_TYPE.ENERGY_SEND })];
        _ = Letters.Take(letters);
        Assert.Equal(6, GameRecord.User.stamina);
    }

    private static int Done(E_TASK_CONDITIONS_TYPE deed) => GameRecord.Tasks.getTaskProcess((int)deed, 0);

    [Fact]
    public void Friends_count_once()
    {
        Login();
        // The list is asked for once more after the login. Friends who were counted already must
        // not push the number beyond 3.
        Connection.SendMessage(new CSFriendOperator());
        Frames();
        Assert.Equal(3, Done(E_TASK_CONDITIONS_TYPE.FRIEND_ADDED));
    }

    [Fact]
    public void Hearts_that_are_sent_count()
    {
        Login();
        // One call gives two hearts, and the deed counts the hearts, not the calls.
        Hearts.Give(Scene.Singleton.FriendsData.FriendsData.Take(2));
        Frames();
        Assert.Equal(2, Done(E_TASK_CONDITIONS_TYPE.SEND_STAMINA));
    }
}

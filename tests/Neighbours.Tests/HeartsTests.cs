/*
 * Checks hearts in both directions: asking for them, giving them and taking them out of letters,
 * each with its effect on the daily counters in GameRecord.User. The constructor logs in, so a
 * test starts with the friends already loaded. Calls into Hearts and Letters change the game's
 * side, Frames lets messages pass between game and village, and moving the clock by a day opens
 * the daily limits again.
 */
namespace NeighboursTests;

/// <summary>Hearts between the player and his friends, and how many a day allows.</summary>
public class HeartsTests : VillageTest
{
    public HeartsTests() => Login();

    private static UserSetting User => GameRecord.User;

    /// <summary>
    /// Builds letters with the numbers 9000, 9001 and so on. They are made here and not fetched
    /// from the village.
    /// </summary>
    private static MailData[] Hearts(int count) =>
        [.. Enumerable.Range(9000, count).Select(id => new MailData { mailID = id, type = E_MAIL_TYPE.ENERGY_SEND })];

    [Fact]
    public void A_friend_who_is_asked_for_a_heart_sends_one()
    {
        // Picks a friend without a heart letter in the mail, so that the count can go from 0 to
        // exactly 1.
        SCOtherPlayerData friend = Scene.Singleton.FriendsData.FriendsData.Find(friend => Sent(friend) == 0)!;
        ClientCore.Hearts.Ask(friend);
        Frames();
        Assert.Equal(0, Sent(friend));
        // The friend's own Delay, in minutes, decides when his heart comes; right after the
        // question there is none yet.
        Village.Skip(TimeSpan.FromMinutes(TableRobot.Find(friend.userId)!.Delay));
        Assert.Equal(1, Sent(friend));

        int Sent(SCOtherPlayerData friend) => Ask<SCMailData>(new CSMailOperator()).mailData
            .Count(letter => letter.type == E_MAIL_TYPE.ENERGY_SEND && letter.userId == friend.userId);
    }

    [Fact]
    public void Hearts_that_are_given_count_as_a_deed()
    {
        ClientCore.Hearts.Give(Scene.Singleton.FriendsData.FriendsData.Take(2));
        Frames();
        Assert.Equal(2, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.SEND_STAMINA, 0));
    }

    [Fact]
    public void Pip_who_is_never_told_of_his_heart_gets_one_a_day_all_the_same()
    {
        // Evaluated at each call, so it shows who may get a heart at that moment.
        SCOtherPlayerData[] waiting() => [.. Scene.Singleton.FriendsData.FriendsData.Where(ClientCore.Hearts.MayGet)];
        ClientCore.Hearts.Give(waiting());
        Frames();
        // A fresh friend list, and later a new login, must not make anybody wait again on the same
        // day.
        Connection.SendMessage(new CSFriendOperator());
        Frames();
        Assert.Empty(waiting());
        Login();
        Assert.Empty(waiting());
        Clock.Date += TimeSpan.FromDays(1);
        Assert.Contains(waiting(), friend => friend.userName == "Pip");
    }

    [Fact]
    public void A_heart_for_who_asks_is_one_of_those_that_a_day_allows()
    {
        Letters.Give([new MailData { mailID = 9000, type = E_MAIL_TYPE.ENERGY_APPLY }], () => { });
        // The day's counter rises at once, before any frame runs; the task is checked after
        // Frames.
        Assert.Equal(1, User.sendTimes);
        Frames();
        Assert.Equal(1, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.SEND_STAMINA, 0));
    }

    [Fact]
    public void No_more_hearts_are_taken_than_a_day_allows_and_the_others_wait_until_tomorrow()
    {
        User.stamina = 5;
        // Leaves room for one heart today. Of three letters one is taken, so stamina goes from 5
        // to 6. The same three are offered the next day and only 2 count, since the first is
        // already used up.
        User.rewardTimes = TableGameConfig.Row.m_MaxGiveMeStamina - 1;
        MailData[] letters = Hearts(3);
        _ = Letters.Take(letters);
        Assert.Equal(6, User.stamina);
        Clock.Date += TimeSpan.FromDays(1);
        var (hearts, bottles) = Letters.Take(letters);
        Assert.Equal(2, hearts + bottles);
    }

    [Fact]
    public void A_heart_is_kept_in_a_bottle_while_hearts_have_no_end()
    {
        User.stamina = 5;
        // Endless hearts last for another hour, so the letter yields no heart and one bottle.
        User.unlimitedStamina = SystemTime.Singleton.ServerTimeSecond + 3600;
        Assert.Equal((0, 1), Letters.Take(Hearts(1)));
    }
}

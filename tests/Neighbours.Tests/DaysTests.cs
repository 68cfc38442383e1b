/*
 * Lets days pass in the village and checks which letters, friends and levels come of it. Sleep
 * moves the time forward through Village.Skip, and the tests then read the outcome by asking for
 * the mailbox or the list of friends. Some ask daily and some only after a long pause, because the
 * outcome must be right both ways. Where a request needs no answer, it goes straight to
 * Village.Hear under the hash of the account name "device". Login comes first in each test.
 */
namespace NeighboursTests;

public class DaysTests : VillageTest
{
    /// <summary>
    /// Each reading sends a new request. Tests that drop the result want just that: a player who
    /// looks into the box.
    /// </summary>
    private SCMailData Box => Ask<SCMailData>(new CSMailOperator());

    private void Sleep(int days = 1) => Village.Skip(TimeSpan.FromDays(days));

    [Fact]
    public void Every_day_brings_a_letter_but_no_more_than_five()
    {
        Login();
        for (int day = 0; day < 30; day++)
        {
            // Read after the twelve hours of the night, so the range below covers what the twelve
            // hourly requests add. Only the first day may add nothing.
            int before = Box.mailData.Count;
            for (int hour = 0; hour < 12; hour++)
            {
                Village.Skip(TimeSpan.FromHours(1));
                _ = Box;
            }
            Assert.InRange(Box.mailData.Count - before, day == 0 ? 0 : 1, 5);
            Village.Skip(TimeSpan.FromHours(12));
        }
        // Nobody uses a text again before all others of its kind have had their turn.
        ILookup<string, string> texts = Box.mailData.ToLookup(mail => mail.content, mail => mail.content);
        Assert.False(texts.Contains(""));
        // An ID without its last two characters names the kind. A text that nobody has used counts
        // as 0, because a lookup gives an empty sequence for a missing key, so 0 and 2 uses within
        // a kind would fail.
        foreach (var kind in TableDB.Singleton.ClientTextInfoTable.Rows
            .Where(row => row.m_StringID.StartsWith("LETTER_HEART"))
            .GroupBy(row => row.m_StringID[..^2], row => texts[row.m_CN].Count()))
            Assert.InRange(kind.Max() - kind.Min(), 0, 1);
        Assert.Superset(new HashSet<E_MAIL_TYPE>
            { E_MAIL_TYPE.FRIEND_APPLY, E_MAIL_TYPE.ENERGY_APPLY, E_MAIL_TYPE.ENERGY_SEND, E_MAIL_TYPE.SYSTEM },
            Box.mailData.Select(mail => mail.type).ToHashSet());
    }

    [Theory]
    [InlineData(E_MAIL_TYPE.FRIEND_APPLY)]
    [InlineData(E_MAIL_TYPE.ENERGY_APPLY)]
    public void Whoever_waits_for_an_answer_does_not_ask_again(E_MAIL_TYPE what)
    {
        Login();
        for (int day = 0; day < 70; day++)
        {
            Sleep();
            _ = Box;
        }
        long[] asking = [.. from mail in Box.mailData where mail.type == what select mail.userId];
        // With fewer letters the check for repeated senders would prove little.
        Assert.True(asking.Length > 2);
        Assert.Distinct(asking);
    }

    [Fact]
    public void Neighbours_come_as_far_whether_the_player_drops_in_daily_or_stays_away()
    {
        Login();
        Login("away");
        // Looks up the same neighbour, 1020, through either account, so that the two views can be
        // compared.
        int Level(string account) => Ask<SCFriendSearchData>(
            new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEARCH, userId = { 1020 } }, account).SearchData.Single().level;
        // The first account asks on each of the 28 days, the other only once after the last.
        for (int day = 0; day < 28; day++)
        {
            Sleep();
            _ = Ask<SCFriendsData>(new CSFriendOperator());
        }
        _ = Ask<SCFriendsData>(new CSFriendOperator(), "away");
        Assert.Equal(Level("away"), Level("device"));
    }

    [Fact]
    public void Whoever_leaves_the_map_open_on_a_Sunday_finds_new_letters_and_the_next_race()
    {
        Login();
        GameRecord.User.level = 60;
        GameConfig.Singleton.AskFriendTime = 60_000;
        Windows.AddWindow("Prefabs/UI", UIWindowType.UI_MAIN_TOP, true)!.IDisplay(true);
        Frames(30);
        (int race, int letters) = (WeekMatch.Kind, Scene.Singleton.MailsData.mailCount);
        // Only the clock moves here, so the open map itself has to notice the new day.
        Clock.Date += TimeSpan.FromDays(1);
        Frames(30);
        // Three kinds of race take turns: 2 is followed by 0.
        Assert.Equal((race + 1) % 3, WeekMatch.Kind);
        Assert.InRange(Scene.Singleton.MailsData.mailCount - letters, 1, 5);
    }

    [Fact]
    public void After_a_month_away_the_box_is_not_flooded()
    {
        Login();
        int before = Box.mailData.Count;
        Sleep(30);
        Assert.InRange(Box.mailData.Count - before, 1, 5);
    }

    [Fact]
    public void In_two_years_nobody_walks_past_the_end_of_the_road()
    {
        Login();
        // 24 steps of 30 days make 720 days. Road.Last itself is still allowed.
        for (int month = 0; month < 24; month++)
        {
            Sleep(30);
            _ = Ask<SCFriendsData>(new CSFriendOperator());
        }
        Assert.All(Ask<SCFriendsData>(new CSFriendOperator()).friendDatas,
            friend => Assert.InRange(friend.currentLevel, 1, Road.Last));
    }

    [Fact]
    public void Some_friends_say_thank_you_for_a_heart()
    {
        Login();
        for (int day = 0; day < 10; day++)
        {
            var gift = new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEND };
            gift.userId.AddRange(Ask<SCFriendsData>(new CSFriendOperator()).friendDatas.Select(friend => friend.userId));
            Village.Hear(ToolsFunctions.String2Hash("device"), gift);
            Sleep();
        }
        // The letters are compared with the texts as TDictionary gives them out.
        string[] thanks = [.. TableDB.Singleton.ClientTextInfoTable.Rows.Where(row => row.m_StringID.StartsWith("LETTER_THANKS"))
            .Select(row => TDictionary.SGetString(row.m_StringID))];
        Assert.Contains(Box.mailData, letter => thanks.Contains(letter.content));
    }

    [Fact]
    public void Only_who_was_ahead_writes_that_the_player_has_passed_him()
    {
        Login();
        // The player stands at level 60 before the five are named as friends, so a letter in which
        // one of them tells of being passed would be untrue.
        Village.Hear(ToolsFunctions.String2Hash("device"),
            new CSSavePlayerData { playerData = new() { userData = new() { currentLevel = 60 } } });
        long[] behind = [1005, 1006, 1007, 1008, 1009];
        CSFriendApplyOperator request = new();
        request.applyUser.AddRange(behind.Select(static slow => new ApplyData { userId = slow }));
        Village.Hear(ToolsFunctions.String2Hash("device"), request);
        HashSet<string> words = [.. TableDB.Singleton.ClientTextInfoTable.Rows
            .Where(row => row.m_StringID.StartsWith("LETTER_PASSED")).Select(row => row.m_CN)];
        for (int day = 0; day < 10; day++)
        {
            Sleep();
            _ = Box;
        }
        long[] passed = [.. Box.mailData.Where(letter => words.Contains(letter.content)).Select(letter => letter.userId)];
        Assert.NotEmpty(passed);
        Assert.Empty(passed.Intersect(behind));
    }

    [Fact]
    public void Whoever_asks_for_help_at_a_gate_still_stands_there()
    {
        Login();
        List<(int Sender, int Gate)> asked = [];
        for (int day = 0; day < 40; day++)
        {
            Sleep();
            // A letter that still lies in the box is collected again each day, so its sender has
            // to match the gate as long as it waits, not just when it arrives.
            asked.AddRange(Box.mailData.Where(static letter => letter.type == E_MAIL_TYPE.UNLOCK_APPLY)
                .Select(static letter => (letter.level, letter.unlocalLevel)));
        }
        // Assert.All passes on an empty list, so this makes sure that somebody asked.
        Assert.NotEmpty(asked);
        Assert.All(asked, static letter => Assert.Equal(letter.Gate, letter.Sender));
    }

    [Fact]
    public void Who_has_come_through_his_gate_meanwhile_can_still_be_helped()
    {
        Login();
        MailData? letter = null;
        for (int day = 0; day < 40 && letter == null; day++)
        {
            Sleep();
            letter = Box.mailData.Find(static letter => letter.type == E_MAIL_TYPE.UNLOCK_APPLY);
        }
        // After a week the letter is no longer in the box, but its number, kept from before, must
        // still be accepted.
        Sleep(7);
        Assert.DoesNotContain(Box.mailData, other => other.mailID == letter!.mailID);
        CSMailOperator help = new() { type = E_MAIL_OPERATOR_TYPE.RECEIVE };
        help.mailID.Add(letter!.mailID);
        Assert.True(Ask<SCMailReceiveResult>(help).result);
    }
}

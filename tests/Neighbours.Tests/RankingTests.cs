/*
 * Asks the neighbours for rankings, weekly races and visits to homes, and checks the answers
 * against what the test has told them before. Many tests speak to Village directly through Hear
 * and Ask; Save gives it a player who has come as far as some level, Race makes the request that
 * brings points, and Village.Skip moves on to the days on which prizes are paid. Where the game
 * itself is under test, WeekMatch.Report or a window sends the request, and Frames lets the answer
 * arrive. The race tests count on Login leaving the clock on a Sunday, so that one more day ends
 * the week.
 */
using Protobuf;

namespace NeighboursTests;

public class RankingTests : VillageTest
{
    [Theory]
    [InlineData(3)]
    [InlineData(30)]
    [InlineData(90)]
    public void Every_ranking_has_somebody_to_beat_and_somebody_to_keep_away_from(int level)
    {
        Login();
        Save(level);
        Village.Skip(TimeSpan.FromDays(1));
        SCFriendsData friends = Ask<SCFriendsData>(new CSFriendOperator());
        Assert.Contains(friends.friendDatas, friend => friend.currentLevel > level && friend.currentLevel <= level + 5);
        // Level 3 has no duels yet, level 30 has 20001 to 20009, and level 90 has 20001 to 20010.
        int[] duels = [.. Enumerable.Range(20001, Duels(level))];
        // The last three levels won and the last three duels: level 30 asks for 27 to 29 and 20007
        // to 20009, level 3 just for 1 and 2.
        foreach (int number in Enumerable.Range(Math.Max(1, level - 3), Math.Min(3, level - 1)).Concat(duels.TakeLast(3)))
        {
            SCRankData ranking = Ask<SCRankData>(new CSRankOperator { level = number });
            // The sort is stable, so equal scores do no harm: this fails just when a lower score
            // stands above a higher one.
            Assert.Equal(ranking.rankData.OrderByDescending(entry => entry.score), ranking.rankData);
            // Places count from 0, so this range leaves at least one entry above the player and
            // one below.
            Assert.InRange(ranking.selfIndex, 1, ranking.rankData.Count - 2);
            Assert.Contains(friends.friendDatas,
                friend => friend.levelList.Find(result => result.level == number)?.score > Score(number));
        }
    }

    [Fact]
    public void On_the_last_level_of_the_road_the_player_meets_those_of_the_level_before()
    {
        Login();
        Save(Road.Last + 1);
        Village.Skip(TimeSpan.FromDays(200));
        List<SCOtherPlayerData> friends = Ask<SCFriendsData>(new CSFriendOperator()).friendDatas;
        // Sorted by id, since the two rankings may hold the same people in a different order.
        long[] All(int level) => [.. Ask<SCRankData>(new CSRankOperator { level = level }).rankData.Select(entry => entry.id).Order()];
        long[] Friends(int level) =>
            [.. from friend in friends where friend.levelList.Exists(result => result.level == level) select friend.userId];
        // Without this, two empty lists would pass as equal below.
        Assert.NotEmpty(Friends(Road.Last - 1));
        Assert.Equal(All(Road.Last - 1), All(Road.Last));
        Assert.Equal(Friends(Road.Last - 1), Friends(Road.Last));
    }

    /// <summary>On the road and in a duel; elsewhere nobody is compared.</summary>
    [Theory]
    [InlineData(1, new[] { 500, 900, 900 })]
    [InlineData(20001, new[] { 500, 900, 900 })]
    [InlineData(29999, new[] { 0, 0, 0 })]
    [InlineData(-1, new[] { 0, 0, 0 })]
    public void A_result_counts_when_it_is_better(int level, int[] known)
    {
        Login();
        int Own(int score)
        {
            // The reply to the update is ignored; what has counted is read from a ranking that is
            // asked for afterwards.
            Village.Hear(ToolsFunctions.String2Hash("device"),
                new CSRankOperator { type = E_RANK_OPERATOR_TYPE.UPDATE, level = level, score = score });
            // A player who is missing from the ranking counts as 0, as on levels 29999 and -1. One
            // who stood in it twice would make SingleOrDefault throw.
            return Ask<SCRankData>(new CSRankOperator { level = level }).rankData
                .SingleOrDefault(entry => entry.id == GameRecord.User.userID)?.score ?? 0;
        }
        // The elements are evaluated from left to right, so 700 is sent after 900 and must leave
        // the 900 standing.
        Assert.Equal(known, (int[])[Own(500), Own(900), Own(700)]);
    }

    [Fact]
    public void The_neighbours_hear_of_a_level_that_is_won()
    {
        Login();
        World.LoadScene("GameScene");
        Steps(1);
        _ = new LogicMain(5);
        UIManager.Singleton.Open<WPanel>(UIWindowType.UI_GAME_MAIN);
        // The last number is the score that has to turn up in the neighbours' ranking of level 5,
        // the level given to LogicMain above.
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 54321);
        Frames();
        Assert.Contains(Ask<SCRankData>(new CSRankOperator { level = 5 }).rankData,
            entry => (entry.id, entry.score) == (GameRecord.User.userID, 54321));
    }

    [Fact]
    public void A_home_is_liked_once_a_day_and_Pip_stands_at_his_own_door()
    {
        Login();
        SCOtherPlayerPetData Visit(long id) =>
            Ask<SCOtherPlayerPetData>(new CSOtherPlayerPetOperator
            { type = E_OTHER_PLAYER_PET_OPERATOR_TYPE.ASK_USER_DATA, userId = id });
        int before = Visit(1002).likeCount;
        // Three likes on the same day may raise the count by one.
        for (int i = 0; i < 3; i++)
            Village.Hear(ToolsFunctions.String2Hash("device"),
                new CSOtherPlayerPetOperator { type = E_OTHER_PLAYER_PET_OPERATOR_TYPE.LIKE, userId = 1002 });
        Assert.Equal(before + 1, Visit(1002).likeCount);
        Assert.Equal([1002], Ask<SCPetLikeRankData>(new CSOtherPlayerPetOperator()).likedUser!.userId);

        Assert.Equal((1, 0, 13), (Visit(1001).robotTableID, Visit(1002).robotTableID, Visit(1013).robotTableID));
        Assert.All(Enumerable.Range(1001, 60), id => Assert.NotEmpty(Visit(id).petList));
        // With -1 the neighbours choose the home themselves: one of the sixty from 1001 to 1060,
        // and a different one on the next visit.
        long surprise = Visit(-1).id;
        Assert.InRange(surprise, 1001, 1060);
        Assert.NotEqual(surprise, Visit(-1).id);
    }

    [Fact]
    public void The_race_of_the_week_is_answered_in_one_piece_and_rewards_the_first_three()
    {
        Login();
        // One request brings both replies, and their order matters, since the ranking is taken
        // from index 1.
        List<Message> replies = Village.Hear(ToolsFunctions.String2Hash("device"), Race(400));
        Assert.Equal([typeof(SCWeekOperatorResult), typeof(SCRankData)], replies.Select(reply => reply.GetType()));
        Assert.Equal(400, ((SCRankData)replies[1]).rankData.Single(entry => entry.id == GameRecord.User.userID).score);

        Village.Skip(TimeSpan.FromDays(7));
        // The first question after the end of the week brings the prize as one letter; the second
        // finds it paid and adds none.
        Assert.Equal(1, Ask<SCWeekOperatorResult>(new CSWeekGameOperator()).addedMailCount);
        Assert.Equal(0, Ask<SCWeekOperatorResult>(new CSWeekGameOperator()).addedMailCount);
        Assert.Contains(Ask<SCMailData>(new CSMailOperator()).mailData, mail => mail.item?.mailItem is [17011 or 17012 or 17013]);
    }

    [Theory]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(400)]
    public void The_winner_of_a_race_gets_the_first_prize_once_whenever_he_comes_back(int days)
    {
        Login();
        _ = Ask<SCRankData>(Race(900000));
        Village.Skip(TimeSpan.FromDays(days));
        foreach (int _ in (int[])[1, 2]) Ask<SCRankData>(new CSWeekGameOperator());
        Assert.Single(Ask<SCMailData>(new CSMailOperator()).mailData, mail => mail.item?.mailItem is [17011]);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_is_among_the_first_on_Sunday_evening_gets_the_prize_of_his_place(int place)
    {
        Login();
        Assert.Equal(DayOfWeek.Sunday, Clock.Date!.Value.DayOfWeek);
        // One point more than whoever stands there now should put the player into exactly that
        // place, which the next line makes sure of before the prize is checked.
        int own = Ask<SCRankData>(new CSWeekGameOperator()).rankData[place].score + 1;
        Assert.Equal(place, Ask<SCRankData>(Race(own)).selfIndex);
        Village.Skip(TimeSpan.FromDays(1));
        Ask<SCRankData>(new CSWeekGameOperator());
        // Places 0 to 2 bring 17011 to 17013, and place 3 brings nothing. Smaller numbers belong
        // to other letters and are left out.
        Assert.Equal(place < 3 ? [17011 + place] : [],
            Ask<SCMailData>(new CSMailOperator()).mailData.SelectMany(mail => mail.item?.mailItem ?? []).Where(prize => prize >= 17011));
    }

    [Fact]
    public void Whoever_does_better_than_ever_before_in_a_match_is_among_the_first_three()
    {
        Login();
        _ = Ask<SCRankData>(Race(400));
        Village.Skip(TimeSpan.FromDays(21));
        // After three weeks the same match runs again. With 401 against his old 400 the player has
        // to be second or third, but not first.
        Assert.InRange(Ask<SCRankData>(Race(401)).selfIndex, 1, 2);
    }

    [Fact]
    public void Every_week_that_was_won_brings_its_own_prize()
    {
        Login();
        // Older versions paid only whoever came back in the week after.
        foreach (int ago in (int[])[1, 3, 40])
            Village.Book.Write("insert into week (player, week, count, type, paid) values ($0, $1, 900000, 0, $2)", GameRecord.User.userID,
                Village.Time.Week - ago, ago == 3);
        // Of the weeks 1, 3 and 40 ago the middle one is marked as paid, so two prizes are due,
        // however often the neighbours are asked.
        foreach (int _ in (int[])[1, 2, 3]) Ask<SCRankData>(new CSWeekGameOperator());
        Assert.Equal(2, Ask<SCMailData>(new CSMailOperator()).mailData.Count(mail => mail.item?.mailItem is [>= 17011 and <= 17013]));
    }

    /// <summary>It went on past Sunday's midnight, or was closed in the middle; after three weeks the same match runs again.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(21)]
    public void A_race_that_is_reported_after_its_week_counts_for_that_week_alone(int days)
    {
        Login();
        WeekMatch.Report();
        Frames(9);
        // The points reach the chest's target exactly, so the old week owes a chest as well as a
        // prize. Items and diamonds are added up together, so the growth shows whichever of them
        // the chest holds.
        int target = WeekMatch.Chest.m_Target, presents = GameRecord.Items.itemMap.Values.Sum() + GameRecord.User.diamond;
        GameRecord.Weeks.weekMatchTempCollectNum = target;
        Clock.Date += TimeSpan.FromDays(days);
        for (int i = 0; i < 2; i++)
        {
            WeekMatch.Report();
            Frames(9);
            // Checked after both reports, because the second one must not carry the old points or
            // the chest into the new week either.
            Assert.Equal((0, false), (GameRecord.Weeks.weekMatchCollectNum, WeekMatch.IsChestReady));
            Assert.Equal(0, Ask<SCWeekOperatorResult>(new CSWeekGameOperator()).weekData!.weekCount);
        }
        Assert.True(GameRecord.Items.itemMap.Values.Sum() + GameRecord.User.diamond > presents);
        Assert.Single(Ask<SCMailData>(new CSMailOperator()).mailData, mail => mail.item?.mailItem is [17011]);
    }

    [Fact]
    public void The_prize_of_a_race_waits_until_there_is_room_in_the_box()
    {
        Login();
        _ = Ask<SCRankData>(Race(400));
        // It is Sunday.
        Village.Skip(TimeSpan.FromDays(1));
        for (int letter = 0; letter < 5; letter++)
            _ = Ask<SCPlayerOperator>(new CSPlayerOperator { type = E_PLAYER_OPERATOR_TYPE.ADDMAIL });
        // The week is over and the prize is due, but the five letters have left no room for it. It
        // must be kept, not dropped, and come a day later.
        Assert.Equal(0, Ask<SCWeekOperatorResult>(new CSWeekGameOperator()).addedMailCount);
        Village.Skip(TimeSpan.FromDays(1));
        Assert.Equal(1, Ask<SCWeekOperatorResult>(new CSWeekGameOperator()).addedMailCount);
    }

    [Fact]
    public void A_race_that_the_neighbours_never_heard_of_is_told_again_and_counts_once()
    {
        Login();
        Report();
        GameRecord.Weeks.weekMatchTempCollectNum = 12;
        // The game was killed before it could tell.
        GameRecord.Weeks.Finish();
        // The second round has nothing new to tell; a 24 in place of the 12 would mean that the
        // race had counted twice.
        foreach (int _ in (int[])[1, 2])
        {
            // Asked twice before the first answer comes.
            WeekMatch.Report();
            Report();
            Assert.Equal(12, Ask<SCWeekOperatorResult>(new CSWeekGameOperator()).weekData!.weekCount);
            Assert.Equal(12, GameRecord.Weeks.weekMatchCollectNum);
        }

        static void Report()
        {
            WeekMatch.Report();
            Frames(9);
        }
    }

    [Fact]
    public void A_race_counts_once_when_the_answer_is_lost()
    {
        Login();
        WeekMatch.Report();
        Frames(9);
        // Each round brings 12 more and loses an answer. The totals must be 12 and then 24, so
        // what is told again may not be added again.
        foreach (int total in (int[])[12, 24])
        {
            GameRecord.Weeks.weekMatchTempCollectNum = 12;
            InnerLink.Breaks = true;
            WeekMatch.Report();
            Frames(9);
            Assert.False(Connection.IsBusy);
            Assert.Equal(total, Ask<SCWeekOperatorResult>(new CSWeekGameOperator()).weekData!.weekCount);
            Clock.Date += TimeSpan.FromMinutes(1);
        }
    }

    [Fact]
    public void No_race_brings_more_than_can_be_counted()
    {
        Login();
        // Added to itself as an int, int.MaxValue would wrap around to -2. The range below rejects
        // that, and also a count that is cut down to next to nothing.
        CSWeekGameOperator play = Race(int.MaxValue);
        for (int i = 0; i < 3; i++)
            Assert.InRange(Ask<SCWeekOperatorResult>(play).weekData!.weekCount, 100_000, int.MaxValue);
    }

    [Fact]
    public void Each_match_comes_round_in_three_weeks_and_is_measured_by_itself()
    {
        Login();
        List<E_WEEKGAME_TYPE> kinds = [];
        int first = 0;
        for (int week = 0; week < 4; week++)
        {
            // Whatever the request names.
            WeekData now = Ask<SCWeekOperatorResult>(new CSWeekGameOperator { weekType = E_WEEKGAME_TYPE.NEWYEAR }).weekData!;
            kinds.Add(now.weekType);
            Assert.Equal(0, now.weekCount);
            int best = Ask<SCRankData>(new CSWeekGameOperator()).rankData.Max(racer => racer.score);
            if (week == 0) first = best;
            // In week 3 the match of week 0 is back, with the player's 5000 from then on record.
            // Its best racer must have more than three times the score he had at first, although
            // just 1 was brought in each of the weeks between.
            if (week == 3) Assert.True(best > 3 * first);
            CSWeekGameOperator play = Race(week == 0 ? 5000 : 1);
            Assert.Equal(play.addCount, Ask<SCWeekOperatorResult>(play).weekData!.weekCount);
            Village.Skip(TimeSpan.FromDays(7));
        }
        Assert.Equal(3, kinds.Distinct().Count());
        Assert.Equal(kinds[0], kinds[3]);
    }

    // Just enough for two stars.
    private static int Score(int level) => LevelManager.Singleton.GetLevel(level).getStar()[1];

    // Duels begin at level 21.
    private static int Duels(int level) => Math.Clamp(level - 21, 0, 10);

    // The player has won all levels before this one, and duels by the way.
    private void Save(int level)
    {
        // Save(30) makes a player at level 30 with levels 1 to 29 and duels 20001 to 20009, each
        // with two stars.
        PlayerData record = new() { userData = new() { currentLevel = level } };
        foreach (int number in Enumerable.Range(1, level - 1).Concat(Enumerable.Range(20001, Duels(level))))
            record.levelList.Add(new() { level = number, stars = 2, score = Score(number) });
        // Written to bytes and read back, the record shares no objects with the test, as if it had
        // come over a connection.
        Village.Hear(ToolsFunctions.String2Hash("device"),
            new CSSavePlayerData { playerData = ProtoMarshal.Deserialize<PlayerData>(ProtoMarshal.Serialize(record)) });
    }
}

/*
 * Checks when friend data may be requested again, how friends are ranked at a level and which
 * friends may be asked for a heart. Each test fills FriendsData with made-up players from Player
 * and moves the clock or the time stamps where time matters.
 */
using vorlat.messages;

namespace GameTests;

public class FriendTests : WindowStage
{
    private readonly Friend _friends = new();

    private static SCOtherPlayerData Player(long id, int level, int score, int robot = 0) =>
        new()
        {
            userId = id,
            userName = $"P{id}",
            robottableID = robot,
            levelList = { new vorlat.messages.Level { level = level, score = score } }
        };

    [Fact]
    public void The_server_is_asked_again_only_after_a_while()
    {
        GameConfig.Singleton.AskFriendTime = 60000;
        Assert.True(_friends.CanAskFriendData());
        _friends.LastRequiredFriendTime = SystemTime.Singleton.ServerTime;
        Clock.Date = Clock.Date!.Value.AddMilliseconds(60000);
        // Exactly 60000 ms after the last request is still too early; one more millisecond is
        // enough.
        Assert.False(_friends.CanAskFriendData());
        Clock.Date = Clock.Date.Value.AddMilliseconds(1);
        Assert.True(_friends.CanAskFriendData());
        _friends.LastRequiredFriendTime = SystemTime.Singleton.ServerTime;
        // The last request now lies in the future. Asking must be allowed, or a clock set back
        // would block it for a day.
        Clock.Date = Clock.Date.Value.AddDays(-1);
        Assert.True(_friends.CanAskFriendData());
    }

    [Fact]
    public void A_level_ranks_who_has_played_it_and_the_player()
    {
        (GameRecord.User.userID, GameRecord.User.userName) = (7, "Me");
        _friends.FriendsData = [Player(1, 12, 500), Player(2, 11, 900), Player(3, 12, 800, robot: 4)];
        // Player 2 is at level 11 and drops out, and the player joins with score 0. The list keeps
        // the order of FriendsData: 500 stands before 800.
        Assert.Equal([(1, 500), (3, 800), (7, 0)], _friends.GetFriendRankData(12).Select(rank => (rank.id, rank.score)));
        Assert.Equal((true, false, false), (_friends.checkIsRobot(3), _friends.checkIsRobot(1), _friends.checkIsRobot(9)));
    }

    [Fact]
    public void Who_was_asked_yesterday_can_be_asked_again()
    {
        int now = SystemTime.Singleton.ServerTimeSecond;
        _friends.FriendsData = [Player(1, 1, 1), Player(2, 1, 1), Player(3, 1, 1)];
        (_friends.FriendsData[1].todayReward, _friends.FriendsData[1].rewardTime) = (true, now);
        (_friends.FriendsData[2].todayReward, _friends.FriendsData[2].rewardTime) = (true, now - 86400);
        // Friend 3 still has todayReward set, but 86400 seconds ago is yesterday, so the time
        // outweighs the flag.
        Assert.Equal([1, 3], _friends.FriendsData.Where(Hearts.MayBeAsked).Select(friend => friend.userId));
    }
}

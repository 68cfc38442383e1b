/*
 * Builds example race standings and friend lists from the robot table, read in row order. The
 * first six rows serve both as racers and as friends, and the twelve after them as suggested
 * friends. Racers makes a new object at each read, while Meet writes into the scene's friend data.
 */
using vorlat.messages;

namespace ClientCore;

// Friends, and others who may become some, for windows that open before a server has named any.
public static partial class Samples
{
    private const int FriendCount = 6;

    /// <summary>How a race of the week stands.</summary>
    public static SCRankData Racers
    {
        get
        {
            SCRankData racers = new() { selfIndex = 1 };
            // Scores fall by 12 a place, from 72 for the first of six to 12 for the last, so the
            // rows are already in order of score.
            racers.rankData.AddRange(TableDB.Singleton.RobotTable.Rows.Take(FriendCount).Select((neighbour, place) => new RankData
            {
                id = neighbour.UserID,
                name = neighbour.FullName,
                headid = neighbour.m_AvatarID,
                score = 12 * (FriendCount - place),
            }));
            return racers;
        }
    }

    /// <summary>Makes the player known to the neighbours.</summary>
    public static void Meet()
    {
        Friend friends = Scene.Singleton.FriendsData;
        TableRobot[] neighbours = [.. TableDB.Singleton.RobotTable.Rows];
        // Friends already known are kept; the suggestions below are replaced at every call.
        if (!friends.IsKnown)
            friends.FriendsData = [.. neighbours.Take(FriendCount).Select(static neighbour => new SCOtherPlayerData
            {
                userId = neighbour.UserID,
                userName = neighbour.FullName,
                headId = neighbour.m_AvatarID,
                currentLevel = neighbour.m_FirstLevel,
                levelStars = 2 * neighbour.m_FirstLevel,
                robottableID = neighbour.m_ID,
            })];
        // Skipping the first six rows keeps the sample friends out of the suggestions. A short
        // table gives fewer or none.
        friends.FriendRecommondData = friends.X9FriendRecommonData =
            [.. neighbours.Skip(FriendCount).Take(2 * FriendCount).Select(static neighbour => new ApplyData
            {
                userId = neighbour.UserID,
                userName = neighbour.FullName,
                headID = neighbour.m_AvatarID,
                level = neighbour.m_FirstLevel,
            })];
    }
}

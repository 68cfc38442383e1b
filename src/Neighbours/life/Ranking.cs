namespace Neighbours;

/// <summary>Neighbours and the player in the order of their scores.</summary>
internal static class Ranking
{
    /// <param name="own">The player's score; with 0 he is not among them.</param>
    public static List<RankData> Of(Player player, int own, IEnumerable<(TableRobot Neighbour, int Score)> others)
    {
        List<RankData> all = [.. others.Select(other => new RankData
        {
            id = other.Neighbour.UserID,
            name = other.Neighbour.FullName,
            headid = other.Neighbour.m_AvatarID,
            score = other.Score,
        })];
        if (own > 0)
            all.Add(new() { id = player.Id, name = player.User.userName, headid = player.User.headWithPetID, score = own });
        all.Sort((one, other) => other.score.CompareTo(one.score));
        return all;
    }
}

namespace Neighbours;

/// <summary>
/// Keeps a copy of the player's record, unless it is older than the one that is there and the player did not insist.
/// </summary>
internal sealed class SaveAnswer : Answer<CSSavePlayerData>
{
    protected override IEnumerable<Message> To(CSSavePlayerData request, Player player)
    {
        if (request.playerData is not { userData: { } user } record) return [];
        bool isOlder = user.currentLevel < player.Level
            || user.currentLevel == player.Level && user.lastSaveTime < player.User.lastSaveTime;
        if (isOlder && !request.bForce) return [];
        Player.Store(Village, player.Id, record);
        Village.Scores.Measure(Player.Find(Village, player.Id)!);
        return [];
    }
}

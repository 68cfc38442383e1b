/*
 * Shows a neighbour's garden, ranks the gardens by likes, and notes the hearts that the player
 * leaves. Home works out size and pets from a host and his level on the player's road, for a
 * single garden and for the ranking alike. The garden opened last is remembered in a field, so
 * that a random visit leads elsewhere.
 */
namespace Neighbours;

/// <summary>The gardens along the road, and the hearts that lie in them.</summary>
internal sealed class HomeAnswer : Answer<CSOtherPlayerPetOperator>
{
    private const int Anywhere = -1;

    /// <summary>
    /// Null until a garden has been opened. Open sets it for named and random visits alike, and
    /// Somebody reads it.
    /// </summary>
    private TableRobot? _last;

    protected override IEnumerable<Message> To(CSOtherPlayerPetOperator request, Player player)
    {
        switch (request.type)
        {
            case E_OTHER_PLAYER_PET_OPERATOR_TYPE.ASK_RANK:
                return [Rank(player)];
            case E_OTHER_PLAYER_PET_OPERATOR_TYPE.ASK_USER_DATA:
                // An id of -1 asks for a random host. Any other id that names no neighbour gives
                // no host, and the answer is an invalid game state.
                TableRobot? host = request.userId == Anywhere ? Somebody(player) : TableRobot.Find(request.userId);
                return host != null ? [Open(player, host)] : [new SCGameState { status = E_GAME_STATE.INVALID }];
            default:
                if (TableRobot.Find(request.userId) != null)
                    Village.Book.Write("insert or ignore into heart values ($0, $1, $2)", player.Id, request.userId,
                        Village.Time.Day);
                return [];
        }
    }

    private SCOtherPlayerPetData Open(Player player, TableRobot host)
    {
        _last = host;
        var home = new Home(host, Village.Road.LevelOf(player, host));
        SCOtherPlayerPetData answer = new()
        {
            id = host.UserID,
            homeLandLevel = home.Size,
            name = host.FullName,
            likeCount = Village.Life.Likes(player, host),
            robotTableID = Figure(host),
        };
        answer.petList.AddRange(home.Pets);
        return answer;
    }

    private SCPetLikeRankData Rank(Player player)
    {
        // Levels are read once for the whole road rather than once for each host.
        Dictionary<long, int> levels = Village.Road.Levels(player);
        SCPetLikeRankData answer = new() { selfLikedCount = player.Likes, likedUser = new() };
        // The homes that have had the player's heart today; the rows come from the default case of
        // To.
        answer.likedUser.userId.AddRange(Village.Book.Read(row => row.GetInt64(0),
            "select home from heart where player = $0 and day = $1", player.Id, Village.Time.Day));
        answer.rankData.AddRange(Everybody.All.Select(host => new PetLikeRankData
        {
            id = host.UserID,
            name = host.FullName,
            headId = host.m_AvatarID,
            petCount = new Home(host, levels[host.UserID]).Pets.Count,
            score = Village.Life.Likes(player, host),
            robotTableID = Figure(host),
        }));
        answer.rankData.Add(new()
        {
            id = player.Id,
            name = player.User.userName,
            headId = player.User.headWithPetID,
            petCount = player.Record.petList.Count,
            score = player.Likes,
        });
        answer.rankData.Sort((one, other) => other.score.CompareTo(one.score));
        // The player's place is only known after sorting. List.Sort is not stable, so hosts with
        // equal scores may stand in any order.
        answer.selfIndex = answer.rankData.FindIndex(entry => entry.id == player.Id);
        return answer;
    }

    // Only Pip and the hosts of the special homes stand at the door themselves.
    private static int Figure(TableRobot host) => host.IsSpecial || host.m_ID == Everybody.Pip ? host.m_ID : 0;

    // It is no surprise to come where one has just been.
    private TableRobot Somebody(Player player)
    {
        TableRobot[] all = [.. Everybody.All.Where(host => host != _last)];
        // Chance stays below 1, so the index stays below the length: with 50 hosts, 0.99 gives 49.
        // The same player at the same moment gets the same host.
        return all[(int)(Chance.Of(player.Id, Village.Time.Now) * all.Length)];
    }
}

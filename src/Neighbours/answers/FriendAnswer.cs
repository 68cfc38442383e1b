/*
 * Answers the friend list's requests, chosen by request type. The rows of friends live in
 * Village.Friends and the book, while what a neighbour does in return goes through
 * Village.Promises. Requests that show something answer with a message; removing, sending and
 * asking only change the book and answer with nothing.
 */
namespace Neighbours;

/// <summary>Everything about friends but becoming one.</summary>
internal sealed class FriendAnswer : Answer<CSFriendOperator>
{
    private const int Recommended = 18;

    protected override IEnumerable<Message> To(CSFriendOperator request, Player player)
    {
        switch (request.type)
        {
            case E_FRIEND_OP_TYPE.ASK:
                Village.Life.Go(player);
                return [Village.Friends.List(player), Village.Post.Count(player)];
            case E_FRIEND_OP_TYPE.RECOMMEND:
                return [Recommend(player, Village.Friends.Strangers(player).Take(Recommended), isClub: false)];
            case E_FRIEND_OP_TYPE.X9RECOMMEND:
                // Known holds friends and those with an open request for friendship, so neither is
                // proposed again. Strangers leaves the special hosts out, which is why they are
                // picked here by hand.
                long[] known = Village.Friends.Known(player);
                return [Recommend(player, Everybody.All.Where(neighbour => neighbour.IsSpecial && !known.Contains(neighbour.UserID)),
                    isClub: true)];
            case E_FRIEND_OP_TYPE.SEARCH:
                // Only the first id counts; an empty list searches for 0.
                return [Search(player, request.userId.FirstOrDefault())];
            case E_FRIEND_OP_TYPE.DEL:
                // Friends.Remove keeps Pip, so a request that names him changes nothing.
                foreach (long friend in request.userId) Village.Friends.Remove(player, friend);
                return [];
            case E_FRIEND_OP_TYPE.SEND:
                foreach (TableRobot friend in Friends(request, player)) Receive(player, friend);
                return [];
            default:
                foreach (TableRobot friend in Friends(request, player)) Ask(player, friend);
                return [];
        }
    }

    /// <summary>
    /// Distinct keeps an id that is sent twice from making two promises. Ids that are no friends of
    /// the player, or that name no neighbour, drop out silently.
    /// </summary>
    private IEnumerable<TableRobot> Friends(CSFriendOperator request, Player player) =>
        request.userId.Distinct().Where(friend => Village.Friends.Has(player, friend))
            .Select(TableRobot.Find).OfType<TableRobot>();

    /// <summary>
    /// The second written to sent is what Friends.List later shows as todaySend and sendTime.
    /// </summary>
    private void Receive(Player player, TableRobot friend)
    {
        Village.Book.Write("update friend set sent = $2 where player = $0 and neighbour = $1", player.Id, friend.UserID,
            Village.Time.Second);
        Village.Promises.Thank(player, friend.UserID);
    }

    /// <summary>
    /// Notes when the heart was asked for and has it promised after the friend's own delay in
    /// minutes: a neighbour with trait 2 takes 300, one with trait 4 only 5.
    /// </summary>
    private void Ask(Player player, TableRobot friend)
    {
        Village.Book.Write("update friend set asked = $2 where player = $0 and neighbour = $1", player.Id, friend.UserID,
            Village.Time.Second);
        Village.Promises.Make(player, friend.UserID, Promise.Heart, friend.Delay);
    }

    private SCFriendRemmondData Recommend(Player player, IEnumerable<TableRobot> neighbours, bool isClub)
    {
        SCFriendRemmondData answer = new() { isFake = isClub ? 1 : 0 };
        answer.remmondData.AddRange(neighbours.Select(neighbour => Card(player, neighbour)));
        return answer;
    }

    private SCFriendSearchData Search(Player player, long id)
    {
        SCFriendSearchData answer = new();
        // Not who else plays on this computer: nobody would ever tell him that he was asked.
        if (TableRobot.Find(id) is { } neighbour) answer.SearchData.Add(Card(player, neighbour));
        return answer;
    }

    private ApplyData Card(Player player, TableRobot neighbour) => new()
    {
        userId = neighbour.UserID,
        userName = neighbour.FullName,
        headID = neighbour.m_AvatarID,
        level = Village.Road.LevelOf(player, neighbour),
    };
}

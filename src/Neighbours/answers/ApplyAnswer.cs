/*
 * Takes the users of a request one by one, skipping ids unknown to TableRobot; the outcome lies in
 * friends, promises and mail, as the reply is empty.
 */
namespace Neighbours;

/// <summary>Friend requests: a neighbour accepts after a while, each at his own pace.</summary>
internal sealed class ApplyAnswer : Answer<CSFriendApplyOperator>
{
    protected override IEnumerable<Message> To(CSFriendApplyOperator request, Player player)
    {
        foreach (long id in request.applyUser.Select(user => user.userId))
        {
            if (TableRobot.Find(id) is not { } neighbour) continue;
            if (request.type == E_APPLY_OP_TYPE.ADD)
            {
                // An old friend only has to be reminded.
                if (Village.HasForgotten) Village.Friends.Add(player, id);
                else if (!Village.Friends.Has(player, id))
                    Village.Promises.Make(player, id, Promise.Friendship, neighbour.Delay);
                continue;
            }
            // Any operation but ADD puts the open letter away, and the count of changed rows tells
            // whether there was one: a second AGREE finds gone = 1, gets 0 and adds no friend.
            int letters =
                Village.Book.Write("update mail set gone = 1 where player = $0 and sender = $1 and type = $2 and gone = 0",
                    player.Id, id, (int)E_MAIL_TYPE.FRIEND_APPLY);
            if (request.type == E_APPLY_OP_TYPE.AGREE && letters > 0) Village.Friends.Add(player, id);
        }
        return [];
    }
}

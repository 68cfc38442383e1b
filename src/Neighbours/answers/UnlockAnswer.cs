/*
 * Keeps track of the friends asked to help with a gate, entirely through Help promises. Asking
 * makes a promise for each friend, due after his delay; the two queries read those promises back,
 * one for who was asked and one for how many have helped by now.
 */
namespace Neighbours;

/// <summary>Help with a gate: each friend who was asked pushes after a while.</summary>
internal sealed class UnlockAnswer : Answer<CSRequestUnlockOperator>
{
    protected override IEnumerable<Message> To(CSRequestUnlockOperator request, Player player)
    {
        switch (request.type)
        {
            case E_UNLOCK_OPERATOR_TYPE.ASK_DATA:
                SCRequestUnlockAlreadyFriend asked = new();
                // Due or not, a promise counts here.
                asked.userId.AddRange(Village.Book.Read(row => row.GetInt64(0),
                    "select distinct neighbour from promise where player = $0 and kind = $1 and level = $2",
                    player.Id, (int)Promise.Help, request.level));
                return [asked];
            case E_UNLOCK_OPERATOR_TYPE.ASK_LEVEL:
                // A friend has helped once his promise is due. Counting distinct neighbours makes
                // two promises by one friend a single push.
                long helped = Village.Book.Number(
                    "select count(distinct neighbour) from promise where player = $0 and kind = $1 and level = $2 and due <= $3",
                    player.Id, (int)Promise.Help, request.level, Village.Time.Second);
                return [new SCLevelData { level = new() { level = request.level, helpCount = (int)helped } }];
            default:
                // Levels outside 1 to Road.Last make no promises.
                if (request.level is < 1 || request.level > Road.Last) return [];
                foreach (long id in request.userId.Distinct().Where(id => Village.Friends.Has(player, id)))
                    if (TableRobot.Find(id) is { } friend)
                        Village.Promises.Make(player, id, Promise.Help, friend.Delay, request.level);
                return [];
        }
    }
}

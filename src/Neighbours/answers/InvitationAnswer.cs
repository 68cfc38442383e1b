/*
 * Keeps the player's invitations in both directions: the guests who came through him, with their
 * chests, and the one neighbour who invited him. Whatever the request changes, or if it changes
 * nothing, the answer is built afterwards from the book and so shows the new state.
 */
namespace Neighbours;

/// <summary>Who has come along because the player invited him, and who invited the player.</summary>
internal sealed class InvitationAnswer : Answer<CSBindingDataOperator>
{
    private const int MinutesADay = 24 * 60;

    protected override IEnumerable<Message> To(CSBindingDataOperator request, Player player)
    {
        long inviter = player.Inviter;
        switch (request.type)
        {
            // With the player's own number the game tells that he has just sent an invitation.
            case E_BINDING_OPERATOR_TYPE.ASK_BINDING_DATA when request.friendUserid == player.Id:
                // The visit falls due after one day and up to nearly a second: a chance of 0.5
                // gives 1440 + 720 = 2160 minutes. The chance hangs on player and day, so asking
                // again on the same day gives the same delay.
                Village.Promises.Make(player, 0, Promise.Visit,
                    MinutesADay + (int)(MinutesADay * Chance.Of(player.Id, Village.Time.Day)));
                break;
            case E_BINDING_OPERATOR_TYPE.SAVE_BINDING_DATA:
                // Only an update, so a guest who is not in the book is not added.
                foreach (SingledbBindingData guest in request.saveData?.bindData ?? [])
                    Village.Book.Write("update guest set chests = $2 where player = $0 and neighbour = $1", player.Id,
                        guest.userID, guest.awardStatus);
                break;
            // An inviter can be set only once, and only to a neighbour who exists; otherwise the
            // request merely reads.
            case E_BINDING_OPERATOR_TYPE.BIND_PLAYER when inviter == 0 && TableRobot.Find(request.friendUserid) != null:
                // The local copy must change too, since the answer below is built from it.
                inviter = request.friendUserid;
                Village.Book.Write("update player set inviter = $1 where id = $0", player.Id, inviter);
                Village.Friends.Add(player, inviter);
                break;
        }

        SCBindingData answer = new()
        { type = request.type, inviterData = TableRobot.Find(inviter) is { } host ? Show(player, host, 0) : null };
        foreach (var (id, chests) in Village.Book.Read(row => (row.GetInt64(0), row.GetInt32(1)),
            "select neighbour, chests from guest where player = $0 order by neighbour", player.Id))
            if (TableRobot.Find(id) is { } guest) answer.bindData.Add(Show(player, guest, chests));
        return [answer];
    }

    private SingleBindingData Show(Player player, TableRobot neighbour, int chests) => new()
    {
        userID = neighbour.UserID,
        userName = neighbour.FullName,
        headID = neighbour.m_AvatarID,
        level = Village.Road.LevelOf(player, neighbour),
        awardStatus = chests,
    };
}

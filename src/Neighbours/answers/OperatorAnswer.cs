/*
 * Either puts a system letter from Pip with a present into the player's box or wipes the player
 * from the book. Every type other than ADDMAIL wipes.
 */
namespace Neighbours;

/// <summary>What the debug panel asks for: to forget the player, or a letter with a present.</summary>
internal sealed class OperatorAnswer : Answer<CSPlayerOperator>
{
    /// <summary>
    /// Tables whose rows carry a player column. A new table of that sort belongs here too, or its
    /// rows outlive the player. The player table itself goes by id and is deleted separately.
    /// </summary>
    private static readonly string[] Tables =
        ["road", "morning", "friend", "mail", "promise", "heart", "result", "week", "code", "guest", "note"];

    protected override IEnumerable<Message> To(CSPlayerOperator request, Player player)
    {
        if (request.type == E_PLAYER_OPERATOR_TYPE.ADDMAIL)
        {
            Village.Book.Write(
                "insert into mail (player, sender, type, time, text, award) values ($0, $1, $2, $3, 'LETTER_WINTER_CHEEKY', $4)",
                player.Id, TableRobot.FIRST_USER_ID + Everybody.Pip, (int)E_MAIL_TYPE.SYSTEM, Village.Time.Second,
                Occasions.FirstPresent);
        }
        else
        {
            foreach (string table in Tables) Village.Book.Write($"delete from {table} where player = $0", player.Id);
            Village.Book.Write("delete from player where id = $0", player.Id);
        }
        return [new SCPlayerOperator { type = request.type }];
    }
}

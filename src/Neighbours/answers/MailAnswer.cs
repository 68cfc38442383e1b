namespace Neighbours;

/// <summary>The mail box. A letter with words or a present stays until the game says that the player has it.</summary>
internal sealed class MailAnswer : Answer<CSMailOperator>
{
    protected override IEnumerable<Message> To(CSMailOperator request, Player player)
    {
        switch (request.type)
        {
            case E_MAIL_OPERATOR_TYPE.ASK:
                Village.Life.Go(player);
                SCMailData box = new();
                box.mailData.AddRange(Village.Post.Box(player));
                return [box];
            case E_MAIL_OPERATOR_TYPE.RECEIVE:
                SCMailReceiveResult result = new();
                result.mailID.AddRange(request.mailID.Distinct().Where(id => Receive(player, id)));
                result.result = result.mailID.Count > 0;
                return [result];
            default:
                foreach (int id in request.mailID) Remove(player, id);
                return [];
        }
    }

    private bool Receive(Player player, int id)
    {
        var letters = Village.Book.Read(row => ((E_MAIL_TYPE)row.GetInt32(0), row.GetInt64(1), row.GetInt32(2) == 1),
            "select type, sender, gone from mail where id = $1 and player = $0", player.Id, id);
        if (letters is not [var (type, sender, isGone)]) return false;
        // Whoever has come through his gate while the player was reading needs no push any more.
        if (isGone) return type == E_MAIL_TYPE.UNLOCK_APPLY;
        if (type != E_MAIL_TYPE.SYSTEM) Remove(player, id);
        if (type is E_MAIL_TYPE.ENERGY_APPLY or E_MAIL_TYPE.UNLOCK_APPLY) Village.Promises.Thank(player, sender);
        return true;
    }

    private void Remove(Player player, int id) =>
        Village.Book.Write("update mail set gone = 1 where id = $1 and player = $0", player.Id, id);
}

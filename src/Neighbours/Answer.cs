namespace Neighbours;

/// <summary>
/// Answers one kind of request of a player who has logged in. Each stands in a file of its own and is
/// found by the request that it names.
/// </summary>
internal abstract class Answer<T> : Answer where T : Message
{
    public sealed override Type Request => typeof(T);

    public override IEnumerable<Message> To(Message request, int key)
    {
        if (Player.Find(Village, key) is not { Seen: not 0 } player)
            return [new SCGameState { status = E_GAME_STATE.ACCOUNT_FAILED }];
        if (player.IsLocked) return [new SCUserDenial { type = E_USER_DENIAL_TYPE.LOCKED }];
        return To((T)request, player);
    }

    protected abstract IEnumerable<Message> To(T request, Player player);
}

internal abstract class Answer
{
    public Village Village { protected get; set; } = null!;

    public abstract Type Request { get; }

    public abstract IEnumerable<Message> To(Message request, int key);
}

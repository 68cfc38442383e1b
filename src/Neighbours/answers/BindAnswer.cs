namespace Neighbours;

/// <summary>Makes the record of a guest that of an account. An account with a record of its own lets the player choose.</summary>
internal sealed class BindAnswer : Answer<CSBindAccount>
{
    // The game already speaks in the name of the account, which may be new.
    public override IEnumerable<Message> To(Message request, int key)
    {
        if (request is not CSBindAccount { accountName: { Length: > 0 } account } bind
            || bind.verfifySign != AccountRequests.Sign(account))
            return [new SCGameState { status = E_GAME_STATE.LOGIN_VERIFY_SIGN_FAILED }];
        Player? guest = Player.Find(Village, bind.oldAccount), owner = Player.Find(Village, account);
        if (guest?.IsLocked == true || owner?.IsLocked == true) return [new SCUserDenial { type = E_USER_DENIAL_TYPE.LOCKED }];
        // Whoever has begun anew here since then has something to lose.
        bool isBound = owner != null && guest == null
            && Village.Book.Number("select device from player where id = $0", owner.Id) == bind.oldAccount;
        if (owner != null && !isBound && bind.type == E_BIND_ACCOUNT_TYPE.ASK_BIND)
            return [Answer(E_BIND_ACCOUNT_TYPE.COMFIRE_DEL, owner)];
        if (owner == null && guest != null)
        {
            Village.Book.Write("update player set account = $1, key = $2, device = $3 where id = $0",
                guest.Id, account, ToolsFunctions.String2Hash(account), bind.oldAccount);
            owner = guest;
        }
        return owner != null
            ? [Answer(E_BIND_ACCOUNT_TYPE.SUCESSED, owner)]
            : [new SCGameState { status = E_GAME_STATE.ACCOUNT_ERROR }];
    }

    protected override IEnumerable<Message> To(CSBindAccount request, Player player) => [];

    private SCBindAccount Answer(E_BIND_ACCOUNT_TYPE type, Player player) => new()
    {
        successed = type == E_BIND_ACCOUNT_TYPE.SUCESSED,
        type = type,
        plyaerData = player.Record,
        serverTime = Village.Time.Now,
    };
}

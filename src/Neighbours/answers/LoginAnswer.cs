namespace Neighbours;

/// <summary>Lets a player in, known or new, with his record, his friends and the count of his letters.</summary>
internal sealed class LoginAnswer : Answer<CSLoginCheckAccount>
{
    public override IEnumerable<Message> To(Message request, int key)
    {
        if (request is not CSLoginCheckAccount { accountName: { Length: > 0 } account } login
            || login.verfifySign != AccountRequests.Sign(account))
            return [new SCGameState { status = E_GAME_STATE.LOGIN_VERIFY_SIGN_FAILED }];
        Player? known = Player.Find(Village, account);
        if (known?.IsLocked == true) return [new SCUserDenial { type = E_USER_DENIAL_TYPE.LOCKED }];

        Player player = known ?? Welcome(account, key);
        Village.Life.Go(player);
        // When he was last here: a game that is left running goes on long after its login.
        // A record that was saved on a date to come says nothing about it.
        int saved = player.User.lastSaveTime;
        player.User.lastLoginTime = saved > Village.Time.Second ? player.Seen : Math.Max(player.Seen, saved);
        Village.Book.Write("update player set seen = $1, key = $2 where id = $0", player.Id, Village.Time.Second, key);
        return
        [
            new SCPlayerData
            {
                playerData = player.Record,
                serverTime = Village.Time.Now,
                // Whoever was killed in his first minute begins anew: he has no second record to choose from.
                bNewPlayer = player.Level < 2 || player.Seen == 0,
                friendData = Village.Friends.List(player),
                mailCount = Village.Post.Count(player),
            },
        ];
    }

    protected override IEnumerable<Message> To(CSLoginCheckAccount request, Player player) => [];

    // Three neighbours are friends from the first start.
    private Player Welcome(string account, int key)
    {
        Player player = Player.Make(Village, account, key);
        foreach (TableRobot neighbour in Everybody.All.Where(neighbour => neighbour.IsOldFriend))
            Village.Friends.Add(player, neighbour.UserID);
        return player;
    }
}

/*
 * Plays friendships against the village: asking, agreeing, parting, searching, help at a locked
 * gate and invitations. A test logs in, hands a request to the village with Send or lets the game
 * send it through Connection, moves time on where an answer takes a while, and then looks at the
 * outcome. Ask and the Friends property read the village's answer directly. What the game itself
 * has learned is read from GameRecord, Scene or a window, and only after Frames has let the answer
 * arrive.
 */
namespace NeighboursTests;

public class FriendsTests : VillageTest
{
    /// <summary>
    /// A new player starts with Pip, Nora and 1003 as friends, in that order; Hasty and Stranger
    /// are not among them.
    /// </summary>
    private const long Pip = 1001, Nora = 1002, Hasty = 1005, Stranger = 1020;

    /// <summary>
    /// Every read asks the village anew, so the list shows the moment of the read. The order is
    /// kept as it comes, because several tests compare it exactly.
    /// </summary>
    private long[] Friends => [.. Ask<SCFriendsData>(new CSFriendOperator()).friendDatas.Select(friend => friend.userId)];

    [Fact]
    public void A_neighbour_accepts_after_a_while()
    {
        Login();
        // One request asks two numbers. The exact list at the end has Hasty but not 99, so a
        // number that leads to no friendship must not spoil the request for the other.
        Send(new CSFriendApplyOperator { applyUser = { new() { userId = Hasty }, new() { userId = 99 } } });
        Assert.DoesNotContain(Hasty, Friends);
        Village.Skip(TimeSpan.FromMinutes(3));
        Assert.Equal([Pip, Nora, 1003, Hasty], Friends);
    }

    [Fact]
    public void Friends_can_go_but_Pip_stays()
    {
        Login();
        // Both are named in one request: that Pip stays must not keep Nora from going.
        Send(new CSFriendOperator { type = E_FRIEND_OP_TYPE.DEL, userId = { Pip, Nora } });
        Assert.Equal([Pip, 1003], Friends);
    }

    [Fact]
    public void A_friend_request_is_answered_once()
    {
        Login();
        // Single also demands that exactly one friend request lies in a new player's mail.
        MailData letter = Ask<SCMailData>(new CSMailOperator()).mailData.Single(mail => mail.type == E_MAIL_TYPE.FRIEND_APPLY);
        // The request agrees to 1021 as well, but the exact list below lets in only the one who
        // wrote the letter.
        Send(new CSFriendApplyOperator
        { type = E_APPLY_OP_TYPE.AGREE, applyUser = { new() { userId = letter.userId }, new() { userId = Stranger + 1 } } });
        Assert.Equal([Pip, Nora, 1003, letter.userId], Friends);
        Assert.DoesNotContain(Ask<SCMailData>(new CSMailOperator()).mailData, mail => mail.type == E_MAIL_TYPE.FRIEND_APPLY);
    }

    [Fact]
    public void Whoever_has_written_and_is_asked_himself_asks_no_more_when_he_is_a_friend()
    {
        Login();
        MailData letter = Ask<SCMailData>(new CSMailOperator()).mailData.Single(mail => mail.type == E_MAIL_TYPE.FRIEND_APPLY);
        // The player asks the writer himself instead of agreeing to the letter, so two requests
        // cross. Once the friendship has come about, the letter must be gone although nobody
        // answered it.
        Send(new CSFriendApplyOperator { applyUser = { new() { userId = letter.userId } } });
        Village.Skip(TimeSpan.FromDays(1));
        Assert.Contains(letter.userId, Friends);
        Assert.DoesNotContain(Ask<SCMailData>(new CSMailOperator()).mailData, mail => mail.userId == letter.userId
            && mail.type == E_MAIL_TYPE.FRIEND_APPLY);
    }

    [Fact]
    public void Whoever_has_written_and_was_asked_himself_stays_away_after_a_goodbye()
    {
        Login();
        long writer = Ask<SCMailData>(new CSMailOperator()).mailData.Single(mail => mail.type == E_MAIL_TYPE.FRIEND_APPLY).userId;
        Send(new CSFriendApplyOperator { applyUser = { new() { userId = writer } } });
        // Agreeing makes the writer a friend at once, while the player's own question to him may
        // still be open. If that question outlived the goodbye, he would accept it during the
        // skipped day and be back in the list.
        Send(new CSFriendApplyOperator { type = E_APPLY_OP_TYPE.AGREE, applyUser = { new() { userId = writer } } });
        Assert.Contains(writer, Friends);
        Send(new CSFriendOperator { type = E_FRIEND_OP_TYPE.DEL, userId = { writer } });
        Village.Skip(TimeSpan.FromDays(1));
        Assert.DoesNotContain(writer, Friends);
    }

    [Theory]
    [InlineData(E_FRIEND_OP_TYPE.RECOMMEND)]
    [InlineData(E_FRIEND_OP_TYPE.X9RECOMMEND)]
    public void Whoever_was_asked_is_not_offered_again(E_FRIEND_OP_TYPE whom)
    {
        Login();
        // Taking the first entry fails on an empty offer, so the test cannot pass merely because
        // nobody is offered.
        ApplyData asked = Offered()[0];
        Send(new CSFriendApplyOperator { applyUser = { asked } });
        Assert.DoesNotContain(Offered(), player => player.userId == asked.userId);

        // Asks anew at each call, so the second offer is made after the request went out.
        List<ApplyData> Offered() => Ask<SCFriendRemmondData>(new CSFriendOperator { type = whom }).remmondData;
    }

    [Fact]
    public void Every_neighbour_is_found_by_his_number_and_nobody_who_would_never_hear_that_he_was_asked()
    {
        Login();
        Login("another");
        Assert.Equal(["Nora Wren"], Search(Nora));
        // The number of a player who has logged in finds nobody, and neither does one far beyond
        // the neighbours, such as long.MaxValue.
        Assert.Empty(Search(GameRecord.User.userID));
        Assert.Empty(Search(long.MaxValue));

        string[] Search(long id) =>
            [.. Ask<SCFriendSearchData>(new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEARCH, userId = { id } }).SearchData
                .Select(player => player.userName)];
    }

    [Fact]
    public void Friends_who_are_asked_push_the_gate_one_after_the_other()
    {
        Login();
        // Asks the village for the count each time; the game's own record plays no part here.
        int Helped() =>
            Ask<SCLevelData>(new CSRequestUnlockOperator
            { type = E_UNLOCK_OPERATOR_TYPE.ASK_LEVEL, level = 16 }).level!.helpCount;
        // Four are asked but Stranger is no friend, so the village must list only three. None has
        // helped at first, one has after 6 minutes, and all three have 6 hours later.
        Send(new CSRequestUnlockOperator
        { type = E_UNLOCK_OPERATOR_TYPE.UPDATE_DATA, level = 16, userId = { Pip, Nora, 1003, Stranger } });
        Assert.Equal([Pip, Nora, 1003], Ask<SCRequestUnlockAlreadyFriend>(new CSRequestUnlockOperator { level = 16 }).userId);
        Assert.Equal(0, Helped());
        Village.Skip(TimeSpan.FromMinutes(6));
        Assert.Equal(1, Helped());
        Village.Skip(TimeSpan.FromHours(6));
        Assert.Equal(3, Helped());

        // Who has helped is asked once more, and is still one friend.
        _ = Friends;
        Send(new CSRequestUnlockOperator { type = E_UNLOCK_OPERATOR_TYPE.UPDATE_DATA, level = 16, userId = { Pip } });
        Village.Skip(TimeSpan.FromHours(6));
        Assert.Equal(3, Helped());
    }

    [Fact]
    public void The_game_counts_who_has_pushed_at_its_gate()
    {
        Login();
        Send(new CSRequestUnlockOperator
        { type = E_UNLOCK_OPERATOR_TYPE.UPDATE_DATA, level = 16, userId = { Pip, Nora, 1003 } });
        Village.Skip(TimeSpan.FromHours(6));
        // Goes through the game's connection, so that the game handles the answer itself and
        // getHelpCount reads what it has stored.
        Connection.SendMessage(new CSRequestUnlockOperator { type = E_UNLOCK_OPERATOR_TYPE.ASK_LEVEL, level = 16 });
        Frames();
        Assert.Equal(3, GameRecord.Levels.getHelpCount(16));
    }

    [Fact]
    public void Whoever_waits_at_a_gate_sees_his_friends_come_and_does_not_pay()
    {
        Login();
        GameRecord.User.level = 16;
        LevelUnlockMain.Open(16, null!, null!);
        Frames(10);
        LevelUnlockMain gate = Windows.GetWindow<LevelUnlockMain>(UIWindowType.UI_LEVEL_UNLOCK)!;
        Button pay = gate.m_diamondUnlock.GetBelow<Button>()!;
        Assert.True(pay.Enabled);
        Send(new CSRequestUnlockOperator
        { type = E_UNLOCK_OPERATOR_TYPE.UPDATE_DATA, level = 16, userId = { Pip, Nora, 1003 } });
        Village.Skip(TimeSpan.FromHours(6));
        // The test sends no question about the gate itself. The open window has to learn of the
        // help while these 7800 frames run, then show 3/3 and switch the paying button off.
        Frames(60 * 130);
        Assert.Equal(("3/3", false), (gate.m_friendText.Text, pay.Enabled));
    }

    [Fact]
    public void Who_has_invited_the_player_becomes_his_friend()
    {
        Login();
        _ = Ask<SCBindingData>(new CSBindingDataOperator { type = E_BINDING_OPERATOR_TYPE.BIND_PLAYER, friendUserid = 1030 });
        Assert.Contains(1030, Friends);
    }

    [Fact]
    public void A_friend_counts_as_one_however_often_the_list_comes()
    {
        Login();
        // The login has already brought the three friends. The same list coming a second time must
        // leave the count at 3, not raise it to 6.
        Connection.SendMessage(new CSFriendOperator());
        Frames();
        Assert.Equal(3, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.FRIEND_ADDED, 0));
    }

    [Fact]
    public void A_friend_of_whom_the_player_hears_beside_a_won_level_counts_as_well()
    {
        Login();
        // Set before the level is entered, so that it already holds when play begins.
        GameConfig.Singleton.AskFriendTime = 60000;
        Send(new CSFriendApplyOperator { applyUser = { new() { userId = Hasty } } });
        Scene.Singleton.EnterLevel(5);
        Frames();
        _ = new LogicMain(5);
        UIManager.Singleton.Open<WPanel>(UIWindowType.UI_GAME_MAIN);
        // Moving the clock gives Hasty the 3 minutes he needs to accept. The game sends no request
        // for the list by the test's hand, so it has to hear of him around the end of the level: 3
        // friends become 4.
        Clock.Date += TimeSpan.FromMinutes(3);
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 54321);
        Frames(60);
        Assert.Contains(Scene.Singleton.FriendsData.FriendsData, friend => friend.userId == Hasty);
        Assert.Equal(4, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.FRIEND_ADDED, 0));
    }

    [Fact]
    public void An_invitation_brings_somebody_who_climbs_levels()
    {
        Login();
        SCBindingData Invited() => Ask<SCBindingData>(new CSBindingDataOperator());
        // Naming the player's own number as the inviter makes the invitation. Nobody has come
        // right after it; the guest is there two days later.
        _ = Ask<SCBindingData>(new CSBindingDataOperator { friendUserid = GameRecord.User.userID });
        Assert.Empty(Invited().bindData);
        Village.Skip(TimeSpan.FromDays(2));
        // Read only for the request it sends; the list itself is dropped.
        _ = Friends;
        SingleBindingData guest = Invited().bindData.Single();
        Assert.Contains(guest.userID, Friends);

        // Stores a changed award status for the guest. Two weeks later the status must still be 1
        // while his level has risen, so his progress must not overwrite what was saved.
        Send(new CSBindingDataOperator
        {
            type = E_BINDING_OPERATOR_TYPE.SAVE_BINDING_DATA,
            saveData = new() { bindData = { new() { userID = guest.userID, awardStatus = 1 } } },
        });
        Village.Skip(TimeSpan.FromDays(14));
        _ = Friends;
        SingleBindingData later = Invited().bindData.Single();
        Assert.Equal(1, later.awardStatus);
        Assert.True(later.level > guest.level);
    }

    [Fact]
    public void Each_invitation_brings_somebody_else_until_no_more_can_come()
    {
        Login();
        // Two rounds more than the limit. With a limit of 3 the expected counts would be 1, 2, 3,
        // 3, 3. Guests who are removed as friends still count as invited, so parting from them
        // makes no room for others.
        for (int i = 0; i < GameConfig.Singleton.FriendInvitationMaxCount + 2; i++)
        {
            Send(new CSBindingDataOperator { friendUserid = GameRecord.User.userID });
            Village.Skip(TimeSpan.FromDays(2));
            _ = Friends;
            SCBindingData invited = Ask<SCBindingData>(new CSBindingDataOperator());
            Assert.Equal(Math.Min(i + 1, GameConfig.Singleton.FriendInvitationMaxCount), invited.bindData.Count);
            // The player does not want to see any of them again.
            foreach (SingleBindingData guest in invited.bindData)
                Send(new CSFriendOperator { type = E_FRIEND_OP_TYPE.DEL, userId = { guest.userID } });
        }
    }

    /// <summary>
    /// Speaks for the player whose device is "device" and hands the request straight to the
    /// village, past the game's connection.
    /// </summary>
    private void Send(Message request) => Village.Hear(ToolsFunctions.String2Hash("device"), request);
}

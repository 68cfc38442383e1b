/*
 * Makes sure that presents from letters and gift codes are given exactly once, and that nothing
 * played is lost, when the game ends, an answer gets lost or the disk refuses to save. The game
 * books a present in its record, and the village lets go of a letter only after that record is on
 * the disk. Connection.SendMessage with Frames takes the whole way through the game, while Ask
 * gets the village's answer without the game hearing it. Reopen then stands for the next start.
 */
namespace NeighboursTests;

public class PresentTests : VillageTest
{
    private const int Letter = 17001;

    /// <summary>
    /// Empty rather than null as long as no mail has come.
    /// </summary>
    private static List<MailData> Box => Scene.Singleton.MailsData.MailDatas ?? [];

    private static (int, int) Owned => (GameRecord.User.diamond, GameRecord.Items.getItemCount((int)Item_Type.HAMMER));

    /// <param name="killed">0: nothing happens; 1: the game ends before it hears the answer; 2: before the neighbours
    /// hear that it was opened.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_letters_present_is_given_once_whatever_is_killed_in_between(int killed)
    {
        MailData letter = Receive();
        Assert.StartsWith("Dear gardener,\n", letter.content);
        Assert.EndsWith("\nYours, Pip", letter.content);

        (int diamonds, int hammers) = Owned;
        // Ask leaves the game unaware of the answer, as if it had been killed before hearing it.
        // The village has been asked, but the player has nothing yet.
        if (killed == 1) Ask<SCMailReceiveResult>(Open(letter));
        else
        {
            Connection.SendMessage(Open(letter));
            // Two frames are enough to book the present but not to tell the village that the
            // letter was opened; five leave time for both.
            Frames(killed == 2 ? 2 : 5);
            Assert.Equal((diamonds + 5, hammers + 1), Owned);
            Assert.DoesNotContain(Box, mail => mail.mailID == letter.mailID);
        }
        Reopen();
        ForgetRequests();
        // Here the letter must still be in the box and now gives its present for the first time.
        // In the other cases the present is booked, and asking for mail must not add to it.
        if (killed == 1) Connection.SendMessage(Open(Find()));
        // What the player has already isn't shown again; the neighbours are only told.
        else Connection.SendMessage(new CSMailOperator());
        Frames();
        Assert.Equal((diamonds + 5, hammers + 1), Owned);
        Assert.False(IsThere(letter));
    }

    [Fact]
    public void The_neighbours_keep_a_letter_until_its_present_is_on_the_disk()
    {
        MailData letter = Receive();
        (int diamonds, int hammers) = Owned;
        Connection.SendMessage(Open(letter));
        // No frame ends, so nothing is stored.
        for (int i = 0; i < 9; i++) Connection.Tick(16);
        Assert.Equal((diamonds + 5, hammers + 1), Owned);
        // The player has the present in memory only. If the village dropped the letter now, a kill
        // would lose both.
        Assert.True(IsThere(letter));
        Frames();
        Assert.False(IsThere(letter));
    }

    [Fact]
    public void While_the_record_cannot_be_saved_letters_stay_and_codes_stay_good()
    {
        MailData letter = Receive();
        // The record is written under this name first, so a folder that bears it makes each save
        // fail.
        string inTheWay = Path.Combine(Files.Persistent, "player.json.new");
        Directory.CreateDirectory(inTheWay);
        Connection.SendMessage(Open(letter));
        Frames(9);
        Assert.True(IsThere(letter));
        Directory.Delete(inTheWay);
        // The letter is given up only after a save that works, so removing the obstacle alone
        // would not be enough.
        PlayerPrefsSystem.Singleton.Save();
        Frames();
        Assert.False(IsThere(letter));

        Directory.CreateDirectory(inTheWay);
        Redeem("PIPGROVE");
        Connection.SendMessage(new CSFriendOperator());
        Frames(9);
        // The answer -1 means the code is still good. It was redeemed, but no receipt reached the
        // disk, so the village must not count it as used.
        Assert.Equal(-1, Exchange("PIPGROVE"));
    }

    /// <param name="isLast">Something that has to wait for the disk is asked after the copy was sent, not before.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void While_the_record_cannot_be_saved_the_neighbours_keep_what_was_played(bool isLast)
    {
        Login();
        // Puts a record with level 1 on the disk while that still works. The same call after the
        // folder is in the way leaves level 12 in memory only.
        GameRecord.Singleton.ForceSave();
        string inTheWay = Path.Combine(Files.Persistent, "player.json.new");
        Directory.CreateDirectory(inTheWay);
        (GameRecord.User.level, GameRecord.User.silver) = (12, 500);
        GameRecord.Singleton.ForceSave();
        List<bool> heard = [];
        if (isLast) GameRecord.Singleton.SaveToServer(null);
        Connection.SendMessage(new CSFriendOperator(), heard.Add);
        if (!isLast)
        {
            Frames();
            // A request that has to wait for the disk gets no answer at all, neither true nor
            // false, until the copy is sent.
            Assert.Empty(heard);
            GameRecord.Singleton.SaveToServer(null);
        }
        Frames();
        Assert.Equal([false], heard);
        // The next start knows only what is on the disk.
        Store.Player.Reload();
        GameRecord.Singleton.Init();
        // Level 1 proves that the disk never got the new state. The 12 and 500 after the login can
        // therefore only come from the village's copy.
        Assert.Equal(1, GameRecord.User.level);
        Login();
        Assert.Equal((12, 500), (GameRecord.User.level, GameRecord.User.silver));
        Directory.Delete(inTheWay);
    }

    /// <summary>
    /// The answer -1 stands for a code that is accepted; blanks around it and small letters make no
    /// difference. The last code is a piece of SQL, which has to be taken as mere text and must not
    /// match a gift.
    /// </summary>
    [Theory]
    [InlineData("PIPGROVE", -1)]
    [InlineData(" pipgrove ", -1)]
    [InlineData("GRMBL", 0)]
    [InlineData("SOMEDAY", 2)]
    [InlineData("FORPIP", 3)]
    [InlineData("x' or 1=1 --", 4)]
    public void Every_gift_code_has_its_answer(string code, int answer)
    {
        Login();
        Assert.Equal(answer, Exchange(code));
    }

    [Fact]
    public void Of_each_kind_of_code_there_is_one()
    {
        Login();
        Assert.Equal(-1, Exchange("TEATIME"));
        // BISCUIT is of the same kind as TEATIME, which this player has just used, so it is turned
        // down with 5.
        Assert.Equal(5, Exchange("BISCUIT"));
    }

    [Fact]
    public void A_code_whose_answer_was_lost_is_good_again_and_never_gives_twice()
    {
        Login();
        (int diamonds, int hammers) = Owned;
        // Ask keeps the answer from the game, so the village has accepted the code while the
        // player's record knows nothing of it.
        Assert.Equal(-1, Exchange("PIPGROVE"));
        // What else the game asks meanwhile says nothing about that answer.
        _ = Ask<SCMailData>(new CSMailOperator());
        Reopen();
        // The first gives the present that was lost; the two after it must add nothing, whichever
        // way the code is written.
        foreach (string code in (string[])["PIPGROVE", "PIPGROVE", " pipgrove "]) Redeem(code);
        Assert.Equal((diamonds + 10, hammers + 1), Owned);
        Reopen();
        Redeem("pipGrove");
        Assert.Equal((diamonds + 10, hammers + 1), Owned);
    }

    /// <param name="isOld">A version whose answer got lost has noted the code already.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_has_lost_his_record_and_its_receipts_gets_no_gift_again(bool isOld)
    {
        Login();
        // Puts the code straight into the village's book, without any word from the game that it
        // got the present.
        if (isOld) Village.Book.Write("insert into code (player, code, kind) select id, 'PIPGROVE', 1 from player");
        Redeem("PIPGROVE");
        Village.Skip(TimeSpan.FromDays(2));
        // With the record go the receipts, so the game can no longer tell that it had the gift.
        // The village's own book has to refuse, with 1 instead of -1.
        PlayerPrefsSystem.Singleton.Clear();
        Assert.Equal(1, Exchange("PIPGROVE"));
    }

    [Fact]
    public void Two_players_of_one_computer_get_the_same_gift()
    {
        Login();
        Redeem("PIPGROVE");
        // The first player's receipts must not stay behind in the game, or the sister's code would
        // pass for one already redeemed.
        GameRecord.Singleton.Clear(clearAccount: true);
        Login("sister");
        (int diamonds, int hammers) = Owned;
        Redeem("PIPGROVE");
        Assert.Equal((diamonds + 10, hammers + 1), Owned);
    }

    [Fact]
    public void A_code_closes_the_options_and_its_present_is_shown_when_they_have_gone()
    {
        Login();
        SettingMain.Open(null);
        Frames(60);
        (int diamonds, int hammers) = Owned;
        for (int frame = 0; frame < 60; frame++)
        {
            if (frame == 0) Connection.SendMessage(new CSExchange { code = "PIPGROVE", pid = "test" });
            Frames(1);
            bool isOpen = Windows.GetWindowActive(UIWindowType.UI_SETTING_MAIN);
            // In every frame exactly one of the two windows is open: they never overlap, and no
            // frame goes by without either.
            Assert.Equal(!isOpen, Windows.GetWindowActive(UIWindowType.UI_GET_AWARD));
            // The present is booked within the first frames, whether or not its window is open
            // yet. A kill during the wait costs nothing.
            if (frame > 5) Assert.Equal((diamonds + 10, hammers + 1), Owned);
        }
        Assert.False(Windows.GetWindowActive(UIWindowType.UI_SETTING_MAIN));
    }

    [Fact]
    public void Whoever_plays_already_when_the_neighbours_have_forgotten_the_player_goes_on()
    {
        Login();
        GameRecord.User.diamond = 70;
        // After this request the village no longer knows the player, as the last login shows by
        // calling him new. The running game must keep its 70 diamonds all the same.
        Connection.SendMessage(new CSPlayerOperator());
        Frames();
        Assert.Equal(70, GameRecord.User.diamond);
        Assert.True(Ask<SCPlayerData>(AccountRequests.Login("device")).bNewPlayer);
    }

    // A letter with a present, in the box of somebody who has just logged in.
    private static MailData Receive()
    {
        Login();
        Connection.SendMessage(new CSPlayerOperator { type = E_PLAYER_OPERATOR_TYPE.ADDMAIL });
        Frames();
        return Find();
    }

    private static MailData Find()
    {
        Connection.SendMessage(new CSMailOperator());
        Frames();
        // Single throws when the letter is missing and also when it is there twice, so each use
        // checks that too.
        return Box.Single(mail => mail.item?.mailItem is [Letter]);
    }

    /// <summary>
    /// Asks the village and not Box, because the game may have dropped a letter that the village
    /// still keeps.
    /// </summary>
    private bool IsThere(MailData letter) =>
        Ask<SCMailData>(new CSMailOperator()).mailData.Exists(mail => mail.mailID == letter.mailID);

    /// <summary>
    /// Goes through the game, so an accepted code is booked in the player's record. Exchange below
    /// only returns the village's answer and books nothing.
    /// </summary>
    private static void Redeem(string code)
    {
        Connection.SendMessage(new CSExchange { code = code, pid = "test" });
        Frames();
    }

    // As if the game had ended before it could send them.
    private static void ForgetRequests()
    {
        // One frame without a net makes the game drop the requests that wait. The net has to be on
        // again before the test sends its own.
        GameConfig.Singleton.IsNetEnable = false;
        Frames(1);
        GameConfig.Singleton.IsNetEnable = true;
    }

    private int Exchange(string code) => Ask<SCExchange>(new CSExchange { code = code, pid = "test" }).errorCode;

    /// <summary>
    /// Only builds the request, so that a test can choose between SendMessage and Ask.
    /// </summary>
    private static CSMailOperator Open(MailData letter) =>
        new() { type = E_MAIL_OPERATOR_TYPE.RECEIVE, mailID = { letter.mailID } };
}

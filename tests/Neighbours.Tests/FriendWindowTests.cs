/*
 * Plays through the friends window against a village that answers: tests press buttons or call
 * their handlers, let frames pass, and look at the window, the player's data and the village. The
 * constructor logs in, lets one day pass and opens the window at the friend list, where each test
 * begins. Choose changes the tab, and Page and Rows then find what is visible there, so it has to
 * come before them. Friends and Box are the lists that the game holds, and some tests change them
 * by hand to reach a rare state. Ask fetches the village's own view, which shows whether both
 * sides agree.
 */
namespace NeighboursTests;

/// <summary>The friends window against a village that answers, with everything that a player taps twice or too early.</summary>
public class FriendWindowTests : VillageTest
{
    public FriendWindowTests()
    {
        Login();
        Village.Skip(TimeSpan.FromDays(1));
        FriendMain.Open(null, E_FRIEND_UI_SELECT_TYPE.FRIEND_LIST);
        // Gives the window time to open and the answers time to arrive; without it there would be
        // no rows to look at.
        Frames(40);
    }

    private static FriendMain Window => Windows.GetWindow<FriendMain>("FriendMain")!;
    private static List<SCOtherPlayerData> Friends => Scene.Singleton.FriendsData.FriendsData;
    private static List<MailData> Box => Scene.Singleton.MailsData.MailDatas!;
    private static UserSetting User => GameRecord.User;

    /// <summary>
    /// Exactly one visible component of this type is expected. With none, as before its tab is
    /// chosen, or with two, Single throws.
    /// </summary>
    private static T Page<T>() where T : Component => Window.Node.GetAll<T>().Single(page => page.Node.ActiveInHierarchy);
    /// <summary>
    /// Sorted from top to bottom as a player sees them, so index 0 is the uppermost row. The rows
    /// are searched afresh on each call, which matters after a list was rebuilt.
    /// </summary>
    private static List<T> Rows<T>() where T : Component =>
        [.. Window.Node.GetAll<T>().Where(row => row.Node.ActiveInHierarchy).OrderByDescending(row => row.Node.Position.Y)];

    private static void Choose(E_FRIEND_UI_SELECT_TYPE tab)
    {
        Window.toggle[(int)tab].On = true;
        Frames(10);
    }

    /// <summary>Who lives near and could be asked.</summary>
    private static IEnumerable<long> Offered()
    {
        // Opening the window gives the game its chance to fetch new people. It is closed again
        // before the list is read, so the test goes on in the friends window.
        FriendQuickAddFriendPanel.Open(Window);
        Frames(40);
        Windows.GetWindow<FriendQuickAddFriendPanel>(UIWindowType.UI_FRIEND_QUICK_ADD_FRIEND)!.ToBack();
        Frames(40);
        // Select runs only when the result is walked through, so use it before the list changes.
        return Scene.Singleton.FriendsData.FriendRecommondData.Select(player => player.userId);
    }

    [Fact]
    public void A_friend_who_leaves_takes_his_own_row_along_although_a_new_list_arrives_meanwhile()
    {
        // The names are kept in the order of the screen, because the rows that remain must keep
        // that order too.
        string[] names = [.. Rows<FriendElement>().Select(row => row.userName.Text)];
        SCOtherPlayerData gone = Friends.Single(friend => friend.userName == names[1]);
        Rows<FriendElement>()[1].OnDeleteClick();
        Frames(30);
        Windows.GetWindow<FriendDeletePanel>("FriendDeletePanel")!.OnOkClick();
        Frames(30);
        // Neighbours who had to begin a new book would be reminded of him.
        Assert.DoesNotContain(gone.userId, User.friends);
        // Asks for a new list without waiting for the row to be gone, so the answer meets a list
        // that may still be moving.
        Connection.SendMessage(new CSFriendOperator());
        Frames(90);
        Assert.Equal(names.Where(name => name != gone.userName), Rows<FriendElement>().Select(row => row.userName.Text));
        Assert.DoesNotContain(Ask<SCFriendsData>(new CSFriendOperator()).friendDatas, friend => friend.userId == gone.userId);
    }

    [Fact]
    public void A_friend_gets_one_heart_a_day_and_many_at_once_only_as_many_as_are_left()
    {
        // The second call stands for a double tap on the same friend and must not count.
        Rows<FriendElement>()[0].GiftStamina();
        Rows<FriendElement>()[0].GiftStamina();
        Assert.Equal(1, User.sendTimes);

        // Leaves a single heart for the day. The panel lists all friends but the one who has had
        // his, and only one of them may be chosen from the start.
        User.sendTimes = TableDB.Singleton.GameCofnigTable[1].m_MaxGiftStamina - 1;
        FriendAllGiftPanel.Open(Window);
        Frames(30);
        var panel = Windows.GetWindow<FriendAllGiftPanel>("FriendAllGiftPanel")!;
        List<FriendSlot> slots = panel.Node.GetAll<FriendSlot>().FindAll(slot => slot.Node.Active);
        Assert.Equal((Friends.Count - 1, 1), (slots.Count, slots.Count(slot => slot.IsChosen)));
        // All of them are here: there are no others.
        Assert.False(panel.others!.Enabled);
        // The one heart is already promised to another slot, so this tap must have no effect.
        slots[^1].OnButtonClick();
        Assert.False(slots[^1].IsChosen);
        panel.SendRequest();
        Assert.Equal((0, true), (Hearts.LeftToGive, panel.goNoFriends.Active));
    }

    [Fact]
    public void Whoever_gives_one_heart_after_the_other_reads_how_many_are_left_now()
    {
        foreach (FriendElement row in Rows<FriendElement>())
        {
            Tap(Window.Node);
            row.GiftStamina();
            Frames();
        }
        // Compared only after the last heart, so a message that still showed the number from an
        // earlier one would fail.
        Assert.Equal(TDictionary.SGetString(TEXTINFO_TYPE.TODAY_SEND_ALREADY, [Hearts.LeftToGive]), TMessagePop.Singleton!.m_Txt!.Text);
    }

    [Fact]
    public void Choosing_all_keeps_whom_the_player_has_chosen_when_the_day_allows_no_more()
    {
        // Two hearts are left, so the panel opens with the first two of three chosen. The taps
        // free slots 0 and 1 and choose slot 2. Choosing all then keeps slot 2 and has one heart
        // left, which goes to slot 0.
        User.sendTimes = TableGameConfig.Row.m_MaxGiftStamina - 2;
        FriendAllGiftPanel.Open(Window);
        Frames(30);
        var panel = Windows.GetWindow<FriendAllGiftPanel>(UIWindowType.UI_FRIEND_ALL_GIFT)!;
        List<FriendSlot> slots = panel.Node.GetAll<FriendSlot>().FindAll(slot => slot.Node.Active);
        foreach (int tap in (int[])[0, 1, 2]) slots[tap].OnButtonClick();
        panel.ChooseAllorNone();
        Assert.Equal([true, false, true], slots.Select(slot => slot.IsChosen));
    }

    /// <summary>
    /// An empty name is replaced by the word and the number: 1234 becomes "Gardener 1234".
    /// </summary>
    [Fact]
    public void Who_has_no_name_yet_is_called_by_the_number_at_which_friends_find_him() =>
        Assert.Equal($"Gardener {User.userID}", ToolsFunctions.GetUserName("", User.userID));

    /// <param name="isKilled">The neighbours never hear that the heart was taken.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_heart_in_a_letter_is_taken_once(bool isKilled)
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        // A fixed start makes the gain exact: one heart leads to 11, a heart counted twice would
        // lead to 12.
        User.stamina = 10;
        MailData letter = Box.Find(mail => mail.type == E_MAIL_TYPE.ENERGY_SEND)!;
        FriendMailElement row = Rows<FriendMailElement>().Find(row => row.txtContent.Text == letter.content)!;
        // Without the network the heart is taken on the player's side only, and the village still
        // holds the letter.
        if (isKilled) GameConfig.Singleton.IsNetEnable = false;
        if (isKilled) Letters.Take(letter);
        else row.OnOk();
        Frames(2);
        // The row is pressed once more after the heart was taken, in both cases, and must add
        // nothing.
        row.OnOk();
        Assert.Equal((11, 1), (User.stamina, User.rewardTimes));

        GameConfig.Singleton.IsNetEnable = true;
        // Drops the game's list so that the letters have to come from the village again, which may
        // still hold the one that was taken.
        Scene.Singleton.MailsData.MailDatas = null;
        // Asked twice, because the letter must stay away from later answers too and not only from
        // the first.
        for (int i = 0; i < 2; i++)
        {
            Letters.Ask();
            Frames(10);
            Assert.DoesNotContain(Box, mail => mail.mailID == letter.mailID);
        }
        // By now the village must have learned of it as well, also when the first message was
        // lost.
        Assert.DoesNotContain(Ask<SCMailData>(new CSMailOperator()).mailData, mail => mail.mailID == letter.mailID);
    }

    [Fact]
    public void A_letter_whose_row_is_leaving_brings_nothing_more()
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        // The hearts are recognised by the words on their buttons. The rows are kept in an array
        // because they are pressed again while they leave.
        FriendMailElement[] hearts = [.. Rows<FriendMailElement>()
            .Where(row => row.txtButton.Text == TDictionary.SGetString(TEXTINFO_TYPE.RECEIVE))];
        Page<FriendMailPanel>().ReceviceAll();
        Assert.Equal(hearts.Length, User.rewardTimes);
        Frames(2);
        // The player's data as text, so a change in another value than the stamina shows as well.
        string before = User.Format();
        Clock.Date += TimeSpan.FromSeconds(1);
        foreach (FriendMailElement row in hearts) row.OnOk();
        Assert.Equal(before, User.Format());
    }

    [Fact]
    public void Hearts_that_are_taken_rise_in_front_of_the_words_about_them()
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        User.stamina = 10;
        Page<FriendMailPanel>().ReceviceAll();
        Node words = TMessagePop.Singleton!.Node;
        // Among the children of one node, a higher index is drawn later and so lies in front.
        Assert.Contains(words.Parent!.Children, node => node.Name.StartsWith("Heart") && node.Index > words.Index);
    }

    [Fact]
    public void Letters_that_had_to_wait_are_open_after_midnight_without_another_tap()
    {
        // Both limits of the day are used up, for hearts taken and for hearts given, so the
        // letters that depend on them are locked.
        User.rewardTimes = TableGameConfig.Row.m_MaxGiveMeStamina;
        User.sendTimes = TableGameConfig.Row.m_MaxGiftStamina;
        GameRecord.Singleton.SaveUser(true);
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        Page<FriendInformationPanel>().toggle[0].On = true;
        Frames(10);
        Assert.All(hearts(), row => Assert.False(row.btnSpecial.Enabled));
        // Nothing is tapped after this, so the open page has to unlock the rows by itself.
        Clock.Date += TimeSpan.FromDays(1);
        Frames(10);
        Assert.All(hearts(), row => Assert.True(row.btnSpecial.Enabled));

        // Finds the rows anew for each check and leaves out those that ask for help at a gate.
        // Assert.All would pass without any rows, so at least one is demanded.
        static FriendMailElement[] hearts()
        {
            FriendMailElement[] rows = [.. Rows<FriendMailElement>().Where(row => row.txtButton.Text
                != TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_HELP))];
            Assert.NotEmpty(rows);
            return rows;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_throws_a_letter_away_by_mistake(bool hasPresent)
    {
        // Turns all letters in the village's book into plain ones that hold only words, so the
        // question is tested without a present too.
        if (!hasPresent) Village.Book.Write($"update mail set type = {(int)E_MAIL_TYPE.SYSTEM}, award = 0");
        Letters.Ask();
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        Page<FriendInformationPanel>().toggle[1].On = true;
        Frames(10);
        MailData letter = Box.First(mail => mail.type == E_MAIL_TYPE.SYSTEM);
        // The large button keeps what could be lost.
        foreach ((Action press, bool isKept) in ((Action, bool)[])
            [(WMessageBox.Singleton!.OnConfirm, true), (WMessageBox.Singleton.OnCancel, false)])
        {
            Page<FriendSystemMailPanel>().ThrowAway(letter);
            Frames(40);
            // The question alone must not remove anything; only the answer decides.
            Assert.Contains(letter, Box);
            press();
            Frames(40);
            Assert.Equal(isKept, Box.Contains(letter));
        }
    }

    [Fact]
    public void The_number_at_the_button_reaches_zero()
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        // Makes sure that there is something to count down, or the zero at the end would say
        // nothing.
        Assert.NotEqual(0, RedDots.Count("friends"));
        var friends = Page<FriendMailPanel>();
        // Each button deals with its own kind of letter, so it takes all three to empty this page,
        // and two more for the page of the system letters.
        friends.ReceviceAll();
        friends.OkAll();
        friends.HelpAll();
        Page<FriendInformationPanel>().toggle[1].On = true;
        Frames(10);
        Page<FriendSystemMailPanel>().ReceviceAll();
        Page<FriendSystemMailPanel>().OkAll();
        Frames(10);
        Assert.Equal((0, 0), (RedDots.Count("friends"), RedDots.Count("letters")));
        // The village's box must be empty too, or the number would come back with the next answer.
        Assert.Empty(Ask<SCMailData>(new CSMailOperator()).mailData);
    }

    [Fact]
    public void Taking_all_presents_leaves_the_letters_that_want_to_be_read()
    {
        // A letter without an award, put in by hand. The village has sent one other system letter,
        // which makes two.
        MailData words = new() { mailID = 4711, type = E_MAIL_TYPE.SYSTEM, userName = "Pip", content = "Dear gardener" };
        Box.Add(words);
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        Page<FriendInformationPanel>().toggle[1].On = true;
        Frames(10);
        var page = Page<FriendSystemMailPanel>();
        Assert.Equal(2, Box.Count(letter => letter.type == E_MAIL_TYPE.SYSTEM));
        page.ReceviceAll();
        Frames(90);
        Assert.Equal(words, Assert.Single(Box, letter => letter.type == E_MAIL_TYPE.SYSTEM));
        // Only words are left, so there is nothing that this button could still take.
        Assert.False(page.btnAllRecevice.Enabled);
    }

    [Fact]
    public void Letters_that_hold_only_words_can_be_read_all_at_once()
    {
        // All letters become plain system letters in the book, and asking again brings them into
        // the game.
        Village.Book.Write($"update mail set type = {(int)E_MAIL_TYPE.SYSTEM}, award = 0");
        Letters.Ask();
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        Page<FriendInformationPanel>().toggle[1].On = true;
        Frames(10);
        MailData[] letters = [.. Box];
        // A single letter could not show that several are put on one paper.
        Assert.True(letters.Length > 1);
        Page<FriendSystemMailPanel>().ReadAll();
        Frames(60);
        var paper = Windows.GetWindow<FriendSystemMailItemPanel>(UIWindowType.UI_FRIEND_SYSTEM_MAIL_ITEM)!;
        Assert.All(letters, letter => Assert.Contains($"{letter.userName}:\n{letter.content}", paper.txtWords.Text));
        // Reading must not remove anything. The letters go only when the paper is confirmed below.
        Assert.Equal(letters, Box);
        paper.OnMailReceive();
        Frames(90);
        Assert.Empty(Box);
        Assert.Empty(Ask<SCMailData>(new CSMailOperator()).mailData);
    }

    [Fact]
    public void Every_letter_begins_at_its_top_however_far_the_one_before_was_read()
    {
        // The same letter twenty times over, to make a text long enough to scroll.
        MailData[] letters = [.. Enumerable.Repeat(new MailData { userName = "Pip", content = "Dear gardener" }, 20)];
        for (int i = 0; i < 2; i++)
        {
            FriendSystemMailItemPanel.Open(Window, letters);
            Frames(60);
            var paper = Windows.GetWindow<FriendSystemMailItemPanel>(UIWindowType.UI_FRIEND_SYSTEM_MAIL_ITEM)!;
            ScrollView view = paper.words.GetBelow<ScrollView>()!;
            Assert.Equal(1, view.Position.Y);
            // Scrolls away from the top, where Y is 1, before the paper is closed. The second
            // round finds out whether that place was kept by mistake.
            view.Position = default;
            paper.ToBack();
            Frames(60);
        }
    }

    /// <summary>
    /// 4294967296 is 2 to the power of 32, one more than 32 bits can hold, and counts as a typing
    /// mistake. 999999 is a proper number at which nobody lives. Zeros in front do no harm:
    /// "001030" finds 1030.
    /// </summary>
    [Theory]
    [InlineData("", TEXTINFO_TYPE.NULL_USER_ID)]
    [InlineData("-5", TEXTINFO_TYPE.MISTAKE_BY_USER_ID)]
    [InlineData("12a", TEXTINFO_TYPE.MISTAKE_BY_USER_ID)]
    [InlineData("4294967296", TEXTINFO_TYPE.MISTAKE_BY_USER_ID)]
    [InlineData("999999", TEXTINFO_TYPE.USER_NOT_FOUND)]
    [InlineData("001030", null)]
    [InlineData("10001", null)]
    public void A_number_finds_who_lives_there(string number, TEXTINFO_TYPE? complaint)
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_ADD);
        FriendSearchBox search = Page<FriendSearchBox>();
        search.inputField.Text = number;
        search.SerchFriendByID();
        Frames(10);
        Assert.Equal(complaint is { } text ? TDictionary.SGetString(text) : "", search.txtContent.Text);
        // With a complaint nobody may be found; otherwise the number found is compared as a value,
        // so leading zeros do not matter.
        Assert.Equal(complaint == null ? long.Parse(number) : null, search.Found?.userId);
    }

    [Fact]
    public void Midnight_takes_nobody_away_who_was_found()
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_ADD);
        FriendSearchBox search = Page<FriendSearchBox>();
        search.inputField.Text = "1030";
        search.SerchFriendByID();
        Frames(10);
        // The new day may refresh the page, but what was typed and who was found must outlast it.
        Clock.Date += TimeSpan.FromDays(1);
        Frames(10);
        Assert.Equal(("1030", 1030), (search.inputField.Text, search.Found?.userId));
    }

    [Fact]
    public void Only_looking_for_new_friends_counts_as_such()
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_ADD);
        Find(Page<FriendSearchBox>(), 1030);
        Assert.Equal(1, Counted());
        FriendBindingPanel.Open(Window);
        Frames(40);
        // The same search box serves another purpose in this window, so the count has to stay at
        // 1.
        Find(Windows.GetWindow<FriendBindingPanel>(UIWindowType.UI_FRIEND_BINDING)!.search, 1031);
        Assert.Equal(1, Counted());

        static void Find(FriendSearchBox search, int number)
        {
            search.inputField.Text = $"{number}";
            search.SerchFriendByID();
            Frames(10);
            // A search that failed could leave the count unchanged too, so it must have found its
            // neighbour.
            Assert.Equal(number, search.Found?.userId);
        }

        // Counts the lines in the log of events. The tab after the name keeps out buttons whose
        // names merely begin with the same letters.
        static int Counted() => File.ReadLines(Path.Combine(Files.Persistent, "statistics", "events.log"))
            .Count(line => line.Contains($"ButtonClick_{GameStatsButton.Friends_Add_Search}\t"));
    }

    [Fact]
    public void A_letter_of_an_unknown_kind_is_reported_and_keeps_its_row()
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        Page<FriendInformationPanel>().toggle[0].On = true;
        Frames(10);
        FriendMailElement row = Rows<FriendMailElement>()[0];
        // What the button says before the unknown letter is shown. The row is expected to keep it,
        // but to take over the new name.
        string label = row.txtButton.Text;
        row.Show(Page<FriendMailPanel>(), new() { type = E_MAIL_TYPE.UNLOCK_SEND, userName = "Nora", content = "Hello" });
        Assert.Equal((label, "Nora"), (row.txtButton.Text, row.txtUserName.Text));
        Assert.Contains("Mail type is mistake", ReadLog(LogLevel.Error));
    }

    [Fact]
    public void Players_can_be_shown_by_their_numbers_in_that_order_and_none_is_chosen()
    {
        Connection.SendMessage(new CSFriendOperator { type = E_FRIEND_OP_TYPE.RECOMMEND });
        FriendQuickAddFriendPanel.Open(Window);
        Frames(40);
        var panel = Windows.GetWindow<FriendQuickAddFriendPanel>(UIWindowType.UI_FRIEND_QUICK_ADD_FRIEND)!;
        List<ApplyData> near = Scene.Singleton.FriendsData.FriendRecommondData;
        // Number 7 is known only from the search and 999 from nowhere. Of the four numbers asked
        // for below, three are therefore shown, in the order of the request and not of the list.
        Scene.Singleton.FriendsData.FriendSearchData = [new() { userId = 7, userName = "Found" }];
        panel.RefreshFriendSearchList([(int)near[2].userId, 999, 7, (int)near[0].userId]);
        FriendSlot[] shown = [.. panel.Node.GetAll<FriendSlot>().Where(slot => slot.Node.Active)];
        Assert.Equal([near[2].userId, 7, near[0].userId], shown.Select(slot => slot.Person.userId));
        Assert.DoesNotContain(shown, slot => slot.IsChosen);
        // Null stands for no numbers at all, and the panel is then empty.
        panel.RefreshFriendSearchList(null);
        Assert.False(panel.HasPeople);
    }

    [Fact]
    public void A_double_click_asks_only_those_who_were_chosen()
    {
        Connection.SendMessage(new CSFriendOperator { type = E_FRIEND_OP_TYPE.RECOMMEND });
        FriendQuickAddFriendPanel.Open(Window);
        Frames(40);
        var panel = Windows.GetWindow<FriendQuickAddFriendPanel>(UIWindowType.UI_FRIEND_QUICK_ADD_FRIEND)!;
        int near = Scene.Singleton.FriendsData.FriendRecommondData.Count;
        // The last button beside the people sends the request. Its place is turned into a point on
        // the screen through the camera on top, so the clicks take the way of a real finger.
        var send = Camera.Active[^1].ToScreen(panel.goFriends.Parent!.GetAll<Button>()[^1].Node.Position);
        // The second click arrives one frame later, when others may already stand in the slots.
        for (int click = 0; click < 2; click++)
        {
            Pointer.Down(send);
            Pointer.Up(send);
            Frames();
        }
        // One panel full may leave the list. If the second click had asked people as well, the
        // list would be shorter still.
        Assert.Equal(near - panel.goFriends.GetAll<FriendSlot>().Count, Scene.Singleton.FriendsData.FriendRecommondData.Count);
    }

    [Fact]
    public void The_members_of_the_club_keep_their_places()
    {
        FriendAddX9Panel.Open(Window);
        Frames(40);
        var panel = Windows.GetWindow<FriendAddX9Panel>(UIWindowType.UI_FRIEND_ADD_X9)!;
        // Compares person by person and in order, so a member in a wrong slot fails as well.
        Assert.Equal(Scene.Singleton.FriendsData.X9FriendRecommonData,
            panel.Node.GetAll<FriendSlot>().Select(slot => slot.Person));
    }

    [Theory]
    [InlineData(UIWindowType.UI_FRIEND_ADD_X9, E_FRIEND_OP_TYPE.X9RECOMMEND)]
    [InlineData(UIWindowType.UI_FRIEND_QUICK_ADD_FRIEND, E_FRIEND_OP_TYPE.RECOMMEND)]
    public void Whoever_asks_all_who_are_shown_sees_others_and_in_the_end_reads_that_nobody_is_left(string name, E_FRIEND_OP_TYPE whom)
    {
        GameConfig.Singleton.AskFriendRecommondTime = 60000;
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_ADD);
        open();
        var panel = Windows.GetWindow<FriendRecommendPanel>(name)!;
        Assert.True(panel.HasPeople);
        // The limit of nine keeps a panel that does not run out from looping on; the check after
        // the loop then fails.
        for (int times = 0; times < 9 && panel.HasPeople; times++)
        {
            Assert.Equal((true, false), (panel.goFriends.Active, panel.nobody.Active));
            // Asks whoever is chosen on the panel, and the frames after it let others take the
            // places.
            panel.SendRequest();
            Frames(30);
        }
        Assert.Empty(Ask<SCFriendRemmondData>(new CSFriendOperator { type = whom }).remmondData);
        Assert.Equal((false, true), (panel.goFriends.Active, panel.nobody.Active));
        // The panel is opened once more, because the notice must also be there when nobody was
        // left to begin with.
        panel.ToBack();
        Frames(40);
        open();
        Assert.True(panel.nobody.ActiveInHierarchy);

        // Goes through the buttons of the page, so the way in is tested for both windows.
        void open()
        {
            if (whom == E_FRIEND_OP_TYPE.RECOMMEND) Page<FriendAddPanel>().OnQuickAddFriendClick();
            else Page<FriendAddPanel>().OnAddX9Click();
            Frames(40);
        }
    }

    [Fact]
    public void A_club_member_who_was_sent_away_by_mistake_can_be_asked_again()
    {
        const long member = 1011;
        // Makes the member a friend directly in the village's book, and the request after it
        // brings him into the game's list.
        Village.Book.Write("insert into friend (player, neighbour, since, ahead) values ($0, $1, 0, 1)", User.userID, member);
        Connection.SendMessage(new CSFriendOperator());
        // As a friend he must not be offered; otherwise finding him below would prove nothing.
        Assert.DoesNotContain(member, offered());
        FriendDeletePanel.Open(Window, Friends.Single(friend => friend.userId == member));
        Frames(40);
        Windows.GetWindow<FriendDeletePanel>(UIWindowType.UI_FRIEND_DELETE)!.OnOkClick();
        Frames(40);
        Assert.Contains(member, offered());

        static IEnumerable<long> offered()
        {
            FriendAddX9Panel.Open(Window);
            Frames(40);
            return Scene.Singleton.FriendsData.X9FriendRecommonData.Select(player => player.userId);
        }
    }

    [Fact]
    public void Whose_wish_to_be_a_friend_came_true_is_no_longer_offered_as_one()
    {
        GameConfig.Singleton.AskFriendRecommondTime = 60000;
        MailData letter = Box.First(mail => mail.type == E_MAIL_TYPE.FRIEND_APPLY);
        // Somebody can write and be offered at the same time, and the test needs such a person to
        // begin with.
        Assert.Contains(letter.userId, Offered());
        Letters.Answer(E_APPLY_OP_TYPE.AGREE, letter);
        Frames(10);
        Assert.DoesNotContain(letter.userId, Offered());
    }

    [Fact]
    public void A_chest_opens_once_for_each_friend_who_came_along_and_is_past_it()
    {
        // The first chest opens for guests from level 8 on, the second for guest 1 at level 16.
        // OnChestClick counts chests from 1, goChests from 0. Chest 1 adds 1 to a guest's status
        // and chest 2 adds 10, so guest 1 ends at 11. Guest 2 had the first already and is too low
        // for the second; at level 7, guest 3 gets none.
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INVITATION);
        var panel = Page<FriendInvitationPanel>();
        SCBindingData guests = new()
        {
            bindData = { new() { userID = 1, level = 16 }, new() { userID = 2, level = 8, awardStatus = 1 },
                new() { userID = 3, level = 7 } }
        };
        panel.Show(guests);
        Assert.Equal([true, true, false, false], panel.goChests.Select(chest => chest.Find("shine")!.Active));
        panel.OnChestClick(1);
        // The repeated click must not add to the status again.
        panel.OnChestClick(1);
        panel.OnChestClick(2);
        Assert.Equal([11, 1, 0], guests.bindData.Select(guest => guest.awardStatus));
        Assert.True(panel.goChests.All(chest => !chest.Find("shine")!.Active));

        // The server has not heard of it, and hands over the old state.
        panel.Show(new() { bindData = { new() { userID = 1, level = 16 } } });
        // Guest 1 comes back with status 0 and would make both chests shine, unless the game
        // remembers what was opened.
        Assert.True(panel.goChests.All(chest => !chest.Find("shine")!.Active));
    }

    [Fact]
    public void A_double_click_shows_what_a_chest_holds_and_who_stands_in_a_pile()
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INVITATION);
        var panel = Page<FriendInvitationPanel>();
        panel.Show(new() { bindData = { new() { userID = 1, level = 2 } } });
        Tap(panel.goChests[0]);
        // The second tap must not close what the first has opened.
        Tap(panel.goChests[0]);
        Assert.True(panel.goInformation.Active);
        Frames(40);
        Tap(panel.goButton[0]);
        Tap(panel.goButton[0]);
        Frames(20);
        // A spacing of 0 means an unfolded pile. A second tap that folded it again would bring
        // back another value.
        Assert.Equal(0, panel.verticalLayoutGroup[0].Spacing);
    }

    /// <summary>Also when it was still unfolding.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(3)]
    public void A_pile_that_was_left_open_covers_no_chest_when_its_tab_is_chosen_again(int framesBefore)
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INVITATION);
        var panel = Page<FriendInvitationPanel>();
        panel.Show(new() { bindData = { new() { userID = 1, level = 2 } } });
        // Taken from the panel before the first tap, so the test does not depend on a fixed
        // number.
        float folded = panel.verticalLayoutGroup[0].Spacing;
        Tap(panel.goButton[0]);
        // Twenty frames are enough to unfold the pile, and three leave it halfway.
        Frames(framesBefore);
        Window.toggle[(int)E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION].On = true;
        Frames(2);
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INVITATION);
        Assert.Equal(folded, panel.verticalLayoutGroup[0].Spacing);
    }

    [Fact]
    public void Whoever_has_brought_the_player_stands_among_his_friends_at_once_and_is_offered_no_more()
    {
        GameConfig.Singleton.AskFriendTime = GameConfig.Singleton.AskFriendRecommondTime = 60000;
        // Taken from those on offer, so that his absence at the end means something.
        long host = Offered().First();
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INVITATION);
        Page<FriendInvitationPanel>().OnBindingFriendClick();
        Frames(40);
        var panel = Windows.GetWindow<FriendBindingPanel>(UIWindowType.UI_FRIEND_BINDING)!;
        panel.search.inputField.Text = $"{host}";
        panel.search.SerchFriendByID();
        Frames();
        panel.OnBindingClick();
        Frames(40);
        // The list is looked at without asking for it here, so the binding itself must have
        // brought the new friend in.
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_LIST);
        Assert.Contains(Friends, friend => friend.userId == host);
        Assert.DoesNotContain(host, Offered());
    }

    [Fact]
    public void Without_a_connection_every_tab_says_so_and_tries_again()
    {
        GameConfig.Singleton.IsNetEnable = false;
        // Backwards, so that the walk ends at the friend list, whose rows are looked for at the
        // end.
        foreach (E_FRIEND_UI_SELECT_TYPE tab in Enum.GetValues<E_FRIEND_UI_SELECT_TYPE>().Reverse())
        {
            Choose(tab);
            Assert.True(Window.silence.Node.Active);
        }
        // Trying again while the network is still off must leave the notice in place.
        Window.silence.OnTryAgainClick();
        Frames(10);
        Assert.True(Window.silence.Node.Active);
        GameConfig.Singleton.IsNetEnable = true;
        Window.silence.OnTryAgainClick();
        Frames(10);
        Assert.NotEmpty(Rows<FriendElement>());
    }

    [Fact]
    public void Friends_who_were_asked_push_at_the_gate()
    {
        RequestUnlockPanel.Open(Window, 16);
        Frames(30);
        var panel = Windows.GetWindow<RequestUnlockPanel>("UIRequestUnlockByFriend")!;
        panel.SendRequest();
        Frames(10);
        Assert.True(panel.addFriendText.Active);
        string asked = panel.why.Text;
        // Two cannot push it open.
        Friends.RemoveRange(2, Friends.Count - 2);
        // Shows the panel again with the shortened list, and the explanation must now differ from
        // the one after the request.
        panel.IDisplay(true);
        Assert.NotEqual(asked, panel.why.Text);
        Village.Skip(TimeSpan.FromDays(1));
        // Only the game's list was shortened. The village still knows all who were asked, and a
        // day later at least three must have helped; 99 is just an upper end.
        Assert.InRange(Ask<SCLevelData>(new CSRequestUnlockOperator
        { type = E_UNLOCK_OPERATOR_TYPE.ASK_LEVEL, level = 16 }).level!.helpCount, 3, 99);
    }

    [Fact]
    public void Whoever_found_friends_from_a_gate_can_ask_them_there_at_once()
    {
        GameConfig.Singleton.AskFriendTime = 60000;
        // The way is built as from the map: the friends window closes, then the gate opens with
        // the request on top of it.
        Window.ToBack();
        LevelUnlockMain.Open(16, null!, null!);
        RequestUnlockPanel.Open(Windows.GetWindow(UIWindowType.UI_LEVEL_UNLOCK), 16);
        Frames(60);
        var panel = Windows.GetWindow<RequestUnlockPanel>(UIWindowType.UI_REQUEST_UNLOCK_BY_FRIEND)!;
        panel.SendRequest();
        // With only two friends the panel offers to look for more, which the test needs.
        Friends.RemoveRange(2, Friends.Count - 2);
        panel.IDisplay(true);
        Assert.True(panel.find.Active);
        panel.FindFriends();
        Frames(60);
        // Agreeing to all who want to be friends brings the number up again while the request
        // still waits behind.
        Letters.Answer(E_APPLY_OP_TYPE.AGREE, [.. Box.Where(letter => letter.type == E_MAIL_TYPE.FRIEND_APPLY)]);
        Frames(10);
        // Window is looked up anew and is now the one that FindFriends has opened. Closing it must
        // show the friends on the waiting panel without opening that again.
        Window.ToBack();
        Frames(60);
        Assert.True(panel.goFriends.ActiveInHierarchy);
    }

    [Fact]
    public void Who_got_a_heart_today_may_get_one_after_midnight_in_the_open_list()
    {
        Rows<FriendElement>()[0].GiftStamina();
        Frames(2);
        Assert.False(Rows<FriendElement>()[0].give.Enabled);
        // The list stays open over midnight, and the row is looked up again because it may have
        // been built anew.
        Clock.Date += TimeSpan.FromDays(1);
        Frames(2);
        Assert.True(Rows<FriendElement>()[0].give.Enabled);
    }

    [Fact]
    public void One_button_gives_a_heart_to_all_who_ask()
    {
        Choose(E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        // Three requests with numbers of their own are added to those that the village has sent,
        // so that there is more than one to answer.
        for (int i = 0; i < 3; i++) Box.Add(new() { mailID = 4711 + i, type = E_MAIL_TYPE.ENERGY_APPLY, userId = Friends[i].userId });
        int asking = Box.Count(mail => mail.type == E_MAIL_TYPE.ENERGY_APPLY);
        Page<FriendMailPanel>().OkAll();
        // One heart for each letter that asks: none left out and none counted twice.
        Assert.Equal(asking, User.sendTimes);
    }
}

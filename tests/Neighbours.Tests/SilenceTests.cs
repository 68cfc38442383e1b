/*
 * Cuts the game off from its neighbours, through IsAway, a link that breaks or a book that refuses
 * new facts, and checks that the player is told, that nothing counts by half, and that a second
 * try works. The constructor gives each test a logged-in player, one day on, with a letter on its
 * way. Deeds and Openers hold the actions and windows by name, so that one test covers all of a
 * kind; Standing sums up what a deed may change, and Told what the player has been shown.
 */
using System.Runtime.CompilerServices;

namespace NeighboursTests;

/// <summary>Nobody answers, or the neighbours can't write anything down: the player hears so, and tries again.</summary>
public class SilenceTests : VillageTest
{
    private static readonly string Failure = TDictionary.SGetString(TEXTINFO_TYPE.RECEIVE_FAILED);

    public SilenceTests()
    {
        Login();
        Village.Skip(TimeSpan.FromDays(1));
        // Puts a letter into the box, so that tests have one to open or to throw away.
        Connection.SendMessage(new CSPlayerOperator { type = E_PLAYER_OPERATOR_TYPE.ADDMAIL });
        Frames();
    }

    private static Friend Friends => Scene.Singleton.FriendsData;
    private static List<MailData> Box => Scene.Singleton.MailsData.MailDatas ?? [];
    private static string[] Told => [.. PMessagePop.Singleton!.Messages.Select(message => message.m_sText)];

    /// <summary>What counts: hearts given today, friends and what passed between them, letters, players to ask.</summary>
    private static string Standing => string.Join(' ', [GameRecord.User.sendTimes, .. Friends.FriendsData
        .Select(friend => $"{friend.userId}{friend.todaySend}{friend.todayReward}").Order(),
        .. Box.Select(letter => letter.mailID).Order(), Friends.FriendRecommondData.Count]);

    /// <summary>
    /// Each deed looks up its friend or letter when it runs, not when the table is built, so the
    /// lists must be filled before.
    /// </summary>
    private static readonly Dictionary<string, Action> Deeds = new()
    {
        ["give a heart"] = () => Hearts.Give(Friends.FriendsData[1]),
        ["ask for a heart"] = () => Hearts.Ask(Friends.FriendsData[1]),
        ["say yes"] = () => Letters.Give([.. Box.Where(letter => letter.type == E_MAIL_TYPE.ENERGY_APPLY)], () => { }),
        ["throw a letter away"] = () => Letters.ThrowAway(Box[0]),
        ["open a parcel"] = () => Letters.Open(Box.First(letter => letter.item != null)),
        ["part"] = () =>
        {
            FriendDeletePanel.Open(null, Friends.FriendsData[1]);
            Windows.GetWindow<FriendDeletePanel>("FriendDeletePanel")!.OnOkClick();
        },
        ["ask a neighbour"] = () => Friends.Apply([Friends.FriendRecommondData[0]], () => { }),
    };

    /// <summary>
    /// Taken from the table itself, so a new deed is tested as soon as it is entered there.
    /// </summary>
    public static TheoryData<string> EveryDeed => [.. Deeds.Keys];

    [Fact]
    public void A_purchase_of_which_nobody_has_heard_is_told_again_and_noted_once()
    {
        IsAway = true;
        SDK.Singleton.universalBuyCallback(53, "order");
        Frames(20);
        Assert.Equal(0, noted());
        IsAway = false;
        // The first visit tells of the order that was missed, and the second must find it reported
        // and leave the note count at 1.
        for (int visit = 0; visit < 2; visit++)
        {
            SDK.Singleton.getIssueOrder();
            Frames(20);
            Assert.Equal((1, true), (noted(), GameRecord.User.orders.Single().isReported));
        }

        long noted() => Village.Book.Number("select count(*) from note where kind = 'purchase'");
    }

    [Fact]
    public void A_letter_whose_answer_was_lost_is_asked_for_again_and_counts_once()
    {
        Letters.Ask();
        Frames(20);
        int asking = Box.Count(letter => letter.type == E_MAIL_TYPE.ENERGY_APPLY);
        InnerLink.Breaks = true;
        Deeds["say yes"]();
        Frames(20);
        // Each letter that asked has counted once, though the request went out again. Breaks being
        // false shows that the break was used up, so an answer was really lost.
        Assert.Equal((asking, false), (GameRecord.User.sendTimes, InnerLink.Breaks));
        Assert.Empty(Told);
    }

    [Theory]
    [MemberData(nameof(EveryDeed))]
    public void What_does_not_get_through_is_told_does_not_count_and_can_be_done_again(string deed)
    {
        // These three requests bring letters that ask for hearts, friends and players to ask,
        // without which some deeds would have nothing to work on.
        Letters.Ask();
        Connection.SendMessage(new CSFriendOperator());
        Connection.SendMessage(new CSFriendOperator { type = E_FRIEND_OP_TYPE.RECOMMEND });
        Frames(20);
        string before = Standing;
        IsAway = true;
        Try(1);
        IsAway = false;
        IsFull(true);
        // Told still holds the message of the first failure, so the second one makes two.
        Try(2);
        IsFull(false);
        Deeds[deed]();
        Frames(20);
        // The deed gets through at last and must show in Standing. This also proves that Standing
        // can see the deed, without which the comparisons in Try would mean nothing.
        Assert.NotEqual(before, Standing);

        void Try(int failures)
        {
            Deeds[deed]();
            Frames(20);
            Assert.Equal(before, Standing);
            Assert.Equal(failures, Told.Count(told => told == Failure));
        }
    }

    // The neighbours hear everything, and can write nothing down.
    private void IsFull(bool on) => Village.Book.Write(on
        ? "create trigger full before insert on fact begin select raise(abort, 'full'); end"
        : "drop trigger full");

    private static readonly Dictionary<string, Action> Openers = new()
    {
        [nameof(FriendMain)] = static () => FriendMain.Open(null, E_FRIEND_UI_SELECT_TYPE.FRIEND_LIST),
        [nameof(FriendQuickAddFriendPanel)] = static () => FriendQuickAddFriendPanel.Open(null),
        [nameof(FriendAddX9Panel)] = static () => FriendAddX9Panel.Open(null),
        [nameof(RequestUnlockPanel)] = static () => RequestUnlockPanel.Open(null, 31),
        [nameof(UIWeekMatch)] = static () => UIWeekMatch.Open(null),
        [nameof(FriendHomePanel)] = static () =>
        {
            // This panel lies within another window: the homeland is opened, switched over and its
            // tab tapped, with frames between for each to be ready.
            GameHomeland.Open(null);
            Frames(40);
            var garden = Windows.GetWindow<GameHomeland>("UIHomeland")!;
            garden.onSwitchClick();
            Frames(40);
            Tap(garden.m_FriendHomePanel.m_TotalToggle.Node);
        },
    };

    [Theory]
    [InlineData(nameof(FriendMain))]
    [InlineData(nameof(FriendQuickAddFriendPanel))]
    [InlineData(nameof(FriendAddX9Panel))]
    [InlineData(nameof(RequestUnlockPanel))]
    [InlineData(nameof(UIWeekMatch))]
    [InlineData(nameof(FriendHomePanel))]
    public void A_window_that_nobody_fills_says_so_and_asks_again(string name)
    {
        GameConfig.Singleton.AskFriendRecommondTime = 60000;
        IsAway = true;
        Openers[name]();
        Frames(40);
        // Single makes sure that exactly one such sign is visible, whichever window it belongs to.
        Silence silence = World.TopNodes.SelectMany(node => node.GetAll<Silence>())
            .Single(silence => silence.Node.ActiveInHierarchy);
        // Kept to compare after a failed retry: the sign must come back at the same size, not
        // larger or smaller with each try.
        var size = silence.Node.Scale;
        TryAgain();
        Frames(40);
        Assert.Equal((true, size), (silence.Node.ActiveInHierarchy, silence.Node.Scale));
        IsAway = false;
        TryAgain();
        Frames(10);
        Assert.False(silence.Node.ActiveInHierarchy);

        void TryAgain() => Tap(silence.Node.GetBelow<Button>()!.Node);
    }

    [Fact]
    public void Neighbours_who_wake_late_bring_friends_and_letters()
    {
        Login(GameDevice.Singleton.m_Udid);
        (Friends.FriendsData, Friends.LastRequiredFriendTime) = ([], 0);
        Village.Dispose();
        // They know nobody yet.
        Village = new(Path.Combine(Folder, "late.db"));
        // The list of friends was emptied and the new book knows no player, so the three friends
        // below can come just from what this window sets going.
        FriendMain.Open(null, E_FRIEND_UI_SELECT_TYPE.FRIEND_INFORMATION);
        Frames(60);
        Assert.Equal(3, Friends.FriendsData.Count);
        Assert.NotEmpty(Box);
    }

    [Fact]
    public void A_window_that_has_sent_something_does_not_stay_in_memory()
    {
        WeakReference window = Send();
        // Time enough for the errand to end. Whoever still kept its undo after that would keep the
        // window too, since the lambda holds it.
        Frames(400);
        GC.Collect();
        Assert.False(window.IsAlive);

        // A method of its own that is not inlined, so that no local variable of the test keeps the
        // window alive when the collector runs.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Send()
        {
            Node window = new("window");
            Errand.Send(new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEND, userId = { 1001 } },
                undo: () => window.Active = true);
            window.Destroy();
            return new(window);
        }
    }

    [Fact]
    public void Who_sets_out_and_finds_nobody_is_home_again_at_once()
    {
        GameHomeland.Open(null);
        Frames(40);
        var garden = Windows.GetWindow<GameHomeland>("UIHomeland")!;
        IsAway = true;
        garden.onGoToOtherHomeClick(-1);
        // The loading panel shows at once, before any answer, so a failure has to take it away
        // again or the player would be stuck behind it.
        Assert.True(garden.m_LoadingPanelCanvas.Active);
        Frames(5);
        Assert.False(garden.m_LoadingPanelCanvas.Active);
        Assert.Contains(TDictionary.SGetString(TEXTINFO_TYPE.ENTER_HOME_FAILED), Told);
        IsAway = false;
        garden.onGoToOtherHomeClick(-1);
        Frames(5);
        Assert.False(garden.isInSelfHome);
    }

    [Fact]
    public void A_gift_code_that_does_not_get_through_stays_in_its_field()
    {
        SettingMain.Open(null);
        Frames(40);
        var settings = Windows.GetWindow<SettingMain>("SettingMain")!;
        settings.inPutFiled.Text = "PIPGROVE";
        IsAway = true;
        settings.OnExchangeClicked();
        Frames(5);
        // The code stays and the button can be pressed, so the second click sends the same code
        // without typing; success then empties the field.
        Assert.Equal(("PIPGROVE", true), (settings.inPutFiled.Text, settings.exchangeButton.Enabled));
        Assert.Contains(Failure, Told);
        IsAway = false;
        settings.OnExchangeClicked();
        Frames(5);
        Assert.Equal("", settings.inPutFiled.Text);
    }
}

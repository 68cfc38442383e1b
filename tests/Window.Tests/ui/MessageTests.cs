/*
 * Checks the message box, the pop-ups and the tips: which buttons they show, in what order they
 * take turns, how long they stay and what their callbacks report. Answers are gathered in _pressed
 * in the order they arrive, and taps go through the pointer as a player's would. Much depends on
 * time, so the step counts matter: too few frames after a tap can leave a box not yet open or
 * still closing.
 */
using System.Numerics;

namespace GameTests;

public class MessageTests : WindowStage
{
    /// <summary>
    /// xUnit makes a new instance for each test, so this starts empty.
    /// </summary>
    private readonly List<MSG_BOTTON_TYPE> _pressed = [];

    private static WMessageBox Box => WMessageBox.Singleton!;

    private void Ask(int type, string title = "Title") =>
        WMessageBox.Show(type, (button, _) => _pressed.Add(button), title, "A text");

    [Fact]
    public void Boxes_open_one_after_the_other_and_each_answers()
    {
        // All three are asked for in the same frame; the later ones wait until the one before has
        // been answered.
        Ask(3, "First");
        Ask(1, "Second");
        Ask(7, "Third");
        Steps(40);
        Assert.Equal("First", Box.labelTitle!.Text);
        Snapshot behind = UICameraEffect.Singleton!.hlCamera!.Backdrop!;
        float blur = behind.Blur;
        Tap(Box.cancel!);
        // Measured in the gap between two boxes, where the blur must neither fall nor start anew.
        Steps(6);
        // What lies behind does not come into sight between two boxes.
        Assert.Equal(blur, behind.Blur);
        Steps(34);
        Assert.Equal("Second", Box.labelTitle!.Text);
        Tap(Box.confirm!);
        Steps(40);
        Tap(Box.close!);
        Steps(40);
        Assert.Equal([MSG_BOTTON_TYPE.CANCEL, MSG_BOTTON_TYPE.CONFIRM, MSG_BOTTON_TYPE.CLOSE], _pressed);
        Assert.False(Box.activeInHierarchy);
        Assert.True(Pointer.On);
        Assert.NotNull(Camera.Main);
    }

    /// <summary>
    /// The type is a sum of flags: 1 for confirm, 2 for cancel, 4 for close. So 3 shows the first
    /// two, and 0, which asks for none, still gets the close button.
    /// </summary>
    [Theory]
    [InlineData(3, true, true, false)]
    [InlineData(1, true, false, false)]
    [InlineData(2, false, true, false)]
    [InlineData(4, false, false, true)]
    [InlineData(0, false, false, true)]
    public void A_box_shows_its_buttons_and_can_always_be_closed(int type, bool confirm, bool cancel, bool close)
    {
        // Read before the box is shown, because a button that stands alone is moved to the centre.
        Vector3 confirmPlace = Box.confirm!.LocalPosition, cancelPlace = Box.cancel!.LocalPosition,
            center = Box.centerPoint!.LocalPosition;
        Ask(type);
        Assert.Equal((confirm, cancel, close), (Box.confirm.Active, Box.cancel.Active, Box.close!.Active));
        if (confirm) Assert.Equal(cancel ? confirmPlace : center, Box.confirm.LocalPosition);
        if (cancel) Assert.Equal(confirm ? cancelPlace : center, Box.cancel.LocalPosition);
    }

    [Fact]
    public void A_tap_beside_the_box_closes_it_once_when_it_can_have_been_read()
    {
        foreach (MESSAGEBOX_TYPE kind in (MESSAGEBOX_TYPE[])[MESSAGEBOX_TYPE.E_LOGOUT_MESSAGE, MESSAGEBOX_TYPE.E_DRESS_NONE])
            WMessageBox.ShowWith(kind, (button, _) => _pressed.Add(button));
        Steps(60);
        // The first tap closes the log-out box. The second comes 40 frames later, when the next
        // box is too new to have been read, so it does nothing and that box's title still stands.
        for (int tap = 0; tap < 2; tap++)
        {
            Pointer.Down(new(10, 10));
            Pointer.Up(new(10, 10));
            Steps(40);
        }
        Assert.Equal([MSG_BOTTON_TYPE.CLOSE], _pressed);
        // Spaces in the title come out as non-breaking ones.
        Assert.Equal("Not\u00A0in\u00A0the\u00A0wardrobe", Box.labelTitle!.Text);
    }

    [Fact]
    public void The_green_button_keeps_what_the_other_would_lose()
    {
        WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_DUEL_GIVE_UP, (button, _) => _pressed.Add(button));
        Steps(20);
        // Here the buttons are swapped: confirm carries the words for playing on and reports
        // CANCEL, so callers still learn which answer was meant.
        Assert.Equal(("Play on", "Give up"), (Box.mTextConfirm!.Text, Box.mTextCancel!.Text));
        Tap(Box.confirm!);
        Steps(40);
        Assert.Equal([MSG_BOTTON_TYPE.CANCEL], _pressed);
    }

    [Fact]
    public void A_filter_lets_one_box_of_its_kind_open()
    {
        int opened = 0;
        void Try(Action show)
        {
            show();
            // A box held back by the filter never becomes active, so only those that really open
            // are counted and closed.
            if (!Box.activeInHierarchy) return;
            opened++;
            Box.OnClose();
            Steps(40);
        }
        void Logout() => WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_LOGOUT_MESSAGE);
        // False on the second call, as the kind is already in the filter.
        Assert.True(Box.AppendFilter(MESSAGEBOX_TYPE.E_LOGOUT_MESSAGE));
        Assert.False(Box.AppendFilter(MESSAGEBOX_TYPE.E_LOGOUT_MESSAGE));
        Try(Logout);
        Try(Logout);
        Assert.Equal(1, opened);
        Try(() => WMessageBox.ShowWith(1002));
        // Resetting lets the kind open once more but does not lift the filter. The count is 1 for
        // the first log-out, 1 for box 1002 and 1 after the reset, which makes 3.
        Box.ResetFilter(MESSAGEBOX_TYPE.E_LOGOUT_MESSAGE);
        Try(Logout);
        Try(Logout);
        Assert.Equal(3, opened);
    }

    [Fact]
    public void Texts_fill_their_placeholders_and_missing_ones_are_seen()
    {
        // In a verbatim string \n is a backslash and a letter; the box turns it into a line break.
        // Without a label of its own the confirm button gets the dictionary's word.
        var box = new MessageBox(3, "", @"two words\nhere");
        Assert.Equal((TDictionary.SGetString(TEXTINFO_TYPE.CONFIRM), ""), (box.m_sConfirm, box.m_sConfirmSmall));
        Box.Show(box);
        Assert.Equal("two\u00A0words\nhere", Box.labelText!.Text);

        var pop = new MessagePop();
        pop.InitWith("NO_SUCH_TEXT", 7, "x");
        // A missing key gives a text that names the key and each value, so that it is noticed on
        // screen.
        Assert.Equal("key = NO_SUCH_TEXT,values[0] = 7,values[1] = x,", pop.m_sText);
        pop.InitWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
        Assert.Equal(TDictionary.SGetString(TEXTINFO_TYPE.NOT_CONNECT_NET), pop.m_sText);
        Assert.Equal("a\nb", new MessagePop("a&nb").m_sText);
    }

    [Fact]
    public void Pop_ups_stand_apart_and_leave_by_themselves()
    {
        // A double click is answered once.
        for (int tap = 0; tap < 2; tap++)
        {
            Tap(PMessagePop.Singleton!.Node);
            PMessagePop.Show("First");
            Steps(14);
        }
        DPMessagePop.Show("Second");
        Steps(1);
        Node[] items = [.. PMessagePop.Singleton!.Node.Children];
        Assert.Equal(2, items.Length);
        Assert.True(Math.Abs(items[0].Rect!.Offset.Y - items[1].Rect!.Offset.Y) > 60);
        Steps(90);
        // The first pop-up began 119 frames ago and is gone; the second has had 91 and is still
        // there, until 30 more end it too.
        Assert.Equal("Second", Assert.Single(PMessagePop.Singleton.Messages).m_sText);
        Steps(30);
        Assert.Empty(PMessagePop.Singleton.Node.Children);
        // One tap may bring the same news twice.
        Tap(PMessagePop.Singleton.Node);
        // With no new tap between them both are kept, unlike the repeated tap and message above.
        for (int i = 0; i < 2; i++) PMessagePop.Show("Third");
        Assert.Equal(2, PMessagePop.Singleton.Messages.Count());
    }

    [Fact]
    public void A_long_pop_up_is_there_until_it_can_have_been_read()
    {
        PMessagePop.ShowWith("LAND_1_DONE");
        // A short pop-up is gone after about 120 frames; this text must still be fully opaque at
        // 160 and gone by 220.
        Steps(160);
        Assert.Equal(1, Assert.Single(PMessagePop.Singleton!.Node.Children).Alpha);
        Steps(60);
        Assert.Empty(PMessagePop.Singleton.Node.Children);
    }

    [Fact]
    public void Tips_take_turns_at_the_latest_height()
    {
        TMessagePop tip = TMessagePop.Singleton!;
        foreach (string text in (string[])["tip 1", "tip 2", "tip 3"]) tip.Show(text, new(5, 2, 7));
        // Only the height of the given place is used: (5, 2, 7) puts the tip at (0, 2, 0).
        Assert.Equal(0, Vector3.Distance(new(0, 2, 0), tip.Node.Position), 0.001);
        List<string> seen = [];
        // The step in the loop's head makes each turn 61 frames, about the second for which one
        // tip is shown.
        for (int i = 0; i < 3; i++, Steps(60))
        {
            Steps(1);
            seen.Add(tip.m_Txt!.Text);
        }
        Assert.Equal(["tip 1", "tip 2", "tip 3"], seen);
        Assert.False(tip.activeInHierarchy);

        // Whoever taps on reads what is true now, and that only for a second.
        for (int left = 3; left > 0; left--)
        {
            Tap(tip.Node);
            // A tap before each call makes the new tip replace the one before. Those above came
            // without taps and queued up, so here a single second is enough for the tip to be
            // gone.
            tip.Show($"{left} left", new(5, 2, 7));
        }
        Assert.Equal("1 left", tip.m_Txt!.Text);
        Steps(62);
        Assert.False(tip.activeInHierarchy);
    }
}

/*
 * Sends presses, moves and releases to Pointer and checks which components hear of them. The
 * constructor builds the common scene, a button of 1 by 1 units in the middle of a list of 6 by 6,
 * and Listener and Scroller write down their calls. Input is queued: the calls on Pointer reach
 * the components during Steps, so a test has to step before it looks at Heard. Later tests lay a
 * further node over the button, lock the input or let a component throw.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class PointerTests : StageTest
{
    private sealed class Listener : Component, IPointerDown, IPointerUp, IPointerExit, IClick
    {
        public readonly List<string> Heard = [];
        public void OnPointerDown(Touch touch) => Heard.Add("down");
        public void OnPointerUp(Touch touch) => Heard.Add("up");
        public void OnPointerExit(Touch touch) => Heard.Add("exit");
        public void OnClick(Touch touch) => Heard.Add("click");
    }

    private sealed class Scroller : Component, IDrag
    {
        public readonly List<string> Heard = [];
        public void OnDragBegin(Touch touch) => Heard.Add("begin");
        public void OnDrag(Touch touch) => Heard.Add("drag");
        public void OnDragEnd(Touch touch) => Heard.Add("end");
    }

    /// <summary>
    /// The list and its button are centred on this point; the button reaches 50 to each side of it
    /// and the list 300.
    /// </summary>
    private static readonly Vector2 Middle = Camera.Area / 2;

    private readonly Scroller _list;
    private readonly Listener _button;

    public PointerTests()
    {
        var list = new Node("list");
        list.Add<Area>().Size = new(6, 6);
        _list = list.Add<Scroller>();
        var button = new Node("button", list);
        button.Add<Area>().Size = new(1, 1);
        _button = button.Add<Listener>();
    }

    [Fact]
    public void Fifty_taps_within_single_frames_are_fifty_taps()
    {
        for (int i = 0; i < 50; i++)
        {
            Pointer.Down(Middle);
            Pointer.Up(Middle);
            // Stepping after even turns only puts taps 1 and 2, 3 and 4 and so on into one update,
            // where none may swallow the other.
            if (i % 2 == 0) Steps(1);
        }
        Steps(1);
        Assert.Equal(50, _button.Heard.Count(what => what == "click"));
    }

    [Fact]
    public void Only_a_quick_tap_after_one_that_was_taken_in_the_same_place_is_a_double_click()
    {
        // Too far from the middle to count as the same place, although the taps follow each other
        // within 12 updates.
        Vector2 beside = Middle + new Vector2(70, 0);
        Tap(Middle);
        Assert.True(Pointer.TakeTap());
        Tap(beside);
        Assert.True(Pointer.TakeTap());
        Tap(Middle);
        Assert.True(Pointer.TakeTap());
        Tap(Middle);
        // The tap just before was taken at this very place, so this one is the second half of a
        // double click.
        Assert.False(Pointer.TakeTap());
        // Half a second of quiet, so that the taps above no longer count.
        Steps(30);
        // Nobody takes this one.
        Tap(Middle);
        Tap(Middle);
        // The tap before it was not taken, so this is a first tap again.
        Assert.True(Pointer.TakeTap());

        static void Tap(Vector2 place)
        {
            Pointer.Down(place);
            Steps(4);
            Pointer.Up(place);
            Steps(8);
        }
    }

    [Fact]
    public void A_list_scrolls_although_its_button_was_pressed()
    {
        Pointer.Down(Middle);
        Steps(1);
        Pointer.Move(Middle + new Vector2(0, 5));
        Steps(1);
        // Five units are still a tap that trembles; the 30 below make it a drag.
        Assert.Empty(_list.Heard);
        Pointer.Move(Middle + new Vector2(0, 30));
        Steps(2);
        Pointer.Up(Middle + new Vector2(0, 30));
        Steps(1);
        // OnDrag comes once per update while the finger is down, even if it rests: two steps, two
        // drags.
        Assert.Equal(["begin", "drag", "drag", "end"], _list.Heard);
        // At 30 from the middle the finger is still on the button, so the exit comes from the list
        // taking over the press, and no click follows the up.
        Assert.Equal(["down", "exit", "up"], _button.Heard);
    }

    [Theory]
    [InlineData(99, true)]
    [InlineData(103, false)]
    public void A_button_that_shrinks_under_the_finger_still_ends_where_it_ended(float fromMiddle, bool isHeld)
    {
        Node soft = new("soft", _button.Node.Parent);
        // ToWorld gives half the width, so the edge lies exactly 100 from the middle.
        soft.Add<Area>().Size = new(Camera.Main!.ToWorld(Middle + new Vector2(100, 0)).X * 2, 1);
        soft.Add<PressScale>();
        Listener heard = soft.Add<Listener>();
        Pointer.Down(Middle + new Vector2(96, 0));
        Steps(20);
        // Below 0.95 the visible edge is nearer than 95. A release at 99 is thus outside the
        // shrunken button but inside its full size and clicks; 103 is outside both.
        Assert.True(soft.Scale.X < 0.95f);
        Pointer.Up(Middle + new Vector2(fromMiddle, 0));
        Steps(1);
        Assert.Equal(isHeld, heard.Heard.Contains("click"));
    }

    [Fact]
    public void A_button_that_is_tapped_while_it_pops_up_still_gets_its_full_size()
    {
        Node soft = new("soft", _button.Node.Parent) { Scale = new(0.5f, 0.5f, 1) };
        soft.Add<Area>().Size = new(1, 1);
        soft.Add<PressScale>();
        Tween.Scale(soft, Vector3.One, 0.25f);
        // The pop-up takes 15 updates; press and release fall on the 5th and 10th, so both
        // scalings overlap, and neither may keep a half-grown size as the full one.
        Steps(5);
        Pointer.Down(Middle);
        Steps(5);
        Pointer.Up(Middle);
        Steps(30);
        Assert.Equal(Vector3.One, soft.Scale);
    }

    [Fact]
    public void A_button_that_is_hidden_in_the_update_of_its_press_comes_back_in_its_full_size()
    {
        Node soft = new("soft", _button.Node.Parent);
        soft.Add<Area>().Size = new(1, 1);
        soft.Add<PressScale>();
        // The delay of 0 runs out in the update that also delivers the press, so the node is
        // hidden just as it starts to shrink.
        Tween.Delay(soft, 0, () => soft.Active = false);
        Pointer.Down(Middle);
        Steps(2);
        Pointer.Up(Middle);
        soft.Active = true;
        Steps(30);
        Assert.Equal(Vector3.One, soft.Scale);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_button_that_is_switched_on_clicks_and_gives_way(bool isOn)
    {
        Node soft = new("soft", _button.Node.Parent);
        soft.Add<Area>().Size = new(1, 1);
        soft.Add<Button>().Enabled = isOn;
        soft.Add<PressScale>().PressSound = 70;
        List<int> heard = [];
        Button.PlaySound = heard.Add;
        Pointer.Down(Middle);
        Steps(20);
        // The hook is static; clearing it before the asserts keeps a failing one from leaving it
        // set for other tests.
        Button.PlaySound = null;
        Assert.Equal(isOn ? [70] : [], heard);
        Assert.Equal(isOn, soft.Scale.X < 0.95f);
    }

    [Fact]
    public void What_has_shrunk_to_nothing_is_in_nobodys_way()
    {
        Node shrunk = new("shrunk", _button.Node.Parent) { Scale = new(0, 0, 1) };
        shrunk.AddRect().Size = new Vector2(200, 300);
        shrunk.Add<Picture>();
        // With a scale of 0 the later node covers no point, so the button below is hit; at full
        // size it lies on top and is hit first.
        Assert.Same(_button.Node, Pointer.Hit(Middle));
        shrunk.Scale = Vector3.One;
        Assert.Same(shrunk, Pointer.Hit(Middle));
    }

    /// <summary>A window may be wider or higher than its picture.</summary>
    [Fact]
    public void What_waits_beside_the_picture_takes_no_touch()
    {
        Vector2 edge = new(Middle.X, 0), beside = new(Middle.X, -30);
        // Puts the button's middle on the edge of the picture, so half of it lies beyond; the
        // point at -30 is within the button and still hits nothing.
        _list.Node.Position = Camera.Main!.ToWorld(edge);
        Assert.Same(_button.Node, Pointer.Hit(edge));
        Assert.Null(Pointer.Hit(beside));
    }

    [Fact]
    public void A_press_is_dropped_when_its_node_is_hidden_or_input_goes_off()
    {
        Pointer.Down(Middle);
        Steps(1);
        var owner = new Life();
        Pointer.Lock(owner);
        Pointer.Up(Middle);
        Steps(1);
        // The lock itself ends the press with an exit; the release that follows is not heard.
        Assert.Equal(["down", "exit"], _button.Heard);

        Pointer.Down(Middle);
        Pointer.Up(Middle);
        Steps(1);
        // A whole tap under the lock adds nothing to the two entries.
        Assert.Equal(2, _button.Heard.Count);
        // Ending the owner gives up its lock, without a call to Unlock.
        owner.End();
        Pointer.Down(Middle);
        Pointer.Up(Middle);
        Steps(1);
        Assert.Equal("click", _button.Heard[^1]);
    }

    [Fact]
    public void A_drag_ends_where_the_window_was_minimised()
    {
        // 200 to the side is still on the list but clear of the button.
        Pointer.Down(Middle + new Vector2(200, 0));
        Steps(1);
        Pointer.Move(Middle);
        Steps(1);
        Pointer.Lose();
        Pointer.Move(Middle + new Vector2(0, 100));
        Steps(1);
        // Lose ends the drag at once, so the move after it adds no further entry.
        Assert.Equal(["begin", "drag", "end"], _list.Heard);
        Assert.Equal(0, Pointer.Fingers);
    }

    [Fact]
    public void Input_comes_back_when_it_stays_off_while_nothing_runs_that_ends()
    {
        // A looping delay and a paused one never end, so neither may hold off the rescue.
        Tween.Delay(World.Run, 1, () => { }).Loop();
        Tween.Delay(World.Run, 1, () => { }).Paused = true;
        Pointer.Lock(World.Run);
        Steps(5 * 60);
        Tween.Delay(World.Run, 2, () => { });
        Steps(9 * 60);
        // Fourteen seconds have passed since the lock, but the two-second delay ended only seven
        // seconds ago and the wait began anew with it; two seconds later the input is back.
        Assert.False(Pointer.On);
        Steps(2 * 60);
        Assert.True(Pointer.On);
        Assert.Equal(1, InputGuard.Rescues);
    }

    private sealed class Panel : Component, IDebugPanel
    {
        public void OnGui(Gui gui) { }
    }

    [Fact]
    public void A_panel_for_developers_keeps_the_input_as_long_as_it_likes()
    {
        Panel panel = new Node("panel").Add<Panel>();
        Pointer.Lock(panel);
        Steps(20 * 60);
        Assert.Equal(0, InputGuard.Rescues);
        Pointer.Lock(World.Run);
        Steps(9 * 60);
        // The guard lifts the lock of World.Run, but the panel's own still stands, so the input
        // stays off until Unlock.
        Assert.Equal((1, false), (InputGuard.Rescues, Pointer.On));
        Pointer.Unlock(panel);
        Assert.True(Pointer.On);
    }

    private sealed class Stumbler : Component, IScroll
    {
        public int Turns;
        public void OnScroll(Touch touch, float steps)
        {
            Turns++;
            throw new InvalidOperationException("as a fault of the game may");
        }
    }

    [Fact]
    public void A_fault_under_the_wheel_takes_no_touch_away_and_repeats_none()
    {
        Stumbler wheel = _list.Node.Add<Stumbler>();
        Pointer.Scroll(Middle, 1);
        Pointer.Down(Middle);
        Pointer.Up(Middle);
        Steps(3);
        // One turn after three updates shows that the scroll that threw is not delivered again,
        // and the tap queued behind it still clicks.
        Assert.Equal((1, 1), (wheel.Turns, _button.Heard.Count(what => what == "click")));
    }

    [Fact]
    public void What_one_finger_drags_a_second_one_neither_moves_nor_taps()
    {
        Pointer.Down(Middle);
        Pointer.Move(Middle + new Vector2(30, 0));
        Steps(1);
        Pointer.Down(Middle, 1);
        Pointer.Move(Middle + new Vector2(0, 30), 1);
        // Back in the middle, the second finger would click the button on its release if it were
        // not ignored.
        Pointer.Move(Middle, 1);
        Pointer.Up(Middle, 1);
        Steps(1);
        // No "end" yet: lifting the second finger leaves the drag to the first.
        Assert.Equal(["begin", "drag", "drag"], _list.Heard);
        Pointer.Up(Middle);
        Steps(1);
        Assert.Equal("end", _list.Heard[^1]);
        Assert.DoesNotContain("click", _button.Heard);
    }

    [Fact]
    public void A_swipe_within_one_update_is_still_dragged()
    {
        Pointer.Down(Middle);
        Pointer.Move(Middle + new Vector2(30, 0));
        Pointer.Move(Middle + new Vector2(60, 0));
        Pointer.Up(Middle + new Vector2(60, 0));
        Steps(1);
        // Both moves fall into one update and give one drag, which must come before the end.
        Assert.Equal(["begin", "drag", "end"], _list.Heard);
    }
}

/*
 * Drives a scroll view with simulated finger, mouse and wheel input and checks where its content
 * comes to rest. Input goes in through Pointer, Steps lets the world take it in, and the content's
 * offset shows the result. An offset of 0 is the start of the list, and the greatest is the
 * content's length less the view's. Position.Y runs the other way, from 1 at the start to 0 at the
 * end. A drag counts from the move with which it began, not from the press, so expected offsets
 * leave that first move out.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class ScrollViewTests : CanvasTest
{
    [Fact]
    public void A_list_scrolls_by_finger_and_code_springs_back_and_reports_once_an_update()
    {
        // Of the content's 300 units 200 are hidden, so a position of 0.5 means an offset of 100.
        var (list, content) = List(new(200, 100), 300);
        List<float> told = [];
        list.Changed = position => told.Add(position.Y);
        Assert.Equal(1, list.Position.Y);

        list.Position = new(0, 0.25f);
        // Two positions are set before one update, and only the later may be reported. The offset
        // follows within the call, before any step.
        list.Position = new(0, 0.5f);
        Assert.Equal(100, content.Offset.Y, 3);
        Steps(2);
        Assert.Equal([0.5f], told);

        Vector2 start = Middle(list.Node);
        Pointer.Down(start);
        Steps(1);
        Pointer.Move(start - new Vector2(0, 20));
        Steps(1);
        // The move by 20 began the drag, so the further 50 take the offset from 100 to 50.
        Pointer.Move(start - new Vector2(0, 70));
        Steps(1);
        Assert.Equal(50, content.Offset.Y, 3);
        // Followed one to one, the finger would bring 100 - 200 = -100. Beyond the edge the
        // content has to lag behind it.
        Pointer.Move(start - new Vector2(0, 220));
        Steps(1);
        Assert.InRange(content.Offset.Y, -60, -10);
        Pointer.Up(start - new Vector2(0, 220));
        Steps(90);
        Assert.Equal(0, content.Offset.Y, 0.5f);
        Assert.Equal(1, list.Position.Y, 0.01f);

        Pointer.Scroll(start, -1);
        Steps(2);
        Assert.InRange(content.Offset.Y, 20, 80);
        // The end at 300 - 100 = 200 has to hold however far the wheel asks.
        Pointer.Scroll(start, -5);
        Steps(40);
        Assert.Equal(200, content.Offset.Y, 0.5f);

        // A wheel that is turned while the list is held leaves nothing for later.
        Pointer.Down(start);
        Pointer.Move(start - new Vector2(0, 50));
        Steps(20);
        // Read and not worked out. If the wheel's 5 were kept until the release, they would draw
        // the list back towards 0.
        float held = content.Offset.Y;
        Pointer.Scroll(start, 5);
        Steps(1);
        Pointer.Up(start - new Vector2(0, 50));
        Steps(40);
        Assert.Equal(held, content.Offset.Y, 0.5f);
    }

    [Fact]
    public void A_finger_stops_a_gliding_list_and_presses_nothing_in_it()
    {
        var (list, content) = List(new(200, 400), 9000);
        int clicks = 0;
        content.Node.Add<Button>().Clicked = () => clicks++;
        Vector2 place = Middle(list.Node);
        Pointer.Down(place - new Vector2(0, 150));
        for (int i = 1; i < 6; i++)
        {
            // The finger goes from 150 before the middle to 100 behind it, 50 a step, which is
            // fast enough for a glide after the release.
            Pointer.Move(place - new Vector2(0, 150 - 50 * i));
            Steps(1);
        }
        Pointer.Up(place + new Vector2(0, 100));
        Steps(5);
        float gliding = content.Offset.Y;
        Steps(1);
        Assert.True(content.Offset.Y > gliding + 5);

        // The press alone stops the list. Its release must neither click the button nor let the
        // glide go on.
        Pointer.Down(place);
        Steps(1);
        float held = content.Offset.Y;
        Steps(10);
        Pointer.Up(place);
        Steps(10);
        Assert.Equal((held, 0), (content.Offset.Y, clicks));
        // With the list at rest, the same press and release is a click again.
        Pointer.Down(place);
        Pointer.Up(place);
        Steps(1);
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(ScrollView.Movements.Clamped, 1)]
    [InlineData(ScrollView.Movements.Clamped, -1)]
    [InlineData(ScrollView.Movements.Elastic, 1)]
    [InlineData(ScrollView.Movements.Elastic, -1)]
    public void A_list_that_was_flung_against_its_end_can_be_tapped_as_soon_as_it_rests(ScrollView.Movements movement, int way)
    {
        var (list, content) = List(new(200, 400), 900);
        content.Offset = new(0, 250);
        int clicks = 0;
        content.Node.Add<Button>().Clicked = () => clicks++;
        list.Movement = movement;
        Vector2 place = Middle(list.Node), part = new(0, 40 * way);
        // Four moves of 40 lead from -80 to 80: towards the end at 900 - 400 = 500 when way is 1,
        // towards 0 when it is -1.
        Pointer.Down(place - 2 * part);
        for (int i = -1; i < 3; i++)
        {
            Pointer.Move(place + i * part);
            Steps(1);
        }
        Pointer.Up(place + 2 * part);
        float end = way > 0 ? 500 : 0;
        // Each round reads the offset, takes a step and then tests the reading, so the tap comes
        // one step after the list was seen within 0.5 of its end. Starting at -1 lets the loop run
        // at least once for either end.
        for (float before = -1; MathF.Abs(before - end) > 0.5f; Steps(1)) before = content.Offset.Y;
        Pointer.Down(place);
        Pointer.Up(place);
        Steps(1);
        Assert.Equal((end, 1), (MathF.Round(content.Offset.Y), clicks));
    }

    [Fact]
    public void A_list_follows_the_finger_that_began_and_no_second_one()
    {
        var (list, content) = List(new(400, 400), 9000);
        Vector2 first = Middle(list.Node), second = first - new Vector2(0, 150);
        // The second round starts at 50 and has to reach 100, which shows that the list takes a
        // new drag after two fingers were on it.
        for (int drag = 1; drag <= 2; drag++)
        {
            Pointer.Down(first);
            Steps(1);
            Pointer.Move(first + new Vector2(0, 10));
            Pointer.Move(first + new Vector2(0, 60));
            Steps(30);
            float held = content.Offset.Y;
            Assert.Equal(50 * drag, held, 1f);
            Pointer.Down(second, 1);
            Steps(1);
            Pointer.Move(second + new Vector2(0, 10), 1);
            Pointer.Move(second + new Vector2(0, 30), 1);
            Steps(10);
            Assert.Equal(held, content.Offset.Y);
            Pointer.Up(first + new Vector2(0, 60));
            Steps(60);
            // Even with the first finger gone, the second must not inherit the drag.
            Pointer.Move(second + new Vector2(0, 60), 1);
            Steps(2);
            Pointer.Up(second + new Vector2(0, 60), 1);
            Steps(60);
            Assert.Equal(held, content.Offset.Y);
        }
    }

    [Fact]
    public void A_list_goes_on_after_the_mouse_and_a_finger_held_it_at_once()
    {
        var (list, content) = List(new(400, 400), 9000);
        Vector2 place = Middle(list.Node);
        // The loop variable is not handed on: both presses come under the same default finger,
        // with no release between them.
        for (int device = 1; device <= 2; device++)
        {
            Pointer.Down(place);
            Pointer.Move(place + new Vector2(0, 20));
            Steps(1);
        }
        Pointer.Up(place);
        Pointer.Up(place);
        Steps(60);
        float before = content.Offset.Y;
        Pointer.Down(place);
        Pointer.Move(place + new Vector2(0, 10));
        Steps(1);
        // The move by 10 began the drag, so 50 of the 60 are followed.
        Pointer.Move(place + new Vector2(0, 60));
        Steps(30);
        Assert.Equal(before + 50, content.Offset.Y, 1f);
    }

    [Fact]
    public void What_is_scrolled_out_of_view_catches_no_touch()
    {
        Node view = Box("view", new(200, 100));
        Node content = Box("content", new(200, 300), parent: view);
        Node row = Box("row", new(200, 50), new(0, 100), content);
        row.Add<Picture>();
        int clicks = 0;
        row.Add<Button>().Clicked = () => clicks++;
        view.Add<ScrollView>().Movement = ScrollView.Movements.Free;
        Tap(row);
        Assert.Equal(0, clicks);
        // An offset of -100 cancels the row's own 100 and brings it into view.
        content.Rect!.Offset = new(0, -100);
        Tap(row);
        Assert.Equal(1, clicks);
        row.Get<Button>()!.Enabled = false;
        Tap(row);
        Assert.Equal(1, clicks);
    }
}

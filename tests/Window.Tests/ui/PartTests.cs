/*
 * Checks what a record listener hears and how prices, counters, countdowns and red dots keep their
 * labels up to date. The constructor opens one window from a template, and Add hangs labels below
 * it. Tests change the record, the clock or a captured variable, then run EndFrame or Steps, since
 * the expected text is there only after frames have passed.
 */
using System.Numerics;

namespace GameTests;

/// <summary>
/// The parts that windows share: what they show follows the record, the clock and the conditions by themselves.
/// </summary>
public class PartTests : MapStage
{
    private sealed class Purse : WWindow, IRecordListener
    {
        public readonly List<int> Seen = [];
        public void OnRecordChange() => Seen.Add(GameRecord.User.diamond);
    }

    private readonly Purse _purse;

    public PartTests()
    {
        Template.Make("Prefabs/UI/Purse", node => node.Add<Purse>());
        _purse = Windows.Open<Purse>("Purse")!;
    }

    private Label Add()
    {
        var node = new Node("label", _purse.Node);
        node.AddRect().Size = new Vector2(100, 30);
        return node.Add<Label>();
    }

    private static void EndFrame()
    {
        GameRecord.Singleton.TickSaveRecord();
        Steps(1);
    }

    [Fact]
    public void An_open_window_hears_once_of_all_changes_of_a_frame_and_reads_what_is_stored()
    {
        // Clears away what the setup has changed, so that Seen starts empty and holds this test's
        // changes only.
        EndFrame();
        _purse.Seen.Clear();
        User.diamond = 7;
        User.diamond = 8;
        User.silver = 5;
        EndFrame();
        // A frame without a change must add nothing, and neither must the change to 9 below, made
        // while the window is hidden.
        EndFrame();
        _purse.IDisplay(false);
        User.diamond = 9;
        EndFrame();
        Assert.Equal([8], _purse.Seen);
    }

    [Fact]
    public void A_price_turns_red_while_it_is_too_high_and_a_counter_rolls()
    {
        (User.diamond, User.silver) = (10, 200000);
        Label price = Add(), diamonds = Add(), silver = Add();
        Color usual = price.Color;
        Price tag = Price.Show(price, (int)Item_Type.DIAMOND_COIN, 1200);
        Counter.Put(diamonds, (int)Item_Type.DIAMOND_COIN);
        Counter.Put(silver, (int)Item_Type.SILVER_COIN);
        Assert.Equal(("10", "200k"), (diamonds.Text, silver.Text));
        Assert.NotEqual(usual, price.Color);

        User.diamond = 1210;
        EndFrame();
        Assert.Equal((usual, true), (price.Color, tag.IsAffordable));
        // One frame after the jump from 10 to 1210 the counter must still be on its way; the 30
        // steps below let it arrive.
        Assert.InRange(int.Parse(diamonds.Text), 10, 1209);
        Steps(30);
        Assert.Equal("1210", diamonds.Text);
    }

    [Fact]
    public void A_countdown_ends_once()
    {
        int ended = 0;
        Label label = Add();
        // 3661 seconds are one hour, one minute and one second.
        Countdown.Begin(label, SystemTime.Singleton.ServerTimeSecond + 3661, () => ended++, "in %1");
        Assert.Equal("in 01:01:01", label.Text);
        Clock.Date += TimeSpan.FromHours(2);
        Steps(3);
        Assert.Equal(("in 00:00:00", 1), (label.Text, ended));
        // 86 hours are 3 days and 14 hours; the extra minute keeps the 14 from falling to 13 as
        // soon as a second passes.
        Countdown.Begin(label, SystemTime.Singleton.ServerTimeSecond + 86 * 3600 + 60);
        Assert.Equal("3 d 14 h", label.Text);
    }

    [Fact]
    public void A_red_dot_follows_its_condition()
    {
        int letters = 0;
        RedDots.Add("letters of a test", () => letters);
        Label number = Add();
        RedDot dot = RedDot.Put(number.Node, "letters of a test");
        Assert.False(dot.IsLit);
        letters = 120;
        // Nothing announces the new value of the captured variable, so the dot needs some steps to
        // ask its condition again.
        Steps(40);
        Assert.Equal((true, "99+"), (dot.IsLit, number.Text));
    }
}

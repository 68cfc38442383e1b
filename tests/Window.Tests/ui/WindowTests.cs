/*
 * Tests how windows open, hide, go back and are destroyed, and when input is off meanwhile. Each
 * test makes its templates with Make, opens them by name through Windows and moves time on with
 * Steps. Paper writes down every call it gets, so a test can compare the whole order of events.
 * The constructor puts up the camera and window root by hand, before any window is opened.
 */
namespace GameTests;

public class WindowTests : GameTest
{
    private sealed class Paper : WWindow, DateDirtyInterface
    {
        public readonly List<string> Heard = [];
        protected override void Init() { base.Init(); Heard.Add("init"); }
        protected override void OnShow() { base.OnShow(); Heard.Add("shown"); }
        protected override void OnHide() { base.OnHide(); Heard.Add("hidden"); }
        public void OnDateChange(object[] os) => Heard.Add($"code {os[0]}");
    }

    private static void Make(string name, float seconds, WindowTween.Styles style = WindowTween.Styles.Once,
        bool destroy = false) =>
        Template.Make($"Prefabs/UI/{name}", node =>
        {
            node.AddRect().Size = Camera.Area;
            var paper = node.Add<Paper>();
            paper.clickToBack = true;
            if (destroy) paper.destroyCondition = WWindow.DestroyCondition.Immediate;
            // Without a duration there is no tween, so the window has no opening movement to wait
            // for.
            if (seconds <= 0) return;
            var tween = node.Add<TweenScale>();
            tween.Duration = seconds;
            tween.Style = style;
            paper.showTweeners = [tween];
        });

    public WindowTests()
    {
        new Node("Camera") { Tag = "MainCamera" }.Add<Camera>();
        var root = new Node("UIWindowRoot");
        root.AddRect().Size = Camera.Area;
        root.Add<WindowRoot>();
    }

    private static void Steps(int count)
    {
        for (int i = 0; i < count; i++) World.Step();
    }

    private static UIManager Windows => UIManager.Singleton;

    [Fact]
    public void Input_is_off_while_a_window_moves_and_the_opener_comes_back()
    {
        Make("First", 0.1f);
        Make("Second", 0.2f);
        var first = Windows.Open<Paper>("First")!;
        Assert.False(Pointer.On);
        // Six steps are enough for the tween of 0.1 seconds, as twelve are for the 0.2 below.
        Steps(6);
        Assert.True(Pointer.On);

        var second = Windows.Open<Paper>("Second", first)!;
        Steps(12);
        Assert.False(first.activeInHierarchy);
        second.ToBack();
        Steps(12);
        Assert.True(first.activeInHierarchy);
        Assert.False(second.activeInHierarchy);
        Assert.True(Pointer.On);
        // A window that comes back is shown again but not initialised again, so "init" stands
        // there once.
        Assert.Equal(["init", "shown", "hidden", "shown"], first.Heard);
    }

    /// <summary>
    /// The opening takes 0.5 seconds and only four steps pass, so input can't be back just because
    /// time ran out. Either the window is destroyed in the middle of it, or its tween loops and has
    /// no end to wait for.
    /// </summary>
    [Theory]
    [InlineData(WindowTween.Styles.Once, true)]
    [InlineData(WindowTween.Styles.Loop, false)]
    public void Input_comes_back_whatever_ends_the_opening(WindowTween.Styles style, bool destroyed)
    {
        Make("Paper", 0.5f, style);
        Windows.Open<Paper>("Paper");
        Steps(3);
        if (destroyed) Windows.DestroyWindow("Paper");
        Steps(1);
        Assert.True(Pointer.On);
        Assert.Equal(!destroyed, Windows.GetWindowActive("Paper"));
    }

    [Fact]
    public void A_window_made_anew_in_the_frame_in_which_the_old_one_died_stays()
    {
        Make("Paper", 0, destroy: true);
        var old = Windows.Open<Paper>("Paper")!;
        old.ToBack();
        // No step lies between going back and opening anew, so both windows fall into one frame.
        // The steps that follow must not let the end of the old one remove the new one, which has
        // the same name.
        var made = Windows.Open<Paper>("Paper")!;
        Steps(2);
        Assert.NotSame(old, made);
        Assert.Same(made, Windows.GetWindow("Paper"));
        Assert.True(made.activeInHierarchy);
    }

    [Fact]
    public void Event_codes_reach_shown_windows_only_unless_hidden_ones_are_meant()
    {
        Make("Paper", 0);
        // No window of that name exists yet: the code is dropped, not kept for later.
        Windows.OnDateChange("Paper", 1);
        var paper = Windows.Open<Paper>("Paper")!;
        Windows.OnDateChange("Paper", 2);
        paper.Hide();
        Windows.OnDateChange("Paper", 3);
        // The flag lets the code reach the window although it is hidden; the 3 before it is lost.
        Windows.OnDateChange("Paper", true, [4]);
        Assert.Equal(["code 2", "code 4"], paper.Heard.Where(what => what.StartsWith("code")));
    }

    [Fact]
    public void A_hundred_openings_leave_no_node_behind()
    {
        Make("Paper", 0.02f, destroy: true);
        int Count() => World.TopNodes.Sum(node => node.GetAll<Component>().Count);
        // Taken after Make, so that whatever the template itself adds is part of both counts.
        int before = Count();
        for (int i = 0; i < 100; i++)
        {
            var paper = Windows.Open<Paper>("Paper")!;
            Steps(3);
            paper.ToBack();
            Steps(3);
        }
        Assert.Equal(before, Count());
        Assert.Null(Windows.GetWindow("Paper"));
    }
}

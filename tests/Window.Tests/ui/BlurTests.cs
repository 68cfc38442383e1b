/*
 * Drives windows through opening, covering and closing, and checks the layer each one lands on,
 * the picture the front camera keeps behind them, and when the main camera returns. Each test
 * builds full-screen windows with Open, lets frames pass with Steps and reads the effect's state
 * through Front. While a blur is up, layer 15 is expected of what stands before the blurred
 * picture and layer 5 of what lies behind it. Where leaving has to take time, a test gives the
 * window a TweenAlpha first; at 60 frames a second its 0.2 seconds last 12 frames, and the step
 * counts are chosen around that.
 */
namespace GameTests;

public class BlurTests : WindowStage
{
    private sealed class Paper : WWindow
    {
        /// <summary>
        /// Runs on each show once it is set. Set it after Open, and the first show has already
        /// passed without it.
        /// </summary>
        public Action? Shown;

        protected override void OnShow() => Shown?.Invoke();
    }

    /// <summary>
    /// The template is registered under the same name by which the window is then opened, so both
    /// must stay in step.
    /// </summary>
    private static Paper Open(string name, bool blur = true)
    {
        Template.Make($"Prefabs/UI/{name}", node =>
        {
            // The sheet fills the camera and holds one plain picture, so a paper adds four corners
            // to a backdrop; a test below counts them.
            node.AddRect().Size = Camera.Area;
            node.Add<Picture>().Frame = PictureFrame.Plain;
            node.Add<Paper>().showBlur = blur;
        });
        return Windows.Open<Paper>(name)!;
    }

    private static Camera Front => UICameraEffect.Singleton!.hlCamera!;

    [Fact]
    public void The_blur_grows_within_half_a_second_while_the_game_is_paused()
    {
        // With game time at a standstill the blur can only grow if it runs on real time.
        Clock.Scale = 0;
        Paper paper = Open("Paper");
        Steps(1);
        Snapshot picture = Front.Backdrop!;
        Assert.Null(Camera.Main);
        Assert.InRange(picture.Blur, 0, 1);
        // 1 + 15 + 15 frames are just over half a second, after which the blur must stand at its
        // full 5.
        Steps(15);
        Assert.InRange(picture.Blur, 1, 4.9f);
        Steps(15);
        Assert.Equal(5, picture.Blur);
        Assert.True(Front.Sees(paper.Node));

        paper.ToBack();
        Steps(1);
        Assert.NotNull(Camera.Main);
        Assert.Null(Front.Backdrop);
        Assert.Equal(5, paper.Node.Layer);
    }

    [Fact]
    public void Only_the_newest_blurred_window_stands_in_front_and_the_picture_stays()
    {
        Paper first = Open("First");
        Steps(2);
        // Kept to compare by reference later: opening and closing further windows must not put a
        // new picture in its place.
        Snapshot picture = Front.Backdrop!;
        Paper second = Open("Second"), plain = Open("Plain", blur: false);
        PMessagePop.Show("Hello");
        Steps(2);
        // The second blurred window sends the first down to 5, while the unblurred one opened
        // after it and the pop-up join it at 15.
        Assert.Equal((5, 15, 15, 15), (first.Node.Layer, second.Node.Layer, plain.Node.Layer, PMessagePop.Singleton!.Node.Layer));
        second.ToBack();
        Steps(2);
        Assert.Equal((15, 5), (first.Node.Layer, second.Node.Layer));
        Assert.Same(picture, Front.Backdrop);
        // The first window fades in again instead of jumping into view: at most half there after 2
        // frames, whole after 17.
        Assert.InRange(first.Node.Alpha, 0, 0.5f);
        Steps(15);
        Assert.Equal(1, first.Node.Alpha);
    }

    [Fact]
    public void A_window_on_its_way_out_stays_in_sight()
    {
        Paper first = Open("First"), second = Open("Second");
        var tween = second.Node.Add<TweenAlpha>();
        (tween.Duration, second.showTweeners) = (0.2f, [tween]);
        // The tween came after the window was opened, so its duration has to be taken up anew
        // before the window leaves.
        second.GetMaxTweenerDuration(update: true);
        Windows.Open<Paper>("Second", first, hideFrom: false);
        Steps(20);
        Assert.Equal((5, 15), (first.Node.Layer, second.Node.Layer));
        second.ToBack();
        // 5 of the 12 frames: the leaving window still fades, so both stand in front. 20 frames
        // later it has gone down to 5.
        Steps(5);
        Assert.Equal((15, 15), (first.Node.Layer, second.Node.Layer));
        Steps(20);
        Assert.Equal((15, 5), (first.Node.Layer, second.Node.Layer));
    }

    [Fact]
    public void A_question_is_seen_to_go_though_its_answer_opens_a_window()
    {
        WMessageBox.Show(1, (_, _) => Open("Paper"), "A name?");
        Steps(20);
        Tap(WMessageBox.Singleton!.confirm!);
        Steps(2);
        // Two frames after the answer the box is already hiding, yet must still be seen although
        // the paper has opened meanwhile.
        Assert.True(WMessageBox.Singleton.Hiding && Front.Sees(WMessageBox.Singleton.Node));
        Steps(40);
        Assert.True(Front.Sees(Windows.GetWindow<Paper>("Paper")!.Node));
    }

    [Fact]
    public void A_covered_window_that_leaves_with_the_one_above_it_is_not_seen_again()
    {
        Paper covered = Open("Covered"), above = Open("Above");
        // The covered window takes 24 frames to leave and the one above only 12. Were it raised
        // once the upper one is gone, it would flash up for the other 12, so the loop looks at
        // each of 30 frames.
        foreach (var (paper, seconds) in ((Paper, float)[])[(covered, 0.4f), (above, 0.2f)])
        {
            var tween = paper.Node.Add<TweenAlpha>();
            (tween.Duration, paper.showTweeners) = (seconds, [tween]);
            paper.GetMaxTweenerDuration(update: true);
        }
        Steps(20);
        above.ToBack();
        covered.ToBack();
        for (int i = 0; i < 30; i++)
        {
            Steps(1);
            Assert.Equal(5, covered.Node.Layer);
        }
        Assert.False(covered.activeInHierarchy || above.activeInHierarchy);
    }

    [Fact]
    public void A_window_that_comes_back_has_behind_it_what_lies_below_the_one_that_leaves()
    {
        Paper shop = Open("Shop", blur: false);
        Open("Hub", blur: false);
        // Fading from 1 to 1 keeps the shop fully opaque while it leaves, so its sheet would add
        // four more corners if the new backdrop took it in.
        var tween = shop.Node.Add<TweenAlpha>();
        (tween.From, tween.To, tween.Duration, shop.showTweeners) = (1, 1, 0.2f, [tween]);
        shop.GetMaxTweenerDuration(update: true);
        Steps(20);
        shop.ToBack();
        Open("Hearts");
        Steps(2);
        // One sheet of paper.
        Assert.Equal(4, Front.Backdrop!.Content.Vertices.Length);
    }

    [Fact]
    public void A_window_that_had_faded_is_seen_again_when_one_goes_that_covers_everything()
    {
        Paper garden = Open("Garden", blur: false), shop = Open("Shop", blur: false);
        foreach (Paper paper in (Paper[])[garden, shop])
        {
            var tween = paper.Node.Add<TweenAlpha>();
            (tween.Duration, paper.showTweeners) = (0.2f, [tween]);
            paper.GetMaxTweenerDuration(update: true);
            paper.Node.Add<RestingMap>();
        }
        // 20 frames outlast the 12 of the fade, so the garden is wholly hidden before the shop
        // opens from it. Coming back must restore its alpha to 1.
        garden.Hide();
        Steps(20);
        Windows.Open<Paper>("Shop", garden);
        Steps(30);
        shop.ToBack();
        Steps(30);
        Assert.Equal(1, garden.Node.Alpha);
    }

    [Fact]
    public void The_screen_becomes_clear_while_its_last_window_leaves()
    {
        Paper hub = Open("Hub", blur: false), paper = Open("Paper");
        var tween = paper.Node.Add<TweenAlpha>();
        (tween.Duration, paper.showTweeners) = (0.2f, [tween]);
        paper.GetMaxTweenerDuration(update: true);
        Steps(40);
        // What has changed behind it meanwhile does not come back for a moment.
        hub.Node.Active = false;
        paper.ToBack();
        // Halfway through the 12 frames the blur is on its way down, and the picture holds no
        // corners because the hub was switched off before the paper left.
        Steps(6);
        Snapshot picture = Front.Backdrop!;
        Assert.Equal(0, picture.Content.Vertices.Length);
        Assert.InRange(picture.Blur, 1, 4);
        // Showing the paper again in mid-leave turns the blur round on the same picture.
        paper.Show();
        Steps(40);
        Assert.Equal(5, picture.Blur);
        Assert.Same(picture, Front.Backdrop);
        paper.ToBack();
        picture = Front.Backdrop!;
        // 11 of 12 frames: an even fall from 5 would leave about 0.42, hence the bound of 0.6.
        Steps(11);
        Assert.InRange(picture.Blur, 0, 0.6f);
    }

    [Fact]
    public void What_comes_back_as_the_blur_goes_lies_behind_the_next_one()
    {
        Paper hub = Open("Hub", blur: false), paper = Open("Paper");
        var tween = paper.Node.Add<TweenAlpha>();
        (tween.Duration, paper.showTweeners) = (0.2f, [tween]);
        paper.GetMaxTweenerDuration(update: true);
        // Opening the paper from the hub makes the hub return when the paper goes; 5 frames into
        // the leaving the front camera must already see it.
        Windows.Open<Paper>("Paper", hub);
        Steps(20);
        paper.ToBack();
        Steps(5);
        Assert.True(Front.Sees(hub.Node));
        Steps(20);
        Open("Next");
        // Having been lifted to the front for its return, the hub must sink to 5 again when the
        // next blur comes.
        Steps(2);
        Assert.Equal(5, hub.Node.Layer);
        Assert.False(Front.Sees(hub.Node));
    }

    [Fact]
    public void What_a_window_opens_by_itself_stands_above_it()
    {
        Paper fair = Open("Fair", blur: false);
        Steps(2);
        fair.Hide();
        // The news opens from within the fair's own OnShow, before that show is over, and must
        // still end up above it.
        fair.Shown = () => Open("News");
        fair.Show();
        Steps(2);
        Assert.Equal((5, 15), (fair.Node.Layer, Windows.GetWindow<Paper>("News")!.Node.Layer));
    }

    [Fact]
    public void A_window_that_opens_as_another_closes_keeps_the_blur()
    {
        Paper first = Open("First");
        Steps(2);
        Snapshot picture = Front.Backdrop!;
        UICameraEffect.Singleton!.Hide(true, false, first.Node);
        // Opened in the same frame in which the blur was told to go, so the picture is taken over
        // and not made anew.
        Open("Second");
        Steps(3);
        Assert.Same(picture, Front.Backdrop);
        UICameraEffect.Singleton.Hide(true, false, Windows.GetWindow("Second")!.GetGameObject()!);
        Steps(2);
        Assert.NotNull(Camera.Main);
    }

    [Fact]
    public void A_hundred_blurred_windows_leave_nothing_behind()
    {
        int Count() => World.TopNodes.Sum(node => node.GetAll<Component>().Count);
        void OpenAndClose()
        {
            Open("Paper");
            Steps(2);
            Windows.DestroyWindow("Paper");
            Steps(2);
        }
        // One round goes before the count, so that what is made once and then kept does not look
        // like a leak.
        OpenAndClose();
        int before = Count();
        for (int i = 0; i < 100; i++) OpenAndClose();
        Assert.Equal(before, Count());
    }

    [Theory]
    [InlineData("destroyed")]
    [InlineData("switched off")]
    [InlineData("left with its scene")]
    public void A_blur_never_outlives_its_window(string how)
    {
        Paper paper = Open("Paper");
        Steps(2);
        switch (how)
        {
            case "destroyed": Windows.DestroyWindow("Paper"); break;
            case "switched off": paper.IDisplay(false); break;
            // The windows go first and the scene is changed in the same frame, with no step
            // between in which the blur could end.
            default:
                Windows.DestroyWindows();
                World.LoadScene("BattleScene");
                break;
        }
        Steps(2);
        Assert.NotNull(Camera.Main);
        Assert.False(UICameraEffect.Singleton!.IsBulrEnable());
    }
}

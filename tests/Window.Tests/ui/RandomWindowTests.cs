/*
 * Plays random deeds against six kinds of window and the message box, to find sequences that leave
 * input off or a window stuck. Hurry seeds the random numbers, makes the templates and repeats
 * Act, often with no step in between, so that deeds collide within one frame. After each 200 deeds
 * CloseAll clears the screen by taps and checks that nothing is left open. The counts of questions
 * and answers run on through all of this and must agree at each such stop.
 */
using System.Numerics;

namespace GameTests;

/// <summary>Hasty players: whatever they do, input comes back, every window can be closed and every box answers.</summary>
public class RandomWindowTests : WindowStage
{
    private sealed class Paper : WWindow;

    /// <summary>
    /// The names choose the behaviour in MakePapers: a start of "Blurred" turns blur on, an end of
    /// "Short" gives a tween of 0.02 seconds and immediate destruction. "BlurredShort" therefore
    /// gets both.
    /// </summary>
    private static readonly string[] Names = ["Plain", "Blurred", "Short", "Looping", "Still", "BlurredShort"];

    private Random _random = new(0);
    private int _asked, _answered;

    private static void MakePapers()
    {
        foreach (string name in Names)
            Template.Make($"Prefabs/UI/{name}", node =>
            {
                node.AddRect().Size = Camera.Area;
                node.Add<Picture>();
                var paper = node.Add<Paper>();
                paper.clickToBack = true;
                paper.showBlur = name.StartsWith("Blurred");
                if (name.EndsWith("Short")) paper.destroyCondition = WWindow.DestroyCondition.Immediate;
                // Leaves before the tween is made, so this window opens without any movement.
                if (name == "Still") return;
                var tween = node.Add<TweenAlpha>();
                tween.Duration = name.EndsWith("Short") ? 0.02f : 0.25f;
                if (name == "Looping") tween.Style = WindowTween.Styles.PingPong;
                paper.showTweeners = [tween];
            });
    }

    [Theory]
    [InlineData(1, 4000)]
    [InlineData(2, 4000)]
    public void Nothing_that_is_done_quickly_locks_the_player_out(int seed, int deeds) => Hurry(seed, deeds);

    [Fact, Trait("Speed", "Slow")]
    public void Nothing_that_is_done_quickly_for_long_locks_the_player_out()
    {
        for (int seed = 10; seed < 30; seed++) Hurry(seed, 10000);
    }

    private void Hurry(int seed, int deeds)
    {
        // One seed drives every choice, also those inside the answers, so a failure can be
        // replayed from the seed in its message. Adding or moving a call to _random changes all
        // that follows it.
        _random = new Random(seed);
        MakePapers();
        for (int i = 1; i <= deeds; i++)
        {
            Act();
            // One deed in three is followed by no step at all, and the others by 0 to 5.
            if (_random.Next(3) > 0) Steps(_random.Next(6));
            if (i % 200 == 0) CloseAll($"seed {seed}, deed {i}");
        }
    }

    private void Act()
    {
        string name = Names[_random.Next(Names.Length)];
        var paper = Windows.GetWindow(name) as Paper;
        // The arms are tried from the top, so "< 10" means 7 to 9 and "< 17" means 15 and 16. A 19
        // whose guard fails does nothing, which leaves a change of scene to one deed in a hundred.
        switch (_random.Next(20))
        {
            case < 7: Touch(new(_random.Next(640), _random.Next(1136))); break;
            case < 10: Windows.Open<Paper>(name); break;
            // The opener is drawn from the same names, so it may be missing or be the very window
            // that is opened.
            case 10: Windows.Open<Paper>(name, Windows.GetWindow(Names[_random.Next(Names.Length)])); break;
            case 11: paper?.ToBack(); break;
            case 12: paper?.Hide(); break;
            case 13: paper?.IDisplay(_random.Next(2) == 0); break;
            case 14: Windows.DestroyWindow(name); break;
            case < 17: Ask(); break;
            case 17: PMessagePop.Show("Hello"); break;
            case 18: TMessagePop.Singleton!.Show("Here", new(0, 1, 0)); break;
            case 19 when _random.Next(5) == 0:
                Windows.DestroyWindows();
                World.LoadScene(_random.Next(2) == 0 ? "LoginScene" : "BattleScene");
                break;
        }
    }

    private void Ask()
    {
        _asked++;
        WMessageBox.Show(_random.Next(8), (_, _) =>
        {
            // Counted before anything else, because the answer may throw below and must still
            // count as given.
            _answered++;
            if (_random.Next(4) == 0) Ask();
            if (_random.Next(4) == 0) Windows.Open<Paper>(Names[_random.Next(Names.Length)]);
            if (_random.Next(8) == 0) throw new InvalidOperationException("a faulty answer");
        }, "Title", "Text");
    }

    private static void Touch(Vector2 place)
    {
        Pointer.Down(place);
        Pointer.Up(place);
    }

    // With taps alone, as a player would.
    private void CloseAll(string when)
    {
        for (int i = 0; i < 400; i++)
        {
            Steps(45);
            Assert.True(Pointer.On, $"{when}: input is off");
            // Only a box in front can be tapped. One that lies behind papers gets its turn in a
            // later round, after taps in the corner have closed them.
            if (WMessageBox.Singleton is { activeInHierarchy: true } box && IsInFront(box.Node))
            {
                Node button = new[] { box.confirm!, box.cancel!, box.close! }.First(node => node.Active);
                int answered = _answered;
                Tap(button);
                Assert.True(_answered > answered, $"{when}: the box does not answer");
            }
            else if (Names.Any(Windows.GetWindowActive)) Touch(new(5, 5));
            else break;
        }
        string open = string.Join(' ',
            Names.Where(Windows.GetWindowActive)
                .Select(name => $"{name} (layer {Windows.GetWindow(name)!.GetGameObject()!.Layer})"));
        Assert.True(open == "", $"{when}: {open} can't be closed; in front stands {Pointer.Hit(new(5, 5))}");
        Assert.False(WMessageBox.Singleton!.activeInHierarchy,
            $"{when}: a box is still open, on layer {WMessageBox.Singleton.Node.Layer} of {WMessageBox.Singleton.Node}; "
            + $"in front stands {Pointer.Hit(Camera.Area / 2)}");
        Assert.Equal(_asked, _answered);
        Assert.NotNull(Camera.Main);
        Assert.False(UICameraEffect.Singleton!.IsBulrEnable());
    }

    private static bool IsInFront(Node window) => Pointer.Hit(Camera.Area / 2)?.IsBelow(window) == true;
}

/*
 * Checks how events turn into sound effects: drawing a file, limiting repeats, stopping, missing
 * rows, and the sounds that windows and figures set off. Each test defines its rows, plays an
 * event or drives a window or figure, and compares the files that Heard lists. Several tests call
 * StopAllAudio between plays so that each look at the players shows only what has just started.
 */
namespace GameTests;

public class AudioTests : AudioTest
{
    [Fact]
    public void An_effect_is_heard_once_and_leaves_nothing()
    {
        Define(1, Sfx("1", "0"));
        Play(1);
        Assert.Equal(["tap"], Heard());
        Pass(.2f);
        Assert.Empty(Heard());
        Assert.Empty(World.Find("Main")!.Children);
    }

    private sealed class Paper : WWindow;

    [Fact]
    public void A_window_is_heard_as_it_comes_and_goes_but_not_when_it_only_comes_back_to_the_fore()
    {
        // Showing the window plays event 73 and sending it back plays event 74; giving them
        // different files tells the two apart.
        Define(73, Sfx("1", "0"));
        Define(74, Sfx("2", "0"));
        var node = new Node("Paper");
        var paper = node.Add<Paper>();
        paper.showTweeners = [node.Add<TweenScale>()];
        paper.IDisplay(false);
        paper.Show(null);
        Assert.Equal(["tap"], Heard());
        // Two seconds let the tap run out, so that anything heard after ToFore would have to be
        // new.
        Pass(2);
        paper.ToFore();
        Assert.Empty(Heard());
        paper.ToBack();
        Assert.Equal(["ring"], Heard());
    }

    [Fact]
    public void A_limited_effect_starts_again_only_after_its_time()
    {
        TableAudioDefine ring = Sfx("2", "0");
        // Points to the row with 150 ms. The ring lasts 500 ms, so the first one still plays and
        // is counted next to the second.
        ring.m_global = 1;
        Define(1, ring);
        Play(1);
        World.Step();
        // With the step before, this makes nine steps or 150 ms, at which the event is still held
        // back; two more make about 183 ms, and it plays again.
        for (int i = 0; i < 8; i++) World.Step();
        Play(1);
        Assert.Single(Heard());
        World.Step();
        World.Step();
        Play(1);
        Assert.Equal(2, Heard().Length);
    }

    [Theory]
    [InlineData("1|2", "3|1", 4000, "tap:3000 ring:1000")] // by weight
    [InlineData("1|2", "0|0", 4000, "tap:2000 ring:2000")]
    [InlineData("1|2", "-3|-3", 4000, "tap:2000 ring:2000")] // never the same twice in a row
    [InlineData("1", "-3", 10, "tap:10")]
    [InlineData("7|1|99", "-3|-3|-3", 10, "lost:5 tap:5")] // a row that is missing is left out
    public void Effects_are_drawn_by_their_codes(string files, string codes, int draws, string expected)
    {
        // Positive codes are weights: 3|1 over 4000 draws gives about 3000 and 1000. With -3 a
        // file does not follow itself, so two files take strict turns. File 7 counts although it
        // has no sound on disk, because its row exists; 99 has no row and drops out, which leaves
        // 5 and 5.
        Define(1, Sfx(files, codes));
        Dictionary<string, int> counts = [];
        string last = "";
        for (int i = 0; i < draws; i++)
        {
            Play(1);
            string file = Assert.Single(Heard());
            counts[file] = counts.GetValueOrDefault(file) + 1;
            // A list with a single file is excepted, as it can only repeat itself.
            if (codes.Contains("-3") && files != "1") Assert.NotEqual(last, file);
            last = file;
            AudioMain.Singleton.StopAllAudio();
        }
        foreach (string pair in expected.Split(' '))
        {
            int count = int.Parse(pair.Split(':')[1]);
            // A tenth either way allows 2700 to 3300 for 3000, but for 5 only exactly 5.
            Assert.InRange(counts[pair.Split(':')[0]], count * .9, count * 1.1);
        }
    }

    [Fact]
    public void An_event_can_end_one_sound_and_play_another_in_its_place()
    {
        Define(1, Sfx("2", "0"));
        // The stop works through definition 2, while the ring was started by definition 1. They
        // share only the file, so this shows that a stop reaches a sound that another definition
        // started.
        Define(2, Sfx("2", "0"), type: AUDIO_TYPE.STOP);
        Define(3, Sfx("3", "0"), row => row.m_action = [2, 3]);
        Play(1);
        Play(3);
        Assert.Equal(["fanfare"], Heard());
    }

    [Fact]
    public void Missing_rows_are_named_and_end_only_what_needs_them()
    {
        // Action 2 exists but comes after the missing 98, and the ring is not heard: a missing
        // action ends the rest of its event, while the tap before it still plays.
        Define(1, Sfx("1", "0"), row => row.m_action = [1, 98, 2]);
        Define(2, Sfx("2", "0"));
        Play(1);
        Play(97);
        Assert.Equal(["tap"], Heard());
        string log = ReadLog(LogLevel.Error);
        Assert.Contains("Init Scene Error! AudioActionTable id error! AudioActionTable id is[98]", log);
        Assert.Contains("Init Scene Error! AudioEventTable id error! AudioEventTable id is[97]", log);
    }

    [Theory]
    [InlineData("eating 1", true, 4)]
    [InlineData("eating 1", false, 1)]
    [InlineData("eating 1 2", true, 2)]
    [InlineData("eating 1 2|eating 1 1", true, 3)]
    [InlineData("sleeping 1", true, 0)]
    public void Figures_are_heard_in_step_with_their_animations(string sounds, bool loops, int expected)
    {
        Define(1, Sfx("3", "0"));
        var node = new Node("lion");
        var figure = node.Add<FigurePicture>();
        var audio = node.Add<AudioAnimation>();
        audio.strAudioAnimation = (STR_AUDIO_ANIMATION[])LayoutValues.Read(typeof(STR_AUDIO_ANIMATION[]), sounds)!;

        float length = figure.Length("eating");
        figure.Play("eating", loops);
        int heard = 0;
        // In three and a half lengths a looping animation begins four times, at 0, 1, 2 and 3
        // lengths, and one that does not loop begins once.
        for (float t = 0; t < 3.5f * length; t += Tick)
        {
            World.Step();
            heard += Heard().Length;
            // The fanfare would outlast many steps; stopping it at once makes each start count
            // only once.
            AudioMain.Singleton.StopAllAudio();
        }
        Assert.Equal(expected, heard);
    }
}

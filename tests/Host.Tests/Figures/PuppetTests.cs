/*
 * Checks the playing of animations on a Puppet: queues, loops, tracks, pictures, the telling of
 * ends, and the faults of a Rig. Data reads the small rig in Lines and joins it with made-up
 * pictures, Make puts a puppet on it, and Run moves that puppet on in hundredths of a second.
 * Advance moves time and only notes which animations have ended; Report then calls their done
 * actions, which mostly write into _events. Shown and Where tell what would be seen.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class PuppetTests : StageTest
{
    /// <summary>
    /// The times in the tests come from here: jump lasts 0.5 seconds, is highest at 0.25 and
    /// changes both pictures to "up" at 0.1. Y grows downwards in these lines but upwards in Where,
    /// so wave's -5 is read as 5.
    /// </summary>
    private const string Lines = """
        bone body - 0,0
        bone hand body 10,0
        bone tail body 0,0
        set  both body hand
        spring tail.r body.r 1 2
        anim idle 1
        anim jump .5
        body.y 0:0 .25:-20 .5:0
        both   .1:up
        anim breathe 1 scattered
        body.y 0:0 .5:9 1:0
        anim wave .5
        body.y 0:-5
        alias leap jump
        """;

    /// <summary>
    /// The test framework makes a new object for each test, so this list begins empty.
    /// </summary>
    private readonly List<string> _events = [];

    [Fact]
    public void Queued_animations_follow_each_other_exactly_and_tell_their_ends()
    {
        Puppet puppet = Make();
        puppet.Queue("leap", done: () => _events.Add($"leap over, now {puppet.Playing()}"));
        puppet.Queue("idle", loop: true, done: () => _events.Add("turn"));

        Run(puppet, 0.45f);
        Assert.Equal("leap", puppet.Playing());
        Run(puppet, 0.1f);
        // At 0.55 seconds the end of leap has been told, and by then the next animation is already
        // the playing one.
        Assert.Equal(["leap over, now idle"], _events);
        // The loop began at 0.5, so its turns fall at 1.5 and 2.5. The clock now stands at 2.45
        // with one turn told, and the next tenth brings the second.
        Run(puppet, 1.9f);
        Assert.Equal(["leap over, now idle", "turn"], _events);
        Run(puppet, 0.1f);
        Assert.Equal(3, _events.Count);
    }

    [Fact]
    public void A_loop_gives_way_at_its_next_turn_and_a_cleared_track_tells_nothing()
    {
        Puppet puppet = Make();
        puppet.Play("idle", loop: true, done: () => _events.Add("idle"));
        Run(puppet, 0.3f);
        puppet.Queue("jump", done: () => _events.Add("jump"));
        // At 0.9 the loop still has its turn to finish; it ends at 1.0, and jump takes over.
        Run(puppet, 0.6f);
        Assert.Equal("idle", puppet.Playing());
        Run(puppet, 0.2f);
        Assert.Equal("jump", puppet.Playing());
        puppet.Clear();
        Assert.Equal("", puppet.Playing());
        Run(puppet, 2);
        // jump was cleared before its end, so its done action is not called, however much time
        // goes by.
        Assert.Equal(["idle"], _events);
    }

    [Fact]
    public void What_is_queued_after_the_end_begins_at_once()
    {
        Puppet puppet = Make();
        puppet.Play("jump", done: () => _events.Add("jump"));
        Run(puppet, 2);
        // An animation that has ended stays the playing one until another follows.
        Assert.Equal("jump", puppet.Playing());
        puppet.Queue("idle");
        Run(puppet, 0.02f);
        Assert.Equal("idle", puppet.Playing());
        Assert.Equal(["jump"], _events);
    }

    [Fact]
    public void An_end_that_fails_is_told_once_and_keeps_no_other_from_being_told()
    {
        Puppet puppet = Make();
        puppet.Play("jump", done: () => { _events.Add("jump"); throw new InvalidOperationException(); });
        puppet.Play("wave", done: () => _events.Add("wave"), track: 1);
        // One long step ends both animations. Nothing is thrown here, as the done actions wait for
        // Report.
        puppet.Advance(0.6f);
        Assert.Throws<InvalidOperationException>(puppet.Report);
        // These calls must neither repeat the end that failed nor leave out the one on track 1.
        puppet.Report();
        puppet.Report();
        Assert.Equal(["jump", "wave"], _events);
    }

    [Fact]
    public void A_completion_may_start_the_next_animation()
    {
        Puppet puppet = Make();
        // The action changes the puppet's tracks while Report is still running, which has to be
        // allowed.
        puppet.Play("jump", done: () => { puppet.Clear(); puppet.SetupPose(); puppet.Queue("idle", loop: true); });
        Run(puppet, 0.52f);
        Assert.Equal("idle", puppet.Playing());
    }

    [Fact]
    public void Tracks_add_up_and_changes_never_jump()
    {
        Puppet puppet = Make();
        puppet.Play("wave", loop: true, track: 1);
        Run(puppet, 0.2f);
        Assert.Equal(5, puppet.Where("body").Y, 3);
        puppet.Play("jump");
        Run(puppet, 0.25f);
        // jump's 20 and wave's 5 add up, as they play on different tracks.
        Assert.Equal(25, puppet.Where("body").Y, 0);
        puppet.Weigh(1, -1);
        // A new weight shows only after the pose is worked out again, for which a step of no
        // length is enough. With a weight of -1, wave takes its 5 away from 20.
        puppet.Advance(0);
        Assert.Equal(15, puppet.Where("body").Y, 0);

        float before = puppet.Where("body").Y;
        puppet.Clear();
        puppet.Clear(1);
        // Clearing does not move the body at once; it glides back to its place within the next 0.2
        // seconds.
        Assert.Equal(before, puppet.Where("body").Y, 3);
        Run(puppet, 0.2f);
        Assert.Equal(0, puppet.Where("body").Y, 3);
    }

    [Fact]
    public void Whoever_appears_begins_where_the_animation_does()
    {
        Puppet puppet = Make();
        puppet.Play("idle", loop: true);
        puppet.Play("wave");
        // No step came between the two Play calls, so idle was never seen and there is nothing to
        // glide from. wave's 5 must hold from the first step.
        Run(puppet, 0.01f);
        Assert.Equal(5, puppet.Where("body").Y, 3);
    }

    [Fact]
    public void Whoever_comes_back_into_sight_begins_there_too()
    {
        var figure = new Node("lion").Add<FigurePicture>();
        figure.Data = Data();
        figure.Play("wave", loop: true);
        Steps(10);
        Assert.Equal(5, figure.Where("body").Y, 3);
        // Hiding ends what was seen, so idle starts at 0 in one step instead of gliding down from
        // 5.
        figure.Node.Active = false;
        figure.Node.Active = true;
        figure.Play("idle");
        Steps(1);
        Assert.Equal(0, figure.Where("body").Y, 3);
    }

    [Fact]
    public void Who_stands_about_rests_every_other_step_and_loses_no_time()
    {
        Puppet resting = Make(), moving = Make();
        resting.Play("breathe", loop: true);
        moving.Play("jump");
        Run(resting, 0.2f);
        Vector2 before = resting.Where("body"), other = moving.Where("body");
        // With mayRest the looping breathe may leave its pose as it is for one step, while jump
        // has to move on. The next step without mayRest must move breathe again.
        resting.Advance(0.01f, mayRest: true);
        moving.Advance(0.01f, mayRest: true);
        Assert.Equal(before, resting.Where("body"));
        Assert.NotEqual(other, moving.Where("body"));
        resting.Advance(0.01f);
        Assert.NotEqual(before, resting.Where("body"));
    }

    [Fact]
    public void An_animation_that_nobody_drew_ends_after_half_a_second()
    {
        // This figure knows no animation by any name, yet done must still be called, or whoever
        // waits for it would wait for ever.
        var puppet = new Puppet(FigureData.Missing("nobody"));
        puppet.Play("anything", done: () => _events.Add("over"));
        Run(puppet, 0.45f);
        Assert.Empty(_events);
        Run(puppet, 0.1f);
        Assert.Equal(["over"], _events);
        Assert.Equal(0, puppet.Parts.Length);
    }

    [Fact]
    public void Pictures_change_and_dress_stays_on_whoever_wears_it()
    {
        FigureData data = Data();
        Puppet one = new(data), other = new(data);
        one.Play("jump");
        Assert.Equal(["body", "hand"], Shown(one));
        Run(one, 0.2f);
        Assert.Equal(["body up"], Shown(one));      // the hand has no such picture

        one.Wear("hand", Picture("glove"));
        data.Worn["body"] = Picture("coat");
        // Wear shows at once on this puppet, even during "up", for which the hand has no picture.
        // What is put into the shared data.Worn reaches a puppet only with its next SetupPose.
        Assert.Equal(["body up", "glove"], Shown(one));
        Assert.Equal(["body", "hand"], Shown(other));
        other.SetupPose();
        one.SetupPose();
        Assert.Equal(["coat", "hand"], Shown(other));
        Assert.Equal(["coat", "glove"], Shown(one));
    }

    [Fact]
    public void What_a_figure_was_given_to_eat_is_seen_while_it_eats()
    {
        Puppet puppet = Make();
        Assert.Equal(["body", "hand"], Shown(puppet));
        // Unlike what is worn, a replaced picture lasts only until the animation changes that
        // slot: at 0.1 jump asks for "up", and the cherry goes.
        puppet.Replace("hand", Picture("cherry"));
        Assert.Equal(["body", "cherry"], Shown(puppet));
        puppet.Play("jump");
        Run(puppet, 0.2f);
        Assert.Equal(["body up"], Shown(puppet));
    }

    [Fact]
    public void Another_drawing_goes_on_with_the_same_animation()
    {
        Puppet puppet = Make();
        puppet.Play("jump", done: () => _events.Add("over"));
        Run(puppet, 0.25f);
        // The new data arrives 0.25 seconds into jump. The 0.3 that follow end it only if the time
        // already played was kept.
        puppet.Data = Data();
        Assert.Equal("jump", puppet.Playing());
        Run(puppet, 0.3f);
        Assert.Equal(["over"], _events);
    }

    [Theory]
    [InlineData("bone arm nobody", "nobody")]
    [InlineData("anim a 1\nbody.z 0:1", "body.z")]
    [InlineData("body.x 0:1", "outside")]
    [InlineData("spring body.x", "missing")]
    public void A_faulty_line_is_named(string lines, string reason)
    {
        // The good first line lets body be known. The fault always lies in the last line, so its
        // number, counted from 1, equals the length of the array.
        string[] all = ["bone body -", .. lines.Split('\n')];
        var fault = Assert.Throws<RigFault>(() => new Rig().Read("x.rig", all));
        Assert.Equal((all.Length, "x.rig"), (fault.Line, fault.File));
        Assert.Contains(reason, fault.Message);
    }

    private static Puppet Make() => new(Data());

    /// <summary>
    /// Each call builds everything anew, so a change to Worn stays within its test. The three
    /// places at the end repeat the offsets of body, hand and tail in Lines.
    /// </summary>
    private static FigureData Data()
    {
        var rig = new Rig();
        rig.Read("test.rig", Lines.Split('\n'));
        return new FigureData("test", rig,
        [
            new FigureSlot("body", 0, "-",
                new Dictionary<string, PictureFrame?> { ["-"] = Picture("body"), ["up"] = Picture("body up") }),
            new FigureSlot("hand", 1, "-", new Dictionary<string, PictureFrame?> { ["-"] = Picture("hand") }),
        ], [Vector2.Zero, new(10, 0), Vector2.Zero]);
    }

    private static PictureFrame Picture(string name) => new(name, new AtlasPage("none", 1, 1), 0, 0, 1, 1);

    private static List<string> Shown(Puppet puppet)
    {
        List<string> names = [];
        foreach (FigurePart part in puppet.Parts) names.Add(part.Picture.Name);
        return names;
    }

    private static void Run(Puppet puppet, float seconds)
    {
        // Rounding keeps a small float error from costing a step: 0.45 must give 45 of them. Parts
        // is read after each step, as drawing would do.
        for (int left = (int)MathF.Round(seconds * 100); left > 0; left--)
        {
            puppet.Advance(0.01f);
            puppet.Report();
            _ = puppet.Parts;
        }
    }
}

/*
 * Plays clips on a small frog read from markup and checks its pose after a number of steps, sixty
 * to the second. Switches and triggers choose the clip, and its finish calls a method of Bowl,
 * which records what it was told.
 */
using System.Numerics;
using Host;

namespace HostTests;

public sealed class ClipTests : LayoutTest
{
    public sealed class Bowl : Component
    {
        public readonly List<string> Heard = [];
        public void Eaten(string what) => Heard.Add(what);
    }

    private sealed class Spark : Component
    {
        public int Begun { get; private set; }
        protected override void OnEnable() => Begun++;
    }

    /// <summary>
    /// The clips begin on the third line of the markup, which is why the faults below start with
    /// "3:".
    /// </summary>
    private Node ReadFrog(string clips) => Read($"<Node class=\"Bowl\">\n<Picture name=\"eye\" at=\"1 2\"/>\n{clips}\n</Node>")!;

    [Fact]
    public void Switches_choose_what_plays_and_nothing_is_left_of_the_last_clip()
    {
        Node frog = ReadFrog("""
            <Clip name="breathe" length="1" loop="true" finish="Eaten('breath')"><Key scale="0:1 .5:2 1:1"/></Clip>
            <Clip name="jump" length=".5" when="move" finish="Eaten('jump')">
              <Key of="eye" y="0:0' .5:10'" active="0:true .25:false" sprite="0:plain"/>
            </Clip>
            """);
        Clip clip = frog.Get<Clip>()!;
        Node eye = frog.Find("eye")!;
        Steps(31);
        Assert.Equal(2, frog.Scale.X, 0.01);

        clip.Set("move", true);
        // The switch works at once, without a step, and the scale that only "breathe" had changed
        // is back at one.
        Assert.Equal(("jump", Vector3.One), (clip.Playing, frog.Scale));
        Steps(10);
        // After 10 of the 30 steps y is a third of the way to 10; x has no keys and stays 1.
        Assert.Equal(new Vector2(1, 3.33f), new Vector2(eye.LocalPosition.X, MathF.Round(eye.LocalPosition.Y, 2)));
        Assert.Equal((true, PictureFrame.Plain), (eye.Active, eye.Get<Picture>()!.Frame));
        Steps(40);
        Assert.False(eye.Active);
        // "breathe" was broken off halfway, so its finish is not told.
        Assert.Equal(["jump"], frog.Get<Bowl>()!.Heard);

        clip.Set("move", false);
        // Leaving the clip gives back place, visibility and picture as they were read.
        Assert.Equal((new Vector3(1, 2, 0), true, null), (eye.LocalPosition, eye.Active, eye.Get<Picture>()!.Frame));
        Steps(61);
        Assert.Equal(["jump", "breath"], frog.Get<Bowl>()!.Heard);
        Assert.Empty(Faults);
    }

    [Fact]
    public void A_trigger_plays_once_and_hiding_starts_anew()
    {
        Node frog = ReadFrog("""
            <Clip name="rest" length="1" loop="true"/>
            <Clip name="eat" length=".5" when="eat" finish="Eaten('all')"><Key turn="0:0 .5:90"/></Clip>
            """);
        Clip clip = frog.Get<Clip>()!;
        clip.Trigger("eat");
        Steps(20);
        Assert.Equal("eat", clip.Playing);
        Steps(15);
        // A trigger needs no resetting: after its half second "rest" returns, and the turn is
        // undone.
        Assert.Equal(("rest", 0), (clip.Playing, frog.Angle));

        clip.Set("eat", true);
        Steps(20);
        clip.Enabled = false;
        float angle = frog.Angle;
        Steps(60);
        Assert.Equal(angle, frog.Angle);
        // Enabling starts the clip from its first key instead of the angle where it stopped.
        clip.Enabled = true;
        Assert.Equal(0, frog.Angle);
        Steps(60);
        // One comes from the trigger and one from the run after enabling; the interrupted run
        // tells nothing.
        Assert.Equal(["all", "all"], frog.Get<Bowl>()!.Heard);
    }

    [Fact]
    public void What_is_shown_later_begins_once()
    {
        Node frog = ReadFrog("""<Clip name="burst" length="1"><Key of="eye" active="0:false .3:true"/></Clip>""");
        var spark = frog.Find("eye")!.Add<Spark>();
        Steps(50);
        // A second start would mean that the eye had been active before the clip first hid it.
        Assert.Equal(1, spark.Begun);
    }

    [Fact]
    public void Faults_are_told()
    {
        ReadFrog("""
            <Clip length="1" finish="Nothing"><Key of="ear" x="0:1"/><Key size="0:1"/></Clip>
            """);
        // Sorted, because the order in which faults are found doesn't matter.
        Assert.Equal(["3: a clip can't change size", "3: no component above has a method Nothing",
            "3: there is no ear below the clip"], Faults.Order());
    }
}

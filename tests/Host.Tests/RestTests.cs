/*
 * Plays seconds of 60 updates each and counts how many pictures Rest lets through when nobody
 * touches the game. Second steps the world, composes into _next and asks Skips to compare that
 * with _shown, the last picture drawn; the two painters trade places only when a picture is drawn.
 * Both painters and the Rest live on between calls, so a test runs several seconds first to let
 * the effect of a touch or an appearance wear off.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class RestTests : StageTest
{
    private sealed class Thing : Visual
    {
        public bool Always;
        public float Place; // in design units
        public override bool AlwaysMoves => Always;
        public override void Draw(Painter painter, float alpha) =>
            painter.Fill(Matrix3x2.CreateTranslation(Place / Camera.UnitsPerWorld, 0), new(0), new(0.5f), Color);
    }

    private readonly Rest _rest = new();
    private readonly Composer _composer = new();
    private Painter _shown = new(), _next = new();

    /// <summary>A second of a game; says which of its updates were drawn.</summary>
    private List<int> Second(Action<int>? before = null)
    {
        List<int> drawn = [];
        for (int i = 0; i < 60; i++)
        {
            before?.Invoke(i);
            World.Step();
            _next.Clear();
            _composer.Compose(_next);
            // A skipped picture does not become _shown, so small movements add up against the last
            // one drawn.
            if (_rest.Skips(_next, _shown)) continue;
            (_shown, _next) = (_next, _shown);
            drawn.Add(i);
        }
        return drawn;
    }

    /// <summary>
    /// A Thing that always moves gets at most 30 pictures even at speed 30, while another one gets
    /// all 60 from speed 10.
    /// </summary>
    [Theory]
    [InlineData(true, 30, 30)] // an animal that waves
    [InlineData(true, 1, 20)] // one that breathes
    [InlineData(false, 1, 20)] // a glow
    [InlineData(false, 5, 30)]
    [InlineData(false, 10, 60)] // a piece that falls
    public void Without_a_player_only_what_happens_gets_every_picture(bool always, float speed, int pictures)
    {
        Thing thing = new Node("thing").Add<Thing>();
        thing.Always = always;
        // Runs to and fro by speed per update: at speed 5, update 8 gives 40, update 10 the peak
        // of 50 and update 13 gives min(13, 7) * 5 = 35.
        void Move(int i) => thing.Place = speed * Math.Min(i % 20, 20 - i % 20);
        _rest.Touch();
        Assert.Equal(60, Second(Move).Count);
        for (int i = 0; i < 5; i++) Second(Move);
        Assert.InRange(Second(Move).Count, pictures - 3, pictures + 3);
    }

    [Fact]
    public void What_appears_is_drawn_at_once_and_a_touch_ends_the_rest()
    {
        Thing animal = new Node("animal").Add<Thing>(), number = new Node("number").Add<Thing>();
        animal.Always = true;
        for (int i = 0; i < 6; i++) Second(i => animal.Place = i % 2);
        // About 20 of 60 updates are drawn by now, yet the one in which the number changes colour
        // must be among them.
        Assert.Contains(31, Second(i =>
        {
            animal.Place = i % 2;
            if (i == 31) number.Color = Color.Black;
        }));
        Assert.InRange(Second(i => animal.Place = i % 2).Count, 19, 22);
        List<int> touched = Second(i =>
        {
            animal.Place = i % 2;
            if (i == 20) _rest.Touch();
        });
        // The touch comes before the step of update 20, so 20 to 59 are all drawn.
        Assert.Equal(Enumerable.Range(20, 40), touched.Where(i => i >= 20));
    }

    [Fact]
    public void What_has_hardly_moved_stays_until_it_has_gone_far_enough()
    {
        Thing slow = new Node("slow").Add<Thing>(), quick = new Node("quick").Add<Thing>();
        List<float> places = [];
        for (int i = 0; i <= 6; i++)
        {
            (slow.Place, quick.Place) = (i * 0.4f, i * 20);
            World.Step();
            _next.Clear();
            _composer.Compose(_next);
            // The first round has no earlier picture to hold on to.
            if (i > 0) _next.HoldStill(_shown, 1);
            (_shown, _next) = (_next, _shown);
            // Each Thing has four corners: 0 is the left edge of the slow one, 4 that of the quick
            // one.
            float Left(int corner) => _shown.Vertices[corner].Place.X - Camera.Area.X / 2;
            places.Add(MathF.Round(Left(0), 1));
            Assert.Equal(i * 20, Left(4), 0.01f);
        }
        // Steps of 0.4 are held while they are within 1 of the place shown: 0.4 and 0.8 stay at 0,
        // 1.2 goes through, then 1.6 and 2.0 stay at 1.2 until 2.4.
        Assert.Equal([0, 0, 0, 1.2f, 1.2f, 1.2f, 2.4f], places);
    }
}

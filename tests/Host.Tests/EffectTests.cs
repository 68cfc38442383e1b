/*
 * Checks how an Effect sends out, moves, ends and draws its particles, and how a Course reads its
 * values. The usual test builds an effect with Make, lets game time pass with Steps, and gets the
 * particles' places back from the drawn vertices through Drawn. The numbers count on sixty steps a
 * second, so 31 steps are just over half a second and 61 just over one, which is the life that
 * Make gives a particle.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class EffectTests : StageTest
{
    private static readonly PictureFrame Dot = new("dot", new AtlasPage("none", 8, 8), 0, 0, 8, 8) { Size = new(4, 4) };

    private readonly Painter _painter = new();

    private static Effect Make(Action<Effect> set)
    {
        // The test's own settings go over these defaults before the effect joins its node, so that
        // it begins with its final values.
        var effect = new Effect { Frames = [Dot], Life = new(1), Fade = Course.Constant(1), Height = new(10) };
        set(effect);
        new Node("effect").Add(effect);
        return effect;
    }

    private List<Vector2> Drawn()
    {
        _painter.Clear();
        new Composer().Compose(_painter);
        // Each particle is a quad of four vertices. Corners 0 and 2 lie opposite each other, so
        // the middle between them is its place, whatever its size or turn.
        return [.. Enumerable.Range(0, _painter.Vertices.Length / 4)
            .Select(i => (_painter.Vertices[i * 4].Place + _painter.Vertices[i * 4 + 2].Place) / 2)];
    }

    [Fact]
    public void A_burst_flies_apart_and_is_gone_after_its_life()
    {
        Make(effect => { effect.Count = 8; effect.Speed = new(100); effect.Even = true; });
        Steps(31);
        List<Vector2> places = Drawn();
        Assert.Equal(8, places.Count);
        // A speed of 100 for half a second makes 50; the tolerance of 3 takes in the odd step
        // beyond it.
        Assert.All(places, place => Assert.Equal(50, (place - Camera.Area / 2).Length(), 3f));
        Steps(31);
        Assert.Empty(Drawn());
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(90, 1)]
    [InlineData(200, -2)]
    public void What_falls_falls_down_however_its_node_is_turned_or_scaled(float angle, float scale)
    {
        Effect effect = Make(effect => { effect.Count = 1; effect.Gravity = 400; });
        (effect.Node.Angle, effect.Node.Scale) = (angle, new(scale, Math.Abs(scale), 1));
        Steps(31);
        Vector2 way = Drawn().Single() - Camera.Area / 2;
        Assert.Equal(0, way.X, 1f);
        // Half of 400 times 0.5 squared is 50, and down is negative. The third case falls twice as
        // far, as the size of the scale counts but not its sign.
        Assert.Equal(-50 * Math.Abs(scale), way.Y, 8f);
    }

    [Fact]
    public void It_begins_anew_whenever_it_is_shown()
    {
        Effect effect = Make(effect => effect.Count = 3);
        Steps(70);
        Assert.Empty(Drawn());
        effect.Node.Active = false;
        effect.Node.Active = true;
        Steps(2);
        Assert.Equal(3, Drawn().Count);
    }

    [Theory]
    [InlineData(0f, 0f, 20)]        // for ever: 20 in each second, each lives one
    [InlineData(0.5f, 0f, 0)]       // for half a second, all gone after 2
    [InlineData(0.5f, 1.8f, 4)]     // and again after 1.8 seconds
    public void A_stream_lasts_as_long_as_it_should(float seconds, float every, int alive)
    {
        Make(effect => { effect.Rate = 20; effect.For = seconds; effect.Every = every; });
        // Two seconds have passed. In the third case the stream began again at 1.8, and 0.2
        // seconds at 20 a second make 4.
        Steps(121);
        Assert.Equal(alive, Drawn().Count, 1f);
    }

    [Theory]
    [InlineData(4f, 0, 0f)]
    [InlineData(0f, 1, 0.375f)]
    public void It_goes_on_as_on_the_first_day_when_the_game_stays_open_for_a_month(float rate, int count, float every)
    {
        void Set(Effect effect) =>
            (effect.Rate, effect.Count, effect.Every, effect.Aim, effect.Speed) = (rate, count, every, Vector2.Zero, new(100));
        Make(Set);
        // A month is 2,592,000 seconds, where a float can only count in quarters of a second. It
        // is also a whole number of both periods, 0.25 and 0.375 seconds, so the aged effect must
        // match the new one.
        Make(Set).Advance(30 * 24 * 3600);
        Steps(61);
        for (int i = 0; i < 60; i++, Steps(1))
        {
            float[] places = [.. Drawn().Select(place => place.X)];
            int half = places.Length / 2;
            // Each effect owns one half of the places. Four a second that live one second make
            // about 4, a burst every 0.375 seconds makes 2 or 3.
            Assert.InRange(half, 2, 4);
            Assert.Equal(places[..half], places[half..], (a, b) => Math.Abs(a - b) < 1);
        }
    }

    [Fact]
    public void Stopping_lets_the_living_live_on()
    {
        Effect effect = Make(effect => effect.Rate = 20);
        Steps(61);
        effect.Stop();
        Steps(30);
        // Of the 20 that lived when the stream stopped, the older half has died since.
        Assert.Equal(10, Drawn().Count, 1f);
        Steps(31);
        Assert.Empty(Drawn());
    }

    [Fact]
    public void A_trail_begins_at_its_node_even_before_the_first_update()
    {
        Make(effect => { effect.Count = 1; effect.Trail = true; }).Node.Position = new(2, 1, 0);
        // One unit of a node is 100 in the picture, so (2, 1) becomes (200, 100) from the middle.
        Assert.Equal(Camera.Area / 2 + new Vector2(200, 100), Assert.Single(Drawn()));
    }

    [Fact]
    public void A_trail_stays_where_it_was_laid()
    {
        Effect effect = Make(effect => { effect.Rate = 30; effect.Trail = true; });
        for (int i = 0; i < 30; i++)
        {
            effect.Node.Position = new(i * 0.1f, 0, 0);
            Steps(1);
        }
        List<Vector2> places = Drawn();
        // The node moves 29 times 0.1, which is 290 in the picture.
        Assert.True(places.Max(place => place.X) - places.Min(place => place.X) > 250);
        // The node went to the right, so places in rising order mean that the oldest particle is
        // drawn first.
        Assert.Equal(places.Order(Comparer<Vector2>.Create((a, b) => a.X.CompareTo(b.X))), places);
    }

    [Fact]
    public void Drawing_makes_no_garbage_and_keeps_to_its_budget()
    {
        for (int i = 0; i < 30; i++) Make(effect => { effect.Count = 100; effect.Trail = true; });
        Steps(2);
        var composer = new Composer();
        // These rounds come before any counting, so that what is made only at first does not count
        // as garbage.
        for (int i = 0; i < 3; i++) Compose();
        // 30 effects of 100 particles ask for 3000, but the budget ends at 2000.
        Assert.Equal(2000, _painter.Vertices.Length / 4);
        // In slow motion several pictures show the same moment.
        _painter.Clear();
        composer.Compose(_painter);
        Assert.Equal(2000, _painter.Vertices.Length / 4);
        // What the runtime itself makes now and then is no picture's.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ => Garbage()));

        long Garbage()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Compose();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        void Compose()
        {
            World.Step();
            _painter.Clear();
            composer.Compose(_painter);
        }
    }

    [Fact]
    public void A_course_runs_straight_from_point_to_point()
    {
        var course = Course.Parse("0:0 .5:10 1:0");
        // At 0.8 the way from 10 to 0 is three fifths done, which leaves 4. Before the first point
        // and after the last, the value of that point holds.
        Assert.Equal([0f, 5f, 10f, 4f, 0f], new[] { -1, 0.25f, 0.5f, 0.8f, 2 }.Select(course.At),
            (a, b) => Math.Abs(a - b) < 1e-4);
        // Two points at the same time have no line between them and are refused.
        Assert.Throws<FormatException>(() => Course.Parse("0:0 0:1"));
    }
}

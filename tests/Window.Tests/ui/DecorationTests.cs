/*
 * Checks small moving effects by setting up a few nodes, stepping frames and reading the values
 * they leave behind. The tests do not depend on each other, and their step counts reckon with 60
 * frames a second.
 */
using System.Numerics;

namespace GameTests;

public class DecorationTests : WindowStage
{
    /// <summary>
    /// 9 frames are half of 0.3 seconds, so 120 on its way to 300 shows (120 + 300) / 2 = 210. The
    /// numbers above 2^53 cannot all be held by a double, so the end must be the exact long. With
    /// no time to roll, or a text that is no number, the target is shown at once; a null half is
    /// not checked.
    /// </summary>
    [Theory]
    [InlineData("120", 300, 0.3f, "", "210", "300")]
    [InlineData("x10", 0, 0.3f, "x", "x5", "x0")]
    [InlineData("1360", 1360, 0.42f, "", "1360", "1360")]
    [InlineData("9007199254740993", 9007199254740995, 0.3f, "", null, "9007199254740995")]
    [InlineData("120", 7, 0, "", "7", "7")]
    [InlineData("none", 7, 0.3f, "", "7", "7")]
    public void A_counter_rolls_to_its_new_number(string shown, long number, float seconds, string before,
        string? half, string end)
    {
        var label = new Node("count").Add<Label>();
        label.Text = shown;
        UITweenNumber.Begin(label, seconds, number, before);
        Steps(9);
        if (half is not null) Assert.Equal(half, label.Text);
        Steps(10);
        Assert.Equal(end, label.Text);
    }

    [Fact]
    public void What_pops_up_anew_while_it_still_does_keeps_its_size()
    {
        Node[] parts = [new("first"), new("second")];
        // The second Show comes after 6 of 12 frames, when the parts are still growing. If it took
        // their size at that moment for the full one, they would stay small.
        foreach (int steps in (int[])[6, 60])
        {
            PopIn.Show(parts, 0.2f);
            Steps(steps);
        }
        Assert.All(parts, part => Assert.Equal(Vector3.One, part.Scale));
    }

    [Fact]
    public void A_picture_runs_through_its_frame_also_while_the_game_is_paused()
    {
        Clock.Scale = 0;
        var sprite = new Node("clouds").Add<Sprite>();
        sprite.Frame = PictureFrame.Plain;
        (sprite.Node.Add<UVAnimation>().uvOffsetSpeed, sprite.Node.Get<UVAnimation>()!.matDefaultColor) =
            (new(0.6f, 0), Color.White);
        // Two seconds at 0.6 make a shift of 1.2, which wraps round to 0.2.
        Steps(121);
        Assert.Equal(0.2f, sprite.Shift.X, 0.02f);
        var painter = new Painter();
        sprite.Draw(painter, 1);
        // A shifted picture runs over the edge of its frame and is drawn in two pieces of six
        // corners each.
        Assert.Equal(2 * 6, painter.Corners.Length);
    }

    [Fact]
    public void Fish_swim_by_and_hide_until_their_next_turn()
    {
        var places = new Node("fish");
        for (int i = 0; i < 3; i++) new Node($"{i}", places);
        Template.Make("school", node =>
        {
            // Set in the template, so that both values are there before the instance begins.
            var school = node.Add<UIFishAnimCtrl>();
            (school.m_AnimPosParent, school.m_IntervalTime) = (places, 10);
        }).Instantiate();
        Steps(2);
        List<FigurePicture> fish = places.GetAll<FigurePicture>();
        Assert.Equal(3, fish.Count);
        Assert.All(fish, one => Assert.True(one.Enabled));
        Steps(2 * 60);
        Assert.All(fish, one => Assert.False(one.Enabled));
        // The next turn comes between about 15 and 16.5 seconds after the start, later than the
        // interval of 10 alone.
        Steps(13 * 60);
        Assert.False(fish[0].Enabled);
        Steps(90);
        Assert.All(fish, one => Assert.True(one.Enabled));
    }

    /// <summary>A land that is scrolled out of the map and back into it lends them anew; two lands have some.</summary>
    [Fact]
    public void Seagulls_set_off_each_time_their_land_comes_into_view()
    {
        for (int visit = 0; visit < 2; visit++)
        {
            Node[] flocks = [.. Enumerable.Range(0, 2).Select(_ => PrefabPoolManager.Singleton.GetMapEffect("MapSeagulls")!)];
            Steps(4 * 60);
            Assert.All(flocks, flock =>
                Assert.InRange(flock.Get<UISeagullAnimCtrl>()!.m_AinmParent!.LocalPosition.X, -50, 50));
            // Given back, so that the second visit works with flocks that have already flown once.
            foreach (Node flock in flocks) PrefabPoolManager.Singleton.DesSpawnEffect(flock);
        }
    }

    [Fact]
    public void A_grey_camera_stays_within_its_range_and_gives_the_colours_back()
    {
        var grey = Camera.Main!.Node.Add<CameraGray>();
        // Above the range on purpose: the camera must get 1, and 0 again once the component is
        // removed.
        grey.grayScaleAmount = 1.5f;
        Steps(1);
        Assert.Equal(1, Camera.Main.Grey);
        grey.Remove();
        Steps(1);
        Assert.Equal(0, Camera.Main.Grey);
    }
}

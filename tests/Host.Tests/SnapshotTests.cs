/*
 * Checks that a snapshot holds what the cameras showed when it was taken, and that a camera can
 * draw it as its backdrop.
 */
using Host;

namespace HostTests;

public class SnapshotTests : StageTest
{
    [Fact]
    public void A_snapshot_keeps_its_moment_and_lies_behind_what_its_camera_shows()
    {
        Node thing = new("thing");
        thing.Add<Sprite>().Frame = PictureFrame.Plain;
        Snapshot first = Snapshot.Take([Camera.Main!]);
        thing.Destroy();
        new Node("later").Add<Sprite>().Frame = PictureFrame.Plain;
        Snapshot second = Snapshot.Take([Camera.Main!], first);
        // A plain sprite makes 4 vertices. The first snapshot still has them after its node is
        // gone; the second has 4 for the new sprite and 4 for the first snapshot behind it.
        Assert.Equal((4, 8), (first.Content.Vertices.Length, second.Content.Vertices.Length));

        var painter = new Painter();
        Camera.Main!.Backdrop = second;
        new Composer().Compose(painter);
        // The order counts: the backdrop has to be painted before the sprite.
        Assert.Equal([second, Texture.White], painter.Batches.ToArray().Select(batch => batch.Texture));
        var blurred = new Painter();
        second.Blur = 5;
        new Composer().Compose(blurred);
        Assert.False(blurred.Matches(painter));
    }
}

/*
 * Checks the tap that stands at a cell where new pieces come in: its figure plays another
 * animation while it gives something, and the thing to come is shown small beside it beforehand.
 * Both tests put a port of type 3 at row 8, column 0, which is m_grids[0, 8], and give it a single
 * piece to hand out.
 */
namespace GameTests;

public sealed class TapTests : BoardTest
{
    [Fact]
    public void A_tap_turns_for_each_thing_that_it_gives()
    {
        const int cupcake = 121;
        var level = Draw([.. Enumerable.Repeat("ooooooooo", 9)]);
        level.portType[0] = new() { postion = [8, 0], type = 3, pieces = [new(0, cupcake, 1)] };
        Start(level);
        Settle();

        var tap = Board.m_grids[0, 8].tapEffect!.Get<FigureVisual>()!;
        string resting = tap.Playing;
        // Crushing the piece at the tap makes room, so the tap has to give its cupcake.
        Board.m_grids[0, 8].middlePiece!.onCrush("Special");
        // Stops at the first tick with another animation; waiting a fixed time could miss the
        // turn.
        for (int i = 0; i < 60 && tap.Playing == resting; i++) Tick();
        Assert.NotEqual(resting, tap.Playing);

        Settle();
        Assert.Equal(cupcake, Board.m_grids[0, 8].middlePiece!.id);
        for (int i = 0; i < 60; i++) Tick();
        Assert.Equal(resting, tap.Playing);
    }

    [Theory]
    [InlineData("cupcake_1")]
    [InlineData("strawberry_3")]
    [InlineData("random_fish")]
    public void What_a_tap_gives_is_small_before_it(string thing)
    {
        // Looks the id up by its prefab name; First throws if no id up to 400 has it.
        int id = Enumerable.Range(1, 400).First(id => Common.getPiecePrefabNameByID(id) == thing);
        var level = Draw([.. Enumerable.Repeat("ooooooooo", 9)]);
        level.portType[0] = new() { postion = [8, 0], type = 3, pieces = [new(0, id, 1)] };
        Start(level);
        for (int i = 0; i < 60; i++) Tick();
        // The picture of the coming thing is the sibling right after the tap, so this depends on
        // the order of the children.
        Node tap = Board.m_grids[0, 8].tapEffect!, picture = tap.Parent!.Children[tap.Index + 1];
        Assert.InRange(picture.Scale.X, 0, 0.5f);
        // Neither behind the tap nor before the window of a lost level.
        Assert.All(picture.GetAll<Visual>(), part => Assert.True(part.Node.Position.Z < tap.Position.Z));
        Assert.Null(picture.Order);
    }
}

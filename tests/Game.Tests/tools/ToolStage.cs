using System.Numerics;

namespace GameTests;

/// <summary>What the tests of all editors share: they work with the mouse.</summary>
public abstract class ToolStage : GameTest
{
    protected static void Steps(int count)
    {
        for (int i = 0; i < count; i++) World.Step();
    }

    protected static void Click(Node node)
    {
        Vector2 place = Camera.Main!.ToScreen(node.Position);
        Assert.True(Pointer.Hit(place) is { } hit && (hit.IsBelow(node) || node.IsBelow(hit)),
            $"{Pointer.Hit(place)} covers {node}");
        Pointer.Down(place);
        Pointer.Up(place);
        Steps(1);
    }
}

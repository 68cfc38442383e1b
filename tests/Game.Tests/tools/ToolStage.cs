using System.Numerics;
using BindingFlags = System.Reflection.BindingFlags;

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
        Vector2 place = Camera.Active[^1].ToScreen(node.Position);
        Assert.True(Pointer.Hit(place) is { } hit && (hit.IsBelow(node) || node.IsBelow(hit)),
            $"{Pointer.Hit(place)} covers {node}");
        Pointer.Down(place);
        Pointer.Up(place);
        Steps(1);
    }

    /// <summary>Whether the window would close now; an editor may ask something first.</summary>
    protected static bool Closes =>
        (bool)typeof(Application).GetProperty("MayClose", BindingFlags.NonPublic | BindingFlags.Static)!.GetValue(null)!;

    /// <summary>What can be clicked or typed into and says nothing about itself.</summary>
    protected static string[] Silent(Node screen) =>
        [.. screen.GetAll<Component>().Where(part => part is Button or Toggle or DropDown or TextField { Touch: true })
            .Where(part => part.Node.Get<AudioEditor.PopInfoGridWhenMouseOver>() == null)
            .Where(part => string.IsNullOrWhiteSpace(part.Node.GetAbove<ToolHint>()?.Text))
            .Select(part => $"{part.Node.Parent?.Name}/{part.Node.Name} {part.Node.GetBelow<Label>()?.Text}")];
}

namespace ClientCore;

public sealed partial class UIManager
{
    /// <summary>Touches the cross in sight, if there is one that nothing covers.</summary>
    public static void Back()
    {
        foreach (Button button in World.TopNodes.SelectMany(node => node.GetAll<Button>()))
        {
            if (!button.Running || button.Node.Get<Picture>()?.Frame?.Name.EndsWith("/close", StringComparison.Ordinal) != true) continue;
            Vector2 place = Camera.Active[^1].ToScreen(button.Node.Position);
            if (Pointer.Hit(place) != button.Node) continue;
            Pointer.Down(place);
            Pointer.Up(place);
            return;
        }
    }
}

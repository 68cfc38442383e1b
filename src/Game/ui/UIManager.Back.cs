namespace ClientCore;

public sealed partial class UIManager
{
    /// <summary>
    /// Touches the cross in sight, or a button with the name "back", if nothing covers it. A window without one goes where a
    /// tap beside it would close it.
    /// </summary>
    public static void Back()
    {
        foreach (Button button in World.TopNodes.SelectMany(node => node.GetAll<Button>()))
        {
            if (!button.Running || !LeadsBack(button.Node)) continue;
            Vector2 place = Camera.Active[^1].ToScreen(button.Node.Position);
            if (Pointer.Hit(place) != button.Node) continue;
            // The hand on the mouse stays where it is.
            Pointer.Down(place, finger: 1);
            Pointer.Up(place, finger: 1);
            return;
        }
        if (Pointer.On && Pointer.Hit(Global.screenSize / 2)?.GetAbove<WWindow>() is { clickToBack: true } window)
            window.ToBack();
    }

    private static bool LeadsBack(Node button) =>
        button.Name == "back" || button.Get<Picture>()?.Frame?.Name.EndsWith("/close", StringComparison.Ordinal) == true;
}

namespace AudioEditor;

/// <summary>The box that tells more about what the mouse rests on. It belongs to whoever showed it last.</summary>
public sealed class ToolTip : Component
{
    private const float Margin = 14, Edge = 8, Drop = 24;

    [Layout] public Label tipText = null!;

    private Component? _owner;

    /// <summary>Shows a text whose box begins at a point of the screen, or as far left of it as the window asks for.</summary>
    public void Show(Component by, string text, Vector2 place)
    {
        _owner = by;
        Node.Active = true;
        tipText.Text = text;
        float width = tipText.TextSize.X + 2 * Margin;
        Node.Rect!.Size = Node.Rect.Size with { X = width };
        place.X = Math.Max(Edge, Math.Min(place.X, Camera.Area.X - width - Edge));
        Node.Position = Camera.Main!.ToWorld(place);
    }

    /// <summary>
    /// Shows a text under what it tells of, or above it at the lower edge of the window; without a text it hides.
    /// </summary>
    public void ShowAt(Component by, Node? of, string text)
    {
        if (of == null || text == "")
        {
            Hide(by);
            return;
        }
        Vector2 place = Camera.Main!.ToScreen(of.Position), low = place + of.Rect!.Min;
        Show(by, text, low with { Y = low.Y > 2 * Drop ? low.Y - Drop : place.Y + of.Rect.Max.Y + Drop });
    }

    public void Hide(Component by)
    {
        if (_owner == by) Node.Active = false;
    }
}

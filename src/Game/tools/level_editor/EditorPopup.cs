using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>A panel that opens beside the board and closes with one of its buttons, or when the next one opens.</summary>
public sealed class EditorPopup
{
    private static readonly Vector2 Middle = new(0.5f);

    private readonly UIPanel panel;

    public EditorPopup(EditorMain main, float width, float height)
    {
        main.popup?.close();
        main.popup = this;
        panel = new(new(width, height), new(300, 0, 1), main.canvasParent);
    }

    public Node node => panel.getTransform();

    public void close() => panel.destroy();

    public void text(string text, float y) => new UIText(text, 14, new(340, 30), new(0, y, 1), Middle, Middle, node);

    public UIInputField input(string title, float titleWidth, float width, float x, float y) =>
        new(title, new(titleWidth, 30), new(width, 30), new(x, y, 1), Middle, Middle, node);

    /// <summary>A button that closes the panel, unless what it does finds a fault.</summary>
    public void button(string text, float x, float y, Func<bool> click) =>
        new UIButton(text, new(60, 30), new(x, y, 1), Middle, Middle, node).addOnClickListener(() => { if (click()) close(); });

    public void button(string text, float x, float y, Action? click = null) => button(text, x, y, () => { click?.Invoke(); return true; });
}

using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>
/// A panel that opens beside the board and closes with one of its buttons, or when the next one opens. The return key presses
/// the first button after a text, and one that is alone. A question with several answers waits for a click.
/// </summary>
public sealed class EditorPopup
{
    private static readonly Vector2 Middle = new(0.5f);

    private readonly UIPanel _panel;
    private Action? _first, _only;
    private TextField? _typed;

    public EditorPopup(EditorMain main, float width, float height)
    {
        main.popup?.close();
        main.popup = this;
        _panel = new(new(width, height), new(300, 0, 1), main.canvasParent);
    }

    public Node node => _panel.getTransform();

    public void close() => _panel.destroy();

    /// <summary>The return key went down.</summary>
    public void enter()
    {
        if (node.Exists()) _only?.Invoke();
    }

    public void text(string text, float y) => new UIText(text, 14, new(340, 30), new(0, y, 1), Middle, Middle, node);

    public UIInputField input(string title, string hint, float titleWidth, float width, float x, float y)
    {
        var field = new UIInputField(title, new(titleWidth, 30), new(width, 30), new(x, y, 1), Middle, Middle, node);
        field.setHint(hint);
        _typed = field.getInputFieldComponent();
        _typed.Ended = _ => { if (Keys.WentDown(Key.Return)) _first?.Invoke(); };
        return field;
    }

    /// <summary>A button that closes the panel, unless what it does finds a fault.</summary>
    public void button(string text, string hint, float x, float y, Func<bool> click)
    {
        Action press = () =>
        {
            if (click()) close();
            // What was refused can be typed anew at once.
            else if (_typed is not null) _typed.Focused = true;
        };
        var made = new UIButton(text, new(60, 30), new(x, y, 1), Middle, Middle, node);
        made.setHint(hint);
        made.addOnClickListener(press);
        _only = _first is null ? press : null;
        _first ??= press;
    }

    public void button(string text, string hint, float x, float y, Action? click = null) =>
        button(text, hint, x, y, () => { click?.Invoke(); return true; });
}

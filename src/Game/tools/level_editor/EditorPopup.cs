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
    private readonly List<Button> _buttons = [];
    private TextField? _typed;

    public EditorPopup(EditorMain main, float width, float height)
    {
        main.popup?.close();
        main.popup = this;
        _panel = new(new(width, height), new(300, 0, 1), main.canvasParent);
    }

    public Node node => _panel.getTransform();

    public void close() => _panel.destroy();

    /// <summary>The return key went down, and no text took it.</summary>
    public void enter()
    {
        if (_buttons is [{ Running: true } only]) only.Press();
    }

    public void text(string text, float y) => new UIText(text, 14, new(340, 30), new(0, y, 1), Middle, Middle, node);

    public UIInputField input(string title, string hint, float titleWidth, float width, float x, float y)
    {
        var field = new UIInputField(title, new(titleWidth, 30), new(width, 30), new(x, y, 1), Middle, Middle, node);
        field.setHint(hint);
        _typed = field.getInputFieldComponent();
        return field;
    }

    /// <summary>A button that closes the panel, unless what it does finds a fault.</summary>
    public void button(string text, string hint, float x, float y, Func<bool> click)
    {
        var made = new UIButton(text, new(60, 30), new(x, y, 1), Middle, Middle, node);
        made.setHint(hint);
        made.addOnClickListener(() =>
        {
            if (click()) close();
            // What was refused can be typed anew at once.
            else _typed?.Focused = true;
        });
        _buttons.Add(made.getTransform().Get<Button>()!);
        _typed?.Enter = _buttons[0];
    }

    public void button(string text, string hint, float x, float y, Action? click = null) =>
        button(text, hint, x, y, () => { click?.Invoke(); return true; });
}

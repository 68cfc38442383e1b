namespace ClientCore;

/// <summary>The line below the editor: at the left what the mouse rests on, at the right what was done or is wrong.</summary>
public sealed class EditorHints
{
    private static readonly Color Good = Color.Parse("E8EBF1"), Fault = Color.Parse("FFB35C");

    private readonly EditorMain _main;
    private readonly Label _hint, _message;

    public EditorHints(EditorMain main)
    {
        _main = main;
        Node line = main.canvasParent.Find("hints/line")!;
        _hint = line.Find("hint")!.Get<Label>()!;
        _message = line.Find("message")!.Get<Label>()!;
        _message.Fit = true;
        main.screen.HintChanged = _ => refresh();
        // A message is about what was done last.
        main.screen.Pressed = () => tell("");
    }

    /// <summary>Tells what was done.</summary>
    public void tell(string text) => (_message.Text, _message.Color) = (text, Good);

    /// <summary>Tells what could not be done, and why.</summary>
    public void warn(string text) => (_message.Text, _message.Color) = (text, Fault);

    /// <summary>Over the board, and beside everything, stands what a click on a cell does now.</summary>
    public void refresh() =>
        _hint.Text = _main.screen.Hint != ""
            ? _main.screen.Hint
            : _main.moduleManager.GetModule<EditorPieceManager>()?.toolHint() ?? "";
}

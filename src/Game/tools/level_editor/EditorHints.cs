namespace ClientCore;

/// <summary>The line below the editor: at the left what the mouse rests on, at the right what was done or is wrong.</summary>
public sealed class EditorHints
{
    private static readonly Color Good = Color.Parse("E8EBF1"), Fault = Color.Parse("FFB35C");

    private readonly EditorMain main;
    private readonly Label hint, message;

    public EditorHints(EditorMain main)
    {
        this.main = main;
        Node line = main.canvasParent.Find("hints/line")!;
        hint = line.Find("hint")!.Get<Label>()!;
        message = line.Find("message")!.Get<Label>()!;
        message.Fit = true;
        main.screen.HintChanged = _ => refresh();
        // A message is about what was done last.
        main.screen.Pressed = () => tell("");
    }

    /// <summary>Tells what was done.</summary>
    public void tell(string text) => (message.Text, message.Color) = (text, Good);

    /// <summary>Tells what could not be done, and why.</summary>
    public void warn(string text) => (message.Text, message.Color) = (text, Fault);

    /// <summary>Over the board, and beside everything, stands what a click on a cell does now.</summary>
    public void refresh() =>
        hint.Text = main.screen.Hint != ""
            ? main.screen.Hint
            : main.moduleManager.GetModule<EditorPieceManager>()?.toolHint() ?? "";
}

using ClientCore;

namespace AudioEditor;

/// <summary>An answer to a question: what its button says, what comes of it, and what it does.</summary>
public sealed record Answer(string Caption, string Hint, Action Do);

/// <summary>Asks before something gets lost: one or two things can be done, or nothing.</summary>
public sealed class AskPanel : Component
{
    private const int Most = 12;

    [Layout] public Label title = null!, text = null!;
    [Layout] public Button main = null!, other = null!;

    public void ask(string question, string why, Answer first, Answer? second = null)
    {
        (title.Text, text.Text) = (question, why);
        Offer(main, first);
        other.Node.Active = second != null;
        if (second != null) Offer(other, second);
        Node.Active = true;
    }

    /// <summary>Names in a row; of very many the first.</summary>
    public static string List(IReadOnlyCollection<string> names) =>
        string.Join(", ", names.Take(Most)) + (names.Count > Most ? $" and {names.Count - Most} more" : "");

    public void close() => Node.Active = false;

    private void Offer(Button button, Answer answer)
    {
        button.Node.GetBelow<Label>()!.Text = answer.Caption;
        ToolHint.Set(button.Node, answer.Hint);
        button.Clicked = () =>
        {
            close();
            answer.Do();
        };
    }
}

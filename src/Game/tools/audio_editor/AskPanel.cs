namespace AudioEditor;

/// <summary>Asks before something gets lost: one or two things can be done, or nothing.</summary>
public sealed class AskPanel : Component
{
    private const int Most = 12;

    [Layout] public Label title = null!, text = null!;
    [Layout] public Button main = null!, other = null!;

    public void ask(string question, string why, (string Caption, Action Do) first, (string Caption, Action Do)? second = null)
    {
        (title.Text, text.Text) = (question, why);
        Offer(main, first);
        other.Node.Active = second != null;
        if (second is { } more) Offer(other, more);
        Node.Active = true;
    }

    /// <summary>Names in a row; of very many the first.</summary>
    public static string List(IReadOnlyCollection<string> names) =>
        string.Join(", ", names.Take(Most)) + (names.Count > Most ? $" and {names.Count - Most} more" : "");

    public void close() => Node.Active = false;

    private void Offer(Button button, (string Caption, Action Do) answer)
    {
        button.Node.GetBelow<Label>()!.Text = answer.Caption;
        button.Clicked = () =>
        {
            close();
            answer.Do();
        };
    }
}

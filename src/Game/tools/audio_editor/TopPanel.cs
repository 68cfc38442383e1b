namespace AudioEditor;

/// <summary>The line in the bar that tells what was done or is wrong, until it is closed.</summary>
public sealed class TopPanel : Component
{
    [Layout] public Node m_Hint_Panel = null!;

    /// <summary>Shows a line, and beside it what it means in English.</summary>
    public void showHint(string str, string english) => showHint($"{str}\n{english}");

    public void showHint(string str)
    {
        showPanel();
        m_Hint_Panel.Active = true;
        m_Hint_Panel.Find("Text")!.Get<Label>()!.Text = str;
    }

    public void closeHint()
    {
        m_Hint_Panel.Active = false;
        closePanel();
    }

    public void showPanel() => Node.Active = true;

    public void closePanel() => Node.Active = false;
}

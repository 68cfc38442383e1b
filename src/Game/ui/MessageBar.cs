namespace ClientCore;

/// <summary>A text for a bar that runs over the screen a number of times.</summary>
public sealed class MessageBar : MessagePop
{
    public int m_Times = 1;

    public MessageBar() { }

    public MessageBar(string text) : base(text) { }

    public MessageBar(string text, int times) => (m_sText, m_Times) = (text, times);
}

namespace ClientCore;

/// <summary>Shows a tip beside the button that was pressed, one after the other, each for a second.</summary>
public sealed class TMessagePop : WObject, IUpdate
{
    private const float Seconds = 1;
    private static readonly Vector2 Margin = new(64, 30);

    private static TMessagePop? _instance;

    private readonly Queue<string> _messages = [];
    private bool _isShow;
    private double _saidAt;

    [Layout] public Label? m_Txt;

    static TMessagePop() => Singletons.OnReset(static () => _instance = null);

    public static TMessagePop? Singleton => _instance.Exists() ? _instance : _instance = WindowRoot.Make<TMessagePop>();

    /// <summary>
    /// Shows a tip in the middle of the screen at the height of a place in the world. Whoever taps anew reads at once what that
    /// has brought.
    /// </summary>
    public void Show(string msg, Vector3 pos)
    {
        Show();
        UICameraEffect.BringToFront(Node);
        Node.Position = new(0, pos.Y, 0);
        bool isAnswer = Pointer.DownAt > _saidAt;
        if (isAnswer) _messages.Clear();
        if (_isShow && !isAnswer) _messages.Enqueue(msg);
        else ShowNext(msg);
    }

    // On real time: tips pass also while the game is paused.
    public void Update()
    {
        if (!_isShow || Clock.RealTime < _saidAt + Seconds) return;
        if (_messages.TryDequeue(out string? next)) ShowNext(next);
        else SetActive(_isShow = false);
    }

    private void ShowNext(string msg)
    {
        _isShow = true;
        _saidAt = Clock.RealTime;
        if (m_Txt is null) return;
        m_Txt.Text = msg;
        Node.AddRect().Size = m_Txt.TextSize + Margin;
    }
}

namespace ClientCore;

/// <summary>Shows short texts that need no answer: each rises and goes by itself, several side by side.</summary>
public sealed class PMessagePop : WPanel
{
    private const int RefusedSound = 75;

    /// <summary>Somebody looks over the upper edge of most windows: a text in front of one stands so much lower.</summary>
    private const float BelowFaces = 130;

    /// <summary>So many letters are read before a text begins to fade; for more it waits, so many a second.</summary>
    private const float AtOnce = 25, LettersPerSecond = 20;

    // Everything else says why something cannot be done.
    private static readonly HashSet<TEXTINFO_TYPE> GoodNews =
    [
        TEXTINFO_TYPE.IS_BUY, TEXTINFO_TYPE.IS_COPY, TEXTINFO_TYPE.BIND_SUCCESS, TEXTINFO_TYPE.FRIEND_APPLY_SEND,
        TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED, TEXTINFO_TYPE.PICTURE_SAVED, TEXTINFO_TYPE.SAVED_AGAIN,
        TEXTINFO_TYPE.NOT_ENOUGH_COLLECT_TIME,
    ];

    private static PMessagePop? _instance;

    private readonly List<(MessagePop Message, Node Item, int Place)> _messages = [];
    private double _saidAt;

    /// <summary>One text: a tween on its root, and a label.</summary>
    [Layout] public Node? prefab;

    public static PMessagePop? Singleton => _instance.Exists() ? _instance : _instance = WindowRoot.Make<PMessagePop>();

    /// <summary>The texts on the screen, the newest first.</summary>
    public IEnumerable<MessagePop> Messages => _messages.Select(shown => shown.Message);

    public static void Show(string text) => Singleton?.Show(new MessagePop(text));

    /// <summary>Says in words of its own why something cannot be done.</summary>
    public static void Refuse(string text)
    {
        Knock();
        Show(text);
    }

    public static void ShowWith(TEXTINFO_TYPE sheet, params object[] values)
    {
        if (!GoodNews.Contains(sheet)) Knock();
        ShowWith(sheet.ToString(), values);
    }

    public static void ShowWith(string key, params object[] values) => Singleton?.Show(MessagePop.Of(key, values));

    public static void ShowWith(int id, params object[] values) => Singleton?.Show(MessagePop.Of(id, values));

    /// <summary>Makes this panel show what code without windows wants to say.</summary>
    public void InitDelegate() => DPMessagePop.Singleton.show = Show;

    public void Show(MessagePop message)
    {
        Show();
        UICameraEffect.BringToFront(Node);
        // A double click asks twice for the same text.
        bool isSaid = _messages is [var last, ..] && last.Message.m_sText == message.m_sText;
        if (isSaid && Pointer.DownAt > _saidAt && Pointer.HasTappedOnSince(_saidAt)) return;
        if (RPrefab.Instantiate(prefab, Node) is not { } item) return;
        _saidAt = Clock.RealTime;
        int place = 0;
        while (_messages.Exists(shown => shown.Place == place)) place++;
        _messages.Insert(0, (message, item, place));
        item.Active = true;
        if (item.GetBelow<Label>() is { } label) label.Text = message.m_sText;
        Play(item, place, Math.Max(0, message.m_sText.Length - AtOnce) / LettersPerSecond);
    }

    /// <summary>Takes away the text whose tween has just ended.</summary>
    public void OnFlinished()
    {
        if (WindowTween.Reporting?.Node is not { } item) return;
        _messages.RemoveAll(shown => shown.Item == item);
        item.Destroy();
    }

    private static void Knock() => ToolsFunctions.Guard(static () => AudioMain.Singleton.eventInit(RefusedSound));

    // The first tween ends the text. Texts that are shown together stand below one another.
    private void Play(Node item, int place, float longer)
    {
        List<WindowTween> tweens = item.GetAll<WindowTween>();
        if (tweens.Count > 0) tweens[0].Finished = OnFlinished;
        foreach (WindowTween tween in tweens)
        {
            if (tween is TweenAlpha) tween.Delay += longer;
            if (tween is TweenPosition rise)
            {
                rise.Duration += longer;
                float top = UICameraEffect.Singleton?.IsBulrEnable() == true ? BelowFaces : 0;
                Vector3 lower = new(0, top + place * (item.Rect?.Extent.Y ?? 0), 0);
                (rise.From, rise.To) = (rise.From - lower, rise.To - lower);
            }
            tween.Play();
        }
    }
}

namespace ClientCore;

/// <summary>
/// Tells of an achievement, where nobody speaks: a small ribbon comes in below the counters, in a level and in front of a
/// blurred screen or beside the neighbours over the lower edge, rests, and goes again. Touches go through.
/// </summary>
public sealed class PAchievementPop : WPanel
{
    private const int ArrivalSound = 260, LeavingSound = 261;
    private const float Rest = 2.5f, Distance = 56, BelowCounters = 442, OverTools = -524, Outside = 620;

    private static readonly DrawOrder AboveWindows = DrawOrder.UI(100);

    private static readonly List<(string Name, string Deed)> Waiting = [];

    private static PAchievementPop? _instance;

    private readonly List<Node?> _places = [];

    /// <summary>One notice: a tween on its root, and two labels, for the name and for what was done.</summary>
    [Layout] public Node? prefab;

    public static PAchievementPop? Singleton => _instance.Exists() ? _instance : Create();

    public static PAchievementPop? Create() => _instance = WindowRoot.Make<PAchievementPop>();

    static PAchievementPop() => Singletons.OnReset(static () =>
    {
        _instance = null;
        Waiting.Clear();
    });

    /// <summary>A second one would lie on a large board: it waits for the map.</summary>
    private bool IsToolRowFull => _places.Exists(static place => place.Exists());

    private static bool IsBelow => GameWindow.Current is not null || UICameraEffect.Singleton is { IsLeaving: false }
        || UIManager.Singleton.GetWindow<GameHomeland>(UIWindowType.UI_HOMELAND)
            is { m_CurFriendPanelType: FRIEND_PANEL_SHOW_TYPE.OPEN };

    /// <summary>
    /// Shows a notice. Beside the stars of a won level, on the button of a lost one, where five more steps may be offered in a
    /// moment, or over the tools while the lion speaks about one, it would be in the way, and waits for the map.
    /// </summary>
    public static void AddNewAchieve(string text, string deed = "")
    {
        if (GameWindow.Current is { } level && (level.IsOver || level.IsTeaching || Singleton is { IsToolRowFull: true }
            || GridManager.Instance().targetManager.getStep() == 0
            || UIManager.Singleton.GetWindowActive(UIWindowType.UI_GAMEOVER_LOSE)))
            Waiting.Add((text, deed));
        else Singleton?.Show(text, deed);
    }

    /// <summary>The player is back on a map.</summary>
    public static void ShowWaiting()
    {
        foreach ((string text, string deed) in Waiting) Singleton?.Show(text, deed);
        Waiting.Clear();
    }

    /// <summary>Shows one notice; several at the same time stand in a column.</summary>
    public void Show(string message, string deed = "")
    {
        Show();
        UICameraEffect.BringToFront(Node);
        Node.Order = AboveWindows;
        if (RPrefab.Instantiate(prefab, Node) is not { } item) return;
        item.Active = true;
        foreach ((Label label, string text) in item.GetAll<Label>().Zip([message, deed])) label.Text = text;
        AudioMain.Singleton.eventInit(ArrivalSound);
        Tween.Delay(Node, Rest, static () => AudioMain.Singleton.eventInit(LeavingSound));
        if (item.GetBelow<TweenPosition>() is { } tween) Play(tween, item);
    }

    private void Play(TweenPosition tween, Node item)
    {
        int place = _places.FindIndex(static other => !other.Exists());
        if (place < 0) _places.Add(item);
        else _places[place] = item;
        place = _places.IndexOf(item);
        put();
        // A window may open for the same reason: a new friend has his name below the counters.
        Tween.Delay(item, 0, put);
        tween.Finished = () =>
        {
            tween.Finished = item.Destroy;
            tween.Play(forward: false);
        };
        tween.Play();

        void put()
        {
            tween.From = new(0, IsBelow ? -Outside : Outside, 0);
            tween.To = new(0, IsBelow ? OverTools + Distance * place : BelowCounters - Distance * place, 0);
        }
    }
}

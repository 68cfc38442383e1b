namespace ClientCore;

/// <summary>Tells of an achievement during play: a ribbon comes down below the counters, rests, and goes up again.</summary>
public sealed class PAchievementPop : WPanel
{
    private const int ArrivalSound = 260, LeavingSound = 261;
    private const float Rest = 2.5f, Distance = 104;
    private static readonly DrawOrder AboveWindows = DrawOrder.UI(100);

    private static readonly List<string> waiting = [];

    private static PAchievementPop? mInstance;

    private readonly List<Node?> places = [];

    /// <summary>One notice: a tween on its root, and a label.</summary>
    [Layout] public Node? prefab;

    public static PAchievementPop? Singleton => mInstance.Exists() ? mInstance : Create();

    public static PAchievementPop? Create() => mInstance = WindowRoot.Make<PAchievementPop>();

    static PAchievementPop() => Singletons.OnReset(static () =>
    {
        mInstance = null;
        waiting.Clear();
    });

    /// <summary>Shows a notice; beside the stars of a won level it would be in the way, and waits for the map.</summary>
    public static void AddNewAchieve(string text)
    {
        if (GameWindow.Current is { IsOver: true }) waiting.Add(text);
        else Singleton?.Show(text);
    }

    /// <summary>The player is back on the map.</summary>
    public static void ShowWaiting()
    {
        foreach (string text in waiting) Singleton?.Show(text);
        waiting.Clear();
    }

    /// <summary>Shows one notice; several at the same time stand below one another.</summary>
    public void Show(string message)
    {
        Show();
        UICameraEffect.BringToFront(Node);
        Node.Order = AboveWindows;
        if (RPrefab.Instantiate(prefab, Node) is not { } item) return;
        item.Active = true;
        if (item.GetBelow<Label>() is { } label) label.Text = message;
        AudioMain.Singleton.eventInit(ArrivalSound);
        Tween.Delay(Node, Rest, static () => AudioMain.Singleton.eventInit(LeavingSound));
        if (item.GetBelow<TweenPosition>() is { } tween) Play(tween, item);
    }

    private void Play(TweenPosition tween, Node item)
    {
        int place = places.FindIndex(static other => !other.Exists());
        if (place < 0) places.Add(item);
        else places[place] = item;
        tween.To -= new Vector3(0, Distance * places.IndexOf(item), 0);
        tween.Finished = () =>
        {
            tween.Finished = item.Destroy;
            tween.Play(forward: false);
        };
        tween.Play();
    }
}

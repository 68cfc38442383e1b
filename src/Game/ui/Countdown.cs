namespace ClientCore;

/// <summary>A label that counts down to a time of the server, as 25:01:01, and before the last two days as 3 d 14 h.</summary>
public sealed class Countdown : Component, IUpdate
{
    private const int Hour = 3600, Day = 24 * Hour;

    private Label label = null!;
    private Action? ended;
    private string text = "";
    private int until, shown = -1;

    public int Left => Math.Max(0, until - SystemTime.Singleton.ServerTimeSecond);

    /// <summary>Begins to count on a label.</summary>
    /// <param name="until">The second of the server's time at which it ends.</param>
    /// <param name="ended">Runs once when it has ended; also at once, when that time is over.</param>
    /// <param name="text">What stands round the time, with %1 in its place.</param>
    public static Countdown Begin(Label label, int until, Action? ended = null, string text = "%1")
    {
        Countdown countdown = label.Node.GetOrAdd<Countdown>();
        (countdown.label, countdown.until, countdown.ended, countdown.text, countdown.shown) = (label, until, ended, text, -1);
        countdown.Update();
        return countdown;
    }

    public void Update()
    {
        if (Left == shown) return;
        shown = Left;
        label.Text = text.Replace("%1", Written(shown));
        if (shown > 0) return;
        (Action? last, ended) = (ended, null);
        last?.Invoke();
    }

    private static string Written(int seconds) => seconds < 2 * Day
        ? SystemTime.GetTimeFormat(seconds)
        : TDictionary.SGetString(TEXTINFO_TYPE.TIME_LONG, [seconds / Day, seconds % Day / Hour]);
}

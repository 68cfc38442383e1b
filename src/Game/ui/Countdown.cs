namespace ClientCore;

/// <summary>A label that counts down to a time of the server, as 25:01:01, and before the last two days as 3 d 14 h.</summary>
public sealed class Countdown : Component, IUpdate
{
    private const int Hour = 3600, Day = 24 * Hour;

    private Label _label = null!;
    private Action? _ended;
    private string _text = "";
    private int _until, _shown = -1;

    public int Left => Math.Max(0, _until - SystemTime.Singleton.ServerTimeSecond);

    /// <summary>Begins to count on a label.</summary>
    /// <param name="until">The second of the server's time at which it ends.</param>
    /// <param name="ended">Runs once when it has ended; also at once, when that time is over.</param>
    /// <param name="text">What stands round the time, with %1 in its place.</param>
    public static Countdown Begin(Label label, int until, Action? ended = null, string text = "%1")
    {
        Countdown countdown = label.Node.GetOrAdd<Countdown>();
        (countdown._label, countdown._until, countdown._ended) = (label, until, ended);
        (countdown._text, countdown._shown) = (text, -1);
        countdown.Update();
        return countdown;
    }

    public void Update()
    {
        if (Left == _shown) return;
        _shown = Left;
        _label.Text = _text.Replace("%1", Written(_shown));
        if (_shown > 0) return;
        (Action? last, _ended) = (_ended, null);
        last?.Invoke();
    }

    private static string Written(int seconds) => seconds < 2 * Day
        ? SystemTime.GetTimeFormat(seconds)
        : TDictionary.SGetString(TEXTINFO_TYPE.TIME_LONG, [seconds / Day, seconds % Day / Hour]);
}

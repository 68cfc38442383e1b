namespace Host;

/// <summary>The keys that the game knows, with the numbers that the window gives them.</summary>
public enum Key
{
    A = 4, C = 6, V = 25, X = 27, Y = 28, Z = 29,
    Return = 40, Escape = 41, Backspace = 42, Tab = 43, Space = 44,
    F5 = 62, F6 = 63, F7 = 64,
    Home = 74, Delete = 76, End = 77, Right = 79, Left = 80, Down = 81, Up = 82,
}

/// <summary>What the keyboard did in this update.</summary>
public static class Keys
{
    private static readonly List<Stroke> Queue = [];
    private static readonly List<Stroke> Now = [];

    /// <summary>Somebody waits for text: a window shows its input line or keyboard.</summary>
    public static bool Typing { get; set; }

    /// <summary>The text that was last cut or copied, in this program or another.</summary>
    public static string Clipboard
    {
        get => ReadClipboard is { } read ? read() : field;
        set
        {
            field = value;
            WriteClipboard?.Invoke(value);
        }
    } = "";

    internal static Func<string>? ReadClipboard { get; set; }
    internal static Action<string>? WriteClipboard { get; set; }

    /// <summary>A key that went down (held ones repeat), or text that was typed.</summary>
    public readonly record struct Stroke(Key Key, bool Control = false, bool Shift = false, string Text = "");

    public static IReadOnlyList<Stroke> Strokes => Now;

    public static bool WentDown(Key key)
    {
        foreach (Stroke stroke in Now)
            if (stroke.Key == key) return true;
        return false;
    }

    /// <summary>The key that leads back went down: Escape.</summary>
    public static bool Back => WentDown(Key.Escape);

    public static void Down(Key key, bool control = false, bool shift = false) => Queue.Add(new Stroke(key, control, shift));
    public static void Type(string text) => Queue.Add(new Stroke(0, Text: text));

    internal static void Deliver()
    {
        Now.Clear();
        Now.AddRange(Queue);
        Queue.Clear();
    }
}

/*
 * Turns the command line into one object. Read looks each option up in the table Known, whose row
 * says whether a value follows and which property takes it; Text builds the help from the same
 * rows, so a new option needs a row and somewhere to keep its value. The small parsers at the end
 * throw when a value does not fit, and Read turns that into a message that names the option.
 */
using System.Globalization;

namespace App;

/// <summary>What the command line asks for.</summary>
public sealed class Options
{
    /// <summary>
    /// An empty Value marks an option that stands alone; Read then takes no further argument for
    /// it. Given twice, an option overwrites its earlier value, except --give, which adds to the
    /// list.
    /// </summary>
    private static readonly (string Name, string Value, string Help, Action<Options, string> Take)[] Known =
    [
        ("--profile", "DIR", "keep the player's data in DIR", (o, text) => o.Profile = text),
        ("--scene", "NAME", "start as always, then enter this scene", (o, text) => o.Scene = text),
        ("--level", "N", "start as always, then enter level N", (o, text) => o.Level = Number(text)),
        ("--edit", "WHAT", "open an editor, as ./edit does: levels, a level by its name, map, sounds",
            (o, text) => o.Edit = text),
        ("--seed", "N", "let chance begin with N: the same board every time", (o, text) => o.Seed = Number(text)),
        ("--replay", "FILE", "play the last level of a record again: log/Record.log in the profile of whoever played it",
            (o, text) => o.Replay = text),
        ("--speed", "X", "run X times as fast", (o, text) => o.Speed = Positive(text)),
        ("--give", "ITEM=COUNT", "put items, by their number, into the bag; may be repeated",
            (o, text) => o.Gifts.Add(Pair(text, '='))),
        ("--link", "KIND=ID", "come through the link of neighbour ID: 0=ID asks to be friends, 1=ID says who brought you",
            (o, text) => o.Link = Pair(text, '=')),
        ("--show", "NAME", "show a window with example data, or one template, picture, figure or effect alone",
            (o, text) => o.Show = text),
        ("--size", "WxH", "open a window of this size", (o, text) => o._size = Pair(text, 'x')),
        ("--shot", "FILE", "save a picture of the window, then end", (o, text) => o.Shot = text),
        ("--after", "SECONDS", "when to take it (1)", (o, text) => o.After = Fraction(text)),
        ("--bench", "", "measure the game instead of playing it", (o, _) => o.Bench = true),
        ("--timing", "", "print how long the start took and what waiting costs, then end", (o, _) => o.Timing = true),
        ("--log", "", "print everything that is logged", (o, _) => o.Log = true),
        ("--help", "", "print this list", (o, _) => o.Help = true),
    ];

    /// <summary>
    /// Null until --size is read; as long as it is, Size falls back to a default that depends on
    /// Edit.
    /// </summary>
    private (int Width, int Height)? _size;

    public string? Profile { get; private set; }
    public string? Scene { get; private set; }
    public int? Level { get; private set; }
    public string? Edit { get; private set; }
    public int? Seed { get; private set; }
    public string? Replay { get; private set; }
    public float Speed { get; private set; } = 1;
    public List<(int Item, int Count)> Gifts { get; } = [];
    public (int Kind, int Id)? Link { get; private set; }
    public string? Show { get; private set; }
    public (int Width, int Height) Size => _size ?? (Edit is null ? (640, 1136) : (1400, 860));

    /// <summary>Whether the window may open in another size, to suit the screen.</summary>
    public bool Adapts => _size is null && !Bench;

    /// <summary>What is shown or measured with example data, or was played by others, is no part of the player's own game.</summary>
    public bool IsTrial => Show is not null || Replay is not null || Bench || Timing;

    public string? Shot { get; private set; }
    public double After { get; private set; } = 1;
    public bool Bench { get; private set; }
    public bool Timing { get; private set; }
    public bool Log { get; private set; }
    public bool Help { get; private set; }

    public static string Text =>
        string.Join('\n', Known.Select(static option => $"  {option.Name + " " + option.Value,-20} {option.Help}"));

    /// <summary>Reads the arguments; raises a <see cref="FormatException"/> that says what is wrong.</summary>
    public static Options Read(string[] arguments)
    {
        var options = new Options();
        for (int i = 0; i < arguments.Length; i++)
        {
            // The rows are tuples, so an argument that matches none gives a default one, whose
            // Name is null. The comparison is exact: --Level is unknown.
            var known = Known.FirstOrDefault(option => option.Name == arguments[i]);
            if (known.Name is null) throw new FormatException($"There is no option {arguments[i]}.");
            // Moves i on to the value, but only for an option that takes one. With --level as the
            // last argument i reaches the length, and the message is "--level needs N." Whatever
            // follows is taken as the value, even the name of another option.
            if (known.Value != "" && ++i == arguments.Length) throw new FormatException($"{known.Name} needs {known.Value}.");
            try { known.Take(options, known.Value == "" ? "" : arguments[i]); }
            catch (Exception e) when (e is FormatException or OverflowException)
            {
                // A number too large for an int gets the same message as bad text: "--level needs
                // N, not 9999999999." By now i stands on the value.
                throw new FormatException($"{known.Name} needs {known.Value}, not {arguments[i]}.");
            }
        }
        return options;
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Refuses zero, negative numbers, NaN, which is not above 0, and infinity, which is also what
    /// 1e99 becomes as a float.
    /// </summary>
    private static float Positive(string text) =>
        Fraction(text) is > 0 and < float.PositiveInfinity and var number ? number : throw new FormatException();

    // Without the style a comma would separate thousands: 0,5 would be 5.
    private static float Fraction(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>
    /// Needs exactly one separator: 640x480 gives (640, 480), while 1=2=3 splits into three parts
    /// and throws. In 5= the second part is empty, and Number throws.
    /// </summary>
    private static (int, int) Pair(string text, char between) =>
        text.Split(between) is [var first, var second] ? (Number(first), Number(second)) : throw new FormatException();
}

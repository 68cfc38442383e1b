using System.Globalization;

namespace ContentBuilder.Sounds;

/// <summary>A way to make sound, and its numbers. Each part of a recipe may change some of them.</summary>
public sealed class Instrument(string name, string source, SortedDictionary<string, string> values)
{
    /// <summary>What makes sound; all instruments are one of these with other numbers.</summary>
    public static readonly string[] Sources = ["struck", "plucked", "blown", "sung", "noise"];

    private const string ForAll = "gain=0 pan=0 wide=0 room=.2 note=C5 tune=0 release=0";
    private const string ForHits = "modes=1/0/1 fall=.8 mallet=1500 knock=-60 body= pick=.2 loss=.02";
    private const string ForHeld =
        "attack=.004 decay=0 bend=0 harm=0 vowel= breath=-60 vibrato=0 band=1000 width=1 flutter=0";
    private const string ForParts = "vel=.8 at=0 step=.1 low=G3 strum=0 from=1 cloud=1 over=.2 spread=12";

    /// <summary>Every value there is, with what it is when nobody gives one.</summary>
    private static readonly Dictionary<string, string> Defaults =
        $"{ForAll} {ForHits} {ForHeld} {ForParts}".Split(' ').Select(v => v.Split('=')).ToDictionary(v => v[0], v => v[1]);

    public string Name => name;
    public string Source => source;
    public double this[string value] => Number(Text(value));

    /// <summary>Everything that decides how it sounds.</summary>
    public override string ToString() => $"{name} {source} {string.Join(' ', values.Select(v => $"{v.Key}={v.Value}"))}";

    /// <summary>The same instrument with some values changed. A gain adds to the one it has.</summary>
    public Instrument With(string newName, IEnumerable<string> changes)
    {
        var changed = new SortedDictionary<string, string>(values);
        foreach (string change in changes)
        {
            string[] pair = change.Split('=');
            if (pair.Length != 2 || !Defaults.ContainsKey(pair[0]))
                throw new FormatException($"'{change}' is not name=value, or no instrument has such a value");
            if (pair[0] is not ("note" or "low" or "vowel"))
                foreach (string number in pair[1].Split(['>', ',', '/'], StringSplitOptions.RemoveEmptyEntries)) Number(number);
            changed[pair[0]] = pair[0] != "gain" ? pair[1]
                : (this["gain"] + Number(pair[1])).ToString(CultureInfo.InvariantCulture);
        }
        return new Instrument(newName, source, changed);
    }

    public string Text(string value) => values.GetValueOrDefault(value, Defaults[value]);

    /// <summary>"a>b>c": a value that moves over the note.</summary>
    public double[] Curve(string value) => [.. Text(value).Split('>').Select(Number)];

    /// <summary>"ratio/dB/seconds,...": a list of partials or resonances.</summary>
    public double[][] Table(string value) =>
        [.. Text(value).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(row => row.Split('/').Select(Number).ToArray())];

    public static double Number(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) ? number
            : throw new FormatException($"'{text}' is not a number");

    /// <summary>Where a curve stands when the share x of the note has passed; it has no corners.</summary>
    public static double At(double[] curve, double x)
    {
        double place = Math.Clamp(x, 0, 1) * (curve.Length - 1);
        int left = (int)place, right = Math.Min(left + 1, curve.Length - 1);
        double share = place - left;
        return curve[left] + (curve[right] - curve[left]) * share * share * (3 - 2 * share);
    }
}

using static Host.LayoutValues;

namespace Host;

/// <summary>A value at a time. A sharp key is a bounce: full speed in and out.</summary>
public readonly record struct CurveKey(float Time, float Value, bool Sharp);

/// <summary>A value that changes smoothly from key to key: level at every top and bottom, never overshooting.</summary>
public sealed class Curve(CurveKey[] keys)
{
    /// <summary>Reads "time:value time:value' ..."; the stroke marks a sharp key.</summary>
    public static Curve Parse(IEnumerable<string> words) => new([.. words.Select(word =>
    {
        string[] parts = word.TrimEnd('\'').Split(':');
        return new CurveKey(Number(parts[0]), Number(parts[1]), word.EndsWith('\''));
    })]);

    /// <summary>The value at a time; in a loop of that length the end leads smoothly to the start.</summary>
    public float At(float time, float length, bool loop)
    {
        int last = keys.Length - 1;
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[last].Time) return keys[last].Value;

        int i = 0;
        while (time >= keys[i + 1].Time) i++;
        CurveKey a = keys[i], b = keys[i + 1];
        float span = b.Time - a.Time, straight = (b.Value - a.Value) / span, u = (time - a.Time) / span;
        bool wraps = loop && keys[0].Time == 0 && keys[last].Time == length && keys[0].Value == keys[last].Value;
        float leave = Slope(i, length, wraps), arrive = Slope(i + 1, length, wraps);
        if (a.Sharp && b.Sharp) leave = arrive = straight;
        else if (a.Sharp) leave = 2 * straight - arrive;
        else if (b.Sharp) arrive = 2 * straight - leave;

        float u2 = u * u, u3 = u2 * u;
        return (2 * u3 - 3 * u2 + 1) * a.Value + (u3 - 2 * u2 + u) * span * leave
            + (3 * u2 - 2 * u3) * b.Value + (u3 - u2) * span * arrive;
    }

    // The harmonic mean of the slopes on both sides; 0 where they differ in sign, so nothing overshoots.
    private float Slope(int i, float length, bool wraps)
    {
        bool end = i == 0 || i == keys.Length - 1;
        if (keys[i].Sharp || end && !wraps) return 0;
        CurveKey before = end ? keys[^2] : keys[i - 1], after = end ? keys[1] : keys[i + 1];
        float into = (keys[i].Value - before.Value) / ((end ? length : keys[i].Time) - before.Time);
        float from = (after.Value - keys[i].Value) / (after.Time - (end ? 0 : keys[i].Time));
        return into * from <= 0 ? 0 : 2 * into * from / (into + from);
    }
}

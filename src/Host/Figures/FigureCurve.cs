namespace Host;

/// <summary>A value at a time. A sharp key is a bounce: full speed in and out.</summary>
public readonly record struct FigureKey(float Time, float Value, bool Sharp);

/// <summary>How one channel of one bone moves: smooth, level at every top and bottom, never overshooting.</summary>
public sealed class FigureCurve(int channel, FigureKey[] keys)
{
    /// <summary>Bone and kind of change as one number, see <see cref="Rig.Channel"/>.</summary>
    public int Channel => channel;

    // A copy of another curve plays the same keys with a factor and a delay.
    private readonly float _factor = 1, _delay;

    public FigureCurve(int channel, FigureCurve source, float factor, float delay) : this(channel, source.Keys)
    {
        _factor = factor * source._factor;
        _delay = delay + source._delay;
    }

    private FigureKey[] Keys { get; } = keys;

    public float At(float time, float length, bool loop)
    {
        time -= _delay;
        if (loop && _delay != 0) time = (time % length + length) % length;
        FigureKey[] keys = Keys;
        int last = keys.Length - 1;
        if (time <= keys[0].Time) return keys[0].Value * _factor;
        if (time >= keys[last].Time) return keys[last].Value * _factor;

        int i = 0;
        while (time >= keys[i + 1].Time) i++;
        FigureKey a = keys[i], b = keys[i + 1];
        float span = b.Time - a.Time, straight = (b.Value - a.Value) / span, u = (time - a.Time) / span;
        bool wraps = loop && keys[0].Time == 0 && keys[last].Time == length && keys[0].Value == keys[last].Value;
        float leave = Slope(i, length, wraps), arrive = Slope(i + 1, length, wraps);
        if (a.Sharp && b.Sharp) leave = arrive = straight;
        else if (a.Sharp) leave = 2 * straight - arrive;
        else if (b.Sharp) arrive = 2 * straight - leave;

        float u2 = u * u, u3 = u2 * u;
        float value = (2 * u3 - 3 * u2 + 1) * a.Value + (u3 - 2 * u2 + u) * span * leave
            + (3 * u2 - 2 * u3) * b.Value + (u3 - u2) * span * arrive;
        return value * _factor;
    }

    // The harmonic mean of the slopes on both sides; 0 where they differ in sign, so nothing overshoots.
    private float Slope(int i, float length, bool wraps)
    {
        FigureKey[] keys = Keys;
        bool end = i == 0 || i == keys.Length - 1;
        if (keys[i].Sharp || end && !wraps) return 0;
        FigureKey before = end ? keys[^2] : keys[i - 1], after = end ? keys[1] : keys[i + 1];
        float into = (keys[i].Value - before.Value) / ((end ? length : keys[i].Time) - before.Time);
        float from = (after.Value - keys[i].Value) / (after.Time - (end ? 0 : keys[i].Time));
        return into * from <= 0 ? 0 : 2 * into * from / (into + from);
    }
}

/// <summary>A slot, or a named set of slots, shows another picture from a time on.</summary>
public readonly record struct FigureChange(string Slots, float Time, string Picture);

/// <summary>One animation: its length, what moves and which pictures change.</summary>
public sealed class FigureMotion(string name, float length, bool scattered)
{
    public string Name => name;
    public float Length => length;

    /// <summary>Figures that play it start at different points, so that a row of them never moves as one.</summary>
    public bool Scattered => scattered;

    public List<FigureCurve> Curves { get; init; } = [];
    public List<FigureChange> Changes { get; init; } = [];

    /// <summary>The same animation under another name.</summary>
    public FigureMotion As(string other) => new(other, length, scattered) { Curves = Curves, Changes = Changes };

    /// <summary>Several animations at once, such as a cheer and a tired posture; the first gives the length.</summary>
    public static FigureMotion Mix(string name, IEnumerable<FigureMotion> motions)
    {
        FigureMotion[] all = [.. motions];
        return new FigureMotion(name, all[0].Length, all[0].Scattered)
        {
            Curves = [.. all.SelectMany(motion => motion.Curves)],
            Changes = [.. all.SelectMany(motion => motion.Changes)],
        };
    }
}

namespace Host;

/// <summary>How one channel of one bone moves: a curve, with a factor and a delay when it copies another channel.</summary>
public readonly record struct FigureCurve(int Channel, Curve Curve, float Factor = 1, float Delay = 0)
{
    public float At(float time, float length, bool loop)
    {
        time -= Delay;
        if (loop && Delay != 0) time = (time % length + length) % length;
        return Curve.At(time, length, loop) * Factor;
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

/*
 * Turns a short text into matching arrays of times and values, which At reads by linear
 * interpolation. Nothing changes them after construction.
 */
using static Host.LayoutValues;

namespace Host;

/// <summary>How a value changes over a time: points with straight lines between them, such as "0:0 .2:1 1:0".</summary>
public sealed class Course
{
    private readonly float[] _times, _values;

    private Course(float[] times, float[] values) => (_times, _values) = (times, values);

    public static Course Constant(float value) => new([0], [value]);

    /// <summary>Reads "time:value time:value ..." with rising times, or one number.</summary>
    public static Course Parse(string text)
    {
        if (!text.Contains(':')) return Constant(Number(text));
        string[] points = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        float[] times = [.. points.Select(point => Number(point.Split(':')[0]))],
            values = [.. points.Select(point => Number(point.Split(':')[^1]))];
        // At walks forward to the first time not yet passed, so the times have to rise for it to
        // find the right stretch.
        for (int i = 1; i < times.Length; i++)
            if (times[i] <= times[i - 1]) throw new FormatException($"time {times[i]} does not come after {times[i - 1]}");
        return new Course(times, values);
    }

    public float At(float time)
    {
        // Outside the points the nearest end value holds; a constant, with its single point, ends
        // here too.
        int last = _times.Length - 1;
        if (time <= _times[0]) return _values[0];
        if (time >= _times[last]) return _values[last];
        // With "0:0 .2:1 1:0", time 0.6 stops at i = 2, halfway from 1 to 0, which gives 0.5.
        int i = 1;
        while (time > _times[i]) i++;
        return float.Lerp(_values[i - 1], _values[i], (time - _times[i - 1]) / (_times[i] - _times[i - 1]));
    }
}

using System.Globalization;
using System.Text;
using SkiaSharp;

namespace ContentBuilder.Figures;

/// <summary>A point of a drawn line; a corner breaks the round course through the others.</summary>
public readonly record struct Knot(double X, double Y, bool Corner);

/// <summary>Turns a few points into round curves and brush strokes.</summary>
public static class Outline
{
    /// <summary>Reads "x,y x,y! ...". With an axis the points are the right half, and the left half mirrors them.</summary>
    public static List<Knot> Parse(string points, double? axis)
    {
        List<Knot> knots = [];
        foreach (string point in points.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            string[] at = point.TrimEnd('!').Split(',');
            if (at.Length != 2) throw new FormatException($"\"{point}\" is no point");
            knots.Add(new Knot(Number(at[0]), Number(at[1]), point.EndsWith('!')));
        }
        if (axis is not { } x) return knots;
        for (int i = knots.Count - 1; i >= 0; i--)
            if (Math.Abs(knots[i].X - x) > .01) knots.Add(knots[i] with { X = 2 * x - knots[i].X });
        return knots;
    }

    /// <summary>
    /// A path through the points. Each smooth one takes the direction of the circle through it and its neighbours.
    /// </summary>
    public static string Path(List<Knot> knots, bool closed, SKMatrix matrix)
    {
        int count = knots.Count;
        Vector[] at = [.. knots.Select(k => matrix.MapPoint((float)k.X, (float)k.Y)).Select(p => new Vector(p.X, p.Y))];
        var way = new Vector[count];
        for (int i = 0; i < count; i++)
        {
            if (knots[i].Corner || !closed && (i == 0 || i == count - 1)) continue;
            Vector into = at[i] - at[(i + count - 1) % count], from = at[(i + 1) % count] - at[i];
            way[i] = (into * (1 / into.Square) + from * (1 / from.Square)).Unit;
        }

        var path = new StringBuilder($"M{Text(at[0].X)} {Text(at[0].Y)}");
        for (int i = 0; i < (closed ? count : count - 1); i++)
        {
            int next = (i + 1) % count;
            Vector a = at[i], b = at[next], leave = way[i], arrive = way[next], chord = (b - a).Unit;
            if (leave == default && arrive == default)
            {
                path.Append($"L{Text(b.X)} {Text(b.Y)}");
                continue;
            }
            if (leave == default) leave = arrive.MirroredAt(chord);     // a corner mirrors the other end: an arc
            if (arrive == default) arrive = leave.MirroredAt(chord);
            double turn = Math.Acos(Math.Clamp(leave.Dot(arrive), -1, 1));
            double handle = (b - a).Length / (3 * Math.Pow(Math.Cos(turn / 4), 2));
            Vector first = a + leave * handle, second = b - arrive * handle;
            path.Append($"C{Text(first.X)} {Text(first.Y)} {Text(second.X)} {Text(second.Y)} {Text(b.X)} {Text(b.Y)}");
        }
        return closed ? path.Append('Z').ToString() : path.ToString();
    }

    /// <summary>
    /// A stroke through the points, thick in the middle; <paramref name="end"/> is the part of the width left at its ends.
    /// </summary>
    public static string Brush(List<Knot> knots, double width, double end)
    {
        using SKPath path = SKPath.ParseSvgPathData(Path(knots, false, SKMatrix.Identity));
        using var measure = new SKPathMeasure(path, false, 4);
        int steps = Math.Max(8, (int)(measure.Length / 2));
        List<string> left = [], right = [];
        for (int i = 0; i <= steps; i++)
        {
            double along = (double)i / steps;
            measure.GetPositionAndTangent((float)(measure.Length * along), out SKPoint at, out SKPoint way);
            double radius = width / 2 * (end + (1 - end) * Math.Pow(Math.Sin(Math.PI * along), .7));
            left.Add($"{Text(at.X - way.Y * radius)} {Text(at.Y + way.X * radius)}");
            right.Add($"{Text(at.X + way.Y * radius)} {Text(at.Y - way.X * radius)}");
        }
        right.Reverse();
        string tip = Text(width / 2 * end), cap = $"A{tip} {tip} 0 0 0 ";
        return $"M{string.Join('L', left)}{cap}{string.Join('L', right)}{cap}{left[0]}Z";
    }

    /// <summary>Reads "x,y".</summary>
    public static SKPoint Point(string text) => new((float)Number(text.Split(',')[0]), (float)Number(text.Split(',')[1]));

    public static double Number(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static string Text(double value, int digits = 2) =>
        Math.Round(value, digits).ToString(CultureInfo.InvariantCulture);

    private readonly record struct Vector(double X, double Y)
    {
        public double Square => X * X + Y * Y + 1e-9;
        public double Length => Math.Sqrt(Square);
        public Vector Unit => this * (1 / Length);
        public double Dot(Vector b) => X * b.X + Y * b.Y;
        public Vector MirroredAt(Vector line) => line * (2 * Dot(line)) - this;
        public static Vector operator +(Vector a, Vector b) => new(a.X + b.X, a.Y + b.Y);
        public static Vector operator -(Vector a, Vector b) => new(a.X - b.X, a.Y - b.Y);
        public static Vector operator *(Vector a, double by) => new(a.X * by, a.Y * by);
    }
}

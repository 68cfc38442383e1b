using System.Numerics;

namespace Host;

public sealed partial class Painter
{
    // A triangle or rectangle gains at most one corner for each of the four sides.
    private const int MostCorners = 8;

    /// <summary>Draws what lies within <see cref="Clip"/> of a polygon without dents; its corners are in design units.</summary>
    private void Polygon(Texture texture, ReadOnlySpan<Vertex> corners)
    {
        Vector2 min = corners[0].Place, max = min;
        foreach (ref readonly Vertex corner in corners[1..])
        {
            min = Vector2.Min(min, corner.Place);
            max = Vector2.Max(max, corner.Place);
        }
        var bounds = new Bounds(min, max);
        if (!Clip.Meets(bounds)) return;
        if (Clip.Holds(bounds)) { Add(texture, corners, bounds); return; }

        Span<Vertex> a = stackalloc Vertex[MostCorners], b = stackalloc Vertex[MostCorners];
        int count = Cut(corners, a, new Vector3(1, 0, -Clip.Min.X));
        count = Cut(a[..count], b, new Vector3(-1, 0, Clip.Max.X));
        count = Cut(b[..count], a, new Vector3(0, 1, -Clip.Min.Y));
        count = Cut(a[..count], b, new Vector3(0, -1, Clip.Max.Y));
        if (count > 2) Add(texture, b[..count], bounds.Within(Clip));
    }

    /// <summary>Keeps what lies on the inner side of a line (x and y of its normal, and its distance).</summary>
    private static int Cut(ReadOnlySpan<Vertex> from, Span<Vertex> to, Vector3 line)
    {
        int count = 0;
        for (int i = 0; i < from.Length; i++)
        {
            ref readonly Vertex here = ref from[i], next = ref from[i + 1 == from.Length ? 0 : i + 1];
            float inside = Side(here.Place, line), nextInside = Side(next.Place, line);
            if (inside >= 0) to[count++] = here;
            if (inside > 0 && nextInside < 0 || inside < 0 && nextInside > 0)
                to[count++] = here.Towards(next, inside / (inside - nextInside));
        }
        return count;
    }

    private static float Side(Vector2 place, Vector3 line) =>
        float.IsInfinity(line.Z) ? float.PositiveInfinity : place.X * line.X + place.Y * line.Y + line.Z;

    private void Add(Texture texture, ReadOnlySpan<Vertex> corners, in Bounds bounds)
    {
        uint first = (uint)_vertices.Count;
        _vertices.AddRange(corners);
        for (uint i = 2; i < corners.Length; i++)
        {
            _corners.Add(first);
            _corners.Add(first + i - 1);
            _corners.Add(first + i);
        }
        int count = (corners.Length - 2) * 3;
        float grey = texture is GlyphPage ? 0 : Grey;
        float texel = Soft ? 0 : SizeOfTexel(texture, corners);
        var batch = new Batch(texture, texture.Version, grey, _corners.Count - count, count, texel, bounds);
        bool sameVisual = batch.First > _parts[^1].Corner;
        if (sameVisual && _batches[^1].Takes(texture, grey)) _batches[^1] = _batches[^1].With(batch);
        else _batches.Add(batch);
    }

    /// <summary>Along the side on which it is smaller. What is stretched along both is plain and does not count.</summary>
    private static float SizeOfTexel(Texture texture, ReadOnlySpan<Vertex> corners)
    {
        const float stretched = 1.25f;
        float size = Math.Min(SizeOfTexel(texture, corners[0], corners[1]), SizeOfTexel(texture, corners[1], corners[2]));
        return size < stretched ? size : 0;
    }

    private static float SizeOfTexel(Texture texture, in Vertex a, in Vertex b)
    {
        float texels = ((a.Texel - b.Texel) * new Vector2(texture.Width, texture.Height)).LengthSquared();
        return texels == 0 ? 0 : MathF.Sqrt(Vector2.DistanceSquared(a.Place, b.Place) / texels);
    }
}

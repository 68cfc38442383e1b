using System.Numerics;

namespace Host;

/// <summary>
/// Where two pictures differ, as a few rectangles of the design area. They are gathered in bands across the screen, so
/// that animals above the board and a button below it do not make everything between them count as changed.
/// </summary>
public sealed class Changes
{
    private const int Bands = 16;
    private const int MostParts = 3;

    private readonly Bounds[] _bands = new Bounds[Bands];
    private readonly List<Bounds> _parts = [];

    public IReadOnlyList<Bounds> Parts => _parts;

    /// <summary>A good part of the picture is another one.</summary>
    public bool Large
    {
        get
        {
            float size = 0;
            foreach (Bounds part in _parts) size += part.Size.X * part.Size.Y;
            return size > Camera.Area.X * Camera.Area.Y / 4;
        }
    }

    /// <summary>Finds the triangles that came, went or changed.</summary>
    public void Find(Painter now, Painter before)
    {
        Array.Fill(_bands, new Bounds(new(float.PositiveInfinity), new(float.NegativeInfinity)));
        var next = new Triangles(now);
        var old = new Triangles(before);
        int same = 0, shorter = Math.Min(next.Count, old.Count);
        while (same < shorter && next.Equal(same, old, same)) same++;
        int tail = 0;
        while (tail < shorter - same && next.Equal(next.Count - 1 - tail, old, old.Count - 1 - tail)) tail++;

        // As many as before: each is compared with its predecessor. Else everything between the equal ends has changed.
        bool pairs = next.Count == old.Count;
        for (int i = same; i < next.Count - tail; i++)
            if (!pairs || !next.Equal(i, old, i)) Add(next.Bounds(i));
        for (int i = same; i < old.Count - tail; i++)
            if (!pairs || !next.Equal(i, old, i)) Add(old.Bounds(i));
        Gather();
    }

    private void Add(Bounds bounds)
    {
        float height = Camera.Area.Y / Bands;
        int first = Math.Clamp((int)(bounds.Min.Y / height), 0, Bands - 1), last = Math.Clamp((int)(bounds.Max.Y / height), 0, Bands - 1);
        for (int i = first; i <= last; i++) _bands[i] = _bands[i].With(bounds);
    }

    /// <summary>Joins neighbouring bands, and at last the rest, into a few parts.</summary>
    private void Gather()
    {
        _parts.Clear();
        bool open = false;
        foreach (Bounds band in _bands)
        {
            if (band.Empty) { open = false; continue; }
            if (_parts.Count > 0 && (open || _parts.Count == MostParts)) _parts[^1] = _parts[^1].With(band);
            else _parts.Add(band);
            open = true;
        }
    }

    /// <summary>The triangles of a painter, each with its texture.</summary>
    private readonly ref struct Triangles(Painter painter)
    {
        private readonly ReadOnlySpan<Vertex> _vertices = painter.Vertices;
        private readonly ReadOnlySpan<uint> _corners = painter.Corners;
        private readonly ReadOnlySpan<Batch> _batches = painter.Batches;

        public int Count => _corners.Length / 3;

        public bool Equal(int triangle, Triangles other, int otherTriangle)
        {
            for (int i = 0; i < 3; i++)
                if (_vertices[(int)_corners[triangle * 3 + i]] != other._vertices[(int)other._corners[otherTriangle * 3 + i]]) return false;
            return BatchOf(triangle).LooksLike(other.BatchOf(otherTriangle));
        }

        public Bounds Bounds(int triangle)
        {
            Vector2 a = Place(triangle * 3), b = Place(triangle * 3 + 1), c = Place(triangle * 3 + 2);
            return new Bounds(Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c)));
        }

        private Vector2 Place(int corner) => _vertices[(int)_corners[corner]].Place;

        private Batch BatchOf(int triangle)
        {
            int low = 0, high = _batches.Length - 1, corner = triangle * 3;
            while (low < high)
            {
                int middle = (low + high + 1) / 2;
                if (_batches[middle].First <= corner) low = middle;
                else high = middle - 1;
            }
            return _batches[low];
        }
    }
}

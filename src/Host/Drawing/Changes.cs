using System.Numerics;

namespace Host;

/// <summary>
/// Where two pictures differ, as a few rectangles of the design area. What moves far apart, such as animals above the board
/// and a button below it, does not make everything between them count as changed.
/// </summary>
public sealed class Changes
{
    private const int MostParts = 6, MostAtFirst = 24;

    /// <summary>Square units of the design area that are sooner drawn anew than one more part.</summary>
    private const float PriceOfPart = 4000;

    private readonly List<Bounds> _parts = new(MostAtFirst);
    private int _last;

    public IReadOnlyList<Bounds> Parts => _parts;

    /// <summary>So many corners at the beginning are those of the picture before: what lies below all that has changed.</summary>
    public int Same { get; private set; }

    /// <summary>A good part of the picture is another one.</summary>
    public bool Large
    {
        get
        {
            float size = 0;
            foreach (Bounds part in _parts) size += part.Area;
            return size > Camera.Area.X * Camera.Area.Y / 4;
        }
    }

    /// <summary>Finds the triangles that came, went or changed.</summary>
    public void Find(Painter now, Painter before)
    {
        _parts.Clear();
        Same = int.MaxValue;
        var next = new Triangles(now);
        var old = new Triangles(before);
        if (now.ShowsSameAs(before))
            for (int i = 0; i < now.Parts.Length; i++) Find(next, next.Of(i), old, old.Of(i));
        else Find(next, new(0, next.Count), old, new(0, old.Count));
        Same = Math.Min(Same, next.Count * 3);
        Gather();
    }

    /// <summary>
    /// Compares a run of triangles with that of the picture before. When both are as long, each is compared with its
    /// predecessor; else everything between the equal ends has changed.
    /// </summary>
    private void Find(Triangles next, Run run, Triangles old, Run before)
    {
        int same = 0, shorter = Math.Min(run.Count, before.Count);
        while (same < shorter && next.Equal(run.First + same, old, before.First + same)) same++;
        if (same == Math.Max(run.Count, before.Count)) return;
        Same = Math.Min(Same, (run.First + same) * 3);
        int tail = 0;
        while (tail < shorter - same && next.Equal(run.End - 1 - tail, old, before.End - 1 - tail)) tail++;

        bool pairs = run.Count == before.Count;
        for (int i = same; i < run.Count - tail; i++)
            if (!pairs || !next.Equal(run.First + i, old, before.First + i)) Add(next.Bounds(run.First + i));
        for (int i = same; i < before.Count - tail; i++)
            if (!pairs || !next.Equal(run.First + i, old, before.First + i)) Add(old.Bounds(before.First + i));
    }

    private readonly record struct Run(int First, int Count)
    {
        public int End => First + Count;
    }

    /// <summary>Neighbouring triangles mostly lie in the same part, which is asked first.</summary>
    private void Add(Bounds bounds)
    {
        if (_last < _parts.Count && _parts[_last].Holds(bounds)) return;
        float least = float.PositiveInfinity;
        for (int i = 0; i < _parts.Count; i++)
            if (_parts[i].WasteWith(bounds) is var waste && waste < least) (least, _last) = (waste, i);
        if (least <= PriceOfPart || _parts.Count == MostAtFirst) _parts[_last] = _parts[_last].With(bounds);
        else
        {
            _last = _parts.Count;
            _parts.Add(bounds);
        }
    }

    /// <summary>Joins the parts for which that costs least, until few are left and each is worth its price.</summary>
    private void Gather()
    {
        while (_parts.Count > 1)
        {
            (float Waste, int First, int Second) best = (float.PositiveInfinity, 0, 0);
            for (int i = 1; i < _parts.Count; i++)
                for (int k = 0; k < i; k++)
                    if (_parts[k].WasteWith(_parts[i]) is var waste && waste < best.Waste) best = (waste, k, i);
            if (best.Waste > PriceOfPart && _parts.Count <= MostParts) return;
            _parts[best.First] = _parts[best.First].With(_parts[best.Second]);
            _parts.RemoveAt(best.Second);
        }
    }

    /// <summary>The triangles of a painter, each with its texture.</summary>
    private readonly ref struct Triangles(Painter painter)
    {
        private readonly ReadOnlySpan<Vertex> _vertices = painter.Vertices;
        private readonly ReadOnlySpan<uint> _corners = painter.Corners;
        private readonly ReadOnlySpan<Batch> _batches = painter.Batches;
        private readonly ReadOnlySpan<Painter.Part> _visuals = painter.Parts;

        public int Count => _corners.Length / 3;

        /// <summary>The triangles of one visual.</summary>
        public Run Of(int visual)
        {
            int first = _visuals[visual].Corner / 3, end = visual + 1 < _visuals.Length ? _visuals[visual + 1].Corner / 3 : Count;
            return new(first, end - first);
        }

        public bool Equal(int triangle, Triangles other, int otherTriangle)
        {
            for (int i = 0; i < 3; i++)
                if (Corner(triangle * 3 + i) != other.Corner(otherTriangle * 3 + i)) return false;
            return BatchOf(triangle).LooksLike(other.BatchOf(otherTriangle));
        }

        public Bounds Bounds(int triangle)
        {
            Vector2 a = Corner(triangle * 3).Place, b = Corner(triangle * 3 + 1).Place, c = Corner(triangle * 3 + 2).Place;
            return new Bounds(Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c)));
        }

        private ref readonly Vertex Corner(int corner) => ref _vertices[(int)_corners[corner]];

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

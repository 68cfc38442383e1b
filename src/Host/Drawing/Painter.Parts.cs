using System.Numerics;
using System.Runtime.InteropServices;

namespace Host;

public sealed partial class Painter
{
    private readonly List<Part> _parts = new(256) { default };

    /// <summary>Where in the picture each visual begins.</summary>
    internal ReadOnlySpan<Part> Parts => CollectionsMarshal.AsSpan(_parts);

    internal readonly record struct Part(Visual? Visual, int Vertex, int Corner);

    /// <summary>What is drawn from now on belongs to this visual, or to none.</summary>
    public void Begin(Visual? visual)
    {
        _parts.Add(new(visual, _vertices.Count, _corners.Count));
        Soft = visual is Effect;
    }

    /// <summary>Do both show the same visuals in the same order, whatever these look like?</summary>
    internal bool ShowsSameAs(Painter other)
    {
        if (_parts.Count != other._parts.Count) return false;
        for (int i = 0; i < _parts.Count; i++)
            if (!ReferenceEquals(_parts[i].Visual, other._parts[i].Visual)) return false;
        return true;
    }

    /// <summary>
    /// How far anything has moved since another picture, in design units: what always moves, and the rest. What came, went
    /// or looks different has moved infinitely far.
    /// </summary>
    internal (float Always, float Else) MotionSince(Painter other)
    {
        if (!ShowsSameAs(other)) return (0, float.PositiveInfinity);
        float always = 0, rest = 0;
        for (int i = 0; i < _parts.Count; i++)
        {
            float motion = Motion(VerticesOf(i), other.VerticesOf(i));
            if (_parts[i].Visual is { AlwaysMoves: true }) always = Math.Max(always, motion);
            else rest = Math.Max(rest, motion);
        }
        return (always, rest);
    }

    /// <summary>Leaves everything where another picture shows it that has moved no further than this since.</summary>
    public void HoldStill(Painter other, float least)
    {
        if (!ShowsSameAs(other)) return;
        for (int i = 0; i < _parts.Count; i++)
        {
            Span<Vertex> now = VerticesOf(i);
            ReadOnlySpan<Vertex> before = other.VerticesOf(i);
            if (Motion(now, before) is > 0 and var motion && motion <= least) before.CopyTo(now);
        }
    }

    private static float Motion(ReadOnlySpan<Vertex> now, ReadOnlySpan<Vertex> before)
    {
        if (MemoryMarshal.AsBytes(now).SequenceEqual(MemoryMarshal.AsBytes(before))) return 0;
        if (now.Length != before.Length) return float.PositiveInfinity;
        float most = 0;
        for (int i = 0; i < now.Length; i++)
        {
            if (now[i] with { Place = before[i].Place } != before[i]) return float.PositiveInfinity;
            most = Math.Max(most, Vector2.DistanceSquared(now[i].Place, before[i].Place));
        }
        return MathF.Sqrt(most);
    }

    private Span<Vertex> VerticesOf(int part)
    {
        int end = part + 1 < _parts.Count ? _parts[part + 1].Vertex : _vertices.Count;
        return CollectionsMarshal.AsSpan(_vertices)[_parts[part].Vertex..end];
    }
}

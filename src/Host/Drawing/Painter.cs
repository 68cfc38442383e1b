using System.Numerics;
using System.Runtime.InteropServices;

namespace Host;

/// <summary>
/// Takes the triangles of everything visible, in order, and puts neighbours with the same texture together. It only
/// collects: the window draws the result, and leaves it when it equals the picture before.
/// </summary>
public sealed partial class Painter
{
    private readonly List<Vertex> _vertices = new(8192);
    private readonly List<uint> _corners = new(12288);
    private readonly List<Batch> _batches = new(64);

    /// <summary>From the space of what is drawn to the design area.</summary>
    public Matrix3x2 View { get; set; } = Matrix3x2.Identity;

    /// <summary>Nothing is drawn outside; in design units.</summary>
    public Bounds Clip { get; set; } = Bounds.All;

    /// <summary>How far colours are taken away: 0 not at all, 1 grey.</summary>
    public float Grey { get; set; }

    /// <summary>What is drawn has no fine lines: it may be shown much larger than it was painted.</summary>
    public bool Soft { get; set; }

    /// <summary>How many particles this picture has so far.</summary>
    public int Particles { get; set; }

    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    /// <summary>Three numbers of vertices a triangle.</summary>
    public ReadOnlySpan<uint> Corners => CollectionsMarshal.AsSpan(_corners);

    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(_batches);

    /// <summary>Begins a new picture.</summary>
    public void Clear()
    {
        _vertices.Clear();
        _corners.Clear();
        _batches.Clear();
        _parts.Clear();
        _parts.Add(default);
        View = Matrix3x2.Identity;
        Clip = Bounds.All;
        Grey = 0;
        Soft = false;
        Particles = 0;
    }

    /// <summary>Takes over everything that another painter has collected.</summary>
    internal void Add(Painter other)
    {
        uint first = (uint)_vertices.Count;
        int corner = _corners.Count;
        _vertices.AddRange(other._vertices);
        foreach (uint number in other._corners) _corners.Add(first + number);
        foreach (Batch batch in other._batches) _batches.Add(batch with { First = batch.First + corner });
    }

    /// <summary>Would both give the same picture?</summary>
    public bool Matches(Painter other) =>
        Batches.SequenceEqual(other.Batches) && Corners.SequenceEqual(other.Corners)
        && MemoryMarshal.AsBytes(Vertices).SequenceEqual(MemoryMarshal.AsBytes(other.Vertices));

    /// <summary>Draws a part of a texture; its upper left point comes to the upper left corner.</summary>
    public void Quad(
        Texture texture, in Matrix3x2 matrix, Vector2 min, Vector2 max, Vector2 topLeft, Vector2 bottomRight, uint tint)
    {
        if (tint == 0) return;
        Matrix3x2 place = matrix * View;
        ReadOnlySpan<Vertex> corners =
        [
            new(Vector2.Transform(min, place), new Vector2(topLeft.X, bottomRight.Y), tint),
            new(Vector2.Transform(new Vector2(max.X, min.Y), place), bottomRight, tint),
            new(Vector2.Transform(max, place), new Vector2(bottomRight.X, topLeft.Y), tint),
            new(Vector2.Transform(new Vector2(min.X, max.Y), place), topLeft, tint),
        ];
        Polygon(texture, corners);
    }

    /// <summary>Fills a rectangle with a colour.</summary>
    public void Fill(in Matrix3x2 matrix, Vector2 min, Vector2 max, Color color) =>
        Quad(Texture.White, matrix, min, max, Vector2.Zero, Vector2.One, Vertex.Pack(color));

    /// <summary>Draws triangles; each takes three corners, which count the vertices given.</summary>
    public void Triangles(Texture texture, in Matrix3x2 matrix, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> corners)
    {
        Matrix3x2 place = matrix * View;
        Span<Vertex> triangle = stackalloc Vertex[3];
        for (int i = 0; i + 2 < corners.Length; i += 3)
        {
            for (int k = 0; k < 3; k++)
            {
                Vertex vertex = vertices[corners[i + k]];
                triangle[k] = vertex with { Place = Vector2.Transform(vertex.Place, place) };
            }
            Polygon(texture, triangle);
        }
    }

    /// <summary>The part of a node's placement that can be seen: the world is flat.</summary>
    public static Matrix3x2 Flat(in Matrix4x4 matrix) =>
        new(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42);
}

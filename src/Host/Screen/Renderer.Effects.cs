using System.Numerics;
using Silk.NET.OpenGL;

namespace Host;

internal sealed unsafe partial class Renderer
{
    /// <summary>Snapshots are drawn at half the size of the window and blurred at a quarter of it.</summary>
    private const int Half = 2, Quarter = 4;

    private readonly Dictionary<Snapshot, (Target Picture, int Version)> _snapshots = [];
    private readonly HashSet<Snapshot> _shown = [];
    private readonly Painter _sides = new();
    private Target? _surround, _surroundWork;

    /// <summary>Draws the snapshots that a picture needs, and lets go of those that nobody shows any more.</summary>
    private void Prepare(Painter painter, Vector2 size)
    {
        _shown.Clear();
        Draw(painter);
        if (_snapshots.Count == _shown.Count) return;
        foreach (Snapshot known in _snapshots.Keys)
            if (!_shown.Contains(known) && _snapshots.Remove(known, out var old)) old.Picture.Free();

        // A snapshot may show others, which it needs again whenever it is drawn anew: those come first and stay as long.
        void Draw(Painter picture)
        {
            foreach (ref readonly Batch batch in picture.Batches)
            {
                if (batch.Texture is not Snapshot shown || !_shown.Add(shown)) continue;
                Draw(shown.Content);
                if (!_snapshots.TryGetValue(shown, out var done) || done.Version != shown.Version)
                    _snapshots[shown] = (Render(shown, size, done.Picture), shown.Version);
            }
        }
    }

    private Target Render(Snapshot snapshot, Vector2 size, Target? old)
    {
        float blur = snapshot.Blur * size.X / Camera.Area.X;
        int part = blur <= 0 ? 1 : Half;
        var full = new Target(_gl, (int)size.X / part, (int)size.Y / part);
        full.Begin();
        Upload(snapshot.Content);
        Repeat();
        old?.Free();
        if (blur <= 0) return full;

        // A blur that only begins would show the steps of a small picture.
        part = blur < Quarter / 2 ? Half : Quarter;
        var soft = new Target(_gl, (int)size.X / part, (int)size.Y / part);
        var work = new Target(_gl, soft.Width, soft.Height);
        _softener.Copy(full, soft);
        _softener.Soften(soft, work, blur / part);
        full.Free();
        work.Free();
        return soft;
    }

    /// <summary>Goes on calmly beside the design area: its edges drawn out, soft, and darker further away.</summary>
    private void Surround(Vector2 window, Bounds area)
    {
        const int width = 20, height = 36;
        _surround ??= new Target(_gl, width, height);
        _surroundWork ??= new Target(_gl, width, height);
        _surround.CopyWindow(area);
        for (int spread = 1; spread <= 4; spread++) _softener.Soften(_surround, _surroundWork, spread);

        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        _gl.Viewport(0, 0, (uint)window.X, (uint)window.Y);
        _sides.Clear();
        Side(new(0, 0), new(area.Min.X, window.Y), dark: new(1, 0));
        Side(new(area.Max.X, 0), window, dark: new(0, 1));
        Side(new(0, 0), new(window.X, area.Min.Y), dark: new(1, 0), upright: true);
        Side(new(0, area.Max.Y), window, dark: new(0, 1), upright: true);
        Upload(_sides);
        Draw(window, Bounds.All);

        // Darkness grows from one side of the strip to the other.
        void Side(Vector2 min, Vector2 max, Vector2 dark, bool upright = false)
        {
            if (max.X - min.X < 1 || max.Y - min.Y < 1) return;
            uint near = Vertex.Pack(new Color(0.9f, 0.9f, 0.92f)), far = Vertex.Pack(new Color(0.6f, 0.6f, 0.66f));
            uint first = dark.X > 0 ? far : near, last = dark.X > 0 ? near : far;
            ReadOnlySpan<Vertex> corners =
            [
                Corner(min, first), Corner(new(max.X, min.Y), upright ? first : last),
                Corner(max, last), Corner(new(min.X, max.Y), upright ? last : first),
            ];
            _sides.Triangles(_surround, Matrix3x2.Identity, corners, [0, 1, 2, 0, 2, 3]);
        }

        Vertex Corner(Vector2 place, uint tint) => new(place, (place - area.Min) / area.Size, tint);
    }
}

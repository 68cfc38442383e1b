using System.Numerics;

namespace Host;

internal sealed unsafe partial class Renderer
{
    /// <summary>Snapshots are drawn at half the size of the window and blurred at a quarter of it.</summary>
    private const int Half = 2, Quarter = 4;

    private readonly Dictionary<Snapshot, (Target Picture, int Version)> _snapshots = [];
    private readonly HashSet<Snapshot> _shown = [];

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
}

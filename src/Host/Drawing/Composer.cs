/*
 * Draws each running camera's visuals into one painter, whose view, clipping and grey stay set
 * between calls. They are therefore set before each visual draws, and grey and clipping are reset
 * before the camera's closing event.
 */
using System.Numerics;

namespace Host;

/// <summary>Puts what the cameras show into a painter, one camera after the other.</summary>
public sealed class Composer
{
    private readonly DrawList<Visual> _visuals = new();

    public void Compose(Painter painter)
    {
        IReadOnlyList<Camera> cameras = Camera.Active;
        for (int i = 0; i < cameras.Count; i++) Compose(painter, cameras[i]);
    }

    public void Compose(Painter painter, Camera camera)
    {
        camera.Drawing();
        _visuals.Collect(camera);
        Matrix3x2 view = camera.View;
        camera.Backdrop?.Draw(painter);
        painter.View = view;
        var area = new Bounds(Vector2.Zero, Camera.Area);
        for (int i = 0; i < _visuals.Count; i++)
        {
            DrawList<Visual>.Entry entry = _visuals[i];
            // An unclipped entry is infinite, and infinity times the view's zeros would give NaN,
            // so it takes the design area directly.
            painter.Clip = entry.Clip == Bounds.All ? area : entry.Clip.Through(view).Within(area);
            if (painter.Clip.Empty) continue;
            painter.Grey = entry.Member.Grey ? 1 : camera.Grey;
            painter.Begin(entry.Member);
            // A visual that throws doesn't keep the later ones from being drawn.
            try { entry.Member.Draw(painter, entry.Alpha); }
            catch (Exception e) { Log.Exception(e); }
        }
        // Ends the last visual's part, so that later drawing isn't counted as its own.
        painter.Begin(null);
        painter.Grey = 0;
        painter.Clip = area;
        camera.Drawn();
    }
}

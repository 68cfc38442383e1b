using System.Numerics;
using Silk.NET.OpenGL;

namespace Host;

/// <summary>
/// The ground is all that lies below the first thing that moves. Once it has been the same for a while it is kept as one
/// texture: where something moves above it, copying that is cheaper than drawing it anew.
/// </summary>
internal sealed unsafe partial class Renderer
{
    private const int SamePictures = 30;

    private const string GroundShader = """
        #version 330 core
        uniform sampler2D page;
        uniform vec2 area;
        out vec4 pixel;
        void main() { pixel = texelFetch(page, ivec2(gl_FragCoord.xy - area), 0); }
        """;

    private readonly Lazy<Shader> _copy;
    private Target? _ground;

    // Corners that the ground takes up in the buffers; 0 while there is none.
    private int _groundEnd;
    private int _steady = int.MaxValue, _pictures;

    /// <summary>Says where the ground ends now, and whether it has to be drawn.</summary>
    private bool KeepGround(Changes? changes)
    {
        if (changes is null || changes.Same < _groundEnd) _groundEnd = 0;
        if (changes is null || _groundEnd > 0)
        {
            (_steady, _pictures) = (int.MaxValue, 0);
            return false;
        }
        _steady = Math.Min(_steady, changes.Same);
        if (++_pictures < SamePictures) return false;
        _groundEnd = _steady;
        (_steady, _pictures) = (int.MaxValue, 0);
        return _groundEnd > 0;
    }

    private void DrawGround(Vector2 size)
    {
        Fit(ref _ground, size);
        _ground.Begin();
        _gl.Clear(ClearBufferMask.ColorBufferBit);
        Draw(Camera.Area, Bounds.All, to: _groundEnd);
    }

    private void CopyGround(Vector2 corner)
    {
        _copy.Value.Use(corner);
        _gl.BindTexture(TextureTarget.Texture2D, _ground!.Number);
        _gl.Disable(EnableCap.Blend);
        _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        _gl.Enable(EnableCap.Blend);
    }
}

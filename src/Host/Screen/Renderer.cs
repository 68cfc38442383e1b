using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Host;

/// <summary>Draws what a painter has collected.</summary>
internal sealed unsafe partial class Renderer
{
    private readonly GL _gl;
    private readonly bool _windowKeeps;
    private readonly Textures _textures;
    private readonly Softener _softener;
    private readonly DrawCalls _calls = new();
    private readonly uint _array, _vertices, _corners;
    private Target? _picture;
    private float _scale = 1;
    private readonly Shader _color, _letters;
    private readonly Lazy<Shader> _grey;

    /// <param name="gl">The window's context.</param>
    /// <param name="windowKeeps">What is drawn in the window stays there for the next picture.</param>
    public Renderer(GL gl, bool windowKeeps)
    {
        _gl = gl;
        _windowKeeps = windowKeeps;
        _textures = new Textures(gl);
        _softener = new Softener(gl);
        _color = new Shader(gl, Shaders.Corner, Shaders.Color);
        _grey = new Lazy<Shader>(() => new Shader(gl, Shaders.Corner, Shaders.Grey));
        _copy = new Lazy<Shader>(() => new Shader(gl, Softener.CornerShader, GroundShader));
        _beside = new Lazy<Shader>(() => new Shader(gl, Softener.CornerShader, SurroundShader));
        _letters = new Shader(gl, Shaders.Corner, Shaders.Letter);
        _letters.Set("slope", Font.PageSlope);
        _array = gl.GenVertexArray();
        _vertices = gl.GenBuffer();
        _corners = gl.GenBuffer();
        gl.BindVertexArray(_array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _corners);
        for (uint i = 0; i < 4; i++) gl.EnableVertexAttribArray(i);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, Vertex.Length, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, Vertex.Length, (void*)8);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, Vertex.Length, (void*)16);
        gl.VertexAttribPointer(3, 1, VertexAttribPointerType.Float, false, Vertex.Length, (void*)20);
        gl.ClearColor(0, 0, 0, 1);
        gl.Disable(EnableCap.DepthTest);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>
    /// Draws the design area into a part of the window, given in pixels. The last picture is kept, so only what has
    /// changed is drawn anew; without changes everything is.
    /// </summary>
    public void Draw(Painter painter, Changes? changes, Vector2 window, Bounds area)
    {
        _scale = area.Size.X / Camera.Area.X;
        Prepare(painter, area.Size);
        if (!_windowKeeps && Fit(ref _picture, area.Size)) changes = null;
        bool newGround = _windowKeeps && KeepGround(changes);
        Upload(painter, _groundEnd);
        if (newGround) DrawGround(area.Size);
        Vector2 corner = _windowKeeps ? area.Min : Vector2.Zero;
        if (_windowKeeps)
        {
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
            _gl.Viewport((int)corner.X, (int)corner.Y, (uint)area.Size.X, (uint)area.Size.Y);
        }
        else _picture!.Begin();
        _gl.Enable(EnableCap.ScissorTest);
        Bounds place = new(corner, corner + area.Size);
        if (changes is null) DrawPart(new Bounds(Vector2.Zero, Camera.Area), place);
        else foreach (Bounds part in changes.Parts) DrawPart(part, place);
        _gl.Disable(EnableCap.ScissorTest);
        Forget(painter);
        _picture?.CopyToWindow(area);
        if (!_windowKeeps || changes is null or { Large: true }) Surround(window, area);
    }

    /// <summary>Makes a target that is missing or has another size; true when it did, and nothing is drawn there yet.</summary>
    private bool Fit([NotNull] ref Target? target, Vector2 size)
    {
        if (target is not null && target.Width == (int)size.X && target.Height == (int)size.Y) return false;
        target?.Free();
        target = new Target(_gl, (int)size.X, (int)size.Y);
        return true;
    }

    private void DrawPart(Bounds part, Bounds place)
    {
        // A pixel more on each side, but nothing of what surrounds the area.
        Vector2 scale = place.Size / Camera.Area;
        Vector2 min = Vector2.Max(place.Min + part.Min * scale - Vector2.One, place.Min);
        Vector2 max = Vector2.Min(place.Min + part.Max * scale + new Vector2(2), place.Max);
        int left = (int)min.X, bottom = (int)min.Y;
        _gl.Scissor(left, bottom, (uint)((int)max.X - left), (uint)((int)max.Y - bottom));
        if (_groundEnd > 0) CopyGround(place.Min);
        else _gl.Clear(ClearBufferMask.ColorBufferBit);

        // The scissors take in a pixel or two more.
        Vector2 edge = new(3 / _scale);
        Draw(Camera.Area, new Bounds(part.Min - edge, part.Max + edge), _groundEnd);
    }

    /// <summary>How many draw calls the last picture takes when all of it is drawn.</summary>
    public int Calls => _calls.Calls.Length;

    /// <summary>Lets go of textures that have not been shown for a while.</summary>
    public void Forget(Painter shown) => _textures.Clear(shown, _scale);

    /// <summary>Draws what the buffers hold.</summary>
    public void Repeat()
    {
        _gl.Clear(ClearBufferMask.ColorBufferBit);
        Draw(Camera.Area, Bounds.All);
    }

    private void Upload(Painter painter, int ground = 0)
    {
        _calls.Gather(painter, ground);
        _gl.BindVertexArray(_array);
        Upload(BufferTargetARB.ArrayBuffer, _vertices, MemoryMarshal.AsBytes(painter.Vertices));
        Upload(BufferTargetARB.ElementArrayBuffer, _corners, MemoryMarshal.AsBytes(_calls.Corners));
    }

    /// <summary>Draws what meets a part of the area, from one of the corners on, or up to another.</summary>
    private void Draw(Vector2 area, Bounds part, int from = 0, int to = int.MaxValue)
    {
        Shader? used = null;
        foreach (ref readonly Batch batch in _calls.Calls)
        {
            if (batch.First < from || batch.First >= to || !batch.Area.Meets(part)) continue;
            Shader shader = batch.Texture is GlyphPage ? _letters : batch.Grey > 0 ? _grey.Value : _color;
            if (shader != used) shader.Use(area);
            used = shader;
            if (batch.Grey > 0) shader.Set("grey", batch.Grey);
            if (batch.Texture is Snapshot shown) _gl.BindTexture(TextureTarget.Texture2D, _snapshots[shown].Picture.Number);
            else _textures.Bind(batch.Texture, batch.Texel * _scale);
            void* first = (void*)(batch.First * sizeof(uint));
            _gl.DrawElements(PrimitiveType.Triangles, (uint)batch.Count, DrawElementsType.UnsignedInt, first);
        }
    }

    private void Upload(BufferTargetARB target, uint buffer, ReadOnlySpan<byte> bytes)
    {
        _gl.BindBuffer(target, buffer);
        fixed (byte* start = bytes) _gl.BufferData(target, (nuint)bytes.Length, start, BufferUsageARB.StreamDraw);
    }
}

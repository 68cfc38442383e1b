using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Host;

/// <summary>Draws what a painter has collected.</summary>
internal sealed unsafe partial class Renderer
{
    private const string VertexShader = """
        #version 330 core
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 texel;
        layout(location = 2) in vec4 tint;
        layout(location = 3) in float limit;
        uniform vec2 area;
        out vec2 point;
        out vec4 color;
        flat out float edge;
        void main()
        {
            edge = limit;
            gl_Position = vec4(place / area * 2.0 - 1.0, 0.0, 1.0);
            point = texel;
            color = tint;
        }
        """;

    private const string ColorShader = """
        #version 330 core
        in vec2 point;
        in vec4 color;
        uniform sampler2D page;
        out vec4 pixel;
        void main() { pixel = texture(page, point) * color; }
        """;

    private const string GreyShader = """
        #version 330 core
        in vec2 point;
        in vec4 color;
        uniform sampler2D page;
        uniform float grey;
        out vec4 pixel;
        void main()
        {
            vec4 seen = texture(page, point) * color;
            pixel = vec4(mix(seen.rgb, vec3(dot(seen.rgb, vec3(0.299, 0.587, 0.114))), grey), seen.a);
        }
        """;

    // A page of letters holds distances; the edge is as soft as one pixel of the window.
    private const string LetterShader = """
        #version 330 core
        in vec2 point;
        in vec4 color;
        flat in float edge;
        uniform sampler2D page;
        uniform float slope;
        out vec4 pixel;
        void main()
        {
            vec2 step = fwidth(point);
            float soft = max(step.x, step.y) * slope;
            pixel = color * clamp((texture(page, point).r - edge) / soft + 0.5, 0.0, 1.0);
        }
        """;

    private readonly GL _gl;
    private readonly Textures _textures;
    private readonly Softener _softener;
    private readonly uint _array, _vertices, _corners;
    private Target? _picture;
    private float _scale = 1;
    private readonly Shader _color, _letters;
    private readonly Lazy<Shader> _grey;

    public Renderer(GL gl)
    {
        _gl = gl;
        _textures = new Textures(gl);
        _softener = new Softener(gl);
        _color = new Shader(gl, VertexShader, ColorShader);
        _grey = new Lazy<Shader>(() => new Shader(gl, VertexShader, GreyShader));
        _letters = new Shader(gl, VertexShader, LetterShader);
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
        if (_picture is null || _picture.Width != (int)area.Size.X || _picture.Height != (int)area.Size.Y)
        {
            _picture?.Free();
            _picture = new Target(_gl, (int)area.Size.X, (int)area.Size.Y);
            changes = null;
        }
        _picture.Begin();
        Upload(painter);
        if (changes is null) Repeat(painter);
        else foreach (Bounds part in changes.Parts) DrawPart(painter, part);
        _textures.Clear();
        _picture.CopyToWindow(area);
        if (window.X - area.Size.X >= 1 || window.Y - area.Size.Y >= 1) Surround(window, area);
    }

    private void DrawPart(Painter painter, Bounds part)
    {
        Vector2 scale = new Vector2(_picture!.Width, _picture.Height) / Camera.Area;
        int left = (int)(part.Min.X * scale.X) - 1, bottom = (int)(part.Min.Y * scale.Y) - 1;
        _gl.Enable(EnableCap.ScissorTest);
        _gl.Scissor(left, bottom, (uint)((int)(part.Max.X * scale.X) + 2 - left), (uint)((int)(part.Max.Y * scale.Y) + 2 - bottom));
        Repeat(painter);
        _gl.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Draws what the buffers hold.</summary>
    public void Repeat(Painter painter)
    {
        _gl.Clear(ClearBufferMask.ColorBufferBit);
        DrawBatches(painter, Camera.Area);
    }

    private void Upload(Painter painter)
    {
        _gl.BindVertexArray(_array);
        Upload(BufferTargetARB.ArrayBuffer, _vertices, MemoryMarshal.AsBytes(painter.Vertices));
        Upload(BufferTargetARB.ElementArrayBuffer, _corners, MemoryMarshal.AsBytes(painter.Corners));
    }

    private void DrawBatches(Painter painter, Vector2 area)
    {
        foreach (ref readonly Batch batch in painter.Batches)
        {
            Shader shader = batch.Texture is GlyphPage ? _letters : batch.Grey > 0 ? _grey.Value : _color;
            shader.Use(area);
            if (batch.Grey > 0) shader.Set("grey", batch.Grey);
            if (batch.Texture is Snapshot shown) _gl.BindTexture(TextureTarget.Texture2D, _snapshots[shown].Picture.Number);
            else _textures.Bind(batch.Texture, batch.Texel * _scale);
            _gl.DrawElements(PrimitiveType.Triangles, (uint)batch.Count, DrawElementsType.UnsignedInt, (void*)(batch.First * sizeof(uint)));
        }
    }

    private void Upload(BufferTargetARB target, uint buffer, ReadOnlySpan<byte> bytes)
    {
        _gl.BindBuffer(target, buffer);
        fixed (byte* start = bytes) _gl.BufferData(target, (nuint)bytes.Length, start, BufferUsageARB.StreamDraw);
    }
}

using System.Numerics;
using Silk.NET.OpenGL;

namespace Host;

/// <summary>
/// Where the window has other proportions than the design area, a picture goes on beside that: in the light of its edges, so
/// that it grows dark with them, and in its shadow.
/// </summary>
internal sealed unsafe partial class Renderer
{
    private const string SurroundShader = """
        #version 330 core
        in vec2 point;
        uniform sampler2D page, glow;
        uniform vec2 area;
        uniform vec4 strip, part;
        uniform float width, strength;
        out vec4 pixel;
        void main()
        {
            vec2 place = point * area, away = place - clamp(place, strip.xy, strip.xy + strip.zw);

            // Nothing of the picture is hidden: its halves begin at the area's sides, or its upper and its lower edge are seen.
            float x = strip.x > strip.y ? away.x : place.x - area.x / 2.0;
            float y = away.y > 0.0 ? area.y - place.y : strip.w - place.y;
            vec3 seen = textureLod(page, part.xy + part.zw * vec2(fract(x / width + 0.5), y / strip.w), 0.0).rgb;

            vec3 light = texture(glow, (place - strip.xy) / strip.zw).rgb;
            light = mix(vec3(dot(light, vec3(0.299, 0.587, 0.114))), light, 0.2) * vec3(1.1, 1.12, 1.16);
            // What is dimmed there may not be outshone from here.
            light = max(1.35 * light - 0.14, 0.14);
            float far = length(away), shadow = max(0.0, 1.0 - far / 60.0);
            light *= (1.0 - 0.45 * shadow * shadow) * (1.0 - 0.15 * far / max(strip.x, strip.y));
            pixel = vec4(seen * light, 1.0) * strength;
        }
        """;

    /// <summary>How long another picture takes to come.</summary>
    private const double SecondsToChange = 0.4;

    private readonly Lazy<Shader> _beside;
    private Target? _glow, _glowWork;
    private string? _stoodBefore;
    private double _changed;

    /// <summary>
    /// The name of what stands beside the design area: new content may bring another picture. It comes softly over what stood
    /// there before.
    /// </summary>
    public string? Surroundings
    {
        get;
        set
        {
            if (value == field) return;
            (_stoodBefore, _changed, field) = (field, Clock.RealTime, value);
        }
    }

    /// <summary>Another picture is coming: until it is there, everything has to be drawn.</summary>
    public bool SurroundingsChange => _stoodBefore is not null;

    private void Surround(Vector2 window, Bounds area)
    {
        float strength = (float)((Clock.RealTime - _changed) / SecondsToChange);
        if (strength >= 1) _stoodBefore = null;
        bool full = window.X - area.Size.X < 1 && window.Y - area.Size.Y < 1;
        if (full || Find(Surroundings) is not { } picture) return;
        PictureFrame? before = Find(_stoodBefore);
        Light(area);
        if (before is not null) Surround(before, 1, window, area);
        Surround(picture, before is null ? 1 : strength, window, area);

        static PictureFrame? Find(string? name) => name is null ? null : Pictures.Named(name);
    }

    private void Surround(PictureFrame picture, float strength, Vector2 window, Bounds area)
    {
        Choose(picture, strength, window, area);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        _gl.Viewport(0, 0, (uint)window.X, (uint)window.Y);
        if (strength == 1) _gl.Disable(EnableCap.Blend);
        _gl.Enable(EnableCap.ScissorTest);
        Fill(Vector2.Zero, new(area.Min.X, window.Y));
        Fill(new(area.Max.X, 0), window);
        Fill(Vector2.Zero, new(window.X, area.Min.Y));
        Fill(new(0, area.Max.Y), window);
        _gl.Disable(EnableCap.ScissorTest);
        _gl.Enable(EnableCap.Blend);

        void Fill(Vector2 min, Vector2 max)
        {
            _gl.Scissor((int)min.X, (int)min.Y, (uint)(max.X - min.X), (uint)(max.Y - min.Y));
            _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        }
    }

    /// <summary>Makes a small, soft copy of the area.</summary>
    private void Light(Bounds area)
    {
        const int width = 40, height = 72;
        _glow ??= new Target(_gl, width, height);
        _glowWork ??= new Target(_gl, width, height);
        _glow.CopyWindow(area);
        _softener.Soften(_glow, _glowWork, 4);
        _softener.Soften(_glow, _glowWork, 10);
    }

    /// <summary>Gives the shader the picture and the light of the area.</summary>
    private void Choose(PictureFrame picture, float strength, Vector2 window, Bounds area)
    {
        Vector2 corner = area.Min / _scale, size = area.Size / _scale, part = picture.BottomRight - picture.TopLeft;
        Shader shader = _beside.Value;
        shader.Use(window / _scale);
        shader.Set("strip", new Vector4(corner, size.X, size.Y));
        shader.Set("part", new Vector4(picture.TopLeft, part.X, part.Y));
        shader.Set("width", size.Y * picture.Width / picture.Height);
        shader.Set("strength", strength);
        shader.SetUnit("glow", 1);
        _gl.ActiveTexture(TextureUnit.Texture1);
        _gl.BindTexture(TextureTarget.Texture2D, _glow!.Number);
        _gl.ActiveTexture(TextureUnit.Texture0);
        _textures.Bind(picture.Page, area.Size.Y / picture.Height);
    }
}

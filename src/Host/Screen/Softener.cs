using System.Numerics;
using Silk.NET.OpenGL;

namespace Host;

/// <summary>Blurs pictures on the graphics card, in three rounds of two passes, one for each axis.</summary>
internal sealed class Softener(GL gl)
{
    private const int Rounds = 3;

    /// <summary>One triangle that covers everything.</summary>
    internal const string CornerShader = """
        #version 330 core
        out vec2 point;
        void main()
        {
            point = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
            gl_Position = vec4(point * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    private const string BlurShader = """
        #version 330 core
        in vec2 point;
        uniform sampler2D page;
        uniform vec2 area;
        out vec4 pixel;
        void main()
        {
            pixel = texture(page, point) * 0.375
                + (texture(page, point + area) + texture(page, point - area)) * 0.25
                + (texture(page, point + 2.0 * area) + texture(page, point - 2.0 * area)) * 0.0625;
        }
        """;

    private readonly Shader _blur = new(gl, CornerShader, BlurShader);
    private readonly uint _corners = gl.GenVertexArray();

    /// <summary>Blurs a picture by so many of its pixels, with another of the same size to work in.</summary>
    public void Soften(Target picture, Target work, float pixels)
    {
        gl.Disable(EnableCap.Blend);
        gl.BindVertexArray(_corners);
        float step = pixels / MathF.Sqrt(Rounds);
        for (int i = 0; i < Rounds; i++)
        {
            Pass(picture, work, new Vector2(step / picture.Width, 0));
            Pass(work, picture, new Vector2(0, step / picture.Height));
        }
        gl.Enable(EnableCap.Blend);
    }

    /// <summary>Copies a picture into one of another size.</summary>
    public void Copy(Target from, Target to)
    {
        gl.Disable(EnableCap.Blend);
        gl.BindVertexArray(_corners);
        Pass(from, to, Vector2.Zero);
        gl.Enable(EnableCap.Blend);
    }

    private void Pass(Target from, Target to, Vector2 step)
    {
        to.Begin();
        _blur.Use(step);
        gl.BindTexture(TextureTarget.Texture2D, from.Number);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }
}

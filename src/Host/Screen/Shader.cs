/*
 * Builds a program from two GLSL sources and sets its uniforms. Use makes the program current and
 * hands over the vector named area, so it comes before drawing; the setters go through Find, which
 * makes the program current as well. The last Use or Set of any Shader therefore decides what the
 * next draw call runs.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Host;

/// <summary>A program of the graphics card.</summary>
internal sealed class Shader
{
    private readonly GL _gl;
    private readonly uint _program;
    private readonly int _area;
    private readonly Dictionary<string, int> _places = [];

    public Shader(GL gl, string vertex, string fragment)
    {
        _gl = gl;
        _program = gl.CreateProgram();
        uint a = Compile(ShaderType.VertexShader, vertex), b = Compile(ShaderType.FragmentShader, fragment);
        gl.AttachShader(_program, a);
        gl.AttachShader(_program, b);
        gl.LinkProgram(_program);
        if (gl.GetProgram(_program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException(gl.GetProgramInfoLog(_program));
        // A linked program keeps its code, so the two shader objects are not needed beyond this
        // point.
        gl.DeleteShader(a);
        gl.DeleteShader(b);
        _area = gl.GetUniformLocation(_program, "area");
    }

    public void Use(Vector2 area)
    {
        _gl.UseProgram(_program);
        _gl.Uniform2(_area, area);
    }

    public void Set(string name, float value) => _gl.Uniform1(Find(name), value);

    public void Set(string name, Vector4 value) => _gl.Uniform4(Find(name), value);

    /// <summary>Says where a second texture is bound.</summary>
    public void SetUnit(string name, int unit) => _gl.Uniform1(Find(name), unit);

    private int Find(string name)
    {
        // Each name is looked up once. An unknown one gives -1, which is remembered too, and
        // OpenGL ignores values set there.
        if (!_places.TryGetValue(name, out int place)) _places.Add(name, place = _gl.GetUniformLocation(_program, name));
        // Uniform calls act on the current program, so it must be this one before the caller sets
        // its value.
        _gl.UseProgram(_program);
        return place;
    }

    private uint Compile(ShaderType type, string source)
    {
        uint shader = _gl.CreateShader(type);
        _gl.ShaderSource(shader, source);
        _gl.CompileShader(shader);
        if (_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException(_gl.GetShaderInfoLog(shader));
        return shader;
    }
}

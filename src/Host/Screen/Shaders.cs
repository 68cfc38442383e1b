/*
 * Holds the GLSL that Renderer pairs up: Corner with Color, Grey or Letter. Corner passes on the
 * texture point, the tint and the edge; the other three sample page at that point and multiply by
 * the tint. Letter turns a distance into coverage, which is 0.5 where the sample equals edge and
 * reaches 0 or 1 half of soft away.
 */
namespace Host;

/// <summary>The programs that run for every corner and every pixel.</summary>
internal static class Shaders
{
    /// <summary>
    /// The locations must match the attribute pointers set in Renderer. Places from 0 to area
    /// become -1 to 1: in an area 200 wide, 50 gives -0.5.
    /// </summary>
    public const string Corner = """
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

    public const string Color = """
        #version 330 core
        in vec2 point;
        in vec4 color;
        uniform sampler2D page;
        out vec4 pixel;
        void main() { pixel = texture(page, point) * color; }
        """;

    /// <summary>
    /// With grey at 0 the colour stays, at 1 only brightness is left: pure red becomes 0.299 in all
    /// three channels.
    /// </summary>
    public const string Grey = """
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
    public const string Letter = """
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
}

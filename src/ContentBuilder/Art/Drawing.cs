using System.Numerics;
using Host;

namespace ContentBuilder.Art;

/// <summary>A picture as its source describes it, with everything filled in: plain SVG, ready for the brush.</summary>
public sealed record Drawing(string Name, string File, string Svg)
{
    /// <summary>Pixels for each design unit.</summary>
    public const int Scale = 2;

    public required Vector2 Size { get; init; }
    public required Vector2 Pivot { get; init; }
    public Borders Slice { get; init; }
    public Borders Bleed { get; init; }
    public bool Repeats { get; init; }

    /// <summary>Drawn without colour and a little lighter: what the player does not have yet.</summary>
    public bool Grey { get; init; }

    /// <summary>All that decides how the pixels look.</summary>
    public string Recipe => $"{Width} {Height} {(Grey ? "grey" : "")} {Svg}";

    public int Width => (int)MathF.Ceiling((Size.X + Bleed.Left + Bleed.Right) * Scale - 0.01f);
    public int Height => (int)MathF.Ceiling((Size.Y + Bleed.Top + Bleed.Bottom) * Scale - 0.01f);

    /// <summary>What the game is told of this picture.</summary>
    public PictureFrame On(AtlasPage page, int x, int y) => new(Name, page, x, y, Width, Height)
    {
        Size = Size,
        Pivot = Pivot,
        Slice = Slice,
        Bleed = Bleed,
        Repeats = Repeats,
    };
}

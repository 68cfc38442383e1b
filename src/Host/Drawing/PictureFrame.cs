using System.Numerics;

namespace Host;

/// <summary>Where a picture lies in its atlas, how large it is on the stage, and how it turns and stretches.</summary>
public sealed record PictureFrame(string Name, Texture Page, int X, int Y, int Width, int Height)
{
    /// <summary>No picture, only the colour: what is dimmed or painted plainly. Layouts call it "plain".</summary>
    public static readonly PictureFrame Plain = new("plain", Texture.White, 0, 0, 1, 1) { Size = Vector2.One };

    /// <summary>Width and height of the node that it fills, in design units.</summary>
    public Vector2 Size { get; init; }

    /// <summary>The point that a node's position means, as a part of the size from the lower left; it may lie outside.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>How far shadows and outlines reach beyond the node.</summary>
    public Borders Bleed { get; init; }

    /// <summary>What keeps its size when the picture is stretched; all zero when the whole picture stretches.</summary>
    public Borders Slice { get; init; }

    /// <summary>Its edges repeat instead of stretching and nothing lies between them: a seam, a garland.</summary>
    public bool Repeats { get; init; }

    /// <summary>Rectangles that hold all that can be seen, in pixels from the upper left corner; none for all of it.</summary>
    public Bounds[] Strips { get; init; } = [];

    /// <summary>Texture coordinates of the upper left corner.</summary>
    public Vector2 TopLeft => new((float)X / Page.Width, (float)Y / Page.Height);

    /// <summary>Texture coordinates of the lower right corner.</summary>
    public Vector2 BottomRight => new((float)(X + Width) / Page.Width, (float)(Y + Height) / Page.Height);
}

/// <summary>Distances from the four sides of a rectangle, in design units.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom);

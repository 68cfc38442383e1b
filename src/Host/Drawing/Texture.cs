namespace Host;

/// <summary>Pixels that the graphics card loads when they are first drawn.</summary>
public abstract class Texture(int width, int height)
{
    /// <summary>One white pixel, for plain colours.</summary>
    public static readonly Texture White = new PlainTexture();

    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Grows whenever the pixels change.</summary>
    public virtual int Version => 0;

    /// <summary>
    /// Hands out the pixels of each level, largest first: rows from the top, four bytes a pixel, colours multiplied with
    /// alpha.
    /// </summary>
    public abstract void Read(Action<int, int, int, nint> level);

    private sealed class PlainTexture() : Texture(1, 1)
    {
        public override unsafe void Read(Action<int, int, int, nint> level)
        {
            uint white = uint.MaxValue;
            level(0, 1, 1, (nint)(&white));
        }
    }
}

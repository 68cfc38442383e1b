using System.Numerics;

namespace Host;

/// <summary>
/// A texture that letters are put into when they are first needed: one byte a pixel, the distance from the outline.
/// </summary>
public sealed unsafe class GlyphPage() : Texture(Side, Side)
{
    public const int Side = 1024;

    private readonly byte[] _pixels = new byte[Side * Side];
    private int _x, _y, _row, _version;

    public override int Version => _version;

    /// <summary>Finds room for a letter; none when the page is full.</summary>
    internal Vector2? Place(ReadOnlySpan<byte> pixels, int width, int height)
    {
        if (_x + width > Side) (_x, _y, _row) = (0, _y + _row, 0);
        if (_y + height > Side) return null;
        for (int y = 0; y < height; y++)
            pixels.Slice(y * width, width).CopyTo(_pixels.AsSpan((_y + y) * Side + _x));
        var place = new Vector2(_x, _y);
        _x += width;
        _row = Math.Max(_row, height);
        _version++;
        return place;
    }

    public override void Read(Action<int, int, int, nint> level)
    {
        fixed (byte* pixels = _pixels) level(0, Side, Side, (nint)pixels);
    }
}

using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Host;

/// <summary>
/// Finds the one picture that a font has for several characters: a family, a flag, a hand with its colour.
/// </summary>
internal static class JoinedSigns
{
    private const int Unit = 1 << 16;

    // The fonts stay open, as their letters do.
    private static readonly Dictionary<SKTypeface, HarfBuzzSharp.Font> Open = [];

    /// <summary>What the font draws for a sign, and where, in parts of the font size, with the width of all at the end.</summary>
    public static (SKTypeface Font, (ushort Number, float X, float Y)[] Parts, float Width)? Find(string sign) =>
        SystemFonts.Find(Rune.GetRuneAt(sign, 0).Value) is { } typeface && Shape(sign, typeface) is var (parts, width)
            ? (typeface, parts, width)
            : null;

    private static ((ushort, float, float)[], float)? Shape(string sign, SKTypeface typeface)
    {
        if (!Open.TryGetValue(typeface, out HarfBuzzSharp.Font? font)) Open.Add(typeface, font = Read(typeface));
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(sign);
        buffer.GuessSegmentProperties();
        font.Shape(buffer);
        ReadOnlySpan<GlyphInfo> signs = buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> places = buffer.GetGlyphPositionSpan();
        var parts = new (ushort, float, float)[signs.Length];
        float x = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            if (signs[i].Codepoint is 0 or > ushort.MaxValue) return null;
            parts[i] = ((ushort)signs[i].Codepoint, x + places[i].XOffset / (float)Unit, places[i].YOffset / (float)Unit);
            x += places[i].XAdvance / (float)Unit;
        }
        return (parts, x);
    }

    private static HarfBuzzSharp.Font Read(SKTypeface typeface)
    {
        SKStreamAsset stream = typeface.OpenStream(out int index);
        using var data = new Blob(stream.GetMemoryBase(), stream.Length, MemoryMode.ReadOnly, stream.Dispose);
        using var face = new Face(data, index);
        var font = new HarfBuzzSharp.Font(face);
        font.SetScale(Unit, Unit);
        return font;
    }
}

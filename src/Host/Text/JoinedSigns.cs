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
    private static readonly Dictionary<(string File, int Index), HarfBuzzSharp.Font> Open = [];

    /// <summary>What the font draws for a sign, and where, in parts of the font size, with the width of all at the end.</summary>
    public static (SKTypeface Font, (ushort Number, float X, float Y)[] Parts, float Width)? Find(string sign)
    {
        int first = Rune.GetRuneAt(sign, 0).Value;
        if (SystemFonts.FileWith(first) is not { } file || SystemFonts.Find(first) is not { } typeface) return null;
        return Shape(sign, file) is var (parts, width) ? (typeface, parts, width) : null;
    }

    private static ((ushort, float, float)[], float)? Shape(string sign, (string Name, int Index) file)
    {
        if (!Open.TryGetValue(file, out HarfBuzzSharp.Font? font))
        {
            Open.Add(file, font = new(new Face(Blob.FromFile(file.Name), file.Index)));
            font.SetScale(Unit, Unit);
        }
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(sign);
        buffer.GuessSegmentProperties();
        font.Shape(buffer);
        var parts = new (ushort, float, float)[buffer.Length];
        float x = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            (uint number, GlyphPosition place) = (buffer.GlyphInfos[i].Codepoint, buffer.GlyphPositions[i]);
            if (number is 0 or > ushort.MaxValue) return null;
            parts[i] = ((ushort)number, x + place.XOffset / (float)Unit, place.YOffset / (float)Unit);
            x += place.XAdvance / (float)Unit;
        }
        return (parts, x);
    }
}

using System.Globalization;
using SkiaSharp;

namespace Host;

/// <summary>
/// Chooses the font for each character: the round one for Latin letters, another for Chinese, and what the system has for
/// names in any other writing.
/// </summary>
internal static class Fonts
{
    private const string Folder = "/usr/share/fonts";

    // The main font has thousands of characters without any lines, so it is trusted with these only.
    private const char First = ' ', Last = '~';
    private const char NoBreakSpace = '\u00A0';

    // No character has a number as high as this.
    private const int FirstJoined = 0x110000;

    private const float OtherScale = 0.9f, OtherFat = 0.025f;

    private static readonly Font Main = new(Open("BMJUA_ttf.ttf", "BM JUA_TTF"), 1, 0);
    private static readonly Lazy<Font> Other =
        new(static () => new(Open("wqy-microhei.ttc", "WenQuanYi Micro Hei"), OtherScale, OtherFat));
    private static readonly Dictionary<SKTypeface, Font> Found = [];
    private static readonly Glyph?[] Common = new Glyph?[Last + 1];
    private static readonly Dictionary<int, Glyph> Rare = [];
    private static readonly Dictionary<string, int?> Joined = [];

    public static Glyph Get(int character, bool plain = false)
    {
        if (character == NoBreakSpace) character = ' ';
        if (!plain && character is >= First and <= Last) return Common[character] ??= Main.Get(character);
        if (!Rare.TryGetValue(character, out Glyph? glyph))
            Rare.Add(character, glyph = IsUnseen(character) ? Glyph.Nothing : FontOf(character).Get(character));
        return glyph;
    }

    /// <summary>The number by which <see cref="Get"/> knows a sign of several characters; none where no font joins them.</summary>
    public static int? Join(string sign)
    {
        if (Joined.TryGetValue(sign, out int? number)) return number;
        if (JoinedSigns.Find(sign) is var (typeface, parts, width) && (parts.Length == 1 || Signs.IsShaped(sign[0])))
        {
            number = FirstJoined + Joined.Count;
            Rare.Add(number.Value, FontFrom(typeface).Draw(parts, width));
        }
        Joined.Add(sign, number);
        return number;
    }

    private static Font FontOf(int character)
    {
        if (character == '\t' || Other.Value.Has(character)) return Other.Value;
        if (SystemFonts.Find(character) is not { } typeface) return Other.Value;
        Font font = FontFrom(typeface);
        return font.Has(character) ? font : Other.Value;
    }

    private static Font FontFrom(SKTypeface typeface)
    {
        if (!Found.TryGetValue(typeface, out Font? font)) Found.Add(typeface, font = new Font(typeface, OtherScale, OtherFat));
        return font;
    }

    /// <summary>Joins letters, or joins emoji or chooses between their looks.</summary>
    private static bool IsUnseen(int character) =>
        character is >= 0xFE00 and <= 0xFE0F or >= 0x1F3FB and <= 0x1F3FF
        || CharUnicodeInfo.GetUnicodeCategory(character) == UnicodeCategory.Format;

    private static SKTypeface Open(string file, string family)
    {
        string? path = Directory.Exists(Folder)
            ? Directory.EnumerateFiles(Folder, file, SearchOption.AllDirectories).FirstOrDefault()
            : null;
        SKTypeface? typeface = path is null ? null : SKTypeface.FromFile(path);
        if (typeface is null) Log.Warning($"The font {family} is not installed");
        return typeface ?? SKTypeface.FromFamilyName(family) ?? SKTypeface.Default;
    }
}

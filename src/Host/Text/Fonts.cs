using SkiaSharp;

namespace Host;

/// <summary>Chooses the font for each character: the round one for Latin letters, another for everything else.</summary>
internal static class Fonts
{
    private const string Folder = "/usr/share/fonts";

    // The main font has thousands of characters without any lines, so it is trusted with these only.
    private const char First = ' ', Last = '~';
    private const char NoBreakSpace = '\u00A0';

    private static readonly Font Main = Open("BMJUA_ttf.ttf", "BM JUA_TTF", 1, 0);
    private static readonly Lazy<Font> Other = new(static () => Open("wqy-microhei.ttc", "WenQuanYi Micro Hei", 0.9f, 0.025f));
    private static readonly Glyph?[] Common = new Glyph?[Last + 1];

    public static Glyph Get(int character, bool plain = false)
    {
        if (character == NoBreakSpace) character = ' ';
        if (!plain && character is >= First and <= Last) return Common[character] ??= Main.Get(character);
        return Other.Value.Get(character);
    }

    private static Font Open(string file, string family, float scale, float fat)
    {
        string? path = Directory.Exists(Folder)
            ? Directory.EnumerateFiles(Folder, file, SearchOption.AllDirectories).FirstOrDefault()
            : null;
        SKTypeface? typeface = path is null ? null : SKTypeface.FromFile(path);
        if (typeface is null) Log.Warning($"The font {family} is not installed");
        return new Font(typeface ?? SKTypeface.FromFamilyName(family) ?? SKTypeface.Default, scale, fat);
    }
}

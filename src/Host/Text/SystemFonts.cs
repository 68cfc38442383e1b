/*
 * Finds a typeface for a character by asking fontconfig for the best match and opening the file it
 * names with Skia. Find calls FileWith on each request, and only the opened typefaces are kept.
 * The match is the nearest font, which may still lack the character, so Fonts checks the result
 * with Has. Where the library cannot be loaded, the answer is null.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Host;

/// <summary>Asks the desktop which of its fonts has a character. Without fontconfig there is none.</summary>
internal static partial class SystemFonts
{
    private const string Library = "libfontconfig.so.1";

    /// <summary>
    /// Characters from one font must get the same typeface object, since Fonts and JoinedSigns use
    /// it as a key. A null is kept too, so a file that fails to open is not tried again.
    /// </summary>
    private static readonly Dictionary<(string File, int Index), SKTypeface?> Open = [];

    public static SKTypeface? Find(int character)
    {
        try
        {
            if (FileWith(character) is not { } place) return null;
            if (!Open.TryGetValue(place, out SKTypeface? typeface))
                Open.Add(place, typeface = SKTypeface.FromFile(place.File, place.Index));
            return typeface;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    /// <summary>The file of the font that has a character, and its place there.</summary>
    private static (string File, int Index)? FileWith(int character)
    {
        nint wish = FcPatternCreate(), characters = FcCharSetCreate(), font = 0;
        try
        {
            FcCharSetAddChar(characters, (uint)character);
            FcPatternAddCharSet(wish, "charset", characters);
            // Both substitutions must come before FcFontMatch, which expects a completed pattern;
            // the settings handle 0 means the current configuration.
            FcConfigSubstitute(0, wish, 0);
            FcDefaultSubstitute(wish);
            font = FcFontMatch(0, wish, out _);
            if (font == 0 || FcPatternGetString(font, "file", 0, out nint file) != 0) return null;
            FcPatternGetInteger(font, "index", 0, out int index);
            // The path belongs to the matched pattern, so it is copied into a string before the
            // finally block destroys that pattern.
            return Marshal.PtrToStringUTF8(file) is { } path ? (path, index) : null;
        }
        finally
        {
            if (font != 0) FcPatternDestroy(font);
            FcCharSetDestroy(characters);
            FcPatternDestroy(wish);
        }
    }

    [LibraryImport(Library)] private static partial nint FcPatternCreate();
    [LibraryImport(Library)] private static partial void FcPatternDestroy(nint pattern);
    [LibraryImport(Library)] private static partial nint FcCharSetCreate();
    [LibraryImport(Library)] private static partial void FcCharSetDestroy(nint characters);
    [LibraryImport(Library)] private static partial int FcCharSetAddChar(nint characters, uint character);
    [LibraryImport(Library)] private static partial int FcConfigSubstitute(nint settings, nint pattern, int kind);
    [LibraryImport(Library)] private static partial void FcDefaultSubstitute(nint pattern);
    [LibraryImport(Library)] private static partial nint FcFontMatch(nint settings, nint pattern, out int result);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternAddCharSet(nint pattern, string name, nint characters);

    /// <summary>
    /// The value comes back as a bare pointer because the pattern owns the text; a marshalled
    /// string would have its memory freed here.
    /// </summary>
    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetString(nint pattern, string name, int number, out nint value);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetInteger(nint pattern, string name, int number, out int value);
}

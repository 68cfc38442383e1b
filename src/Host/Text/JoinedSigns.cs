using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;

namespace Host;

/// <summary>
/// Finds the one picture that a font has for several characters: a family, a flag, a hand with its colour. HarfBuzz knows it;
/// without that library each character keeps its own.
/// </summary>
internal static partial class JoinedSigns
{
    private const string Library = "libharfbuzz.so.0";

    // The fonts stay open, as their letters do.
    private static readonly Dictionary<(string File, int Index), nint> Open = [];

    /// <summary>The number of the picture in the font; none where that draws the characters one by one.</summary>
    public static (SKTypeface Font, ushort Number)? Find(string sign)
    {
        int first = Rune.GetRuneAt(sign, 0).Value;
        if (SystemFonts.FileWith(first) is not { } file || SystemFonts.Find(first) is not { } typeface) return null;
        try
        {
            return Shape(sign, file) is { } number ? (typeface, number) : null;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    private static ushort? Shape(string sign, (string Name, int Index) file)
    {
        if (!Open.TryGetValue(file, out nint font))
        {
            nint data = hb_blob_create_from_file(file.Name), face = hb_face_create(data, (uint)file.Index);
            Open.Add(file, font = hb_font_create(face));
            hb_face_destroy(face);
            hb_blob_destroy(data);
        }
        nint buffer = hb_buffer_create();
        try
        {
            hb_buffer_add_utf16(buffer, sign, sign.Length, 0, sign.Length);
            hb_buffer_guess_segment_properties(buffer);
            hb_shape(font, buffer, 0, 0);
            nint signs = hb_buffer_get_glyph_infos(buffer, out uint count);
            return count == 1 && Marshal.ReadInt32(signs) is > 0 and <= ushort.MaxValue and var number ? (ushort)number : null;
        }
        finally
        {
            hb_buffer_destroy(buffer);
        }
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)] private static partial nint hb_blob_create_from_file(string name);
    [LibraryImport(Library)] private static partial void hb_blob_destroy(nint data);
    [LibraryImport(Library)] private static partial nint hb_face_create(nint data, uint index);
    [LibraryImport(Library)] private static partial void hb_face_destroy(nint face);
    [LibraryImport(Library)] private static partial nint hb_font_create(nint face);
    [LibraryImport(Library)] private static partial nint hb_buffer_create();
    [LibraryImport(Library)] private static partial void hb_buffer_destroy(nint buffer);
    [LibraryImport(Library)] private static partial void hb_buffer_guess_segment_properties(nint buffer);
    [LibraryImport(Library)] private static partial void hb_shape(nint font, nint buffer, nint features, uint count);
    [LibraryImport(Library)] private static partial nint hb_buffer_get_glyph_infos(nint buffer, out uint count);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf16)]
    private static partial void hb_buffer_add_utf16(nint buffer, string text, int length, uint first, int count);
}

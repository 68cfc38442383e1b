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

    // Both lists of HarfBuzz have entries of five numbers.
    private const int Entry = 20, Unit = 1 << 16;

    // The fonts stay open, as their letters do.
    private static readonly Dictionary<(string File, int Index), nint> Open = [];

    /// <summary>What the font draws for a sign, and where, in parts of the font size, with the width of all at the end.</summary>
    public static (SKTypeface Font, (ushort Number, float X, float Y)[] Parts, float Width)? Find(string sign)
    {
        int first = Rune.GetRuneAt(sign, 0).Value;
        if (SystemFonts.FileWith(first) is not { } file || SystemFonts.Find(first) is not { } typeface) return null;
        try
        {
            return Shape(sign, file) is var (parts, width) ? (typeface, parts, width) : null;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    private static ((ushort, float, float)[], float)? Shape(string sign, (string Name, int Index) file)
    {
        if (!Open.TryGetValue(file, out nint font))
        {
            nint data = hb_blob_create_from_file(file.Name), face = hb_face_create(data, (uint)file.Index);
            Open.Add(file, font = hb_font_create(face));
            hb_font_set_scale(font, Unit, Unit);
            hb_face_destroy(face);
            hb_blob_destroy(data);
        }
        nint buffer = hb_buffer_create();
        try
        {
            hb_buffer_add_utf16(buffer, sign, sign.Length, 0, sign.Length);
            hb_buffer_guess_segment_properties(buffer);
            hb_shape(font, buffer, 0, 0);
            nint signs = hb_buffer_get_glyph_infos(buffer, out uint count), places = hb_buffer_get_glyph_positions(buffer, out _);
            var parts = new (ushort, float, float)[count];
            float x = 0;
            for (int i = 0; i < count; i++)
            {
                int number = Marshal.ReadInt32(signs, i * Entry);
                if (number is 0 or > ushort.MaxValue) return null;
                float Place(int field) => Marshal.ReadInt32(places, i * Entry + field * 4) / (float)Unit;
                parts[i] = ((ushort)number, x + Place(2), Place(3));
                x += Place(0);
            }
            return (parts, x);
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
    [LibraryImport(Library)] private static partial void hb_font_set_scale(nint font, int x, int y);
    [LibraryImport(Library)] private static partial nint hb_buffer_get_glyph_positions(nint buffer, out uint count);
    [LibraryImport(Library)] private static partial nint hb_buffer_create();
    [LibraryImport(Library)] private static partial void hb_buffer_destroy(nint buffer);
    [LibraryImport(Library)] private static partial void hb_buffer_guess_segment_properties(nint buffer);
    [LibraryImport(Library)] private static partial void hb_shape(nint font, nint buffer, nint features, uint count);
    [LibraryImport(Library)] private static partial nint hb_buffer_get_glyph_infos(nint buffer, out uint count);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf16)]
    private static partial void hb_buffer_add_utf16(nint buffer, string text, int length, uint first, int count);
}

/*
 * Holds a colour as four floats, reads it from hexadecimal text, and blends or multiplies two
 * colours part by part, opacity included.
 */
using System.Globalization;

namespace Host;

/// <summary>A colour with opacity, each part 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>Reads RRGGBB or RRGGBBAA, with or without a leading #.</summary>
    public static Color Parse(ReadOnlySpan<char> text)
    {
        text = text.TrimStart('#');
        uint value = uint.Parse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        // Six digits carry no opacity, so they move up one byte and become opaque: FF8000 turns
        // into FF8000FF, read as 1, 0.502, 0 and 1.
        if (text.Length <= 6) value = value << 8 | 0xFF;
        return new Color((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
    }

    /// <summary>
    /// The share is not clamped; outside 0 to 1 the parts can leave their range.
    /// </summary>
    public static Color Lerp(Color a, Color b, float share) =>
        new(float.Lerp(a.R, b.R, share), float.Lerp(a.G, b.G, share), float.Lerp(a.B, b.B, share), float.Lerp(a.A, b.A, share));

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
}

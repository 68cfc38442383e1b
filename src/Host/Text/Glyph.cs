using System.Numerics;

namespace Host;

/// <summary>
/// A letter in its page. Sizes count in parts of the font size, from the point on the baseline where it begins.
/// </summary>
/// <param name="Fat">By how much its strokes are thickened, so that it matches the letters of the main font.</param>
internal sealed record Glyph(GlyphPage? Page, Vector2 TopLeft, Vector2 BottomRight, Vector2 Min, Vector2 Max,
    float Advance, float Fat)
{
    public static readonly Glyph Nothing = new(null, default, default, default, default, 0, 0);

    /// <summary>Stands in place of the page where the sign has colours of its own.</summary>
    public Emoji? Emoji { get; init; }
}

using System.Numerics;

namespace Host;

/// <summary>
/// A letter in its page. Sizes count in parts of the font size, from the point on the baseline where it begins.
/// </summary>
/// <param name="Fat">By how much its strokes are thickened, so that it matches the letters of the main font.</param>
internal sealed record Glyph(GlyphPage? Page, Vector2 TopLeft, Vector2 BottomRight, Vector2 Min, Vector2 Max,
    float Advance, float Fat);

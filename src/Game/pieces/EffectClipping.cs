namespace ClientCore;

/// <summary>Cuts an effect off at a line, such as a beam where a shield stops it.</summary>
public static class EffectClipping
{
    /// <summary>Hides what lies behind the second cell, seen from the first.</summary>
    public static void clippingEffect(Node? effect, int x, int y, int t_x, int t_y) =>
        clip(effect, t_x - x, t_y - y, Common.getPiecePosition(t_x, t_y));

    /// <summary>
    /// Hides what lies on one side of a place: 0 left, 1 above, 2 right, 3 below. Several calls leave a rectangle.
    /// </summary>
    public static void clippingEffectForDirection(Node? effect, int direction, Vector2 position)
    {
        if (direction is < 0 or > 3) return;
        var side = Constants.direction_offset[direction];
        clip(effect, side.x, side.y, new(position, 0));
    }

    /// <summary>Shows the whole effect again.</summary>
    public static void resetEffect(Node? effect) => effect?.Get<Clipping>()?.Remove();

    private static void clip(Node? effect, int dx, int dy, Vector3 place)
    {
        if (!effect.Exists()) return;
        var clipping = effect.GetOrAdd<Clipping>();
        if (dx == 0 && dy <= 0) clipping.MinY = place.Y;
        if (dx == 0 && dy >= 0) clipping.MaxY = place.Y;
        if (dy == 0 && dx <= 0) clipping.MinX = place.X;
        if (dy == 0 && dx >= 0) clipping.MaxX = place.X;
    }
}

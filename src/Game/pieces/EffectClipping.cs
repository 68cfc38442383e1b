namespace ClientCore;

/// <summary>Cuts a beam off where a shield stops it.</summary>
public static class EffectClipping
{
    /// <summary>Hides what lies behind the second cell, seen from the first.</summary>
    public static void clippingEffect(Node effect, int x, int y, int shieldX, int shieldY) { }

    /// <summary>Shows the whole effect again.</summary>
    public static void resetEffect(Node? effect) { }
}

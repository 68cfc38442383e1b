namespace ClientCore;

/// <summary>Dresses pets.</summary>
public static class DecorUtil
{
    /// <summary>Puts an item on; saved, it stays on for every figure of the pet.</summary>
    public static void EquipDecor(FigureVisual anim, int petID, int itemID, bool isSave, bool isOtherHome) { }

    /// <summary>Takes off the given items, or all that the pet wears.</summary>
    public static void UnloadBossAllDecor(FigureVisual anim, int petID, int[]? dressItem) { }
}

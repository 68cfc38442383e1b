namespace ClientCore;

/// <summary>For players who come back after a while.</summary>
public sealed class GiftRebackMain() : GiftWindow(GIFT_TYPE.REBACK)
{
    public static void Sample() => Show(GIFT_TYPE.REBACK);
}

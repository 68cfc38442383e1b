/*
 * Binds the shared gift window to the LIMIT_TIME pack, overriding nothing.
 */
namespace ClientCore;

/// <summary>Only today.</summary>
public sealed class GiftLimitTimeMain() : GiftWindow(GIFT_TYPE.LIMIT_TIME)
{
    public static void Sample() => Show(GIFT_TYPE.LIMIT_TIME);
}

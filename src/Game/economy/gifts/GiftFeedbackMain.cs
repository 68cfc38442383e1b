namespace ClientCore;

/// <summary>Thanks for players who have been generous.</summary>
public sealed class GiftFeedbackMain() : GiftWindow(GIFT_TYPE.FEEDBACK)
{
    public static void Sample() => Show(GIFT_TYPE.FEEDBACK);
}

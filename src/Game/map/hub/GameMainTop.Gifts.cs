/*
 * Fills the gift buttons whenever showButtons calls showGifts, and opens the pack behind a tapped
 * one. The shared place asks LimitTimeGift for its button, its picture and its tap, so all three
 * follow one rule. That rule is worked out afresh at each use, not stored.
 */
namespace ClientCore;

// Gifts for a while, each with the time that is left.
public sealed partial class GameMainTop
{
    [Layout] public Node m_BtnStaminaGift = null!, m_BtnLimitTimeGift = null!, m_BtnDiamondLimitTimeGift = null!;
    [Layout] public Node m_BtnItemsGift = null!, m_BtnFeedbackGift = null!, m_BtnRebackGift = null!;
    [Layout]
    public Label m_GiftStaminaTime = null!, m_GiftLimitTimeTime = null!, m_GiftItemsTime = null!,
        m_GiftFeedbackTime = null!, m_GiftRebackTime = null!;
    [Layout] public Label m_GiftItemsName = null!, m_GiftFeedbackName = null!, m_GiftRebackName = null!;

    /// <summary>Shows which of the two packs stands in the place that they share.</summary>
    [Layout] public Picture m_GiftLimitTimeIcon = null!;

    public void onStaminaClick() => HubButtons.StaminaGift.Open(this);
    public void onItemsClick() => HubButtons.ItemsGift.Open(this);
    public void onFeedbackClick() => HubButtons.FeedbackGift.Open(this);
    public void onRebackClick() => HubButtons.RebackGift.Open(this);
    public void onLimitTimeClick() => LimitTimeGift.Open(this);
    public void onDiamondLimitTimeClick() => HubButtons.DiamondLimitTimeGift.Open(this);

    // Two packs take turns in one place, unless a setting gives each its own.
    private static bool IsOneSlot => GameConfig.Singleton.IsGiftNewOrOldLimitTime;
    /// <summary>
    /// In one slot the diamond pack goes first while it is shown. Otherwise the other pack is
    /// given, even if it is not shown itself; showGift then hides the button.
    /// </summary>
    private static HubButton LimitTimeGift =>
        IsOneSlot && HubButtons.DiamondLimitTimeGift.IsShown ? HubButtons.DiamondLimitTimeGift : HubButtons.LimitTimeGift;

    private void showGifts()
    {
        showGift(HubButtons.StaminaGift, m_BtnStaminaGift, m_GiftStaminaTime);
        showGift(HubButtons.ItemsGift, m_BtnItemsGift, m_GiftItemsTime, m_GiftItemsName);
        showGift(HubButtons.FeedbackGift, m_BtnFeedbackGift, m_GiftFeedbackTime, m_GiftFeedbackName);
        showGift(HubButtons.RebackGift, m_BtnRebackGift, m_GiftRebackTime, m_GiftRebackName);
        showGift(LimitTimeGift, m_BtnLimitTimeGift, m_GiftLimitTimeTime);
        m_GiftLimitTimeIcon.Frame =
            RTexture.LoadSprite(LimitTimeGift == HubButtons.DiamondLimitTimeGift ? "icon_gift_gem" : "icon_gift");
        // With one slot this stays off, or the diamond pack would have two buttons at once.
        m_BtnDiamondLimitTimeGift.Active = !IsOneSlot && HubButtons.DiamondLimitTimeGift.IsShown;
    }

    private static void showGift(HubButton gift, Node button, Label time, Label? name = null)
    {
        button.Active = gift.IsShown;
        // Pack is read only past this point: a gift that is shown must have one.
        if (!button.Active) return;
        int end = gift.Pack!.EndsAt;
        // An end of 0 means no time limit: the label's parent is hidden and no countdown begins.
        time.Node.Parent!.Active = end != 0;
        if (end != 0) Countdown.Begin(time, end);
        // A pack without goods gets an empty name, so that no earlier text stays on the label.
        if (name is not null) name.Text = gift.Pack.Goods?.m_Desc ?? "";
    }
}

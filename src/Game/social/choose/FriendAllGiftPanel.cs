/*
 * Lets the player send hearts to several friends together; the base classes fill the places and
 * pass the chosen friends to Act.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>Gives hearts to many friends at once, as many as the day allows.</summary>
public sealed class FriendAllGiftPanel : FriendHeartsPanel
{
    /// <summary>
    /// Caps the choice: with 5 hearts left and 8 friends shown, the first 5 start chosen and a
    /// sixth is refused.
    /// </summary>
    protected override int Most => Hearts.LeftToGive;
    protected override TEXTINFO_TYPE Reason =>
        Hearts.LeftToGive == 0 ? TEXTINFO_TYPE.GIFT_STAMINA_IS_MAX : TEXTINFO_TYPE.NO_FRIEND_ALL_GIFT;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<FriendAllGiftPanel>(UIWindowType.UI_FRIEND_ALL_GIFT, from, hideFrom: false);

    public static void Sample()
    {
        Samples.Meet();
        Open(null);
    }

    /// <summary>
    /// With no hearts left this fails for every friend, which empties the list and brings up the
    /// first Reason.
    /// </summary>
    protected override bool IsOpen(SCOtherPlayerData friend) => Hearts.LeftToGive > 0 && Hearts.MayGet(friend);
    protected override void Act(IEnumerable<SCOtherPlayerData> friends) => Hearts.Give(friends);
}

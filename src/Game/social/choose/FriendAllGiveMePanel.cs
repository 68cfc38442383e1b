/*
 * Lets the player ask several friends for hearts together, offering only those who may still be
 * asked.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>Asks many friends for hearts at once.</summary>
public sealed class FriendAllGiveMePanel : FriendHeartsPanel
{
    /// <summary>
    /// Seen only when the player has friends but none can be asked; an empty friend list gets
    /// another text from the base class.
    /// </summary>
    protected override TEXTINFO_TYPE Reason => TEXTINFO_TYPE.NO_FRIEND_CAN_GIVE_ME;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<FriendAllGiveMePanel>(UIWindowType.UI_FRIEND_ALL_GIVE_ME, from, hideFrom: false);

    public static void Sample()
    {
        Samples.Meet();
        Open(null);
    }

    protected override bool IsOpen(SCOtherPlayerData friend) => Hearts.MayBeAsked(friend);
    protected override void Act(IEnumerable<SCOtherPlayerData> friends) => Hearts.Ask(friends);
}

/*
 * Fills one row of the friend list and passes its clicks on. Show keeps the panel and the friend
 * for the click handlers, so it must run before the first click. Hearts go through the panel's
 * Act, which does nothing offline and otherwise fills the list again, so that both buttons are
 * worked out anew.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>A friend in the list: his place, a heart from him, a heart for him, and goodbye.</summary>
public sealed class FriendElement : Component
{
    [Layout] public Picture head = null!;
    [Layout] public Picture rank = null!;
    [Layout] public Label rankNumber = null!;
    [Layout] public Label userName = null!;
    [Layout] public Label level = null!;
    [Layout] public Label star = null!;

    /// <summary>Asks for a heart, and gives one.</summary>
    [Layout] public Button ask = null!, give = null!;

    private FriendListPanel _panel = null!;
    private SCOtherPlayerData _friend = null!;

    public void Show(FriendListPanel panel, SCOtherPlayerData friend, int index)
    {
        (_panel, _friend) = (panel, friend);
        UIAvatarManager.Singleton.ShowPerson(head, friend.headId);
        FriendHomePanel.ShowRank(rank, rankNumber, index);
        userName.Text = ToolsFunctions.GetUserName(friend.userName, friend.userId);
        level.Text = TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_LEVEL, [friend.currentLevel]);
        star.Text = $"{friend.levelStars}";
        ask.Enabled = Hearts.MayBeAsked(friend);
        // LeftToGive is not tied to this friend: at 0 the button goes out in each row, so
        // refreshing one row after a gift would not be enough.
        give.Enabled = Hearts.MayGet(friend) && Hearts.LeftToGive > 0;
    }

    public void GiveMeStamina() => _panel.Act(static friend => Hearts.Ask(friend), _friend);
    public void GiftStamina() => _panel.Act(static friend => Hearts.Give(friend), _friend);

    /// <summary>Whom everybody knows stays.</summary>
    public void OnDeleteClick()
    {
        if (_friend.robottableID == 1) PMessagePop.ShowWith(TEXTINFO_TYPE.ZK_CAN_NOT_DELETE);
        else FriendDeletePanel.Open(_panel, _friend);
    }
}

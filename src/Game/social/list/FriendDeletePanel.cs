/*
 * Takes a friend out of the local list at once and then sends the deletion, with an undo that puts
 * him back. Open hands the friend over in a callback, which must have run before Fill or OnOkClick
 * reads him.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>Asks before two friends part.</summary>
public sealed class FriendDeletePanel : WWindow
{
    [Layout] public Label TxtName = null!;

    private SCOtherPlayerData _friend = null!;

    public static void Open(WPanelInterface? from, SCOtherPlayerData friend) => UIManager.Singleton.Open<FriendDeletePanel>(
        UIWindowType.UI_FRIEND_DELETE, from, window => window._friend = friend, hideFrom: false);

    public static void Sample() => Open(null, new() { userId = 1, userName = "Maximiliane" });

    public void OnOkClick()
    {
        if (!SDK.IsOnline()) return;
        Friend friends = Scene.Singleton.FriendsData;
        // Matching goes by id, so another object for the same player is removed as well. Without a
        // match nothing is sent, and the window just closes.
        if (friends.FriendsData.RemoveAll(other => other.userId == _friend.userId) > 0)
        {
            SCOtherPlayerData gone = _friend;
            // Whoever thinks better of it finds him among those who can be asked.
            (friends.LastRequiredRecommondDataTime, friends.X9FriendRecommonData) = (0, []);
            Errand.Send(new CSFriendOperator { type = E_FRIEND_OP_TYPE.DEL, userId = { gone.userId } }, undo: () =>
            {
                // The list may hold him again by the time the undo runs; the check keeps him from
                // standing in it twice.
                if (!friends.checkIsFriend(gone.userId)) friends.FriendsData.Add(gone);
                Friend.ShowAgain();
                Note();
            });
            Note();
        }
        ToBack();

        void Note()
        {
            friends.Remember();
            UIManager.Singleton.OnDateChange(UIWindowType.UI_BIG_MAP, true, [BIGMAP_UPDATE_TYPE.FRIEND_RECORD]);
        }
    }

    protected override void Fill() => TxtName.Text = ToolsFunctions.GetUserName(_friend.userName, _friend.userId) + "?";
}

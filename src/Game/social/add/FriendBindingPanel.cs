/*
 * Lets the player name the friend who brought him, using the same search box as the page for
 * adding friends. The bind button follows the search result, and a tap sends the found player's id
 * to the server. Success is shown by Thank, not by the tap itself.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>Who came because of a friend names him here.</summary>
public sealed class FriendBindingPanel : WWindow
{
    [Layout] public FriendSearchBox search = null!;
    [Layout] public Button bind = null!;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<FriendBindingPanel>(UIWindowType.UI_FRIEND_BINDING, from, hideFrom: false);

    public static void Sample() => Open(null);

    /// <summary>The server knows now who brought the player.</summary>
    public static void Thank()
    {
        // The message comes whether or not the window is still open; only the step back depends on
        // it.
        PMessagePop.ShowWith(TEXTINFO_TYPE.BIND_SUCCESS);
        UIManager.Singleton.GetWindow<FriendBindingPanel>(UIWindowType.UI_FRIEND_BINDING)?.ToBack();
    }

    public void OnBindingClick()
    {
        if (search.Found is not { } player) return;
        if (player.userId == GameRecord.User.userID) PMessagePop.ShowWith(TEXTINFO_TYPE.CANNOT_BIND_SELF);
        else if (SDK.IsOnline())
            Errand.Send(new CSBindingDataOperator
            { type = E_BINDING_OPERATOR_TYPE.BIND_PLAYER, friendUserid = player.userId });
    }

    protected override void Fill()
    {
        // Must be set before Clear, which reports a change with nobody found and so starts the
        // button off disabled.
        search.Changed = () => bind.Enabled = search.Found != null;
        search.Clear();
    }
}

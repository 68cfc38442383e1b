/*
 * Opens a help window and writes into its third step the last level at which a player can still
 * name an inviter, the same constant that FriendInvitationPanel checks against.
 */
namespace ClientCore;

/// <summary>Three steps to a present.</summary>
public sealed class FriendInvitationHelpPanel : WWindow
{
    [Layout] public Label txtHelp3 = null!;

    public static void Open(WPanelInterface? from) =>
        UIManager.Singleton.Open<FriendInvitationHelpPanel>(UIWindowType.UI_FRINED_INVITATION_HELP, from, hideFrom: false);

    public static void Sample() => Open(null);

    protected override void Fill() =>
        txtHelp3.Text = TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_INVITATION_HELP3, [FriendInvitationPanel.LastLevelToBind]);
}

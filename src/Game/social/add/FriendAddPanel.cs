/*
 * Leads the player to new friends: by number through the search box, by sharing a card, or through
 * two windows of suggested players that open on top. Fill empties the search box each time, so the
 * add button works only on whoever has been found since. Both suggestion windows need a
 * connection, and their taps are counted only when there is one.
 */
namespace ClientCore;

/// <summary>Who knows a number finds a friend; who knows none asks the neighbours.</summary>
public sealed class FriendAddPanel : WPanel
{
    [Layout] public FriendSearchBox search = null!;

    /// <summary>Sends the player's card, where there is a way to share it.</summary>
    [Layout] public Node sendCard = null!;

    public void OnAddFriendClick()
    {
        // Found is null until a search succeeds, and again after one fails, so such a tap does
        // nothing.
        if (search.Found is not { } player) return;
        if (player.userId == GameRecord.User.userID) PMessagePop.ShowWith(TEXTINFO_TYPE.FRIEND_CAN_NOT_ADD_ONESELF);
        else if (Scene.Singleton.FriendsData.checkIsFriend(player.userId))
            PMessagePop.ShowWith(TEXTINFO_TYPE.USER_ALREADY_FRIEND);
        else if (SDK.IsOnline())
            Scene.Singleton.FriendsData.Apply([player], static () => PMessagePop.ShowWith(TEXTINFO_TYPE.FRIEND_APPLY_SEND));
    }

    public void OnSendVisitingCardClick()
    {
        SDK.Singleton.getBusinessCard(SHARE_FRIEND_TYPE.CARD, $"{GameRecord.User.level}");
        GameStats.buttonClick(GameStatsButton.Friends_Add_SendCard, "");
    }

    public void OnAddX9Click()
    {
        if (!SDK.IsOnline()) return;
        FriendAddX9Panel.Open(this);
        GameStats.buttonClick(GameStatsButton.Friends_Add_X9, "");
    }

    public void OnQuickAddFriendClick()
    {
        if (!SDK.IsOnline()) return;
        FriendQuickAddFriendPanel.Open(this);
        GameStats.buttonClick(GameStatsButton.Friends_Add_Recommand, "");
    }

    protected override void Fill()
    {
        sendCard.Active = SDK.Singleton.canShare;
        // Runs only when a search goes to the server; players the game already knows are shown
        // without it and are not counted.
        search.Asked = static () => GameStats.buttonClick(GameStatsButton.Friends_Add_Search, "");
        search.Clear();
    }
}

/*
 * Stores one of two recommendation lists, chosen by the flag in the reply, then tells the friends
 * window which of them has changed.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>Keeps the players whom the server recommends: those of the club, or the others.</summary>
public sealed class SCFriendRemmondDataHandler : MessageHandler<SCFriendRemmondData>
{
    protected override bool Process(NetConnection pConnect, SCFriendRemmondData message)
    {
        Friend friends = Scene.Singleton.FriendsData;
        bool isClub = message.isFake == 1;
        if (isClub) friends.X9FriendRecommonData = message.remmondData;
        else
        {
            friends.FriendRecommondData = message.remmondData;
            // The club's list gets no time here; SCFriendBindDataHandler sets this same stamp back
            // to 0 when a binding reply names an inviter.
            friends.LastRequiredRecommondDataTime = SystemTime.Singleton.ServerTime;
        }
        UIManager.Singleton.OnDateChange(UIWindowType.UI_FRIEND_MAIN,
            isClub
                ? E_FRIEND_DATE_CHANGE_TYPE.BY_RECMMOND_DATA_HANDLER_X9
                : E_FRIEND_DATE_CHANGE_TYPE.BY_RECMMOND_DATA_HANDLER_FRIEND,
            FRIEND_ADD_UI_REFRESH_TYPE.RECOMMOND);
        return false;
    }
}

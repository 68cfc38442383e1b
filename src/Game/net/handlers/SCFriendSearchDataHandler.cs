using vorlat.messages;

namespace ClientCore;

/// <summary>Hands the friends window whoever lives at a number; nobody is an answer, too.</summary>
public sealed class SCFriendSearchDataHandler : MessageHandler<SCFriendSearchData>
{
    protected override bool Process(NetConnection pConnect, SCFriendSearchData message)
    {
        const E_FRIEND_DATE_CHANGE_TYPE found = E_FRIEND_DATE_CHANGE_TYPE.BY_SEARCH_DATA_HANDLER;
        Scene.Singleton.FriendsData.FriendSearchData.AddRange(message.SearchData);
        if (message.SearchData.Count == 0) UIManager.Singleton.OnDateChange(UIWindowType.UI_FRIEND_MAIN, found);
        else UIManager.Singleton.OnDateChange(UIWindowType.UI_FRIEND_MAIN, found, message.SearchData);
        return false;
    }
}

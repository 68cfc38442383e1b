using vorlat.messages;

namespace ClientCore;

/// <summary>Members of the club.</summary>
public sealed class FriendAddX9Panel : FriendRecommendPanel
{
    protected override List<ApplyData> People => Friends.X9FriendRecommonData;

    public static void Open(WPanelInterface? from)
    {
        if (Friends.X9FriendRecommonData.Count == 0)
            NetworkInterface.Singleton.GetConnection().SendMessage(new CSFriendOperator { type = E_FRIEND_OP_TYPE.X9RECOMMEND });
        UIManager.Singleton.Open<FriendAddX9Panel>(UIWindowType.UI_FRIEND_ADD_X9, from, hideFrom: false);
    }

    public static void Sample() => Open(null);
}

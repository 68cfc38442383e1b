/*
 * Offers players from a list of its own for friend requests, with choosing and sending left to the
 * base classes. Opening it asks the server only while that list is empty.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>Members of the club.</summary>
public sealed class FriendAddX9Panel : FriendRecommendPanel
{
    protected override List<ApplyData> People => Friends.X9FriendRecommonData;
    /// <summary>
    /// Without dealing, the places are filled in list order: with 8 places and 20 people, the first
    /// 8 show.
    /// </summary>
    protected override bool IsDealt => false;
    protected override E_FRIEND_OP_TYPE Kind => E_FRIEND_OP_TYPE.X9RECOMMEND;

    public static void Open(WPanelInterface? from) => UIManager.Singleton.Open<FriendAddX9Panel>(
        UIWindowType.UI_FRIEND_ADD_X9, from, static window =>
        {
            if (Friends.X9FriendRecommonData.Count == 0) window.Ask();
        }, hideFrom: false);

    public static void Sample()
    {
        Samples.Meet();
        Open(null);
    }
}

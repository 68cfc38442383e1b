/*
 * Offers recommended players for friend requests, dealt at random when there are more of them than
 * places. RefreshFriendSearchList instead shows given ids in their order, looking first among
 * search results, then among recommendations; unknown ids are dropped, and null clears every
 * place.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>Players who live near.</summary>
public sealed class FriendQuickAddFriendPanel : FriendRecommendPanel
{
    protected override List<ApplyData> People => Friends.FriendRecommondData;
    protected override E_FRIEND_OP_TYPE Kind => E_FRIEND_OP_TYPE.RECOMMEND;

    public static void Open(WPanelInterface? from)
    {
        TutorialMain.EndStep(LessonSteps.LookForFriends);
        UIManager.Singleton.Open<FriendQuickAddFriendPanel>(UIWindowType.UI_FRIEND_QUICK_ADD_FRIEND, from, static window =>
        {
            // An empty list is reason enough to ask; CanAskRecommondData is consulted only when
            // there are already people to show.
            if (window.People.Count == 0 || Friends.CanAskRecommondData()) window.Ask();
        }, hideFrom: false);
    }

    public static void Sample()
    {
        Samples.Meet();
        Open(null);
    }

    /// <summary>Shows players by their numbers, those whom a search has found or who live near.</summary>
    public void RefreshFriendSearchList(List<int>? userIds) => Show(
    [
        .. from id in userIds ?? []
           let player = Friends.FriendSearchData.Find(player => player.userId == id)
               ?? Friends.FriendRecommondData.Find(player => player.userId == id)
           where player != null
           select player,
    ]);
}

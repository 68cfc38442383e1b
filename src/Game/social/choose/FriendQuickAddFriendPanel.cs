using vorlat.messages;

namespace ClientCore;

/// <summary>Players who live near.</summary>
public sealed class FriendQuickAddFriendPanel : FriendRecommendPanel
{
    protected override List<ApplyData> People => Friends.FriendRecommondData;

    public static void Open(WPanelInterface? from) => UIManager.Singleton.Open<FriendQuickAddFriendPanel>(
        UIWindowType.UI_FRIEND_QUICK_ADD_FRIEND, from, static window =>
        {
            if (Friends.CanAskRecommondData()) window.Ask(E_FRIEND_OP_TYPE.RECOMMEND);
        }, hideFrom: false);

    public static void Sample()
    {
        Samples.Meet();
        Open(null);
    }

    protected override void OnShow()
    {
        base.OnShow();
        TutorialMain.EndStep(LessonSteps.LookForFriends);
    }
}

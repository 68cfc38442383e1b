using vorlat.messages;

namespace ClientCore;

/// <summary>Players who live near.</summary>
public sealed class FriendQuickAddFriendPanel : FriendRecommendPanel
{
    protected override List<ApplyData> People => Friends.FriendRecommondData;

    public static void Open(WPanelInterface? from)
    {
        if (Friends.CanAskRecommondData())
            NetworkInterface.Singleton.GetConnection().SendMessage(new CSFriendOperator { type = E_FRIEND_OP_TYPE.RECOMMEND });
        UIManager.Singleton.Open<FriendQuickAddFriendPanel>(UIWindowType.UI_FRIEND_QUICK_ADD_FRIEND, from, hideFrom: false);
    }

    public static void Sample() => Open(null);

    protected override void OnShow()
    {
        base.OnShow();
        TutorialMain.EndStep(LessonSteps.LookForFriends);
    }
}

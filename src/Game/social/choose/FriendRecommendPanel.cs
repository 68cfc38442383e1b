using vorlat.messages;

namespace ClientCore;

/// <summary>Players who would like to be friends. Whoever was asked leaves the list.</summary>
public abstract class FriendRecommendPanel : FriendChoicePanel, DateDirtyInterface
{
    protected static Friend Friends => Scene.Singleton.FriendsData;

    public void OnDateChange(object[] os) => Fill();

    protected override void Send(List<ApplyData> chosen)
    {
        Friends.Apply(chosen);
        PMessagePop.ShowWith(TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED);
    }
}

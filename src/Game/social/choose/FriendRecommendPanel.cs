using vorlat.messages;

namespace ClientCore;

/// <summary>Players who would like to be friends. Whoever was asked leaves the list.</summary>
public abstract class FriendRecommendPanel : FriendChoicePanel
{
    [Layout] public Silence silence = null!;

    protected override TEXTINFO_TYPE NobodyChosen => TEXTINFO_TYPE.NO_FRIEND_CAN_ADD;

    protected static Friend Friends => Scene.Singleton.FriendsData;

    protected void Ask(E_FRIEND_OP_TYPE whom) => silence.Ask(heard =>
        NetworkInterface.Singleton.GetConnection().SendMessage(new CSFriendOperator { type = whom }, heard));

    protected override void Send(List<ApplyData> chosen) =>
        Friends.Apply(chosen, static () => PMessagePop.ShowWith(TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED));
}

using vorlat.messages;

namespace ClientCore;

/// <summary>Players who would like to be friends. Whoever was asked leaves the list.</summary>
public abstract class FriendRecommendPanel : FriendChoicePanel
{
    [Layout] public Silence silence = null!;

    /// <summary>Stands in place of everybody when the server names nobody any more.</summary>
    [Layout] public Node nobody = null!;

    protected override TEXTINFO_TYPE NobodyChosen => TEXTINFO_TYPE.NO_FRIEND_CAN_ADD;

    protected static Friend Friends => Scene.Singleton.FriendsData;

    /// <summary>Whom the server is asked for.</summary>
    protected abstract E_FRIEND_OP_TYPE Kind { get; }

    public override void OnDateChange(object[] os)
    {
        base.OnDateChange(os);
        (goFriends.Active, nobody.Active) = (HasPeople, !HasPeople);
    }

    protected override void Fill()
    {
        base.Fill();
        if (HasPeople) (goFriends.Active, nobody.Active) = (true, false);
    }

    protected void Ask() => silence.Ask(heard =>
        NetworkInterface.Singleton.GetConnection().SendMessage(new CSFriendOperator { type = Kind }, heard));

    protected override void Send(List<ApplyData> chosen) => Friends.Apply(chosen, () =>
    {
        PMessagePop.ShowWith(TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED);
        if (People.Count == 0) Ask();
    });
}

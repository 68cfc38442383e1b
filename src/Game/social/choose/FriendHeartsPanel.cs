using vorlat.messages;

namespace ClientCore;

/// <summary>Hearts for many friends at once, or from them. When nobody is left a rabbit says why.</summary>
public abstract class FriendHeartsPanel : FriendChoicePanel
{
    /// <summary>Covers places and buttons.</summary>
    [Layout] public Node goNoFriends = null!;
    [Layout] public Label txtNoFriends = null!;

    protected static List<SCOtherPlayerData> Friends => Scene.Singleton.FriendsData.FriendsData;

    /// <summary>Why there is nobody to choose although the player has friends.</summary>
    protected abstract TEXTINFO_TYPE Reason { get; }

    protected override List<ApplyData> People => [.. Friends.Where(IsOpen).Select(Card)];

    public void OnAddFriendClick()
    {
        ToBack();
        FriendMain.FindFriends();
    }

    /// <summary>There is still something to do with this friend today.</summary>
    protected abstract bool IsOpen(SCOtherPlayerData friend);

    protected abstract void Act(IEnumerable<SCOtherPlayerData> friends);

    protected override void Send(List<ApplyData> chosen) =>
        Act(Friends.Where(friend => chosen.Exists(person => person.userId == friend.userId)));

    protected override void Fill()
    {
        base.Fill();
        NewDay.Watch(Node, Fill);
        goNoFriends.Active = !Friends.Exists(IsOpen);
        txtNoFriends.Text = TDictionary.SGetString(Friends.Count == 0 ? TEXTINFO_TYPE.FRIEND_LIST_ADD_FRIEND : Reason);
    }
}

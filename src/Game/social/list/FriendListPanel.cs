using vorlat.messages;

namespace ClientCore;

/// <summary>The friends, those with most stars first, and hearts for all of them.</summary>
public sealed class FriendListPanel : RowsPanel<FriendElement, SCOtherPlayerData>
{
    [Layout] public Node goFriendList = null!;

    /// <summary>The way to the first friend.</summary>
    [Layout] public Node goFriendAdd = null!;

    protected override List<SCOtherPlayerData> Rows =>
        [.. Scene.Singleton.FriendsData.FriendsData.OrderByDescending(friend => friend.levelStars)
            .ThenByDescending(friend => friend.currentLevel)];

    public void OnAddFriendClick() => FriendMain.FindFriends();

    public void OnAllGiftClick()
    {
        FriendAllGiftPanel.Open(this);
        GameStats.buttonClick(GameStatsButton.Friends_FriendsList_SendStamina, "");
    }

    public void OnAllGiveMeClick()
    {
        FriendAllGiveMePanel.Open(this);
        GameStats.buttonClick(GameStatsButton.Friends_FriendsList_RequestStamina, "");
    }

    /// <summary>
    /// Gives a friend a heart or asks him for one; with the last heart of the day every other button goes out, too.
    /// </summary>
    public void Act(Action<SCOtherPlayerData> act, SCOtherPlayerData friend)
    {
        if (!SDK.IsOnline()) return;
        act(friend);
        Fill();
    }

    protected override long IdOf(SCOtherPlayerData row) => row.userId;
    protected override void Show(FriendElement item, SCOtherPlayerData row, int index) => item.Show(this, row, index);

    protected override void ShowAround(bool isEmpty) =>
        (goFriendList.Active, goFriendAdd.Active) = (!isEmpty, isEmpty && Scene.Singleton.FriendsData.IsKnown);
}

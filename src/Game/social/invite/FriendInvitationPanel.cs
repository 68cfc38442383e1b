using vorlat.messages;

namespace ClientCore;

/// <summary>The friends who came because of the player walk past four chests.</summary>
public sealed partial class FriendInvitationPanel : WPanel
{
    internal const int LastLevelToBind = 35;

    private const int Freshness = 60;

    /// <summary>Came alone, may still name somebody, has named somebody.</summary>
    [Layout] public Node goType1 = null!, goType2 = null!, goType3 = null!;
    [Layout] public Label txtType1 = null!;
    [Layout] public Label txtInvitationedCount = null!;
    [Layout] public Picture imgFriend = null!;
    [Layout] public Label txtFriendName = null!;
    [Layout] public Label txtFriendLevel = null!;

    /// <summary>The buttons that need a way to share something.</summary>
    [Layout] public Node invite = null!, bind = null!;

    /// <summary>That of the window: it stands in place of this page, too.</summary>
    internal Silence silence = null!;

    private SCBindingData _data = new();
    private int _lastAskTime;

    /// <summary>Who came, and who brought the player.</summary>
    public void Show(SCBindingData answer)
    {
        _data = answer;
        string came = TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_INVITATIONED, [_data.bindData.Count]);
        txtInvitationedCount.Text = $"{came}/{GameConfig.Singleton.FriendInvitationMaxCount}";
        ShowInviter();
        ShowChests();
        FillPiles();
    }

    /// <summary>The neighbours hear of the card; whoever comes along with it takes a day or more.</summary>
    public void OnInvitationFriendClick()
    {
        if (!SDK.IsOnline()) return;
        SDK.Singleton.getBusinessCard(SHARE_FRIEND_TYPE.INVITE, $"{GameRecord.User.level}");
        Errand.Send(new CSBindingDataOperator { friendUserid = GameRecord.User.userID });
        GameStats.buttonClick(GameStatsButton.Friends_Invite_Invite, "");
    }

    public void OnBindingFriendClick()
    {
        FriendBindingPanel.Open(this);
        GameStats.buttonClick(GameStatsButton.Friends_Invite_Bind, "");
    }

    public void OnHelpClick() => FriendInvitationHelpPanel.Open(this);

    protected override void Fill()
    {
        invite.Active = bind.Active = SDK.Singleton.canShare;
        CloseBubble();
        _openPile = NoPile;
        Show(_data);
        if (SystemTime.Singleton.ServerTimeSecond - _lastAskTime >= Freshness) Ask();
    }

    private void Ask()
    {
        _lastAskTime = SystemTime.Singleton.ServerTimeSecond;
        NetworkInterface.Singleton.GetConnection().SendMessage(new CSBindingDataOperator(), isAnswered =>
        {
            if (!isAnswered) _lastAskTime = 0;
            silence.Hear(isAnswered);
        });
    }

    private void ShowInviter()
    {
        SingleBindingData? inviter = _data.inviterData is { userID: > 0 } known ? known : null;
        bool isLate = GameRecord.User.level > LastLevelToBind;
        goType1.Active = inviter == null && isLate;
        goType2.Active = inviter == null && !isLate;
        goType3.Active = inviter != null;
        txtType1.Text = TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_INVITATION_TYPE1, [LastLevelToBind]);
        if (inviter == null) return;
        UIAvatarManager.Singleton.ShowPerson(imgFriend, inviter.headID);
        txtFriendName.Text = ToolsFunctions.GetUserName(inviter.userName, inviter.userID);
        txtFriendLevel.Text = $"{inviter.level}";
    }
}

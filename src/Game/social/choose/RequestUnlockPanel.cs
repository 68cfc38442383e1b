using vorlat.messages;

namespace ClientCore;

/// <summary>Asks friends to push at a gate, each once.</summary>
public sealed class RequestUnlockPanel : FriendChoicePanel
{
    [Layout] public Silence silence = null!;

    /// <summary>Stands there when nobody is left to be asked, and says why.</summary>
    [Layout] public Node addFriendText = null!;
    [Layout] public Label why = null!;

    /// <summary>Below it: everybody was asked, or there are too few to ask.</summary>
    [Layout] public Node good = null!, find = null!;

    private readonly HashSet<long> _asked = [];
    private int _gate;

    protected override List<ApplyData> People =>
        [.. Scene.Singleton.FriendsData.FriendsData.Where(friend => !_asked.Contains(friend.userId)).Select(Card)];

    public static void Open(WPanelInterface? from, int gate) => UIManager.Singleton.Open<RequestUnlockPanel>(
        UIWindowType.UI_REQUEST_UNLOCK_BY_FRIEND, from, window => window.Prepare(gate), hideFrom: false);

    public static void Sample()
    {
        Samples.Meet();
        Open(null, 31);
    }

    /// <summary>The server tells who has been asked before.</summary>
    public override void OnDateChange(object[] os)
    {
        switch (os)
        {
            case []: break;
            case [List<long> friends]:
                _asked.UnionWith(friends);
                Fill();
                break;
            default: Faults.Unheard(this, os); break;
        }
    }

    /// <summary>Leads to the tab for new friends.</summary>
    public void FindFriends() => FriendMain.Open(this, E_FRIEND_UI_SELECT_TYPE.FRIEND_ADD);

    /// <summary>Whoever comes back may have found a friend.</summary>
    public override void ToFore()
    {
        base.ToFore();
        silence.Ask(Ask);
    }

    protected override void Fill()
    {
        base.Fill();
        addFriendText.Active = People.Count == 0;
        goFriends.Active = !addFriendText.Active;
        // However many were asked: with too few friends it stays closed.
        bool areEnough = Scene.Singleton.FriendsData.FriendsData.Count
            >= LevelUnlockManager.Singleton.GetLevelBtnTable(_gate)?.m_UnLockFriendCount;
        (good.Active, find.Active) = (areEnough, !areEnough);
        why.Text = TDictionary.SGetString(areEnough ? TEXTINFO_TYPE.GATE_ASKED : TEXTINFO_TYPE.GATE_NOBODY);
    }

    protected override void Send(List<ApplyData> chosen)
    {
        var request = new CSRequestUnlockOperator { type = E_UNLOCK_OPERATOR_TYPE.UPDATE_DATA, level = _gate };
        request.userId.AddRange(chosen.Select(friend => friend.userId));
        _asked.UnionWith(request.userId);
        Errand.Send(request, static () => PMessagePop.ShowWith(TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED), () =>
        {
            _asked.ExceptWith(request.userId);
            if (activeInHierarchy) Fill();
        });
    }

    private void Prepare(int gate)
    {
        if (_gate != gate) _asked.Clear();
        _gate = gate;
        silence.Ask(Ask);
    }

    // Who the friends are may not be known either.
    private void Ask(Action<bool> heard)
    {
        Scene.Singleton.FriendsData.AskFriendData();
        NetworkInterface.Singleton.GetConnection().SendMessage(new CSRequestUnlockOperator
        { type = E_UNLOCK_OPERATOR_TYPE.ASK_DATA, level = _gate }, heard);
    }
}

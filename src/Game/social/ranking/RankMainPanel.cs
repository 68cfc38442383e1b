using vorlat.messages;

namespace ClientCore;

/// <summary>
/// Who has picked most in a level, among the friends or among all. At rest only its board shows;
/// a tap or a drag pulls the rest up and down.
/// </summary>
public sealed class RankMainPanel : Component, IDrag
{
    private const float ShowDistance = 450, Seconds = 0.2f;

    /// <summary>The places from the fourth on; the first three have their own.</summary>
    [Layout] public UIWarpContent warpContent = null!;
    [Layout] public RankItem[] rankItem = [];
    [Layout] public Node contentParent = null!;

    /// <summary>The neighbours look over it, as long as nobody needs the room below the first three.</summary>
    [Layout] public Node fence = null!;

    /// <summary>The player's own place and score, and what holds both.</summary>
    [Layout] public Label m_Rank = null!, m_Score = null!;
    [Layout] public Node own = null!;
    [Layout] public Toggle[] toggle = [];

    /// <summary>Stands there while nobody is known; in it the panel says why.</summary>
    [Layout] public Node unknown = null!;
    [Layout] public Silence silence = null!;

    private int _level;
    private List<RankData>? _all;
    private bool _isUp;

    // The finger that pulls, and how far the panel was up when it began.
    private int? _finger;
    private float _from;

    private static Friend Friends => Scene.Singleton.FriendsData;

    /// <summary>How far the panel is up: 0 at rest.</summary>
    private float Height
    {
        get => Node.LocalPosition.Y;
        set => Node.LocalPosition = Node.LocalPosition with { Y = value };
    }

    /// <summary>Shows the ranking of a level; the duel that is a lesson has none, nor has a level without a number yet.</summary>
    public void Show(int level)
    {
        Node.Active = level > 0 && level != LevelStart.BattleTutorial;
        if (!Node.Active) return;
        if (_level != level) _all = null;
        _level = level;
        Tween.Cancel(Node);
        (Height, _isUp) = (0, false);
        if (toggle[(int)E_RANK_TYPE.FRIEND].On) Select(E_RANK_TYPE.FRIEND, true);
        else toggle[(int)E_RANK_TYPE.FRIEND].On = true;
    }

    /// <summary>The friends have arrived, or the ranking of all.</summary>
    public void OnDateChange(object[] os)
    {
        switch (os)
        {
            case [E_RANK_TYPE.ALL, SCRankData answer]: if (answer.level == _level) _all = answer.rankData; break;
            case [E_RANK_TYPE.FRIEND]: break;
            default: Faults.Unheard(this, os); return;
        }
        Refresh();
    }

    /// <summary>A tab is switched on or off.</summary>
    public void Select(E_RANK_TYPE type, bool on)
    {
        if (!on) return;
        silence.Hear(true);
        silence.Ask(type == E_RANK_TYPE.FRIEND ? AskFriends : AskAll);
        Refresh();
        warpContent.SetCurPositionByIndex(0);
    }

    public void onRankShowClick()
    {
        if (_finger == null && !Tween.IsMoving(Node) && Pointer.TakeTap()) Pull(!_isUp);
    }

    public void OnDragBegin(Touch touch)
    {
        if (_finger != null) return;
        Tween.Cancel(Node);
        (_finger, _from) = (touch.Finger, Height);
    }

    public void OnDrag(Touch touch)
    {
        if (touch.Finger == _finger) Height = Math.Clamp(_from + touch.Screen.Y - touch.From.Y, 0, ShowDistance);
    }

    /// <summary>It goes on to where it was pulled.</summary>
    public void OnDragEnd(Touch touch)
    {
        if (touch.Finger != _finger) return;
        _finger = null;
        Pull(Height == _from ? _isUp : Height > _from);
    }

    // Whoever pulled when the window went has let go.
    protected override void OnDisable()
    {
        if (_finger != null) Height = _isUp ? ShowDistance : 0;
        _finger = null;
    }

    private void Pull(bool up)
    {
        if (_isUp != up) AudioMain.Singleton.eventInit(up ? Sounds.SwitchOn : Sounds.SwitchOff);
        _isUp = up;
        Tween.MoveLocalY(Node, up ? ShowDistance : 0, Seconds, Ease.InOutQuad);
    }

    protected override void Awake() => silence.Ended = Refresh;

    private void AskFriends(Action<bool> heard)
    {
        if (ToolsFunctions.IsConnectNet() && Friends.CanAskFriendData()) Friends.AskFriendData(heard);
        else heard(ToolsFunctions.IsConnectNet());
    }

    // Once for each level.
    private void AskAll(Action<bool> heard)
    {
        if (ToolsFunctions.IsConnectNet() && _all == null)
            NetworkInterface.Singleton.GetConnection().SendMessage(new CSRankOperator { level = _level }, heard);
        else heard(ToolsFunctions.IsConnectNet());
    }

    private void Refresh()
    {
        List<RankData> friends = Friends.GetFriendRankData(_level);
        List<RankData>? known = !ToolsFunctions.IsConnectNet() ? null
            : toggle[(int)E_RANK_TYPE.ALL].On ? _all
            : Friends.IsKnown ? friends : null;
        (contentParent.Active, unknown.Active) = (known != null, known == null);
        List<RankData> ranking = [.. (known ?? friends).OrderByDescending(static entry => entry.score)];
        ShowOwn(ranking, isCompared: known != null);
        if (known == null) return;
        for (int place = 0; place < rankItem.Length; place++)
        {
            rankItem[place].Node.Active = place < ranking.Count;
            if (place < ranking.Count) rankItem[place].Show(ranking[place], place);
        }
        int below = Math.Max(0, ranking.Count - rankItem.Length);
        fence.Active = below == 0;
        warpContent.Fill<RankItem>(below, (item, row) => item.Show(ranking[row + rankItem.Length], row + rankItem.Length));
    }

    private void ShowOwn(List<RankData> ranking, bool isCompared)
    {
        int place = ranking.FindIndex(static entry => entry.id == GameRecord.User.userID && entry.score > 0);
        (m_Rank.Node.Active, m_Score.Node.Active) = (isCompared && place >= 0, place >= 0);
        if (place < 0) return;
        m_Rank.Text = $"{TDictionary.SGetString(TEXTINFO_TYPE.USER_SETTING_FRIEND_RANK)} {place + 1}";
        m_Score.Text = TDictionary.SGetString(TEXTINFO_TYPE.MY_RANK, [StringUtils.GroupDigits(ranking[place].score)]);
    }
}

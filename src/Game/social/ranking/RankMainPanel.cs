using vorlat.messages;

namespace ClientCore;

/// <summary>
/// Who has picked most in a level, among the friends or among all. At rest only its board shows;
/// a tap or a drag pulls the rest up and down.
/// </summary>
public sealed class RankMainPanel : Component, IDrag
{
    private const float RANK_SHOW_DISTANCE = 450, Seconds = 0.2f, Fence = -940, Ducked = 58;
    private const int UpSound = 71, DownSound = 72;

    /// <summary>The places from the fourth on; the first three have their own.</summary>
    [Layout] public UIWarpContent warpContent = null!;
    [Layout] public RankItem[] rankItem = [];
    [Layout] public Node contentParent = null!;

    /// <summary>The neighbours look over it. A fourth place leaves them a little less room, a fifth none.</summary>
    [Layout] public Node fence = null!;

    /// <summary>The player's own place and score.</summary>
    [Layout] public Label m_Rank = null!, m_Score = null!;
    [Layout] public Toggle[] toggle = [];

    /// <summary>Stands there while nobody is known; in it the panel says why.</summary>
    [Layout] public Node unknown = null!;
    [Layout] public Silence silence = null!;

    private int level;
    private List<RankData>? all;
    private bool isUp;

    // The finger that pulls, and how far the panel was up when it began.
    private int? finger;
    private float from;

    private static Friend Friends => Scene.Singleton.FriendsData;

    /// <summary>How far the panel is up: 0 at rest.</summary>
    private float Height
    {
        get => Node.LocalPosition.Y;
        set => Node.LocalPosition = Node.LocalPosition with { Y = value };
    }

    /// <summary>Shows the ranking of a level; the duel that is a lesson has none.</summary>
    public void Show(int level)
    {
        Node.Active = level != LevelStart.BattleTutorial;
        if (!Node.Active) return;
        if (this.level != level) all = null;
        this.level = level;
        Tween.Cancel(Node);
        (Height, isUp) = (0, false);
        if (toggle[(int)E_RANK_TYPE.FRIEND].On) Select(E_RANK_TYPE.FRIEND, true);
        else toggle[(int)E_RANK_TYPE.FRIEND].On = true;
    }

    /// <summary>The friends have arrived, or the ranking of all.</summary>
    public void OnDateChange(object[] os)
    {
        switch (os)
        {
            case [E_RANK_TYPE.ALL, SCRankData answer]: if (answer.level == level) all = answer.rankData; break;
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
    }

    public void onRankShowClick()
    {
        if (finger == null && !Tween.IsMoving(Node) && Pointer.TakeTap()) Pull(!isUp);
    }

    public void OnDragBegin(Touch touch)
    {
        if (finger != null) return;
        Tween.Cancel(Node);
        (finger, from) = (touch.Finger, Height);
    }

    public void OnDrag(Touch touch)
    {
        if (touch.Finger == finger) Height = Math.Clamp(from + touch.Screen.Y - touch.From.Y, 0, RANK_SHOW_DISTANCE);
    }

    /// <summary>It goes on to where it was pulled.</summary>
    public void OnDragEnd(Touch touch)
    {
        if (touch.Finger != finger) return;
        finger = null;
        Pull(Height == from ? isUp : Height > from);
    }

    // Whoever pulled when the window went has let go.
    protected override void OnDisable()
    {
        if (finger != null) Height = isUp ? RANK_SHOW_DISTANCE : 0;
        finger = null;
    }

    private void Pull(bool up)
    {
        if (isUp != up) AudioMain.Singleton.eventInit(up ? UpSound : DownSound);
        isUp = up;
        Tween.MoveLocalY(Node, up ? RANK_SHOW_DISTANCE : 0, Seconds, Ease.InOutQuad);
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
        if (ToolsFunctions.IsConnectNet() && all == null)
            NetworkInterface.Singleton.GetConnection().SendMessage(new CSRankOperator { level = level }, heard);
        else heard(ToolsFunctions.IsConnectNet());
    }

    private void Refresh()
    {
        List<RankData> friends = Friends.GetFriendRankData(level);
        List<RankData>? known = !ToolsFunctions.IsConnectNet() ? null
            : toggle[(int)E_RANK_TYPE.ALL].On ? all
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
        fence.Active = below < 2;
        fence.LocalPosition = new(0, Fence - below * Ducked, 0);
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

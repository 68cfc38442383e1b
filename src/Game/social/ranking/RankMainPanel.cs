using vorlat.messages;

namespace ClientCore;

/// <summary>
/// Who has picked most in a level, among the friends or among all. At rest only its board shows;
/// it pulls the rest up and down.
/// </summary>
public sealed class RankMainPanel : Component
{
    private const float RANK_SHOW_DISTANCE = 450, Seconds = 0.2f;
    private const int UpSound = 71, DownSound = 72;

    /// <summary>The places from the fourth on; the first three have their own.</summary>
    [Layout] public UIWarpContent warpContent = null!;
    [Layout] public RankItem[] rankItem = [];
    [Layout] public Node contentParent = null!;

    /// <summary>The player's own place and score.</summary>
    [Layout] public Label m_Rank = null!, m_Score = null!;
    [Layout] public Toggle[] toggle = [];

    /// <summary>Stands there while nobody is known; in it the panel says why.</summary>
    [Layout] public Node unknown = null!;
    [Layout] public Silence silence = null!;

    private int level;
    private List<RankData>? all;
    private bool isUp;

    private static Friend Friends => Scene.Singleton.FriendsData;

    /// <summary>Shows the ranking of a level; without a connection nobody is compared.</summary>
    public void Show(int level)
    {
        Node.Active = ToolsFunctions.IsConnectNet();
        if (this.level != level) all = null;
        this.level = level;
        if (isUp) (Node.LocalPosition, isUp) = (Node.LocalPosition - new Vector3(0, RANK_SHOW_DISTANCE, 0), false);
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
        if (type == E_RANK_TYPE.FRIEND) silence.Ask(Friends.AskFriendData);
        else if (all == null && SDK.IsOnline()) silence.Ask(heard =>
            NetworkInterface.Singleton.GetConnection().SendMessage(new CSRankOperator { level = level }, heard));
        Refresh();
    }

    public void onRankShowClick()
    {
        if (Tween.IsMoving(Node)) return;
        isUp = !isUp;
        AudioMain.Singleton.eventInit(isUp ? UpSound : DownSound);
        Tween.MoveLocalY(Node, Node.LocalPosition.Y + (isUp ? RANK_SHOW_DISTANCE : -RANK_SHOW_DISTANCE), Seconds, Ease.InOutQuad);
    }

    private void Refresh()
    {
        List<RankData> friends = Friends.GetFriendRankData(level);
        List<RankData>? known = toggle[(int)E_RANK_TYPE.ALL].On ? all : Friends.IsKnown ? friends : null;
        (contentParent.Active, unknown.Active) = (known != null, known == null);
        List<RankData> ranking = [.. (known ?? friends).OrderByDescending(static entry => entry.score)];
        ShowOwn(ranking, isCompared: known != null);
        if (known == null) return;
        for (int place = 0; place < rankItem.Length; place++)
        {
            rankItem[place].Node.Active = place < ranking.Count;
            if (place < ranking.Count) rankItem[place].Show(ranking[place], place);
        }
        warpContent.Fill<RankItem>(Math.Max(0, ranking.Count - rankItem.Length),
            (item, row) => item.Show(ranking[row + rankItem.Length], row + rankItem.Length));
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

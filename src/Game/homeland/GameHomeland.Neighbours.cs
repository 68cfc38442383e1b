/*
 * Slides the list of neighbours in and out, and sends a friend request to the owner of the garden
 * on view. A tap on the switch reaches slideNeighbours through onSwitchClick; enter calls it too,
 * to close the list when the garden changes. m_CurFriendPanelType changes as a slide starts, so a
 * tap halfway turns the list round.
 */
namespace ClientCore;

/// <summary>Whether the neighbours' list is in view.</summary>
public enum FRIEND_PANEL_SHOW_TYPE
{
    OPEN,
    CLOSE,
}

// The list of the neighbours, which slides in from the right, and the way to become friends.
public sealed partial class GameHomeland
{
    private const float SlideWay = 450, SlideTime = 0.2f;

    [Layout] public Button btnSwitch = null!;
    [Layout] public Button btnRandom = null!;
    [Layout] public Node m_FriendRedDot = null!;
    [Layout] public Node m_LikeRankPanelCanvas = null!;
    [Layout] public FriendHomePanel m_FriendHomePanel = null!;
    [Layout] public Node m_AddFriendBtnObj = null!;

    private float? _closedAt;

    public FRIEND_PANEL_SHOW_TYPE m_CurFriendPanelType { get; private set; } = FRIEND_PANEL_SHOW_TYPE.CLOSE;

    public void onSwitchClick()
    {
        if (!Pointer.TakeTap()) return;
        resetInfoPanel();
        if (ToolsFunctions.IsConnectNet()) slideNeighbours(m_CurFriendPanelType == FRIEND_PANEL_SHOW_TYPE.CLOSE);
        else PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
        GameStats.buttonClick(GameStatsButton.Homeland_Homeland_GoFriendHome, "");
    }

    /// <summary>Asks whoever lives here to be friends, once a visit.</summary>
    public void onAddFriendClick()
    {
        Melting.Begin();
        // Goes before the network check, so a tap while offline uses up the visit's request too;
        // showNeighbour sets the button anew.
        m_AddFriendBtnObj.Active = false;
        if (!ToolsFunctions.IsConnectNet())
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
            return;
        }
        Scene.Singleton.FriendsData.Apply([new() { userId = m_CurRequstUserID }],
            static () => PMessagePop.ShowWith(TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED));
        GameStats.buttonClick(GameStatsButton.Homeland_FriendHome_AddFriend, "");
    }

    private void slideNeighbours(bool open)
    {
        Node panel = m_FriendHomePanel.Node;
        // Read once, before the first slide moves the panel: a later reading could fall mid-slide
        // and shift both ends. Closed at 600, it opens at 150.
        _closedAt ??= panel.LocalPosition.X;
        if (open == (m_CurFriendPanelType == FRIEND_PANEL_SHOW_TYPE.OPEN)) return;
        m_CurFriendPanelType = open ? FRIEND_PANEL_SHOW_TYPE.OPEN : FRIEND_PANEL_SHOW_TYPE.CLOSE;
        HearSwing(open);
        Tween.Cancel(panel);
        Tween slide = Tween.MoveLocalX(panel, _closedAt.Value - (open ? SlideWay : 0), SlideTime, Ease.OutQuad);
        if (open)
        {
            // Must be active from the start of opening, but on closing only goes once the slide
            // has ended, or the movement would not be seen.
            m_LikeRankPanelCanvas.Active = true;
            m_FriendHomePanel.Refresh();
        }
        else slide.Then(() => m_LikeRankPanelCanvas.Active = false);
    }
}

/*
 * Runs the friends window around _current, the chosen tab. Open sets it and lets the silence ask
 * the server; Fill then shows that tab's page or switches its toggle on, which leads through
 * Select to ShowPage. News enters through OnDateChange, which redraws the page, hands it the data
 * or passes the news to another window. ShowPage shows no page while the silence is active; the
 * silence calls it again through Ended.
 */
using vorlat.messages;

namespace ClientCore;

/// <summary>The tabs of the friends window.</summary>
public enum E_FRIEND_UI_SELECT_TYPE
{
    /// <summary>
    /// The order counts: the values index toggle and are added to the first statistics page.
    /// FRIEND_INVITATION is 2, so it uses toggle[2] and Friends_FriendsList + 2.
    /// </summary>
    FRIEND_LIST,
    FRIEND_ADD,
    FRIEND_INVITATION,
    FRIEND_INFORMATION,
}

/// <summary>
/// Friends, search, invitations and letters behind four tabs. Whatever the server tells about them arrives here.
/// </summary>
public sealed class FriendMain : WWindow, DateDirtyInterface
{
    public const string FriendPath = "Prefabs/UI/Friend";

    [Layout] public Node childParent = null!;
    [Layout] public Label[] txtToogle = [];
    [Layout] public Toggle[] toggle = [];

    /// <summary>Stands in place of every page while nobody answers.</summary>
    [Layout] public Silence silence = null!;

    private E_FRIEND_UI_SELECT_TYPE _current;
    private Pages _pages = null!;

    public static void Open(WPanelInterface? from, E_FRIEND_UI_SELECT_TYPE tab)
    {
        TutorialMain.EndStep(LessonSteps.OpenFriends);
        UIManager.Singleton.Open<FriendMain>(UIWindowType.UI_FRIEND_MAIN, from, hideFrom: false, prepare: window =>
        {
            // Must be set before Fill, which picks the toggle by it.
            window._current = tab;
            window.silence.Ask(Ask);
        });
    }

    public static void Sample()
    {
        Samples.Meet();
        Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP), E_FRIEND_UI_SELECT_TYPE.FRIEND_LIST);
    }

    /// <summary>A tab is switched on or off.</summary>
    public void Select(E_FRIEND_UI_SELECT_TYPE tab, bool on)
    {
        // The tab being left may report too; only the one switched on may change _current.
        if (!on) return;
        _current = tab;
        GameStats.pageShow(GameStatsPage.Friends_FriendsList + (int)tab);
        TabCaptions.Choose(txtToogle, (int)tab);
        ShowPage();
    }

    /// <summary>Leads to the tab for new friends.</summary>
    public static void FindFriends()
    {
        // Does nothing while the window is closed. Switching the toggle, not _current, keeps tab
        // and page in step.
        if (UIManager.Singleton.GetWindow<FriendMain>(UIWindowType.UI_FRIEND_MAIN) is { } window)
            window.toggle[(int)E_FRIEND_UI_SELECT_TYPE.FRIEND_ADD].On = true;
    }

    /// <summary>
    /// The first entry names the kind, and the length matters: a search kind alone answers with
    /// null, one with a list answers with its first entry.
    /// </summary>
    public void OnDateChange(object[] os)
    {
        switch (os)
        {
            case [E_FRIEND_DATE_CHANGE_TYPE.BY_DATA_HANDLER, ..]:
                // After a new login the friends come unasked, and the letters don't.
                if (silence.Node.Active) Letters.Ask(silence.Hear);
                // Comes after the check above, which needs the silence as it was before this
                // answer.
                silence.Hear(true);
                ShowNews();
                break;
            case [E_FRIEND_DATE_CHANGE_TYPE.COMMON or E_FRIEND_DATE_CHANGE_TYPE.RECEIVE, ..]: ShowNews(); break;
            case [E_FRIEND_DATE_CHANGE_TYPE.BY_SEARCH_DATA_HANDLER]: AnswerSearch(null); break;
            case [E_FRIEND_DATE_CHANGE_TYPE.BY_SEARCH_DATA_HANDLER, List<ApplyData> found]: AnswerSearch(found[0]); break;
            case [E_FRIEND_DATE_CHANGE_TYPE.BY_RECMMOND_DATA_HANDLER_FRIEND, ..]:
                UIManager.Singleton.OnDateChange(UIWindowType.UI_FRIEND_QUICK_ADD_FRIEND);
                break;
            case [E_FRIEND_DATE_CHANGE_TYPE.BY_RECMMOND_DATA_HANDLER_X9, ..]:
                UIManager.Singleton.OnDateChange(UIWindowType.UI_FRIEND_ADD_X9);
                break;
            // Taken here without effect, so that it does not count as unheard below.
            case [E_FRIEND_DATE_CHANGE_TYPE.INVITATION_SAVE, SCBindingData]: break;
            case [E_FRIEND_DATE_CHANGE_TYPE.INVITATION_OPEN or E_FRIEND_DATE_CHANGE_TYPE.BINDING, SCBindingData data]:
                childParent.GetBelow<FriendInvitationPanel>()?.Show(data);
                // Merely opening the page brings the same data, so thanks need BINDING and an
                // inviter whose ID is above 0.
                if (os[0] is E_FRIEND_DATE_CHANGE_TYPE.BINDING && data.inviterData is { userID: > 0 }) FriendBindingPanel.Thank();
                break;
            default: Faults.Unheard(this, os); break;
        }
    }

    public override void ToBack()
    {
        Scene.Singleton.MailsData.SetCountUseServer(false);
        base.ToBack();
    }

    protected override void Init()
    {
        _pages = new(this, childParent, FriendPath);
        silence.Ended = ShowPage;
        base.Init();
    }

    protected override void Fill()
    {
        // A toggle that is already on would report no change, so its page is shown directly.
        if (toggle[(int)_current].On) ShowPage();
        else toggle[(int)_current].On = true;
        NewDay.Watch(Node, ShowNews);
    }

    /// <summary>
    /// A search in the binding window goes first, then one on the page for new friends; with
    /// neither, the answer is dropped.
    /// </summary>
    private void AnswerSearch(ApplyData? found) =>
        (UIManager.Singleton.GetWindow<FriendBindingPanel>(UIWindowType.UI_FRIEND_BINDING)?.search
            ?? (_pages.Current as FriendAddPanel)?.search)?.Answer(found);

    /// <summary>
    /// Both questions report to the same heard. The first leaves it uncalled when there is no
    /// network or the last list is too recent.
    /// </summary>
    private static void Ask(Action<bool> heard)
    {
        Scene.Singleton.FriendsData.AskFriendData(heard);
        Letters.Ask(heard);
    }

    // On the other pages nothing has changed, and what the player looks for there would be gone.
    private void ShowNews()
    {
        if (_pages.Current is FriendListPanel or FriendInformationPanel) ShowPage();
    }

    private void ShowPage()
    {
        // Told first, so that the check below already sees what the silence makes of a lost
        // network.
        if (!ToolsFunctions.IsConnectNet()) silence.Hear(false);
        if (silence.Node.Active) return;
        switch (_current)
        {
            case E_FRIEND_UI_SELECT_TYPE.FRIEND_LIST:
                // The page does not wait for the answer. That answer comes back here through
                // ShowNews, and the waiting time in AskFriendData keeps the two from going round
                // in a circle.
                Scene.Singleton.FriendsData.AskFriendData(silence.Hear);
                _pages.Show<FriendListPanel>("FriendListPanel");
                break;
            case E_FRIEND_UI_SELECT_TYPE.FRIEND_ADD:
                _pages.Show<FriendAddPanel>("FriendAddPanel");
                break;
            case E_FRIEND_UI_SELECT_TYPE.FRIEND_INVITATION:
                _pages.Show<FriendInvitationPanel>("FriendInvitationPanel", page => page.silence = silence);
                break;
            default:
                _pages.Show<FriendInformationPanel>("FriendInformationPanel");
                break;
        }
    }
}

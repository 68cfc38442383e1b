using vorlat.messages;

namespace ClientCore;

// The way to a neighbour's garden and home again.
public sealed partial class GameHomeland
{
    private const int AnyHome = -1, LongestWay = 3;
    private const int Pip = 1, FirstRareHost = 11, LastRareHost = 19;

    /// <summary>Shown while the player is on the way; it catches every touch.</summary>
    [Layout] public Node m_LoadingPanelCanvas = null!;

    [Layout] public Label t_OtherHomeName = null!;
    [Layout] public Label t_TopPetLikeCount = null!;
    [Layout] public Label t_TopFeedPetCount = null!;

    /// <summary>Where the host of a special home stands.</summary>
    [Layout] public Node m_RolePos = null!;

    private SCOtherPlayerPetData? _host;
    private int _lastRequestTime;

    /// <summary>Whose garden was asked for last, or is shown.</summary>
    public long m_CurRequstUserID { get; private set; }

    public bool isInSelfHome => _host == null;

    /// <summary>At home Pip leaves his door when he has something to tell: nobody sees him twice.</summary>
    public void CallPip(bool away) => m_RolePos.Active = !(away && _host?.robotTableID == Pip);

    /// <summary>Sets out for a neighbour's garden; -1 leaves it to chance.</summary>
    public void onGoToOtherHomeClick(long userId)
    {
        if (userId == User.userID) backToSelfHome();
        else if (userId == m_CurRequstUserID && !isInSelfHome) PMessagePop.ShowWith(TEXTINFO_TYPE.HAVE_ENTER_CUR_HOME);
        else
        {
            m_LoadingPanelCanvas.Active = true;
            _lastRequestTime = SystemTime.Singleton.ServerTimeSecond;
            m_CurRequstUserID = userId;
            var request = new CSOtherPlayerPetOperator { type = E_OTHER_PLAYER_PET_OPERATOR_TYPE.ASK_USER_DATA, userId = userId };
            NetworkInterface.Singleton.GetConnection().SendMessage(request, isAnswered =>
            {
                if (!isAnswered && m_CurRequstUserID == userId) turnBack();
            });
        }
    }

    public void backToSelfHome()
    {
        m_FriendHomePanel.resetContent();
        if (isInSelfHome) PMessagePop.ShowWith(TEXTINFO_TYPE.HAVE_ENTER_SELF_HOME);
        else enter(null);
    }

    // An answer counts only as long as somebody waits for it.
    private void onNeighbour(SCOtherPlayerPetData home)
    {
        if (!m_LoadingPanelCanvas.Active) return;
        if (m_CurRequstUserID != AnyHome && m_CurRequstUserID != home.id)
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.ENTER_HOME_FAILED);
            return;
        }
        m_CurRequstUserID = home.id;
        enter(home);
        User.lastEnterFriendHomeTime = SystemTime.Singleton.ServerTime;
        GameRecord.Singleton.SaveUser(true);
        GameStats.pageShow(GameStatsPage.Homeland_FriendHome);
        TutorialMain.Tutorial(LessonSteps.LeaveHeart);
    }

    private void waitForNeighbour()
    {
        if (SystemTime.Singleton.ServerTimeSecond - _lastRequestTime > LongestWay) turnBack();
    }

    // Nobody answers.
    private void turnBack()
    {
        if (!Node.Alive || !m_LoadingPanelCanvas.Active) return;
        m_LoadingPanelCanvas.Active = false;
        m_FriendHomePanel.resetContent();
        PMessagePop.ShowWith(TEXTINFO_TYPE.ENTER_HOME_FAILED);
        if (!isInSelfHome) backToSelfHome();
    }

    // Another garden, or none for the own one: its pets, its house, its name.
    private void enter(SCOtherPlayerPetData? home)
    {
        Melting.Begin();
        slideNeighbours(open: false);
        foreach (int pet in m_AnimDict.Keys.ToArray()) takeIn(pet);
        foreach (Node old in m_RolePos.Children.ToArray()) old.Destroy();
        _host = home;
        m_UpdateEffect.Active = false;
        if (home == null) m_CurRequstUserID = 0;
        else showNeighbour(home);
        m_LoadingPanelCanvas.Active = false;
        refreshBoxAward();
        Fill();
        if (home != null) welcome(home);
    }

    // One of the pets says what its owner says to guests.
    private void welcome(SCOtherPlayerPetData home)
    {
        if (TableRobot.Find(home.id) is not { } neighbour || m_AnimDict.Count == 0) return;
        m_AnimDict.GetValueOrDefault(neighbour.m_PetID, m_AnimDict.GetAt(0).Value).say(neighbour.m_Greeting);
    }

    private void showNeighbour(SCOtherPlayerPetData home)
    {
        foreach (Pet pet in home.petList)
            if (pet.isPlay == 1 && m_AnimDict.Count < m_AnimInitPosList.Length)
                addNewAnim(pet.id, dressItem: [pet.hatItemID, pet.glassItemID, pet.decorItemID]);
        t_OtherHomeName.Text = TDictionary.SGetString(TEXTINFO_TYPE.OTHER_HOME_NAME,
            [ToolsFunctions.GetUserName(home.name, home.id)]);
        m_AddFriendBtnObj.Active = !Scene.Singleton.FriendsData.checkIsFriend(home.id);
        showHouse(home.homeLandLevel);
        string figure = home.robotTableID switch
        {
            >= FirstRareHost and <= LastRareHost => $"X9_{home.robotTableID - FirstRareHost + 1}",
            Pip => "shizi_jiaocheng",
            _ => $"{home.robotTableID}",
        };
        if (home.robotTableID > 0 && Template.Exists($"{RPrefab.kPreFabAnimationPath}/{figure}"))
            RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, figure, m_RolePos);
    }
}

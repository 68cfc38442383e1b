using vorlat.messages;

namespace ClientCore;

// Hearts for neighbours, the chest that so many of them open, and the present that may lie in a neighbour's grass.
public sealed partial class GameHomeland
{
    private const int HeartSound = 489, BoxChance = 5;

    /// <summary>So much of the grass lies below the heart and the button beside it, where nobody would find a present.</summary>
    private const float ButtonsHeight = 60;

    [Layout] public Node m_AddPetLikeBtnObj = null!;

    /// <summary>Takes the place of the button; its first child bursts.</summary>
    [Layout] public Node m_HaveAddPetLikeObj = null!;

    /// <summary>A heart that rises, copied for each.</summary>
    [Layout] public Node m_TemplateAddLikeObj = null!;

    /// <summary>The same chest stands in the garden and in the list of the neighbours.</summary>
    [Layout] public Picture m_TopBoxImage = null!;
    [Layout] public Picture m_BottomBoxImage = null!;
    [Layout] public Node m_AddLikeTopBoxEffect = null!;
    [Layout] public Node m_AddLikeBottomBoxEffect = null!;
    [Layout] public Label t_TopAddLikeCount = null!;
    [Layout] public Label t_BottomAddLikeCount = null!;
    [Layout] public Label t_TopLeftAddLikeCount = null!;
    [Layout] public Label t_BottomLeftAddLikeCount = null!;

    /// <summary>The present in the grass; what it lies in is what is tapped.</summary>
    [Layout] public Picture m_HomeBoxAwardImage = null!;

    private readonly List<long> _likedUserList = [];

    private static int LikesPerDay => TableGameConfig.Row.m_MaxPetLikeTime;

    private bool IsChestFull => _likedUserList.Count >= LikesPerDay;

    public void onLikeBtnClick()
    {
        if (isInSelfHome || IsChestFull || _likedUserList.Contains(m_CurRequstUserID)) return;
        if (!ToolsFunctions.IsConnectNet())
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
            return;
        }
        (long home, SCOtherPlayerPetData liked) = (m_CurRequstUserID, _host!);
        count(1);
        Errand.Send(new CSOtherPlayerPetOperator { type = E_OTHER_PLAYER_PET_OPERATOR_TYPE.LIKE, userId = home },
            undo: () => count(-1));
        TutorialMain.EndStep(LessonSteps.LeaveHeart);
        (m_AddPetLikeBtnObj.Active, m_HaveAddPetLikeObj.Active) = (false, true);
        showHeart();
        GameStats.buttonClick(GameStatsButton.Homeland_FriendHome_Like, "");

        void count(int hearts)
        {
            if (hearts > 0) _likedUserList.Add(home);
            else _likedUserList.Remove(home);
            liked.likeCount += hearts;
            m_FriendHomePanel.onAddLikeClick(home, hearts);
            updateLikeCount();
        }
    }

    /// <summary>Opens the chest, once a day.</summary>
    public void onBoxClick()
    {
        int days = SystemTime.Singleton.GetDaysBetweenCurrent(User.lastPetLikeAwardTime);
        if (!IsChestFull) PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_ENOUGH_PET_LIKE_TIME, LikesPerDay);
        else if (days == 0) PMessagePop.ShowWith(TEXTINFO_TYPE.TODAY_ALREADY_GET_AWARD);
        else if (days < 0) PMessagePop.ShowWith(TEXTINFO_TYPE.SYSTEMTIME_NOT_RIGHT);
        else
        {
            Claim.Take(GIVE_AWARD_ORIGIN_TYPE.ADD_PET_LIKE, GameConfig.Singleton.HomeLandFriendFeedAwardID,
                () => User.lastPetLikeAwardTime = SystemTime.Singleton.ServerTime, this);
            updateLikeCount();
        }
    }

    public void onHomeBoxAwardClick()
    {
        Node box = m_HomeBoxAwardImage.Node.Parent!;
        if (!box.Active) return;
        box.Active = false;
        Claim.Take(GIVE_AWARD_ORIGIN_TYPE.HOME_BOX_AWARD, GameConfig.Singleton.HomeLandChestAwardID,
            () => User.lastFindHomeBoxAwardTime = SystemTime.Singleton.ServerTime, this);
    }

    /// <summary>An animal in front of the hidden present does not keep it from whoever taps there.</summary>
    public bool findBehind(Vector3 place)
    {
        Node box = m_HomeBoxAwardImage.Node.Parent!;
        if (!box.Active || !box.Get<ICatcher>()!.Catches(place)) return false;
        box.Get<Button>()!.Press();
        return true;
    }

    /// <summary>Asks whose homes were given most hearts, and to whom the player has given one today.</summary>
    /// <param name="heard">Hears whether an answer came.</param>
    public static void AskRanking(Action<bool>? heard = null) => NetworkInterface.Singleton.GetConnection()
        .SendMessage(new CSOtherPlayerPetOperator { type = E_OTHER_PLAYER_PET_OPERATOR_TYPE.ASK_RANK }, heard);

    // With a new day the player has all hearts again, whatever the server will say about it.
    private void newLikes()
    {
        if (_likedUserList.Count == 0) return;
        _likedUserList.Clear();
        updateLikeCount();
        AskRanking();
    }

    private void onRanking(SCPetLikeRankData ranking)
    {
        _likedUserList.Clear();
        _likedUserList.AddRange(ranking.likedUser?.userId ?? []);
        m_FriendHomePanel.updateTotalRankInfo(ranking);
        updateLikeCount();
    }

    private void updateLikeCount()
    {
        int given = _likedUserList.Count, left = Math.Max(0, LikesPerDay - given);
        t_TopLeftAddLikeCount.Text = t_BottomLeftAddLikeCount.Text = $"{left}";
        t_TopAddLikeCount.Text = t_BottomAddLikeCount.Text = $"{given}/{LikesPerDay}";
        bool isReady = IsChestFull && SystemTime.Singleton.IsDayOver(User.lastPetLikeAwardTime);
        m_TopBoxImage.Frame = m_BottomBoxImage.Frame = ChestPicture.Of(ChestPicture.Golden, isReady, IsChestFull && !isReady);
        m_AddLikeTopBoxEffect.Active = m_AddLikeBottomBoxEffect.Active = isReady;

        bool isLiked = _likedUserList.Contains(m_CurRequstUserID);
        m_AddPetLikeBtnObj.Active = !IsChestFull && !isLiked;
        m_HaveAddPetLikeObj.Active = !IsChestFull && isLiked;
        t_TopPetLikeCount.Text = ToolsFunctions.SilverOrDiamondText(_host?.likeCount ?? 0);
    }

    private void showHeart()
    {
        AudioMain.Singleton.eventInit(HeartSound);
        Node burst = RPrefab.Instantiate(m_HaveAddPetLikeObj.Children[0], m_HaveAddPetLikeObj)!;
        burst.Active = true;
        Tween.Delay(burst, 1, burst.Destroy);
        Node heart = RPrefab.Instantiate(m_TemplateAddLikeObj, m_TemplateAddLikeObj.Parent)!;
        heart.Active = true;
        Tween.MoveLocalY(heart, heart.LocalPosition.Y + 25, 0.4f, Ease.OutQuad).Then(heart.Destroy);
    }

    // Now and then somebody has hidden something.
    private void refreshBoxAward()
    {
        bool isThere = !isInSelfHome && SystemTime.Singleton.IsDayOver(User.lastFindHomeBoxAwardTime)
            && ToolsFunctions.GetRandom(0, 100) < BoxChance;
        Node box = m_HomeBoxAwardImage.Node.Parent!;
        box.Active = isThere;
        if (!isThere) return;
        Vector3 low = m_LowerLeftPos.LocalPosition + new Vector3(0, ButtonsHeight, 0), high = m_UpperRightPos.LocalPosition;
        box.LocalPosition = low + (high - low) * new Vector3(Global.Decor.NextSingle(), Global.Decor.NextSingle(), 0);
        m_HomeBoxAwardImage.Frame = RTexture.LoadSprite(Global.Decor.GetItems(["home_box_s", "home_box_m", "home_box_b"], 1)[0]);
    }
}

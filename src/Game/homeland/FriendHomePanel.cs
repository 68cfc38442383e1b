using vorlat.messages;

namespace ClientCore;

/// <summary>Which neighbours are listed.</summary>
public enum HOME_RANK_TOGGLE_TYPE
{
    firend,
    total,
}

/// <summary>The neighbours by the hearts that their homes were given, and the player's own home above them.</summary>
public sealed class FriendHomePanel : Component
{
    private const int Most = 50, FirstNumber = 3;
    private const float AvatarSize = 0.95f;

    [Layout] public GameHomeland m_Homeland = null!;
    [Layout] public Toggle m_FriendToggle = null!;
    [Layout] public Toggle m_TotalToggle = null!;
    [Layout] public UIWarpContent m_UIWarpContent = null!;

    /// <summary>Seen while a list is empty.</summary>
    [Layout] public Node m_NobodyObj = null!;
    [Layout] public Silence silence = null!;

    /// <summary>The player's own home.</summary>
    [Layout] public Picture m_AvatarImage = null!;
    [Layout] public Picture m_RankBgImage = null!;
    [Layout] public Label m_RankText = null!;
    [Layout] public Label m_NameText = null!;
    [Layout] public Label m_PetCountText = null!;
    [Layout] public Label m_LikeCountText = null!;
    [Layout] public Label m_AddLikeCountText = null!;

    private readonly List<PetLikeRankData> _totalRankList = [], _friendRankList = [];
    private int _likeCount;

    private static UserSetting User => GameRecord.User;

    private List<PetLikeRankData> Shown => m_TotalToggle.On ? _totalRankList : _friendRankList;

    /// <summary>Shows the place in a list: the first three have their own badge, the others a number.</summary>
    public static void ShowRank(Picture badge, Label number, int index)
    {
        badge.Node.Active = index >= 0;
        if (index < 0) return;
        badge.Frame = RTexture.LoadSprite(index < FirstNumber ? $"ranktip_0{index + 1}" : "zs_nimbg");
        badge.SetNativeSize();
        number.Text = index < FirstNumber ? "" : $"{index + 1}";
    }

    /// <summary>The list comes into view.</summary>
    public void Refresh()
    {
        UIAvatarManager.Singleton.GetUserAvatar(m_AvatarImage, AVATAR_IMAGE_TYPE.MIDDLE, AvatarSize);
        m_PetCountText.Text = $"{GameRecord.Pets.petDict.Count}";
        m_NameText.Text = ToolsFunctions.GetUserName(User.userName, User.userID);
        silence.Ask(heard =>
        {
            Scene.Singleton.FriendsData.AskFriendData(heard);
            if (_totalRankList.Count == 0) GameHomeland.AskRanking(heard);
        });
        updateFriendRankList();
        m_UIWarpContent.SetCurPositionByIndex(0);
    }

    /// <summary>The friends have arrived, or have changed.</summary>
    public void updateFriendRankList()
    {
        _friendRankList.Clear();
        _friendRankList.AddRange(Scene.Singleton.FriendsData.getPetLikeRankData());
        _friendRankList.Add(new PetLikeRankData
        {
            headId = User.headWithPetID,
            id = User.userID,
            name = User.userName,
            petCount = GameRecord.Pets.petDict.Count,
            score = _likeCount,
        });
        updateRankShow();
    }

    /// <summary>The server's list has arrived.</summary>
    public void updateTotalRankInfo(SCPetLikeRankData msg)
    {
        _likeCount = msg.selfLikedCount;
        _totalRankList.Clear();
        _totalRankList.AddRange(msg.rankData.Order(Comparer<PetLikeRankData>.Create(compare)).Take(Most));
        updateFriendRankList();
    }

    /// <summary>A home was given a heart, or did not get it.</summary>
    public void onAddLikeClick(long id, int hearts)
    {
        if (_totalRankList.Find(home => home.id == id) is { } home) home.score += hearts;
        // Their list is made of what is known of the friends, each time it comes into view.
        if (Scene.Singleton.FriendsData.FriendsData.Find(friend => friend.userId == id) is { } friend) friend.likeCount += hearts;
        updateFriendRankList();
    }

    public void onToggleClick()
    {
        updateRankShow();
        m_UIWarpContent.SetCurPositionByIndex(0);
    }

    public void onRandomGoToOtherHome()
    {
        if (!Pointer.TakeTap()) return;
        m_Homeland.onGoToOtherHomeClick(-1);
        GameStats.buttonClick(GameStatsButton.Homeland_Homeland_RandomLook, "");
    }

    /// <summary>The home that is visited is no longer marked.</summary>
    public void resetContent()
    {
        foreach (Node item in m_UIWarpContent.GetItemList()) item.Get<FriendHomeItem>()?.Mark(false);
    }

    private void updateRankShow()
    {
        List<PetLikeRankData> homes = Shown;
        homes.Sort(compare);
        m_LikeCountText.Text = $"{_likeCount}";
        // Alone with oneself is nobody yet, and no winner.
        m_NobodyObj.Active = homes.TrueForAll(home => home.id == User.userID);
        ShowRank(m_RankBgImage, m_RankText, m_NobodyObj.Active ? -1 : homes.FindIndex(home => home.id == User.userID));
        m_UIWarpContent.Fill<FriendHomeItem>(m_NobodyObj.Active ? 0 : homes.Count,
            (item, row) => item.Show(this, Shown[row], row));
    }

    // The host whom everybody knows first, then by hearts, pets and age.
    private static int compare(PetLikeRankData x, PetLikeRankData y) =>
        (y.robotTableID == 1, y.score, y.petCount, y.id).CompareTo((x.robotTableID == 1, x.score, x.petCount, x.id));
}

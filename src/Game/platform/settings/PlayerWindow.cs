namespace ClientCore;

/// <summary>A window about the player: face, name and stars, and the way into an account or out of it.</summary>
public abstract class PlayerWindow : WWindow, IRecordListener
{
    private const long NoNumber = uint.MaxValue;

    [Layout] public Picture userAvatar = null!;
    [Layout] public Label userID = null!, userName = null!, userRank = null!, userStar = null!;

    /// <summary>What stands on the button that leads to a new name.</summary>
    [Layout] public Label changeName = null!;

    /// <summary>One of the two is there: who has an account can leave it.</summary>
    [Layout] public Button logoutBtn = null!, bindAccountBtn = null!;

    protected static UserSetting User => GameRecord.User;

    public void OnRecordChange() => Fill();

    public void AvatarSwitch() => leadTo(GameStatsButton.Setting_ChangeAvatar, SettingHeadSelectPanel.Open);
    public void ChangeNameSwitch() => leadTo(GameStatsButton.Setting_ChangeNick, SettingChangeName.Open);
    public void LogoutSwitch() => leadTo(GameStatsButton.Setting_Logout, SettingLogout.Open);
    public void BindAccount() => PlayerAccount.AskToBind();

    public void CopyUserID()
    {
        GameStats.buttonClick(GameStatsButton.Setting_CopyUserID, "");
        Keys.Clipboard = userID.Text;
        PMessagePop.ShowWith(TEXTINFO_TYPE.IS_COPY);
    }

    protected override void Fill()
    {
        UIAvatarManager.Singleton.GetUserAvatar(userAvatar, AVATAR_IMAGE_TYPE.BIG);
        userID.Text = User.userID == NoNumber ? "" : $"{User.userID}";
        userName.Text = ToolsFunctions.GetUserName(User.userName, User.userID);
        userStar.Text = $"{GameRecord.Levels.m_TotalStarCount}";
        changeName.Text = TDictionary.SGetString(TEXTINFO_TYPE.USER_SETTING_CHANGE_NAME);
        userRank.Node.Parent!.Active = Scene.Singleton.FriendsData.FriendsData.Count > 0;
        userRank.Text = $"{TDictionary.SGetString(TEXTINFO_TYPE.USER_SETTING_FRIEND_RANK)} {PlaceAmongFriends}";
        logoutBtn.Node.Active = PlayerAccount.CanLeave;
        bindAccountBtn.Node.Active = !PlayerAccount.CanLeave;
    }

    /// <summary>Opens a page over this window.</summary>
    protected void leadTo(GameStatsButton button, Action<WPanelInterface> open)
    {
        GameStats.buttonClick(button, "");
        open(this);
    }

    private static int PlaceAmongFriends =>
        1 + Scene.Singleton.FriendsData.FriendsData.Count(friend => friend.levelStars > GameRecord.Levels.m_TotalStarCount);
}

using vorlat.messages;

namespace ClientCore;

/// <summary>
/// Finds the player who has a number, and tells the player's own. A squirrel looks; it is sad when nobody lives there.
/// </summary>
public sealed class FriendSearchBox : Component
{
    private const string Looking = "friends_tip_idsearch", Nobody = "friends_tip_nobady";

    [Layout] public Node goFriendTiger = null!;
    [Layout] public Node goFriendInformation = null!;
    [Layout] public Picture imgTiger = null!;
    [Layout] public Picture imgAvatar = null!;
    [Layout] public TextField inputField = null!;
    [Layout] public Label txtUserID2 = null!;
    [Layout] public Label txtContent = null!;
    [Layout] public Label txtUserLevel = null!;
    [Layout] public Label txtUserName = null!;

    /// <summary>Told when a player is found, and when he goes.</summary>
    public Action? Changed { get; set; }

    /// <summary>Told when the server is asked.</summary>
    public Action? Asked { get; set; }

    /// <summary>The player on the card.</summary>
    public ApplyData? Found { get; private set; }

    private static UserSetting User => GameRecord.User;
    private static Friend Friends => Scene.Singleton.FriendsData;

    public void Clear()
    {
        (inputField.Prompt, inputField.Text) = (TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_INPUT), "");
        txtUserID2.Text = $"{User.userID}";
        Show(null);
    }

    public void CopyUserID()
    {
        Keys.Clipboard = txtUserID2.Text;
        GameStats.buttonClick(GameStatsButton.Setting_CopyUserID, "");
        PMessagePop.ShowWith(TEXTINFO_TYPE.IS_COPY);
    }

    /// <summary>Whom the game knows it shows at once; the server is asked for the others.</summary>
    public void SerchFriendByID()
    {
        if (!SDK.IsOnline()) return;
        if (inputField.Text == "") Miss(TEXTINFO_TYPE.NULL_USER_ID);
        else if (!inputField.Text.All(char.IsAsciiDigit) || !uint.TryParse(inputField.Text, out uint id))
            Miss(TEXTINFO_TYPE.MISTAKE_BY_USER_ID);
        else if (Know(id) is { } player) Show(player);
        else
        {
            Errand.Send(new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEARCH, userId = { id } });
            Asked?.Invoke();
        }
    }

    /// <summary>The server has looked.</summary>
    public void Answer(ApplyData? player)
    {
        if (player != null) Show(player);
        else Miss(TEXTINFO_TYPE.USER_NOT_FOUND);
    }

    private static ApplyData? Know(long id)
    {
        if (id == User.userID)
            return new() { userId = id, userName = User.userName, headID = User.headWithPetID, level = User.level };
        return Friends.FriendsData.Find(friend => friend.userId == id) is { } friend ? FriendChoicePanel.Card(friend)
            : Friends.FriendSearchData.Find(player => player.userId == id)
                ?? Friends.FriendRecommondData.Find(player => player.userId == id);
    }

    private void Miss(TEXTINFO_TYPE why) => Show(null, TDictionary.SGetString(why));

    /// <param name="complaint">Why there is nobody on the card; without one nobody has been looked for.</param>
    private void Show(ApplyData? player, string complaint = "")
    {
        Found = player;
        (goFriendInformation.Active, goFriendTiger.Active) = (player != null, player == null);
        txtContent.Text = complaint;
        imgTiger.Node.LocalPosition = complaint != "" ? new(-2, 63, 0) : new(-25, 60, 0);
        imgTiger.Frame = RTexture.LoadSprite(complaint != "" ? Nobody : Looking);
        imgTiger.SetNativeSize();
        if (player != null)
        {
            UIAvatarManager.Singleton.ShowPerson(imgAvatar, player.headID);
            txtUserLevel.Text = TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_LEVEL, [player.level]);
            txtUserName.Text = ToolsFunctions.GetUserName(player.userName, player.userId);
        }
        Changed?.Invoke();
    }
}

namespace ClientCore;

/// <summary>Draws the avatars of players.</summary>
public sealed class UIAvatarManager : TSingleton<UIAvatarManager>
{
    private const int Lion = 1;

    private UIAvatarManager()
    {
    }

    /// <summary>Puts the player's own avatar into an image; a lion until one is chosen.</summary>
    public void GetUserAvatar(Picture image, AVATAR_IMAGE_TYPE type, float size = 1)
    {
        int own = GameRecord.User.headWithPetID;
        GetAvatarByID(image, TableDB.Singleton.AvatarTable.ContainsRow(own) ? own : Lion, type, size);
    }

    /// <summary>Puts an avatar into an image.</summary>
    public void GetAvatarByID(Picture image, int avatarID, AVATAR_IMAGE_TYPE type, float size = 1)
    {
        Table<TableAvatar> table = TableDB.Singleton.AvatarTable;
        if (table.ContainsRow(avatarID)) image.Frame = RTexture.LoadSprite(table[avatarID].m_UserAvatar);
    }
}

/// <summary>How large an avatar and its frame are.</summary>
public enum AVATAR_IMAGE_TYPE
{
    SMALL,
    MIDDLE,
    BIG,
}

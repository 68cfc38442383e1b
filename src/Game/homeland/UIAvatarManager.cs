namespace ClientCore;

/// <summary>Draws the avatars of players.</summary>
public sealed class UIAvatarManager : TSingleton<UIAvatarManager>
{
    private UIAvatarManager()
    {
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

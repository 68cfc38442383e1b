namespace ClientCore;

/// <summary>Draws the avatars of players: a portrait and the ring round it.</summary>
public sealed class UIAvatarManager : TSingleton<UIAvatarManager>
{
    private const float SmallHead = 56;

    private UIAvatarManager()
    {
    }

    /// <summary>Draws the player's own avatar; one that was never won gives way to a random one of the player's.</summary>
    public void GetUserAvatar(Picture image, AVATAR_IMAGE_TYPE type, float size = 1)
    {
        UserSetting user = GameRecord.User;
        if (!user.obtainAvatarID.Contains(user.headWithPetID))
        {
            user.headWithPetID = getRandomAvatarID();
            GameRecord.Singleton.SaveUser(true);
        }
        if (!TableDB.Singleton.AvatarTable.ContainsRow(user.headWithPetID))
            ToolsFunctions.LogError($"UIAvatarManager GetAvatarByID error avatarID:{user.headWithPetID}");
        GetAvatarByID(image, user.headWithPetID, type, size);
    }

    /// <summary>Draws the player into his marker on a map, with the portrait of the chat where there is one.</summary>
    public void ShowMarker(Picture head)
    {
        GetUserAvatar(head, AVATAR_IMAGE_TYPE.MIDDLE, 0.92f);
        if (SDK.LoadPortrait() is { } portrait) head.Frame = portrait;
    }

    /// <summary>Draws somebody among friends, or among those who could become some.</summary>
    public void ShowPerson(Picture head, int avatarID) => GetAvatarByID(head, avatarID, AVATAR_IMAGE_TYPE.BIG, 0.72f);

    /// <summary>Draws an avatar. Without a size the ring is only drawn where the image has one.</summary>
    public void GetAvatarByID(Picture image, int avatarID, AVATAR_IMAGE_TYPE type, float size = 1)
    {
        Table<TableAvatar> table = TableDB.Singleton.AvatarTable;
        TableAvatar row = table[table.ContainsRow(avatarID) ? avatarID : getRandomAvatarID()];
        float scale = size > 0 ? size : 1;
        image.Frame = RTexture.LoadSprite(row.m_UserAvatar);
        if (type == AVATAR_IMAGE_TYPE.SMALL) image.Rect.Size = new(SmallHead * scale);

        Picture? ring = image.Node.GetAll<Picture>().FindLast(static picture => picture.Node is { Name: "flame", Active: true });
        if (ring == null && size > 0) ring = MakeRing(image, type == AVATAR_IMAGE_TYPE.BIG ? 8 * scale : 2.7f * scale);
        if (ring == null) return;
        (string sprite, int[] extent) = type switch
        {
            AVATAR_IMAGE_TYPE.SMALL => (row.m_UserAvatarFlameSmall, row.m_UserAvatarFlameSmallSize),
            AVATAR_IMAGE_TYPE.MIDDLE => (row.m_UserAvatarFlameMiddle, row.m_UserAvatarFlameMiddleSize),
            _ => (row.m_UserAvatarFlameBig, row.m_UserAvatarFlameBigSize),
        };
        ring.Touch = false;
        ring.Frame = RTexture.LoadSprite(sprite);
        ring.Rect.Size = new Vector2(extent[0], extent[1]) * scale;
    }

    /// <summary>
    /// One of the avatars that the player may use, if possible one that no neighbour wears; every player has the simple ones and
    /// those of the own pets.
    /// </summary>
    public int getRandomAvatarID()
    {
        List<int> own = GameRecord.User.obtainAvatarID;
        Table<TableAvatar> table = TableDB.Singleton.AvatarTable;
        if (own.Count == 0)
        {
            own.AddRange(table.Rows.Where(row => row.m_Type == (int)AVATAR_OBTAIN_TYPE.DEFAULT).Select(row => row.m_ID));
            own.AddRange(GameRecord.Pets.petDict.Keys);
            GameRecord.Singleton.SaveUser(true);
        }
        int[] choice = [.. own.Except(TableDB.Singleton.RobotTable.Rows.Select(static neighbour => neighbour.m_AvatarID))];
        if (choice.Length == 0) choice = [.. own];
        int id = choice.Length > 0 ? choice[ToolsFunctions.GetRandom(0, choice.Length)] : 0;
        return table.ContainsRow(id) ? id : table.GetRowByIndex(0)!.m_ID;
    }

    /// <summary>The avatars that the player may choose from. Friends who have come since he last looked bring their faces.</summary>
    public List<int> Faces()
    {
        List<int> own = GameRecord.User.obtainAvatarID;
        int[] news = [.. GameRecord.Pets.petDict.Keys.Where(TableDB.Singleton.AvatarTable.ContainsRow).Except(own)];
        if (news.Length == 0) return own;
        own.AddRange(news);
        GameRecord.Singleton.SaveUser(true);
        return own;
    }

    private static Picture? MakeRing(Picture image, float lift)
    {
        if (RPrefab.Instantiate(RPrefab.kPrefabPath, "empty", image.Node) is not { } node) return null;
        node.Name = "flame";
        node.SetFirst();
        node.LocalPosition = new(node.LocalPosition.X, node.LocalPosition.Y + lift, 0);
        return node.Add<Picture>();
    }
}

/// <summary>How large an avatar and its frame are.</summary>
public enum AVATAR_IMAGE_TYPE
{
    SMALL,
    MIDDLE,
    BIG,
}

/// <summary>How a player comes by an avatar.</summary>
public enum AVATAR_OBTAIN_TYPE
{
    DEFAULT = 1,
    PET,
    BUY,
}

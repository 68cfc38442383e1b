namespace ClientCore;

public sealed partial class ItemManager
{
    private const string Portrait = "portrait";

    /// <summary>Puts the picture of an item into an image; the type matters only for an avatar.</summary>
    public void getItemSprite(Picture image, int id, AVATAR_IMAGE_TYPE type)
    {
        image.Node.Find(Portrait)?.Destroy();
        if (FindItem(id) is not { } row) LogMissingPicture(id);
        else if (row.m_ItemType == (int)Item_Use_Type.PET_AVATOR)
        {
            // It has a size and a ring of its own: what the image shows next must not get them.
            image.Frame = null;
            Picture portrait = new Node(Portrait, image.Node).Add<Picture>();
            portrait.Node.SetFirst();
            portrait.Touch = false;
            UIAvatarManager.Singleton.GetAvatarByID(portrait, row.m_ItemParameter, type, 1);
        }
        else image.Frame = RTexture.LoadSprite(row.m_ItemImage);
    }

    /// <summary>The picture of an item that the player cannot use yet.</summary>
    public PictureFrame? getItemGraySprite(int id)
    {
        if (FindItem(id) is { } row) return RTexture.LoadSprite(row.m_ItemImage + "_0");
        LogMissingPicture(id);
        return null;
    }

    private static void LogMissingPicture(int id) => ToolsFunctions.LogError($"getItemSprite error ItemID:{id}");
}

namespace ClientCore;

public sealed partial class ItemManager
{
    /// <summary>Puts the picture of an item into an image; the type matters only for an avatar.</summary>
    public void getItemSprite(Picture image, int id, AVATAR_IMAGE_TYPE type)
    {
        if (FindItem(id) is not { } row) LogMissingPicture(id);
        else if (row.m_ItemType == (int)Item_Use_Type.PET_AVATOR)
        {
            UIAvatarManager.Singleton.GetAvatarByID(image, row.m_ItemParameter, type, 1);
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

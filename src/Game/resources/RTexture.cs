namespace ClientCore;

/// <summary>Loads pictures.</summary>
public static class RTexture
{
    /// <summary>The picture of that name in the common folder.</summary>
    public static PictureFrame? LoadSprite(string name) => LoadSprite(RPrefab.kPreFabTexturePath, name);

    public static PictureFrame? LoadSprite(string path, string name)
    {
        var picture = RBundleManager.Singleton.LoadResource<PictureFrame>(RResource.Fullname(path, name));
        if (picture == null) ToolsFunctions.LogError($"load texture error! can not find {name}in{path}");
        return picture;
    }

    /// <summary>A picture file on this computer, such as a downloaded portrait; none when it cannot be read.</summary>
    public static PictureFrame? LoadFromUrl(string url, bool isRound = false) => FileTexture.Open(url, isRound);

    /// <summary>Greys a picture out, or gives it its colours back.</summary>
    public static void SetSpriteGray(Visual? image, bool bGray)
    {
        if (image.Exists()) image.Grey = bGray;
    }
}

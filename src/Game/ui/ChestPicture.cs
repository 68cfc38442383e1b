namespace ClientCore;

/// <summary>The three pictures of a chest: shut, empty, and ready to be opened.</summary>
public static class ChestPicture
{
    /// <summary>The large one, which stands for many days or levels.</summary>
    public const string Golden = "item_bx_03";

    public static PictureFrame? Of(string chest, bool isReady, bool isEmpty) =>
        RTexture.LoadSprite($"{chest}_{(isEmpty ? 2 : isReady ? 3 : 1)}");
}

namespace ClientCore;

/// <summary>One part of a present on a small card.</summary>
public sealed class SignItemElement : Content
{
    [Layout] public Picture itemImage = null!;
    [Layout] public Label itemText = null!;

    public void Show(int item, int count)
    {
        ItemManager.Singleton.getItemSprite(itemImage, item, AVATAR_IMAGE_TYPE.SMALL);
        itemText.Text = TDictionary.SGetString(TEXTINFO_TYPE.MULTIPLY) + count;
    }
}

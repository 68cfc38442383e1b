namespace ClientCore;

/// <summary>The dots below a list: how many pages it has, and which is in view.</summary>
public static class PageDots
{
    /// <param name="dot">The first dot; the others are copies beside it.</param>
    /// <param name="sprite">The picture of the current page; the others have the same name with "_0" behind it.</param>
    public static void Show(Node dot, int pages, int page, string sprite = "dot_setting")
    {
        Node row = dot.Parent!;
        while (row.Children.Count < pages) RPrefab.Instantiate(dot, row);
        for (int i = 0; i < row.Children.Count; i++)
        {
            row.Children[i].Active = i < pages && pages > 1;
            row.Children[i].Get<Picture>()!.Frame = RTexture.LoadSprite(i == page - 1 ? sprite : sprite + "_0");
        }
    }
}

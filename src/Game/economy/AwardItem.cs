namespace ClientCore;

/// <summary>One thing of an award in a list: its picture and its count.</summary>
public sealed class AwardItem : Content
{
    [Layout] public Picture itemImage = null!;
    [Layout] public Label itemCount = null!;

    /// <summary>Takes the item id and the count.</summary>
    public override void SetContent(params object[] param)
    {
        if (param is not [int id, int count, ..]) return;
        if (TableDB.Singleton.ItemTable.Find(id) is not { } item) return;
        itemImage.Frame = RTexture.LoadSprite(item.m_ItemImage);
        itemCount.Text = $"x{count}";
    }
}

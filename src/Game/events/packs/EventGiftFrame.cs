/*
 * Fills the common look of a pack in two steps: Awake sets what the layout chose for this pack,
 * and Show writes what depends on the goods and on whether they are still offered. Taps go on to
 * the EventGiftPanel above it, which must exist.
 */
namespace ClientCore;

/// <summary>How all packs of the fair look: a large present in its light, two friends, what is in it, and a button.</summary>
public sealed class EventGiftFrame : Component
{
    /// <summary>What tells the packs apart.</summary>
    [Layout] public PictureFrame? scene, present;
    [Layout] public Vector2 presentSize = new(330, 320);
    [Layout] public FigureData? left, right;
    [Layout] public string note = "";

    [Layout] public Picture view = null!, thing = null!;
    [Layout] public FigurePicture[] friends = [];
    [Layout] public Label title = null!, remark = null!;
    /// <summary>
    /// The three arrays run side by side: one index is one slot, so the labels must be at least as
    /// many as the pictures.
    /// </summary>
    [Layout] public Picture[] items = [];
    [Layout] public Label[] itemsQantity = [], itemsName = [];

    /// <summary>The button shows a price with its currency, or words.</summary>
    [Layout] public Picture currency = null!;
    [Layout] public Label price = null!, textButton = null!;

    private EventGiftPanel _panel = null!;

    /// <summary>
    /// Checks nothing itself, not even whether the pack is still offered.
    /// </summary>
    public void OnClick() => _panel.OnClick();

    public void Show(TableGoods goods, bool isOffered)
    {
        title.Text = goods.m_Desc;
        (int Item, int Count)[] parts = [.. AwardUtils.GetAwardItemForShow2(AwardUtils.GetProbablyItem(goods.m_ItemID))
            .Select(part => (part.Key, part.Value))];
        for (int i = 0; i < items.Length; i++)
        {
            // Three parts in four slots hide the fourth; a fifth part would have no slot and isn't
            // shown.
            items[i].Node.Parent!.Active = i < parts.Length;
            if (i >= parts.Length) continue;
            ItemManager.Singleton.getItemSprite(items[i], parts[i].Item, AVATAR_IMAGE_TYPE.SMALL);
            itemsQantity[i].Text = TDictionary.SGetString(TEXTINFO_TYPE.MULTIPLY) + parts[i].Count;
            itemsName[i].Text = TableDB.Singleton.ItemTable[parts[i].Item].m_ItemName;
        }
        price.Node.Parent!.Active = isOffered;
        // Emptied while the price is seen, so that the two don't overlap.
        textButton.Text = isOffered ? "" : TDictionary.SGetString(TEXTINFO_TYPE.IS_BUY);
        textButton.Node.GetAbove<Button>()!.Pale = !isOffered;
        if (isOffered) Price.Show(price, goods, currency);
    }

    protected override void Awake()
    {
        // Found once, so the frame has to stay under the same panel.
        _panel = Node.GetAbove<EventGiftPanel>()!;
        (view.Frame, thing.Frame, thing.Rect.Size) = (scene, present, presentSize);
        (friends[0].Data, friends[1].Data) = (left!, right!);
        remark.Text = note;
    }
}

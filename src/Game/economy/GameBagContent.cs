/*
 * Fills the cells of one page from the bag's list, where first is the index of the page's first
 * thing: the second page passes 20 and covers 20 to 39. The cells are reused, so Fill also hides
 * the picture, number and marks of a place that is now empty.
 */
namespace ClientCore;

/// <summary>A page of the bag: twenty places, which are made once and filled anew for every page that it shows.</summary>
public sealed class GameBagContent : Component
{
    public const int PageSize = 20;

    [Layout] public Node m_ItemPrefab = null!;

    private readonly List<Node> _cells = [];

    public void Show(GameBag bag, int first)
    {
        while (_cells.Count < PageSize) _cells.Add(RPrefab.Instantiate(m_ItemPrefab, Node)!);
        for (int i = 0; i < PageSize; i++) Fill(_cells[i], bag, first + i);
    }

    private static void Fill(Node cell, GameBag bag, int index)
    {
        ItemSetting.ItemKey? thing = bag.At(index);
        Node item = cell.Find("item")!, number = cell.Find("num")!, news = cell.Find("isCheck")!;
        item.Active = number.Active = thing is not null;
        cell.Find("limit")!.Active = thing is { getTime: >= 0 };
        news.Active = thing is { } found && bag.IsNew(found.id);
        if (thing is not { } key) return;

        Table<TableItem> table = TableDB.Singleton.ItemTable;
        TableItem row = table[key.id];
        // A thing with a time limit borrows the picture of the row that m_ItemTimeLimitID names.
        item.Get<Picture>()!.Frame =
            RTexture.LoadSprite(row.m_ItemTimeLimit >= 0 ? table[row.m_ItemTimeLimitID].m_ItemImage : row.m_ItemImage);
        int count = key.id == (int)Item_Type.BATTLE_TICKET ? GameRecord.User.battleTicket : GameRecord.Items.getItemCount(key);
        number.Get<Label>()!.Text = $"{count}";
        // Replaces the handler of the page shown before, so that a tap reports the index now in
        // this cell.
        item.Get<Button>()!.Clicked = () =>
        {
            bag.onItemClick(cell, index);
            news.Active = false;
        };
    }
}

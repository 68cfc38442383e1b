namespace ClientCore;

/// <summary>Up to three goods side by side.</summary>
public sealed class GameShopItemElement : Component
{
    [Layout] public GameShopItemCell[] cells = [];

    public void Show(IEnumerable<TableGoods> goods)
    {
        TableGoods[] row = [.. goods];
        for (int i = 0; i < cells.Length; i++)
        {
            cells[i].Node.Active = i < row.Length;
            if (i < row.Length) cells[i].Show(row[i]);
        }
    }
}

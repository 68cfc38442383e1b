/*
 * Spreads one row of goods over its cells and hides those left over.
 */
namespace ClientCore;

/// <summary>Up to three goods side by side.</summary>
public sealed class GameShopItemElement : Component
{
    [Layout] public GameShopItemCell[] cells = [];

    public void Show(TableGoods[] goods)
    {
        for (int i = 0; i < cells.Length; i++)
        {
            // With two goods, i = 2 fails the test and the third cell hides.
            cells[i].Node.Active = i < goods.Length;
            if (i < goods.Length) cells[i].Show(goods[i]);
        }
    }
}

/*
 * Fills the list with one parcel for each gift in ShopGifts.All.
 */
namespace ClientCore;

/// <summary>Parcels for diamonds.</summary>
public sealed class GameShopGiftPanel : WPanel
{
    [Layout] public MonoListManager listManager = null!;

    protected override void Fill()
    {
        listManager.Fill<GameShopGiftElement, TableGift>(ShopGifts.All, (parcel, gift) => parcel.Show(gift));
        // What is left to buy counts by the day.
        NewDay.Watch(Node, Fill);
    }
}

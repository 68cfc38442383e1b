/*
 * Fills the shared gift window for the DIAMOND_LIMIT_TIME pack, adding the diamond count.
 */
namespace ClientCore;

/// <summary>Diamonds for silver.</summary>
public sealed class GiftDiamondLimitTimeMain() : GiftWindow(GIFT_TYPE.DIAMOND_LIMIT_TIME)
{
    [Layout] public Label diamonds = null!;

    public static void Sample() => Show(GIFT_TYPE.DIAMOND_LIMIT_TIME);

    protected override void Fill()
    {
        // Throws when the goods row is missing; GiftCheck refuses such a pack.
        diamonds.Text = $"{AwardUtils.GetProbablyItem(Pack.Goods!.m_ItemID).diamond}";
        base.Fill();
    }
}

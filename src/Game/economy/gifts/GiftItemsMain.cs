namespace ClientCore;

/// <summary>Help after lost levels: tools, and an hour of hearts without end.</summary>
public sealed class GiftItemsMain() : GiftWindow(GIFT_TYPE.ITEMS)
{
    [Layout] public Label hearts = null!;

    public static void Sample() => Show(GIFT_TYPE.ITEMS);

    protected override void Fill()
    {
        hearts.Text = TDictionary.SGetString(TEXTINFO_TYPE.HEART_TQ_TIME, [GiftManager.EndlessHours]);
        base.Fill();
    }
}

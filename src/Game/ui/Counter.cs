namespace ClientCore;

/// <summary>A label that shows how much the player owns, and rolls to a new amount.</summary>
public sealed class Counter : Component, IRecordListener
{
    private const float Seconds = 0.3f;
    private const int Shortened = 100000;

    private Label label = null!;
    private int currency, shown;

    /// <summary>
    /// Makes a label show an item, or a currency by the item that stands for it: 1 diamonds, 2 silver, 46 tickets.
    /// </summary>
    public static Counter Put(Label label, int currency)
    {
        Counter counter = label.Node.GetOrAdd<Counter>();
        (counter.label, counter.currency) = (label, currency);
        counter.Show(rolls: false);
        return counter;
    }

    public void OnRecordChange() => Show(rolls: true);

    protected override void OnEnable()
    {
        if (label is not null) Show(rolls: false);
    }

    private void Show(bool rolls)
    {
        int amount = ItemManager.Singleton.getAmount(currency), from = shown;
        if (rolls && amount == from) return;
        shown = amount;
        UITweenNumber tween = UITweenNumber.Begin(label,
            rolls && from < Shortened && amount < Shortened ? Seconds : 0, amount, "");
        if (!tween.IsPlaying) label.Text = ToolsFunctions.SilverOrDiamondText(amount);
    }
}

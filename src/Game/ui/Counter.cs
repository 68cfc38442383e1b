namespace ClientCore;

/// <summary>A label that shows how much the player owns, and rolls to a new amount.</summary>
public sealed class Counter : Component, IRecordListener
{
    private const float Seconds = 0.3f;

    private Label _label = null!;
    private int _currency, _shown;

    /// <summary>
    /// Makes a label show an item, or a currency by the item that stands for it: 1 diamonds, 2 silver, 46 tickets.
    /// </summary>
    public static Counter Put(Label label, int currency)
    {
        Counter counter = label.Node.GetOrAdd<Counter>();
        (counter._label, counter._currency) = (label, currency);
        counter.Show(rolls: false);
        return counter;
    }

    public void OnRecordChange() => Show(rolls: true);

    protected override void OnEnable()
    {
        if (_label is not null) Show(rolls: false);
    }

    private void Show(bool rolls)
    {
        int amount = ItemManager.Singleton.getAmount(_currency), from = _shown;
        if (rolls && amount == from) return;
        _shown = amount;
        UITweenNumber tween = UITweenNumber.Begin(_label,
            rolls && Math.Max(from, amount) < ToolsFunctions.Shortened ? Seconds : 0, amount, "");
        if (!tween.IsPlaying) _label.Text = ToolsFunctions.SilverOrDiamondText(amount);
    }
}

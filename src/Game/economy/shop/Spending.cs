namespace ClientCore;

/// <summary>Shows beside a counter for a moment how much was spent. It holds the label for it, hidden.</summary>
public sealed class Spending : Component, IRecordListener
{
    private const float Stays = 1, Fades = 0.3f;

    /// <summary>What is spent: the item that stands for it.</summary>
    [Layout] public int item;
    [Layout] public Label template = null!;

    private int _owned;

    public void OnRecordChange()
    {
        int before = _owned;
        _owned = ItemManager.Singleton.getAmount(item);
        if (_owned < before) Show(before - _owned);
    }

    public void Show(int amount)
    {
        Node spent = RPrefab.Instantiate(template.Node, Node)!;
        spent.Active = true;
        spent.Get<Label>()!.Text = $"-{ToolsFunctions.SilverOrDiamondText(amount)}";
        Tween.Fade(spent, 0, Fades, delay: Stays).Then(spent.Destroy);
    }

    protected override void OnEnable() => _owned = ItemManager.Singleton.getAmount(item);
}

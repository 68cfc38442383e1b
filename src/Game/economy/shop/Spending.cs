namespace ClientCore;

/// <summary>Shows beside a counter for a moment how much was spent. It holds the label for it, hidden.</summary>
public sealed class Spending : Component, IRecordListener
{
    private const float Stays = 1, Fades = 0.3f;

    /// <summary>What is spent: the item that stands for it.</summary>
    [Layout] public int item;
    [Layout] public Label template = null!;

    private int owned;

    public void OnRecordChange()
    {
        int before = owned;
        owned = ItemManager.Singleton.getAmount(item);
        if (owned < before) Show(before - owned);
    }

    public void Show(int amount)
    {
        Node spent = RPrefab.Instantiate(template.Node, Node)!;
        spent.Active = true;
        spent.Get<Label>()!.Text = $"-{ToolsFunctions.SilverOrDiamondText(amount)}";
        Tween.Fade(spent, 0, Fades, delay: Stays).Then(spent.Destroy);
    }

    protected override void OnEnable() => owned = ItemManager.Singleton.getAmount(item);
}

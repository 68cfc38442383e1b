namespace ClientCore;

/// <summary>The button of a tab of the fair.</summary>
public sealed class EventTabButton : Component
{
    [Layout] public Picture icon = null!;
    [Layout] public Label text = null!;

    /// <summary>Red for a present, pale for what is only new.</summary>
    [Layout] public Node hint = null!, paleHint = null!;

    public Toggle toggle => Node.Get<Toggle>()!;

    public EventTab Tab { get; private set; } = null!;

    public void Show(EventTab tab)
    {
        Tab = tab;
        icon.Frame = RTexture.LoadSprite(tab.Icon);
        text.Text = TDictionary.SGetString(tab.Caption);
        RedDot.Put(hint, tab.Dot);
        RedDot.Put(paleHint, tab.PaleDot);
    }
}

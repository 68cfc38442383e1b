namespace ClientCore;

/// <summary>What the player says to a price in real money.</summary>
public enum PAYMENT_ANSWER
{
    DECLINED,
    ACCEPTED,

    /// <summary>Accepted, and the game does not hear of it: for trying out what then happens.</summary>
    LOST,
}

/// <summary>Stands where others ask for money: it says what something would cost, and that nobody takes it.</summary>
public sealed class PaymentWindow : WWindow
{
    [Layout] public Label product = null!;
    [Layout] public Label price = null!;
    [Layout] public Node lostButton = null!;

    private SDKPayModel _order = null!;
    private Action<PAYMENT_ANSWER>? _answered;

    public static void Open(SDKPayModel order, Action<PAYMENT_ANSWER> answered) =>
        UIManager.Singleton.Open<PaymentWindow>(UIWindowType.UI_PAYMENT,
            prepare: window => (window._order, window._answered) = (order, answered));

    public static void Sample() => Open(new SDKPayModel { ProductName = "A basket of diamonds", ProductPrice = "10" }, _ => { });

    public void OnAccept() => Say(PAYMENT_ANSWER.ACCEPTED);
    public void OnLost() => Say(PAYMENT_ANSWER.LOST);
    public override void ToBack() => Say(PAYMENT_ANSWER.DECLINED);

    protected override void Fill()
    {
        product.Text = _order.ProductName;
        price.Text = TDictionary.SGetString(TEXTINFO_TYPE.RMB_SYMBOL) + _order.ProductPrice;
        lostButton.Active = Device.IsDebug;
    }

    // However often a button is tapped while the window goes, one answer counts.
    private void Say(PAYMENT_ANSWER answer)
    {
        (Action<PAYMENT_ANSWER>? told, _answered) = (_answered, null);
        told?.Invoke(answer);
        base.ToBack();
    }
}

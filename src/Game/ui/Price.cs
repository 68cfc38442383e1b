namespace ClientCore;

/// <summary>
/// A price that turns red as soon as the player owns less, and back again; a white rim lets the red be read on any ground.
/// </summary>
public sealed partial class Price : Component, IRecordListener, IUpdate
{
    private static readonly (Color Ink, Color Rim) TooMuch = (Color.Parse("D9182B"), Color.White);

    private Label _label = null!;
    private (Color Ink, Color Rim) _usual;

    public int Currency { get; private set; }
    public int Amount { get; private set; }

    public bool IsAffordable => ItemManager.Singleton.getAmount(Currency) >= Amount;

    /// <summary>Writes a price on a label.</summary>
    /// <param name="currency">The item that stands for it in the tables: 1 diamonds, 2 silver, 46 tickets.</param>
    /// <param name="picture">Shows what is to be paid with.</param>
    /// <param name="isSet">The player has set the amount himself: he knows it.</param>
    public static Price Show(Label label, int currency, int amount, Picture? picture = null, bool isSet = false)
    {
        if (label.Node.Get<Price>() is not { } price)
        {
            price = label.Node.Add<Price>();
            (price._label, price._usual) = (label, (label.Color, label.Outline));
            if (label.Node.GetAbove<Button>() is { } button) button.Hears = price.TakeTap;
        }
        if (!isSet && (price.Currency, price.Amount) != (currency, amount)) price.Appear(Pointer.WentUp);
        (price.Currency, price.Amount) = (currency, amount);
        label.Text = $"{amount}";
        if (picture is not null) ItemManager.Singleton.getItemSprite(picture, currency, AVATAR_IMAGE_TYPE.SMALL);
        price.OnRecordChange();
        return price;
    }

    /// <summary>Writes what a goods row costs, whatever it is paid with.</summary>
    public static Price Show(Label label, TableGoods goods, Picture? picture = null)
    {
        var currency = (CURRENCY_TYPE)goods.m_CurrencyType;
        Price price = Show(label, (int)currency.Item(), goods.m_Price, picture);
        if (currency == CURRENCY_TYPE.RIAL_MONEY) label.Text = TDictionary.SGetString(TEXTINFO_TYPE.RMB_SYMBOL) + label.Text;
        return price;
    }

    public void OnRecordChange() => (_label.Color, _label.Outline) = IsAffordable ? _usual : TooMuch;

    protected override void OnEnable()
    {
        Appear(Pointer.WentUp);
        if (_label is not null) OnRecordChange();
    }
}

namespace ClientCore;

/// <summary>Two friends with a present, its name, and the button that says what it costs or why it can't be had.</summary>
public sealed class GiftFrame : Component
{
    private const string Rest = "stand", Joy = "boss_zhengchang_kaixin";

    /// <summary>What tells the presents apart: the colour of the sky, the box with its lid, and the friends.</summary>
    [Layout] public Color tint;
    [Layout] public PictureFrame? box, lid;
    [Layout] public FigureData? left, right;

    [Layout] public Picture view = null!, boxPicture = null!, lidPicture = null!;
    [Layout] public FigurePicture[] friends = [];

    [Layout] public Label title = null!;
    [Layout] public Node saleMark = null!;
    [Layout] public Label sale = null!;

    /// <summary>The button shows a price with its icon, or words.</summary>
    [Layout] public Picture currency = null!;
    [Layout] public Label price = null!;
    [Layout] public Label words = null!;

    private GiftWindow _window = null!;

    public void OnClick() => _window.OnClick();
    public void ToBack() => _window.ToBack();

    public void Show(TableGoods goods)
    {
        title.Text = goods.m_Desc;
        saleMark.Active = goods.m_Sale > 0;
        // The table says how many tenths of the price are left; the seal says what is saved, as in the shop.
        sale.Text = $"-{100 - 10 * goods.m_Sale}%";
    }

    /// <summary>Puts the price on the button, or words in its place.</summary>
    public void Say(TableGoods goods, string? text)
    {
        price.Node.Parent!.Active = text is null;
        words.Text = text ?? "";
        if (text is null) Price.Show(price, goods, currency);
    }

    public void Cheer()
    {
        foreach (FigurePicture friend in friends)
        {
            friend.Play(Joy);
            friend.Queue(Rest, true);
        }
    }

    protected override void Awake()
    {
        _window = Node.GetAbove<GiftWindow>()!;
        view.Color = tint;
        (boxPicture.Frame, lidPicture.Frame) = (box, lid);
        (friends[0].Data, friends[1].Data) = (left!, right!);
        foreach (FigurePicture friend in friends) friend.Play(Rest, true);
    }
}

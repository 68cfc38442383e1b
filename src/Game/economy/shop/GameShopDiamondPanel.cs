namespace ClientCore;

/// <summary>Diamonds for real money. Where there are two ways to pay, each has its own packs.</summary>
public sealed class GameShopDiamondPanel : WPanel
{
    private const int ByPhone = 0, ByAccount = 1, BoardHeight = 90, Height = 840;

    [Layout] public MonoListManager listManager = null!;

    /// <summary>The view of the list, lower while something stands below it.</summary>
    [Layout] public Rect rectTransform = null!;

    /// <summary>The choice between two ways to pay: the one in use is ticked, the other can be pressed.</summary>
    [Layout] public Node backGround = null!;
    [Layout] public Button[] btnPays = [];
    [Layout] public Label[] textPays = [];
    [Layout] public Picture[] imagePays = [];

    /// <summary>There is one channel whose platform itself has two ways to pay.</summary>
    [Layout] public Button SwitchButton = null!;

    public SDK_SUPPORTED_PAY_TYPE CurrentID { get; private set; }

    private static SDK_SUPPORTED_PAY_TYPE Offered => GameConfig.Singleton.DefaultPay is var chosen and not -1
        ? (SDK_SUPPORTED_PAY_TYPE)chosen : SDK.Singleton.getSupportedPayType();

    protected override void Init()
    {
        textPays[ByPhone].Text = TDictionary.SGetString(TEXTINFO_TYPE.SHORT_MAIL_PAY);
        textPays[ByAccount].Text = TDictionary.SGetString(TEXTINFO_TYPE.PLATFORM_PAY);
        CurrentID = Offered == SDK_SUPPORTED_PAY_TYPE.REZORUZ ? SDK_SUPPORTED_PAY_TYPE.REZORUZ : SDK_SUPPORTED_PAY_TYPE.CHANNEL;
        SwitchButton.Node.Active = GameConfig.Singleton.ChannelID == Global.CORVEL_CHANNEL_ID;
        base.Init();
    }

    protected override void Fill()
    {
        backGround.Active = Offered == SDK_SUPPORTED_PAY_TYPE.MIXED;
        rectTransform.Size =
            rectTransform.Size with { Y = backGround.Active || SwitchButton.Node.Active ? Height - BoardHeight : Height };
        bool isByPhone = CurrentID == SDK_SUPPORTED_PAY_TYPE.REZORUZ;
        (imagePays[ByPhone].Node.Active, btnPays[ByPhone].Enabled) = (isByPhone, !isByPhone);
        (imagePays[ByAccount].Node.Active, btnPays[ByAccount].Enabled) = (!isByPhone, isByPhone);
        int kind = (int)(isByPhone ? Goods_Type.DIAMOND_ITEM2 : Goods_Type.DIAMOND_ITEM);
        listManager.Fill<GameShopDiamondElement, TableGoods>(
            TableDB.Singleton.GoodsTable.Rows.Where(row => row.m_Type == kind), (pack, goods) => pack.Show(goods, CurrentID));
    }

    public void OnCorvelSwitchClicked() => Platform.callUniversalFunction("doSdkSwitchPayType", "");

    /// <summary>Changes to the other way to pay.</summary>
    public void OnClick()
    {
        CurrentID = CurrentID == SDK_SUPPORTED_PAY_TYPE.REZORUZ ? SDK_SUPPORTED_PAY_TYPE.CHANNEL : SDK_SUPPORTED_PAY_TYPE.REZORUZ;
        Fill();
    }
}

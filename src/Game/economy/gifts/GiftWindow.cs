namespace ClientCore;

/// <summary>A present that the map offers for a while: what is in it, and what it costs.</summary>
public abstract class GiftWindow(GIFT_TYPE type) : WWindow, IUpdate, IRecordListener
{
    [Layout] public GiftFrame frame = null!;

    /// <summary>What is in it, picture by picture.</summary>
    [Layout] public Picture[] item = [];
    [Layout] public Label[] itemQuantity = [];

    /// <summary>How long a short offer still lasts. The layout writes the words round the time.</summary>
    [Layout] public Label? timeLeft;

    private string? _timeText;
    private GIFT_STATE _shown;
    private bool _wasBought;

    protected GiftPack Pack { get; } = GiftPack.Of(type);

    private TableGoods Goods => Pack.Goods!;

    // Whoever gets it for nothing wants to see it, too.
    protected override bool SellsAtOnce => Goods.m_Price == 0;

    /// <summary>Opens the window of a pack as if it had just begun.</summary>
    protected static void Show(GIFT_TYPE type)
    {
        GiftPack pack = GiftPack.Of(type);
        pack.Start();
        pack.Present();
        UIManager.Singleton.Open<GiftWindow>(pack.Window, hideFrom: false);
    }

    public override void Show(WPanel? _panel)
    {
        renewOffer();
        _wasBought = false;
        GameStats.giftShow($"{Goods.m_ID}");
        base.Show(_panel);
    }

    public void OnRecordChange()
    {
        _wasBought |= Pack.State == GIFT_STATE.BOUGHT && _shown == GIFT_STATE.OFFERED;
        Fill();
    }

    public void Update()
    {
        if (Pack.EndsAt != 0 && SystemTime.Singleton.ServerTimeSecond >= Pack.EndsAt)
        {
            renewOffer();
            Fill();
        }
        // What was bought shows first.
        if (!_wasBought || UIManager.Singleton.GetWindowActive(UIWindowType.UI_GET_AWARD)) return;
        _wasBought = false;
        Celebrate();
    }

    /// <summary>The button: buys the pack; one that is over closes the window.</summary>
    public void OnClick()
    {
        GIFT_STATE before = Pack.State;
        renewOffer();
        if (Pack.State == GIFT_STATE.OFFERED && before != GIFT_STATE.OFFERED) Fill();
        else if (Pack.State is GIFT_STATE.BOUGHT or GIFT_STATE.EXPIRED) ToBack();
        else if (Pack.State == GIFT_STATE.NONE) PMessagePop.Refuse(NotOffered);
        else if (!ToolsFunctions.IsConnectNet()) PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_CONNECT_NET);
        else
        {
            GameStats.giftBuyClick($"{Goods.m_ID}");
            if (ItemManager.Singleton.getAmount((int)Currency.Item()) >= Goods.m_Price) GiftManager.Singleton.BuyGift(Goods.m_ID);
            // Nobody is sent for diamonds who has all his hearts.
            else if (GiftManager.Singleton.CanBuy(Pack, Goods)) Shop.OfferMore(this, Currency);
        }
    }

    protected override void Fill()
    {
        _shown = Pack.State;
        frame.Show(Goods);
        AwardUtils.ShowPack(AwardUtils.GetProbablyItem(Goods.m_ItemID), item, itemQuantity);
        frame.Say(Goods, _shown switch
        {
            GIFT_STATE.BOUGHT => TDictionary.SGetString(TEXTINFO_TYPE.CLOSE),
            GIFT_STATE.EXPIRED => TDictionary.SGetString(TEXTINFO_TYPE.IS_TIME_LIMIT),
            GIFT_STATE.NONE => NotOffered,
            _ => Goods.m_Price == 0 ? TDictionary.SGetString(TEXTINFO_TYPE.RECEIVE) : null,
        });
        showTimeLeft();
    }

    /// <summary>The pack is the player's now.</summary>
    protected virtual void Celebrate() => frame.Cheer();

    /// <summary>What the pack is called where it is not on offer.</summary>
    protected virtual TEXTINFO_TYPE Name => TEXTINFO_TYPE.GIFT;

    private CURRENCY_TYPE Currency => (CURRENCY_TYPE)Goods.m_CurrencyType;

    private string NotOffered => TDictionary.SGetString(Name) + TDictionary.SGetString(TEXTINFO_TYPE.IS_CAN_NOT_BUY);

    private void showTimeLeft()
    {
        if (timeLeft is null) return;
        _timeText ??= timeLeft.Text;
        timeLeft.Node.Active = Pack.EndsAt != 0;
        if (Pack.EndsAt != 0) Countdown.Begin(timeLeft, Pack.EndsAt, text: _timeText);
    }

    // An offer may end, or begin, while nobody looks at the map.
    private void renewOffer()
    {
        GiftManager.Singleton.GiftReset(type);
        GiftManager.Singleton.GiftCheck(Pack.Kind);
    }
}

namespace ClientCore;

/// <summary>The button that starts a level, with the hearts that the player has and those that a try takes.</summary>
public sealed class PlayButton : Component, IUpdate
{
    [Layout] public Picture m_StaminaImage = null!;
    [Layout] public Label m_StaminaText = null!;

    /// <summary>What a try takes; hidden where it takes nothing.</summary>
    [Layout] public Node cost = null!;
    [Layout] public Picture m_HeartImage = null!;
    [Layout] public Label m_Cost = null!;

    // What begins when the payment has burst.
    private Action? _begin;
    private LevelStart? _shown;

    /// <summary>Shows what a try costs.</summary>
    public void Show(LevelStart start)
    {
        _shown = start;
        bool isUnlimited = !start.IsBattle && GameRecord.User.isStaminaUnlimited;
        m_StaminaImage.Frame =
            RTexture.LoadSprite(start.IsBattle ? "tzq" : isUnlimited ? "result_hesrt_1" : "levelselect_top_heart");
        m_HeartImage.Frame = RTexture.LoadSprite(start.IsBattle ? "tzq_c" : "heart_c");
        m_StaminaText.Node.Active = !isUnlimited;
        m_StaminaText.Text = Owned(start).ToString();
        m_StaminaText.Outline = start.IsBattle ? Edge.Blue : Edge.Red;
        cost.Active = start.Cost > 0 && !isUnlimited;
        m_Cost.Text = "-" + start.Cost;
        // Each day brings duel tickets.
        NewDay.Watch(Node, () => Show(start));
    }

    /// <summary>
    /// A heart, or the ticket of a duel, flies to the middle of the button. Input is off until it has burst
    /// there; a tap does not wait for it.
    /// </summary>
    public void Fly(LevelStart start, Action done)
    {
        if (!start.IsReadable)
        {
            PMessagePop.ShowWith(TEXTINFO_TYPE.LEVEL_UNREADABLE);
            return;
        }
        // The first duel takes no ticket.
        if (start.IsBattle && start.Cost < 1)
        {
            done();
            return;
        }
        Pointer.Lock(this);
        start.Promise();
        int owned = Owned(start);
        if (!GameRecord.User.isStaminaUnlimited || start.IsBattle)
            Tween.Value(this, owned, owned - start.Cost, 0.5f, value => m_StaminaText.Text = ((int)value).ToString());

        string name = start.IsBattle ? "duel_ticket" : "E_tilizhi";
        var payment = RPrefab.Instantiate(RPrefab.kPreFabUIPath, name, Node) ?? new Node(name, Node);
        payment.Position = m_StaminaImage.Node.Position;
        _begin = () =>
        {
            payment.Destroy();
            Pointer.Unlock(this);
            done();
        };
        Tween.MoveLocal(payment, Vector3.Zero, Constants.heart_fly_time, Ease.OutCubic).Then(() =>
        {
            AudioMain.Singleton.eventInit(Sounds.Heart);
            if (payment.Find("E_tilizhi_01") is { } flying) flying.Active = false;
            if (payment.Find("E_tilizhi_03") is { } burst) burst.Active = true;
            Tween.Delay(payment, 1, Begin);
        });
    }

    public void Update()
    {
        // Hearts without end come to their end before the eyes of the player.
        if (_begin is null && _shown is { IsBattle: false } && m_StaminaText.Node.Active == GameRecord.User.isStaminaUnlimited)
            Show(_shown);
        if (Pointer.WentDown) Begin();
    }

    private void Begin()
    {
        Action? wanted = _begin;
        _begin = null;
        wanted?.Invoke();
    }

    private static int Owned(LevelStart start) => start.IsBattle ? GameRecord.User.battleTicket : GameRecord.User.stamina;
}

namespace ClientCore;

/// <summary>The tab of the meals: fills up the hearts at noon and in the evening.</summary>
public sealed class EventStaminaLimitTimePanel : WPanel, IUpdate
{
    // It sets out above the word on the large heart.
    private const float From = 150, To = 270;

    /// <summary>Pale while no meal is served: a tap then says why. What it says.</summary>
    [Layout] public Button button = null!;
    [Layout] public Label text = null!;

    /// <summary>Stands on the large heart while all are there.</summary>
    [Layout] public Label textIsFull = null!;

    /// <summary>The heart that rises when they are filled up.</summary>
    [Layout] public Node goStamina = null!;

    private (GIFT_STATE Meal, bool IsHungry, bool IsEndless) _shown;

    private static (GIFT_STATE, bool, bool) Now => (Meal.State, Stamina.IsMissing, GameRecord.User.isStaminaUnlimited);

    public void OnClick()
    {
        GameStats.buttonClick(GameStatsButton.Activity_Stamina_Receive, "");
        if (Meal.Take())
        {
            Pointer.TakeTap();
            rise();
        }
        // Whoever double-clicks has meant the hearts both times.
        else if (Pointer.IsSecond) return;
        else if (Meal.State == GIFT_STATE.OFFERED && GameRecord.User.isStaminaUnlimited)
            PMessagePop.Show(StaminaRechargeMain.TimeWithoutEnd());
        else PMessagePop.ShowWith(Meal.State switch
        {
            GIFT_STATE.OFFERED => TEXTINFO_TYPE.STAMINA_IS_MAX1,
            GIFT_STATE.BOUGHT => TEXTINFO_TYPE.IS_RECEIVE,
            _ => TEXTINFO_TYPE.IS_CAN_NOT_RECEIVE,
        });
    }

    /// <summary>A meal begins and ends while the player looks on, and so do hearts without end.</summary>
    public void Update()
    {
        if (Now != _shown) Fill();
    }

    protected override void Fill()
    {
        _shown = Now;
        button.Pale = _shown.Meal != GIFT_STATE.OFFERED;
        text.Text = TDictionary.SGetString(_shown.Meal switch
        {
            GIFT_STATE.OFFERED => TEXTINFO_TYPE.RECEIVE,
            GIFT_STATE.BOUGHT => TEXTINFO_TYPE.IS_RECEIVE,
            _ => TEXTINFO_TYPE.BEGIN_IN_A_MINUTE,
        });
        textIsFull.Text = _shown.IsHungry || _shown.IsEndless ? "" : TDictionary.SGetString(TEXTINFO_TYPE.IS_FULL);
    }

    protected override void OnShow()
    {
        base.OnShow();
        GameStats.pageShow(GameStatsPage.Activity_Stamina);
    }

    private void rise()
    {
        AudioMain.Singleton.eventInit(Sounds.Heart);
        Tween.Cancel(goStamina);
        goStamina.LocalPosition = goStamina.LocalPosition with { Y = From };
        PopIn.Show([goStamina]);
        Tween.MoveLocalY(goStamina, To, 1.2f, Ease.InOutCubic, delay: 0.6f);
        Tween.Scale(goStamina, new(0, 0, 1), 0.1f, delay: 1.8f)
            .Then(() => (goStamina.Active, goStamina.Scale) = (false, Vector3.One));
    }
}

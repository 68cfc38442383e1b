namespace ClientCore;

/// <summary>Ways to more hearts: those in bottles, of three sizes, a refill for diamonds, or patience.</summary>
public sealed class StaminaRechargeMain : WWindow, IUpdate
{
    private const int HeartGoods = 13;

    [Layout] public Label textStaminaCurrent = null!;
    [Layout] public Label textStaminaStatus = null!;
    [Layout] public Label textBackToGame2 = null!;

    /// <summary>How hearts grow, or when there are enough for the next try.</summary>
    [Layout] public Label textHelpContent = null!;

    /// <summary>What the lower button is for: back to the game, or a refill.</summary>
    [Layout] public Node gameObjectTextBackToGame1 = null!;
    [Layout] public Node gameObjectTextBackToGame2 = null!;

    /// <summary>Small, middle and big bottles.</summary>
    [Layout] public StaminaRow[] rows = [];

    /// <summary>What they fly to.</summary>
    [Layout] public Picture m_Heart = null!;

    private static UserSetting User => GameRecord.User;

    private static TableGameConfig Config => TableGameConfig.Row;

    /// <summary>Is there not enough for a try? What has no end always is.</summary>
    private static bool IsShort => !User.isStaminaUnlimited && User.stamina < Config.m_UseStamina;

    /// <summary>Diamonds for all hearts that are missing.</summary>
    public static int GoldToStamina() => TableDB.Singleton.GoodsTable[HeartGoods].m_Price * (Config.m_MaxStamina - User.stamina);

    /// <summary>
    /// Takes the hearts out of a bottle; false when it is none, when no hearts are missing, which the player is told, or when
    /// he has no such bottle.
    /// </summary>
    public static bool Use(int bottle)
    {
        TableItem row = TableDB.Singleton.ItemTable[bottle];
        if (row.m_ItemType != (int)Item_Use_Type.BAG || !CanTakeMore() || !ItemManager.Singleton.useItem(bottle, 1)) return false;
        User.stamina += row.m_ItemParameter;
        return true;
    }

    public static void Open(WPanelInterface? from)
    {
        UIManager.Singleton.Open<StaminaRechargeMain>(UIWindowType.UI_STAMINA_RECHARGE, from, hideFrom: false);
        GameStats.pageShow(GameStatsPage.AddStamina_View);
    }

    public static void Sample() => Open(null);

    protected override void Fill()
    {
        foreach (StaminaRow row in rows) row.Refresh();
        RefreshStamina();
    }

    public void Update() => RefreshStamina();

    public void OnSmallSwitch() => UseOrBuy(rows[0]);
    public void OnMiddleSwitch() => UseOrBuy(rows[1]);
    public void OnBigSwitch() => UseOrBuy(rows[2]);

    /// <summary>Back to the game, or all hearts at once.</summary>
    public void OnStaminaRecharge()
    {
        // After the refill the button leads back.
        if (!Pointer.TakeTap()) return;
        if (!IsShort) ToBack();
        else if (User.diamond < GoldToStamina()) Shop.Open(this, SHOP_UI_SELECT_TYPE.DIAMOND, TEXTINFO_TYPE.NOT_ENOUGH_DIAMOND);
        else if (CanTakeMore() && ItemManager.Singleton.buyStamina(Config.m_MaxStamina - User.stamina, GoldToStamina()))
            AudioMain.Singleton.eventInit(Sounds.Heart);
    }

    public override void ToBack()
    {
        // There is no way on from the window before a level without hearts.
        if (toForePanel?.Node.Name == UIWindowType.UI_GAME_PREPARE && IsShort) toForePanel = null;
        base.ToBack();
    }

    private void UseOrBuy(StaminaRow row)
    {
        // A double click opens one bottle. After the last one the button leads elsewhere.
        if (!Pointer.TakeTap()) return;
        GameStats.buttonClick(row.Count < 1 ? row.buys : row.uses, "");
        if (row.Count < 1 && !row.IsSold) FriendMain.Open(this, E_FRIEND_UI_SELECT_TYPE.FRIEND_LIST);
        else if (row.Count < 1) StaminaItemBuy.Open(this, row);
        else if (Use(row.item))
        {
            row.Refresh();
            row.FlyTo(m_Heart.Node);
        }
    }

    // More than all, or more than without end, would be lost.
    private static bool CanTakeMore()
    {
        if (Stamina.IsMissing) return true;
        PMessagePop.ShowWith(User.isStaminaUnlimited ? TEXTINFO_TYPE.STAMINA_KEEPS : TEXTINFO_TYPE.NOW_STAMINA_IS_MAX);
        return false;
    }

    private void RefreshStamina()
    {
        m_Heart.Frame = RTexture.LoadSprite(User.isStaminaUnlimited ? "result_hesrt_1" : "heart_big");
        textStaminaCurrent.Text = User.isStaminaUnlimited ? "" : $"{User.stamina}/{Config.m_MaxStamina}";
        textStaminaStatus.Text = User.isStaminaUnlimited ? TimeWithoutEnd()
            : Stamina.Singleton.Timer != null ? TimeToFull()
            : User.stamina >= Config.m_MaxStamina ? TDictionary.SGetString(TEXTINFO_TYPE.STAMINA_IS_MAX1) : "";
        gameObjectTextBackToGame1.Active = !IsShort;
        gameObjectTextBackToGame2.Active = IsShort;
        Price.Show(textBackToGame2, (int)Item_Type.DIAMOND_COIN, GoldToStamina());
        textHelpContent.Text = IsShort && Stamina.Singleton.Timer != null
            ? TDictionary.SGetString(TEXTINFO_TYPE.NEXT_TRY, [$"{TimeTo(Config.m_UseStamina):m\\:ss}"])
            : TDictionary.SGetString(TEXTINFO_TYPE.STAMINA_RECHAGE_HELP_CONTENT);
    }

    private static TimeSpan TimeTo(int hearts)
    {
        int spacing = Stamina.Singleton.TimerSpacing;
        long since = (SystemTime.Singleton.ServerTime - Stamina.Singleton.Timer!.TimeLast) % spacing;
        return TimeSpan.FromMilliseconds((long)spacing * (hearts - User.stamina) - since);
    }

    /// <summary>How long hearts will still have no end.</summary>
    public static string TimeWithoutEnd() => TDictionary.SGetString(TEXTINFO_TYPE.STAMINA_ENDLESS,
        [SystemTime.GetTimeFormat(User.unlimitedStamina - SystemTime.Singleton.ServerTimeSecond)]);

    private static string TimeToFull()
    {
        TimeSpan left = TimeTo(Stamina.Singleton.MaxStamina);
        string text = SystemTime.GetTimeFormat((int)left.TotalSeconds) + TDictionary.SGetString(TEXTINFO_TYPE.After)
            + " " + TDictionary.SGetString(TEXTINFO_TYPE.RECOVER_STAMINA);
        return text.Replace(' ', '\u00A0');
    }
}

namespace ClientCore;

/// <summary>The ways to what can be bought.</summary>
public static class Shop
{
    private const int Tickets = 2, TicketGoods = 12;

    // The first of three bags.
    private const int SilverGoods = 9;

    /// <summary>
    /// Opens a page of the shop, which comes back to the window; where the shop is closed a notice says what is missing.
    /// </summary>
    /// <param name="article">The goods row that the player came for, which comes into view.</param>
    /// <returns>Whether the shop is open now.</returns>
    public static bool Open(WPanelInterface? from, SHOP_UI_SELECT_TYPE page, TEXTINFO_TYPE missing, int article = 0)
    {
        if (GameShop.Open(from, page, article)) return true;
        PMessagePop.ShowWith(missing);
        return false;
    }

    /// <summary>Shows the duel ticket among the tools.</summary>
    public static void OpenDuelTickets(WPanelInterface? from) =>
        Open(from, SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_BATTLE_TICKET, TicketGoods);

    /// <summary>Shows the bags of silver among the tools.</summary>
    public static void OpenSilver(WPanelInterface? from) =>
        Open(from, SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_GOLD, SilverGoods);

    /// <summary>The player cannot pay for another try.</summary>
    public static void OfferHearts(WPanelInterface from, bool isBattle)
    {
        if (isBattle)
            WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_BATTLE_TICKET_NONE, (button, _) => AnswerTickets(from, button),
                Tickets * TableDB.Singleton.GoodsTable[TicketGoods].m_Price);
        else StaminaRechargeMain.Open(from);
    }

    /// <summary>The player cannot pay a price: he hears where there is more, and may go there at once.</summary>
    public static void OfferMore(WPanelInterface? from, CURRENCY_TYPE currency)
    {
        if (currency == CURRENCY_TYPE.DIAMOND && GameShop.IsOpen(SHOP_UI_SELECT_TYPE.DIAMOND))
            WMessageBox.Ask(MESSAGEBOX_TYPE.E_SHOP_ITEM_BUY_MESSAGE,
                () => Open(from, SHOP_UI_SELECT_TYPE.DIAMOND, currency.Missing()));
        else if (currency == CURRENCY_TYPE.TICKET && CanDuel)
            WMessageBox.Ask(MESSAGEBOX_TYPE.E_SHOP_TICKET_BUY_MESSAGE, () => HubButtons.Battle.Open(from!));
        else PMessagePop.ShowWith(currency.Missing());
    }

    // Levels bring tickets, and so do diamonds.
    private static void AnswerTickets(WPanelInterface from, MSG_BOTTON_TYPE button)
    {
        if (button == MSG_BOTTON_TYPE.CONFIRM)
        {
            LevelManager.Singleton.isOpenNextLevel = true;
            Scene.Singleton.EnterMap();
        }
        if (button != MSG_BOTTON_TYPE.CANCEL) return;
        if (ItemManager.Singleton.buyItem(ITEM_BUY_ORIGIN_TYPE.SHOP_BATTLE_TICKET, Tickets,
            TableDB.Singleton.GoodsTable[TicketGoods]))
            GetAwardUtil.showGetItem(from, [(int)Item_Type.BATTLE_TICKET], [Tickets]);
        else OfferMore(from, CURRENCY_TYPE.DIAMOND);
    }

    /// <summary>Whether the way to the duels stands open; nobody is led away from a level that he plays.</summary>
    public static bool CanDuel => HubButtons.Battle.IsShown && Scene.Singleton.logicMain == null;
}

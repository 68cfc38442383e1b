namespace ClientCore;

/// <summary>The ways from a level to what can be bought.</summary>
internal static class Shop
{
    private const string Path = "Prefabs/UI/Shop", Window = "GameShop";

    /// <summary>Opens a page of the shop, which comes back to the window; without a shop a notice says what is missing.</summary>
    /// <returns>Whether the shop is open now.</returns>
    public static bool Open(WPanelInterface? from, SHOP_UI_SELECT_TYPE page, TEXTINFO_TYPE missing)
    {
        if (Template.Exists($"{Path}/{Window}")) return UIManager.Singleton.Open<WWindow>(UIWindowType.UI_GAME_SHOP, from) != null;
        Tell(missing);
        return false;
    }

    /// <summary>The player cannot pay for another try.</summary>
    public static void OfferHearts(WPanelInterface from, bool isBattle)
    {
        if (isBattle) Open(from, SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_BATTLE_TICKET);
        else StaminaRechargeMain.Open(from);
    }

    public static void Tell(TEXTINFO_TYPE text) => PMessagePop.ShowWith(text);
}

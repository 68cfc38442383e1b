namespace ClientCore;

/// <summary>The way from a level to the shop.</summary>
internal static class Shop
{
    private const string Path = "Prefabs/UI/Shop", Window = "GameShop";

    /// <summary>Opens a page of the shop, which comes back to the window; without a shop a notice says what is missing.</summary>
    /// <returns>Whether the shop is open now.</returns>
    public static bool Open(WPanelInterface? from, SHOP_UI_SELECT_TYPE page, TEXTINFO_TYPE missing)
    {
        if (Template.Exists($"{Path}/{Window}")) return UIManager.Singleton.ShowWindow(Path, Window, from, true, page) != null;
        ToolsFunctions.Log(TDictionary.SGetString(missing));
        return false;
    }
}

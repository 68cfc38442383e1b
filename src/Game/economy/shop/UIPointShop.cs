namespace ClientCore;

/// <summary>The ticket shop.</summary>
public sealed class UIPointShop : WWindow
{
    public static void Open(WPanelInterface? from) => UIManager.Singleton.Open<UIPointShop>(UIWindowType.UI_POINT_SHOP, from);
}

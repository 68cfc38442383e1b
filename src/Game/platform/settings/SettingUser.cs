/*
 * Opens the UI_SETTING_USER window through UIManager; the panel given as from isn't passed on.
 */
namespace ClientCore;

/// <summary>The player's own page.</summary>
public sealed class SettingUser : PlayerWindow
{
    public static void Open(WPanelInterface? from) => UIManager.Singleton.Open<SettingUser>(UIWindowType.UI_SETTING_USER);

    public static void Sample() => Open(null);
}

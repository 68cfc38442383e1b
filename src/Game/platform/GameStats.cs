namespace ClientCore;

/// <summary>The one place where the game reports what happens to its statistics.</summary>
public static partial class GameStats
{
    /// <summary>Reports that the player has reached a level.</summary>
    public static void levelup(int level)
    {
    }

    /// <summary>Reports something bought with the game's currencies.</summary>
    public static void onPurchase(
        string itemName, int price, int amount, string origin, string levelname, int currencyType)
    {
    }

    /// <summary>Reports a gain of currency.</summary>
    public static void addGem(int amount, string origin, int currencyType)
    {
    }

    /// <summary>Reports any other event.</summary>
    public static void onCustomEvent(string eventName, Dictionary<string, object>? dic, bool needPrefix)
    {
    }
}

namespace ClientCore;

public static partial class GameStats
{
    private const int Won = 1, Lost = 2;

    /// <summary>What is counted during a level and reported at its end as one event.</summary>
    public static Dictionary<string, object> ingameStatDic { get; private set; } = [];

    public static void levelStart(string levelname)
    {
        Count("MissionBegin", levelname);
        GameCountPlatform.OnMissionBegin(levelname, "normal", GameRecord.User.level);
    }

    /// <param name="param">The reasons of a loss.</param>
    public static void levelfinish(string levelname, bool win, int score, IReadOnlyList<string> param)
    {
        string reason = win ? "" : string.Concat(param.Select(name => name + ","));
        if (win)
        {
            Count("MissionCompleted", levelname);
            if (_hasAccount) Count("SetLevel", StringUtils.StringToInt(levelname));
        }
        else Count("MissionFailed", levelname, reason);
        GameCountPlatform.OnMissionCompleted(levelname, win ? Won : Lost, reason);
    }

    /// <summary>Reports the use of a booster, before a level or in it.</summary>
    public static void useItem(string levelName, string itemName, bool isGameStart)
    {
        string pos = isGameStart ? "prepare" : "ingame";
        Count("UseItem", itemName, 1);
        Report("useItem", ("level", levelName), ("item", itemName), ("pos", pos));
        GameCountPlatform.OnUseItem(itemName, 1, pos, levelName, GameRecord.User.level);
    }

    /// <summary>Reports something bought with the game's currencies.</summary>
    public static void onPurchase(
        string itemName, int price, int amount, string origin, string levelname, int currencyType)
    {
        Count("Purchase", origin, amount, price);
        GameCountPlatform.OnPurchase(itemName, amount, price, currencyType, GameRecord.User.level, levelname);
    }

    /// <summary>Reports a gain of currency.</summary>
    public static void addGem(int amount, string origin, int currencyType)
    {
        Count("Reward", amount, origin);
        GameCountPlatform.OnReward(currencyType, amount, origin);
    }

    /// <summary>Empties the counters of the level.</summary>
    public static void initInGameStatDic() => ingameStatDic = [];

    /// <summary>Notes a value of the level; the first one stays.</summary>
    public static void setInGameStatDicByKV(string key, object value) => ingameStatDic.TryAdd(key, value);

    /// <summary>Counts an item used or bought in the level.</summary>
    public static void addInGameStatDicForItem(int id) =>
        ingameStatDic["item" + id] = ingameStatDic.GetValueOrDefault("item" + id) is int count ? count + 1 : 1;
}

namespace ClientCore;

/// <summary>A try at a level: what it costs, and its payment in one step, before the level is entered.</summary>
/// <param name="name">The level as the statistics name it.</param>
/// <param name="isBattle">Battle levels take a ticket in place of stamina.</param>
public sealed class LevelStart(int level, string name, bool isBattle)
{
    /// <summary>The battle that teaches battles; it costs nothing.</summary>
    public const int BattleTutorial = 29999;

    private const string Origin = "level_prepare";

    // Endless hearts pay for it.
    private bool _isFree;

    public StartBoosters Boosters { get; } = new();

    public bool IsBattle => isBattle;

    /// <summary>The stamina or tickets that the try takes; none from a maker who tries his level.</summary>
    public int Cost => Scene.Singleton.MapInstead is not null ? 0
        : !isBattle ? TableGameConfig.Row.m_UseStamina
        : level == BattleTutorial ? 0 : 1;

    /// <summary>Whether the player has the stamina or the ticket.</summary>
    public bool IsAffordable => isBattle
        ? GameRecord.User.battleTicket >= Cost
        : _isFree || GameRecord.User.stamina >= Cost || GameRecord.User.isStaminaUnlimited;

    /// <summary>Whether there is such a level. One that does not start takes nothing.</summary>
    public bool IsReadable => !LevelManager.Singleton.GetLevel(level).IsStandIn;

    /// <summary>The player has tapped: hearts that are endless now may end while one of them still flies.</summary>
    public void Promise() => _isFree = !isBattle && GameRecord.User.isStaminaUnlimited;

    /// <summary>Pays for a level chosen on the map; false, and nothing paid, when the player cannot.</summary>
    public bool Begin()
    {
        if (!IsReadable || !IsAffordable) return false;
        if (isBattle) GameStats.buttonClick(GameStatsButton.WeekMatch_WeekMatch_Start, "");
        ReportPurchases();
        Spend();
        if (GameRecord.Levels.getScore(level) == 0) GameStats.playerFirstEnterLevel(name);
        RaiseLevel();
        PayTry();
        return true;
    }

    /// <summary>Pays for another try at a level that was lost.</summary>
    public bool Retry()
    {
        if (!IsReadable || !IsAffordable) return false;
        Spend();
        PayTry();
        return true;
    }

    /// <summary>The player has left the level: what was bought for it has had its time.</summary>
    public static void Leave()
    {
        TryCost.Begin();
        StartBoosters.Forget();
    }

    private void Spend()
    {
        TryCost.Begin();
        Boosters.Spend(name);
    }

    private void RaiseLevel()
    {
        UserSetting user = GameRecord.User;
        if (!isBattle)
        {
            if (level > user.recordLevel) user.level = level;
            int begun = user.begunLevel;
            user.begunLevel = Math.Max(level, begun);
            // The booster of the level's lesson is free again.
            TryCost.Add(() => GameRecord.User.begunLevel = begun);
            return;
        }
        if (level <= LevelManager.Singleton.getMaxBattleLevel()) user.battleLevel = Math.Max(level, user.battleLevel);
    }

    private void PayTry()
    {
        UserSetting user = GameRecord.User;
        if (isBattle)
        {
            user.battleTicket -= Cost;
            TryCost.Add(() => GameRecord.User.battleTicket += Cost);
            Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.BATTLE_JOINED, 0, 1, true);
        }
        else
        {
            GameRecord.Weeks.levelPlayTime++;
            user.levelPlayTime++;
            int hearts = user.stamina;
            if (!_isFree) user.stamina -= Cost;
            // Endless hearts have paid nothing.
            int paid = hearts - user.stamina;
            TryCost.Add(() => GameRecord.User.stamina += paid);
        }
        GameRecord.Singleton.SaveUser(true);
        GameRecord.Singleton.SaveItem();
    }

    private void ReportPurchases()
    {
        if (Boosters.m_TotalCost > 0) Report("gold", Boosters.m_TotalCost);
        for (int slot = 0; slot < StartBoosters.Count; slot++)
        {
            TableGoods goods = StartBoosters.GoodsOf(slot);
            if (Boosters.IsChosen(slot)) Report($"item_prepare_{goods.m_ID}", goods.m_Price);
        }
    }

    private void Report(string item, int price) =>
        GameStats.onPurchase(item, price, 0, Origin, name, (int)STATS_CURRENCY_TYPE.GOLD);
}

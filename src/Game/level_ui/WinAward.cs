using System.Globalization;

namespace ClientCore;

/// <summary>What a won level gives, and its entry in the player's record.</summary>
public sealed class WinAward
{
    private const int BattleSilver = 200, NotToEat = 4, Basket = 59;

    private readonly Level _level;
    private readonly int _stars, _score;

    public int Silver { get; }
    public int Stamina { get; }
    public int Tickets { get; }

    /// <summary>Items, one of each.</summary>
    public List<int> Food { get; } = [];

    /// <summary>The chest of the level was opened for the first time.</summary>
    public bool HasChest { get; }

    public WinAward(Level level, int stars, int score)
    {
        (_level, _stars, _score) = (level, stars, score);
        // A level that is tried out in the editor gives nothing.
        if (Number < 1) return;
        bool isBattle = level.m_TargetType == TARGET_TYPE.BATTLE;
        Silver = Number == LevelStart.BattleTutorial ? 0 : isBattle ? BattleSilver : ((Number - 1) / 15 * 30 + 300) * stars;
        Tickets = isBattle ? TicketsOf(Number) : 0;
        Stamina = isBattle ? 0 : 2 * stars - 1;
        HasChest = level.m_TargetType == TARGET_TYPE.CHEST && IsFirstWin;
        if (GameRecord.Pets.petDict.Count > 0) Food = FoodOf(level);
    }

    private int Number => _level.getIntLevelName();

    private bool IsFirstWin => GameRecord.Levels.getStar(Number) == 0;

    /// <summary>
    /// Notes that a level is won while it still celebrates: a kill, or a computer that is switched off, costs nothing but what
    /// the feast would have brought by luck.
    /// </summary>
    public static void Note(Level level, int score)
    {
        int number = level.getIntLevelName();
        int stars = Math.Max(1, level.getStar().Take(3).TakeWhile(wanted => score >= wanted).Count());
        if (number < 1 || GameRecord.User.wonLevel is [var noted, var had, _] && (noted, had) == (number, stars)) return;
        GameRecord.User.wonLevel = [number, stars, score];
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>Gives what a level has brought whose result nobody has seen, because the game was killed before.</summary>
    public static void GiveNoted()
    {
        LevelManager levels = LevelManager.Singleton;
        if (GameRecord.User.wonLevel is not [var number, >= 1 and <= 3 and var stars, var score]
            || levels.GetLevel(number) is not { IsStandIn: false } level) return;
        new WinAward(level, stars, score).Give();
        levels.m_CurLevel = levels.m_CurBattleLevel = number;
        levels.OnLevelSucessed(level);
        TargetManager.ReportWin(number, stars);
        // The map opens where the player stands now.
        levels.Init();
        levels.m_AwardStamina = 0;
        GameRecord.Singleton.ForceSave();
    }

    /// <summary>Gives it all and writes the result down, in one step.</summary>
    public void Give()
    {
        if (Number < 1) return;
        UserSetting user = GameRecord.User;
        user.wonLevel = [];
        user.silver += Silver;
        GameStats.addGem(Silver, "level_win", (int)STATS_CURRENCY_TYPE.GOLD);
        user.ticket += Tickets;
        // Endless hearts take none, and may be over when the map opens.
        int hearts = TutorialMain.NoServerCoverFlag || user.isStaminaUnlimited ? 0 : Stamina;
        user.stamina += hearts;
        TutorialMain.NoServerCoverFlag = false;
        LevelManager.Singleton.m_AwardStamina = LevelManager.Singleton.m_IsBattleMap ? 0 : hearts;
        foreach (int item in Food) ItemManager.Singleton.addItem(ITEM_ADD_ORIGIN_TYPE.GAME_OVER_WIN, item, 1);
        GiveAnimal();
        WriteResult();
        GameRecord.Singleton.SaveUser(true);
    }

    // The animal that was fed up comes along; the map shows it, or the chest.
    private void GiveAnimal()
    {
        if (HasChest) (LevelManager.Singleton.m_ObtainAinmId, LevelManager.Singleton.m_ObtainChestLevel) = (0, Number);
        int boss = _level.getBoss();
        if (_level.m_TargetType != TARGET_TYPE.BOSS || GameRecord.Pets.petDict.ContainsKey(boss)) return;
        LevelManager.Singleton.m_ObtainAinmId = boss;
        GameRecord.Pets.obtainPet(boss);
    }

    private void WriteResult()
    {
        if (Number == LevelStart.BattleTutorial) return;
        if (IsFirstWin)
        {
            GameRecord.User.continuousFirstFailCount = 0;
            LevelManager.Singleton.isRoadDone |= Number == LevelManager.Singleton.getMaxLevel();
        }
        GameRecord.Levels.updateLevelData(Number, _stars, _score, GameRecord.Levels.getIsUnlocked(Number), 0);
    }

    /// <summary>The tickets of a duel: more with every level, and with every level that there is.</summary>
    public static int TicketsOf(int number)
    {
        var levels = TableDB.Singleton.BattleBtnTable;
        // The first one only teaches, and one that is still being made has no place on the road.
        if (levels.Find(number) is not { } duel) return 0;
        float[] factors = [.. TableDB.Singleton.WeekScoreTable[3].param.Split('|')
            .Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
        int all = levels.RowCount(), own = duel.m_Level;
        return (int)(factors[0] * (all - 1) * (all - 1) + factors[1] * (own - 1) + factors[2]);
    }

    // One of each food that the level was about.
    private static List<int> FoodOf(Level level)
    {
        var wanted = level.m_TargetType switch
        {
            TARGET_TYPE.COMMON => level.targets,
            TARGET_TYPE.HIDDEN or TARGET_TYPE.COOKY => level.targets[..1],
            _ => [],
        };
        return [.. wanted.Select(target => Common.getFoodAwardItemIDByID(target.piece))
            .Where(TableDB.Singleton.ItemTable.ContainsRow)
            .Select(item => TableDB.Singleton.ItemTable[item].m_ItemType == NotToEat ? Basket : item).Distinct()];
    }
}

namespace ClientCore;

/// <summary>Makes the board ready for a level.</summary>
public sealed partial class GridManager
{
    /// <summary>Takes the level and makes everything new that lasts as long as it.</summary>
    public void setGame(LogicMain main, Level level)
    {
        this.main = main;
        this.level = level;
        moved = 0;
        FrameScheduler.Instance().clear();
        intTempItems();
        initWeeklyMatch();

        pieceControl = new();
        specialCombian = new();
        m_match = new();
        conveyorManager = new();
        targetManager = new();
        comboManager = new();
        hiddenManager = new();
        gridBorder = new();
        collectManager = new();
        chocManager = new();
        ai_battle = new();

        m_selectedPiece = m_targetPiece = null;
        forgetAsked();
        pieceTouched = null;
        touchLock = true;
        dropLock.Clear();
        itemLock.Clear();
        runningSpecialCount = 0;
        default_stream = 0;
        haveManualSpecialCrush = false;
        isHintClose = false;

        SpecialPiece.clearDelayedPieces();
        Bonus.init();
        GameStats.initInGameStatDic();
        resetAllStates(true);
        DifficultyControl.Singleton.init();
        if (level.m_TargetType == TARGET_TYPE.BATTLE) AiBattlePetSkill.init();
        MainState_CheckAndCrush.Instance().haveCrushed = false;
    }

    /// <summary>Marks the checks at the end of a turn as done, or opens them.</summary>
    public void resetAllStates(bool enabled)
    {
        MainState_CheckCoom.Instance().haveChecked = enabled;
        MainState_CheckDye.Instance().haveChecked = enabled;
        MainState_CheckChocolate.Instance().haveChecked = enabled;
    }

    private void intTempItems() => temp_item = GameItemManager.ToolGoods.Where(TableDB.Singleton.GoodsTable.ContainsRow)
        .ToDictionary(id => TableDB.Singleton.GoodsTable[id].m_ItemID, _ => 0);

    private void initWeeklyMatch()
    {
        weeklyMatch = level.m_TargetType != TARGET_TYPE.WEEKLY ? new() : level.targets[0].count switch
        {
            0 => new WeeklyMatchRocket(),
            1 => new WeeklyMatchXMAS(),
            2 => new WeeklyMatchNewyear(),
            _ => new(),
        };
    }

    /// <summary>A level with which a weekly mode begins, by chance where there are several; -1 for no such mode.</summary>
    public int getWeeklyLevel(int type)
    {
        int[] levels = getWeeklyLevels((E_WEEKGAME_TYPE)type);
        return levels.Length > 1 ? levels[ToolsFunctions.GetRandom(0, levels.Length)] : levels.FirstOrDefault(-1);
    }

    /// <summary>The levels with one of which a weekly mode begins.</summary>
    public static int[] getWeeklyLevels(E_WEEKGAME_TYPE type) => type switch
    {
        E_WEEKGAME_TYPE.NEWYEAR => [13001, 13002, 13003],
        E_WEEKGAME_TYPE.CHRISTMAS => [11001, 11101, 11201, 11301, 11401, 11501, 11601],
        E_WEEKGAME_TYPE.ROCK => [10000],
        _ => [],
    };
}

namespace ClientCore;

/// <summary>The player's way over the maps.</summary>
public sealed partial class LevelManager
{
    public int m_CurLevel, m_CurBattleLevel;
    /// <summary>Where the marker of each map stands.</summary>
    public int m_CurTipLevel, m_CurBattleTipLevel;
    /// <summary>No limit until the tables have given one.</summary>
    public int m_MaxLevel = int.MaxValue, m_MaxBattleLevel = int.MaxValue;
    /// <summary>The part of the map that the player has reached.</summary>
    public int m_CurMapID;
    public TableEasyLevel? m_EasyTable;
    public bool m_IsBattleMap;
    public bool isSwitchOnReplay;

    // What the map shows once when it comes back.
    public bool isOpenNextLevel, isOpenNextMap;
    /// <summary>The last level of all was won for the first time, whatever was played since.</summary>
    public bool isRoadDone;
    /// <summary>A new friend, 0 for a chest, -1 for nothing. It is kept from run to run: only what is shown is given.</summary>
    public int m_ObtainAinmId
    {
        get => PlayerPrefsSystem.Singleton.GetInt(GameRecord.kObtainedKey, -1);
        set => PlayerPrefsSystem.Singleton.SetInt(GameRecord.kObtainedKey, value, false);
    }
    /// <summary>The level that the chest belongs to.</summary>
    public int m_ObtainChestLevel
    {
        get => PlayerPrefsSystem.Singleton.GetInt(GameRecord.kObtainedChestKey, 0);
        set => PlayerPrefsSystem.Singleton.SetInt(GameRecord.kObtainedChestKey, value, false);
    }
    /// <summary>Stars of the level before this try, -1 for none.</summary>
    public int m_CurLevelStar = -1;
    public int m_AwardStamina;

    public int getMaxLevel() => m_MaxLevel;
    public int getMaxBattleLevel() => m_MaxBattleLevel;

    /// <summary>Takes limits from the tables and places from the player's record.</summary>
    public void Init()
    {
        var tables = TableDB.Singleton;
        var user = GameRecord.User;
        m_MaxLevel = tables.BigMapTable[tables.BigMapTable.RowCount()].LastLevel;
        m_MaxBattleLevel = tables.BattleBtnTable.GetRowByIndex(tables.BattleBtnTable.RowCount() - 1)!.m_ID;
        m_CurLevel = user.level;
        m_CurBattleLevel = m_CurBattleTipLevel = user.battleLevel;
        m_CurTipLevel = LevelUnlockManager.Singleton.GetPlace(m_CurLevel);

        // Whoever has come to the last level has the whole map.
        var areas = tables.EasyLevelTable.Rows;
        m_EasyTable = areas.FirstOrDefault(area => m_CurLevel != m_MaxLevel && m_CurLevel <= area.LastLevel) ?? areas.Last();
        m_CurMapID = m_EasyTable.m_ID;
    }

    /// <summary>A level was won: the next one opens, and with the last of an area the next area.</summary>
    public void OnLevelSucessed() => OnLevelSucessed(GridManager.Instance().getLevelConfig());

    public void OnLevelSucessed(Level level)
    {
        var user = GameRecord.User;
        if (m_IsBattleMap || level.m_TargetType == TARGET_TYPE.BATTLE)
        {
            int next = m_CurBattleLevel;
            if (next < m_MaxBattleLevel) AddLevel(++next);
            if (next <= m_MaxBattleLevel) user.battleLevel = Math.Max(next, user.battleLevel);
        }
        else
        {
            int next = m_CurLevel;
            if (next < m_MaxLevel)
            {
                if (next >= user.level && next >= m_EasyTable?.LastLevel) openNextArea();
                AddLevel(++next);
            }
            user.level = Math.Max(Math.Min(m_MaxLevel, next), user.recordLevel);
        }
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>Moves on to the area of the level that is played.</summary>
    public void fixCurMapID()
    {
        int level = GridManager.Instance().getLevelConfig().getIntLevelName();
        if (level >= m_MaxLevel) return;
        while (level > m_EasyTable?.LastLevel && TableDB.Singleton.EasyLevelTable.ContainsRow(m_CurMapID + 1))
            openNextArea();
    }

    private void openNextArea()
    {
        if (TableDB.Singleton.EasyLevelTable.Find(m_CurMapID + 1) is not { } next) return;
        m_EasyTable = next;
        m_CurMapID++;
        isOpenNextMap = true;
    }
}

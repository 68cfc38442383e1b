namespace GameTests;

/// <summary>A player on the map, with the few tables that the record reads.</summary>
public abstract class RecordTest : GameTest
{
    protected const int MaxStamina = 50;

    protected RecordTest() => Begin();

    protected static UserSetting User => GameRecord.User;

    /// <summary>Ends the game like a kill does, and starts it with what was written.</summary>
    protected void Restart()
    {
        Singletons.Reset();
        Store.Player.Reload();
        Begin();
    }

    protected static void Enter(string scene)
    {
        World.LoadScene(scene);
        World.Step();
    }

    /// <summary>Ends the frame, which writes what is queued.</summary>
    protected static void EndFrame() => GameRecord.Singleton.TickSaveRecord();

    protected static void Pass(TimeSpan time) => Clock.Date += time;

    protected static string Stored(string key) => PlayerPrefsSystem.Singleton.GetString(key, "");

    private void Begin()
    {
        TableDB.Singleton.GameCofnigTable.Fill(Folder, new TableGameConfig
        {
            m_Index = 1,
            m_InitStamina = 30,
            m_MaxStamina = MaxStamina,
            m_StaminaRecoverTime = 300,
            m_MaxGetBattleTicketTime = 2,
        });
        TableDB.Singleton.BattleBtnTable.Fill(Folder, new TableBattleBtn { m_Index = 20001 });
        TableDB.Singleton.ItemTable.Fill(Folder, Items);
        Enter("MainScene");
        GameRecord.Singleton.Init();
    }

    /// <summary>6 lasts, 7 lasts a day, 8 too and in the group of 7, 9 is a pair of glasses, 10 an avatar.</summary>
    private static TableItem[] Items =>
    [
        new() { m_Index = 6, m_ItemType = 2, m_ItemTimeLimit = -1 },
        new() { m_Index = 7, m_ItemType = 5, m_ItemTimeLimit = 86400 },
        new() { m_Index = 8, m_ItemType = 5, m_ItemTimeLimit = 86400, m_ItemTimeLimitID = 7 },
        new() { m_Index = 9, m_ItemType = 7, m_ItemTimeLimit = -1, m_DressType = 2 },
        new() { m_Index = 10, m_ItemType = 8, m_ItemParameter = 3, m_ItemTimeLimit = -1 },
        new() { m_Index = 30, m_ItemType = 3, m_ItemTimeLimit = -1 },
    ];
}

namespace ClientCore;

/// <summary>Brings the managers of the game up in their order, and drives them frame by frame.</summary>
public sealed class ClientManager
{
    // A step that fails is logged and takes no other one with it: the record is always written.
    private static readonly Action<long>[] Steps =
    [
        time => Scene.Singleton.Tick(time),
        time => NetworkInterface.Singleton.Tick(time),
        time => SystemTime.Singleton.Tick(time),
        _ => TimerManager.Singleton.TimerListUpdate(),
        _ => { if (GameRecord.Singleton.IsInited) GameRecord.Singleton.TickSaveRecord(); },
    ];

    /// <summary>Later managers read the tables and the record that earlier ones load.</summary>
    public ClientManager(Node mainObject)
    {
        BringUp("TableDB", LoadTables, isNeeded: true);
        // A run that begins elsewhere, as in the editor, leaves the player's record alone.
        if (World.SceneName == Global.LOGIN_SCENE_NAME) BringUp("GameRecord", GameRecord.Singleton.Init, isNeeded: true);
        BringUp("AudioMain", () => AudioMain.Singleton.Init(mainObject));
        BringUp("UIManager", UIManager.Singleton.Init);
        BringUp("NetworkInterface", NetworkInterface.Singleton.Init);
        BringUp("SystemTime", static () => _ = SystemTime.Singleton);
        BringUp("Scene", static () => _ = Scene.Singleton);
        BringUp("PrefabPoolManager", static () => _ = PrefabPoolManager.Singleton);
        BringUp("LevelManager", LevelManager.Singleton.Init);
        BringUp("Item", ItemManager.Singleton.Init);
        BringUp("TimerManager", TimerManager.Singleton.Init);
    }

    public void MainLoop(long deltaTimeInMillisecond)
    {
        foreach (var step in Steps)
        {
            try
            {
                step(deltaTimeInMillisecond);
            }
            catch (Exception error)
            {
                ToolsFunctions.LogException(error);
            }
        }
    }

    private static void LoadTables()
    {
        if (TableDB.Singleton.LoadTables() is { Length: > 0 } missing)
            throw new InvalidDataException(string.Join(", ", missing) + " cannot be read");
    }

    // Nothing is right without the tables and the record: there the start cannot go on.
    private static void BringUp(string name, Action init, bool isNeeded = false)
    {
        try
        {
            init();
            ToolsFunctions.Log(name + " Initial OK");
        }
        catch (Exception error)
        {
            ToolsFunctions.LogError(name + " Initial Error!");
            if (isNeeded) throw;
            ToolsFunctions.LogException(error);
        }
    }
}

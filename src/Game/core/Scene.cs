namespace ClientCore;

/// <summary>Where the player is, and the way from one scene to the next.</summary>
public sealed partial class Scene : TSingleton<Scene>
{
    private const int Map = 2, Game = 3, BattleMap = 5;

    /// <summary>Everything of the scene is there; the loading window may still stand before it.</summary>
    public bool m_SceneStart;
    public bool m_LoadingEnd;
    public bool m_LoadUIEnd;
    public bool m_LoadObjectEnd;

    /// <summary>The scene to which a way to a map leads instead: an editor that tries a level wants to go on.</summary>
    public int? MapInstead { get; set; }

    /// <summary>Drives the board; only a level has one.</summary>
    public LogicMain? logicMain;

    /// <summary>The page of news.</summary>
    public string strAffiche = "";

    public string strServerVersion = "";

    private Scene() { }

    /// <summary>Told when a scene is left, before anything of it goes: for what must be given back or forgotten.</summary>
    public event Action? Leaving;

    /// <summary>
    /// Told when the player is in another place: a scene, as the loading window makes way for it, a window that covers
    /// everything, or the map again.
    /// </summary>
    public event Action? Moved;

    public string SceneName { get; private set; } = "";
    public int SceneTableID { get; private set; }
    public SCENE_TYPE SceneType { get; private set; }
    public TableRowSceneConfig? SceneConfigTable { get; private set; }

    /// <summary>The level that is played, -1 outside of levels.</summary>
    public int level { get; private set; } = -1;

    public Friend FriendsData { get; private set; } = new();
    public Mail MailsData { get; private set; } = new();

    /// <summary>Another player begins: he has friends and letters of his own.</summary>
    public void ForgetFriends() => (FriendsData, MailsData) = (new(), new());

    /// <summary>Whether the loading window is up.</summary>
    public static bool IsLoading() => UIManager.Singleton.GetWindowActive(UIWindowType.UI_LOADER);

    /// <summary>
    /// The boss of a map level stands there once the player has come so far, and in the part of the map before it.
    /// </summary>
    public static bool checkIsBossUnlock(int level)
    {
        if (GameRecord.User.level >= level) return true;
        return TableDB.Singleton.EasyLevelTable.Find(LevelManager.Singleton.m_CurMapID) is { } area && level <= area.LastLevel;
    }

    public bool IsGetReady() => m_LoadUIEnd && m_LoadObjectEnd;

    public bool SceneLoadEnd() => IsGetReady() && m_SceneStart;

    public bool IsLoadingEnd() => m_LoadingEnd;

    public void OnLoadingEnd() => m_LoadingEnd = true;

    /// <summary>The player has come to another place within the scene.</summary>
    public void OnMove() => Moved?.Invoke();

    public void EnterMap() => EnterScene(Map, -1);

    /// <summary>Goes to the map on which a level lies: the road, or that of the duels.</summary>
    public void EnterMapOf(Level level) => EnterScene(level.m_TargetType == TARGET_TYPE.BATTLE ? BattleMap : Map, -1);

    public void EnterBattleMap() => EnterScene(BattleMap, -1);

    public void EnterLevel(int number) => EnterScene(Game, number);

    /// <summary>Leaves this scene for a row of the scene table. An unknown one changes nothing.</summary>
    public void EnterScene(int tableID, int levelid)
    {
        var scenes = TableDB.Singleton.SceneConfigTable;
        if (!scenes.ContainsRow(tableID))
        {
            ToolsFunctions.LogError($"Init Scene Error! table id error! table id is[{tableID}]");
            return;
        }
        if (MapInstead is { } instead && scenes[tableID].m_SceneType is (int)SCENE_TYPE.HALL or (int)SCENE_TYPE.BATTLE_MAP)
            tableID = instead;
        Snapshot left = Snapshot.Take(Camera.Active);
        UnloadScene();
        level = levelid;
        SceneTableID = tableID;
        SceneConfigTable = scenes[tableID];
        SceneType = (SCENE_TYPE)SceneConfigTable.m_SceneType;
        SceneName = SceneConfigTable.m_SceneName;
        // A level that begins anew, as with its lesson, is the same try.
        if (SceneType != SCENE_TYPE.GAME) LevelStart.Leave();
        m_SceneStart = m_LoadingEnd = m_LoadUIEnd = m_LoadObjectEnd = false;
        // A level that was left while it stood still must not keep time, or anything that outlives it, from going on.
        if (Clock.Scale == 0) Clock.Scale = 1;
        Tween.PauseAll(false);
        WLoader.Open(left, Open);
    }

    /// <summary>One frame: in a level, one tick of the board, unless time stands still for all that moves on it.</summary>
    public void Tick(long deltaTimeInMillisecond)
    {
        if (IsGetReady()) m_SceneStart = true;
        if (m_SceneStart && m_LoadingEnd && SceneType == SCENE_TYPE.GAME && Clock.Scale > 0)
            logicMain?.Tick((ulong)deltaTimeInMillisecond);
    }

    private void UnloadScene()
    {
        Leaving?.Invoke();
        AudioBusGroups.Singleton.endFanfares();
        if (logicMain != null) Tween.Cancel(logicMain);
        logicMain = null;
        level = -1;
        UIManager.Singleton.DestroyWindows();
        MoveHelper.resetPiece();
        ComboManager.ClearComboAnimations();
        EffectManager.clearCanvas();
        PrefabPoolManager.Singleton.ClearObject();
        PrefabPoolManager.Singleton.ClearMap();
        PrefabPool.GetPoolRoot(false).Destroy();
    }
}

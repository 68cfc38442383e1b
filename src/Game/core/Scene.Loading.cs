namespace ClientCore;

// What the loading window does for a new scene.
public sealed partial class Scene
{
    /// <summary>The record goes to the server from time to time from now on.</summary>
    public void OperationIsDone() => GameRecord.Singleton.RegisterSaveToServerTimer();

    /// <summary>Builds the board of a level and makes the effects that it needs first.</summary>
    public void PreLoadObject()
    {
        ToolsFunctions.Guard(() =>
        {
            if (SceneType != SCENE_TYPE.GAME) return;
            logicMain = new LogicMain(level);
            PreLoadEffects();
        });
        m_LoadObjectEnd = true;
    }

    /// <summary>Makes the windows that the scene shows from its start.</summary>
    public void PreLoadUI()
    {
        ToolsFunctions.Guard(() =>
        {
            if (SceneType == SCENE_TYPE.HALL) PrefabPoolManager.Singleton.InitMap();
            // Without a board its window has nothing to show.
            if (SceneType == SCENE_TYPE.GAME && logicMain == null) return;
            UIManager.Singleton.PreLoadWindow((int)SceneType);
        });
        m_LoadUIEnd = true;
    }

    private static void PreLoadEffects()
    {
        foreach (var row in TableDB.Singleton.PieceEffctTable.Rows)
        {
            if (row.m_Preload != 1 || row.m_PieceEffectType is not (1 or 2)) continue;
            var type = row.m_PieceEffectType == 1 ? PREFAB_TYPE.TEXTURE : PREFAB_TYPE.EFFECT;
            for (int n = 0; n < row.m_PreloadCount; n++)
                PrefabPoolManager.Singleton.DespawnObject(PrefabPoolManager.Singleton.SpawnObject(row.m_PieceEffectName,
                    type, 1), type);
        }
    }

    // The loading window has gone.
    private void Open()
    {
        Moved?.Invoke();
        if (SceneType == SCENE_TYPE.HALL) ShowBigMap();
        else if (SceneType == SCENE_TYPE.GAME && logicMain != null) ShowGameStartHint();
        else if (SceneType == SCENE_TYPE.GAME)
        {
            TryCost.GiveBack();
            EnterMap();
            PMessagePop.ShowWith(TEXTINFO_TYPE.LEVEL_UNREADABLE);
        }
    }

    private void ShowGameStartHint()
    {
        if (World.FindTag("Game_bg_bottom")?.Get<Sprite>() is { } background)
            background.Frame = RTexture.LoadSprite(Scenery.Ground(GridManager.Instance().getLevelConfig()));
        // The notice lets the board begin when it closes.
        if (!GameStartHint.Open()) GridManager.Instance().initOpeningByItem();
        PrepareTutorial();
    }

    private static void ShowBigMap()
    {
        // Notes the version with which a player begins: he may come back only with the next one, which has presents for him.
        UIWelComeNewVersion.CanShowPanel();
        PrepareTutorial();
    }

    // The window of the lesson that is due waits, hidden, until the lesson begins.
    private static void PrepareTutorial()
    {
        if (!TutorialMain.TutorialAllCheck()) return;
        int id = TutorialMain.TutorialID;
        if (TableDB.Singleton.TutorialTable.Find(id) is not { } lesson)
        {
            ToolsFunctions.LogError($"Init LoadGameStartHint Error! TutorialTable id error! TutorialTable id is[{id}]");
            return;
        }
        bool hasBoard = lesson.m_HintBoard != "" && lesson.m_HintBoardPath != "";
        string window = hasBoard ? UIWindowType.UI_TUTORIAL_HINT_BOARD : UIWindowType.UI_TUTORIAL;
        UIManager.Singleton.AddWindow("Prefabs/UI/Tutorial", window, true)?.IDisplay(false);
    }
}

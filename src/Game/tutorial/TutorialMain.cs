namespace ClientCore;

/// <summary>
/// Lessons that lead the player's hand. Each is a chain of steps, the rows of the tutorial table, and counts as done when its
/// last one is over or one of them was skipped.
/// </summary>
public static partial class TutorialMain
{
    private const int None = -1;

    static TutorialMain() => Singletons.OnReset(Reset);

    /// <summary>Whether there are lessons; a level that is tried in the editor has none.</summary>
    public static bool TutorialFlag { get; set; } = true;

    /// <summary>A lesson is seen again: it is shown although it is done.</summary>
    public static bool TutorialReplayFlag { get; set; }

    /// <summary>The step that was asked for last, or that is due in this scene.</summary>
    public static int TutorialID { get; private set; }

    /// <summary>The step that was found last.</summary>
    public static TableTutorial? TutorialTable { get; private set; }

    /// <summary>The server's record has replaced that of a player in his first level: winning it brings no hearts.</summary>
    public static bool NoServerCoverFlag { get; set; }

    private static List<int> Done => GameRecord.User.tutorial;

    private static Table<TableTutorial> Steps => TableDB.Singleton.TutorialTable;

    public static bool IsDone(TUTORIAL_ORDER_TYPE lesson) => Done.Contains((int)lesson);

    /// <summary>Whether the player knows what a lesson tells, or hears it just now.</summary>
    public static bool IsTaught(TUTORIAL_ORDER_TYPE lesson) =>
        !TutorialFlag || IsDone(lesson) || (TutorialTable is { } row && EndOf(row) == (int)lesson);

    /// <summary>The step whose window is open.</summary>
    public static TableTutorial? Shown => UIManager.Singleton.GetWindow<TutorialElement>(UIWindowType.UI_TUTORIAL)?.tutorialTable;

    /// <summary>The step that comes as soon as the screen is ready for it.</summary>
    internal static TableTutorial? Awaited { get; set; }

    /// <summary>Begins a step, unless its lesson is done; false when there is nothing to show.</summary>
    public static bool Tutorial(int tutorialID)
    {
        (HintFlag, CheckPieceflag, TutorialID) = (false, false, tutorialID);
        if (tutorialID < 1 || Steps.Find(tutorialID) is not { } row) return false;
        TutorialTable = row;
        if (!TutorialReplayFlag && (!TutorialFlag || Done.Contains(tutorialID))) return false;
        if (row.m_Type == (int)TUTORIAL_TYPE.LEVEL && Scene.Singleton.SceneName != Global.GAME_SCENE_NAME) return false;
        Prepare((TUTORIAL_ORDER_TYPE)tutorialID);
        if (!Open(row)) return false;

        if (!TutorialReplayFlag) GameStats.enterTutorial(tutorialID);
        if (row.m_Type == (int)TUTORIAL_TYPE.MAP && Scene.Singleton.SceneType == SCENE_TYPE.HALL)
        {
            GameRecord.User.tutorialMap.Add(tutorialID);
            GameRecord.Singleton.SaveUser(true);
        }
        // Nothing else comes by itself during this visit.
        if (UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP, true) is { } map) map.IsShowHintBoard = false;
        return true;
    }

    public static bool Tutorial(TUTORIAL_ORDER_TYPE step) => Tutorial((int)step);

    /// <summary>The player has done what these steps ask for: the one that is shown ends.</summary>
    public static void EndStep(params ReadOnlySpan<TUTORIAL_ORDER_TYPE> steps)
    {
        if (Shown is { } row && steps.Contains((TUTORIAL_ORDER_TYPE)row.m_TutorialID))
            UIManager.Singleton.GetWindow<TutorialElement>(UIWindowType.UI_TUTORIAL)!.ToBack();
    }

    /// <summary>A tool was armed, or has acted at once.</summary>
    public static void OnToolTaken() => EndStep(LessonSteps.TakeTool);

    /// <summary>An aimed tool was used on the board: a lesson that waits for it goes on.</summary>
    public static void OnToolUsed() => EndStep(LessonSteps.UseTool);

    /// <summary>The window of a step has closed: the next one begins, or the lesson is over.</summary>
    internal static void GoOn(TableTutorial row)
    {
        Leave(row);
        TutorialElement.ReleaseRival((TUTORIAL_ORDER_TYPE)row.m_TutorialID);
        if (row.m_NextID != None && Tutorial(row.m_NextID)) return;
        Finish(row);
        if (row.m_TutorialID == (int)TUTORIAL_ORDER_TYPE.SIGN_3) AfterSign();
    }

    /// <summary>The player knows enough: the whole lesson counts as done.</summary>
    /// <param name="isOnMap">The step was over the map itself: the next level opens in its place.</param>
    internal static void Skip(TableTutorial row, bool isOnMap)
    {
        GameStats.onCustomEvent($"SkipTutorial{row.m_TutorialID}", null, true);
        Leave(row);
        TutorialElement.ReleaseRival((TUTORIAL_ORDER_TYPE)row.m_TutorialID);
        // The tool that it was about stays with the player; his next touch is his own.
        if (row.m_Type == (int)TUTORIAL_TYPE.LEVEL) GameWindow.Current?.m_itemManager.cancelUseItem();
        Finish(row);
        if (isOnMap) OpenNextLevel();
    }

    private static void Leave(TableTutorial row)
    {
        (PieveMoveFlag, CheckPieceflag, HintFlag) = (false, false, false);
        if (!TutorialReplayFlag) GameStats.exitTutorial(row.m_TutorialID);
    }

    internal static void Finish(TableTutorial row)
    {
        int lesson = EndOf(row);
        if (!Done.Contains(lesson)) Done.Add(lesson);
        GameRecord.Singleton.SaveUser(true);
        TutorialReplayFlag = false;
        GameWindow.Current?.showReplay();
    }

    /// <summary>Whether steps of the same lesson come before this one: a lesson is remembered by its first.</summary>
    internal static bool HasBegun(TableTutorial row) => EndOf(row) != row.m_TutorialID;

    /// <summary>The number under which the lesson of a step is remembered: its last step knows it.</summary>
    private static int EndOf(TableTutorial row)
    {
        while (row.m_NextID != None && Steps.Find(row.m_NextID) is { } next) row = next;
        return row.m_SaveID == None ? row.m_TutorialID : row.m_SaveID;
    }

    private static bool Open(TableTutorial row) => row switch
    {
        { m_TutorialID: (int)TUTORIAL_ORDER_TYPE.PLAY_LEVEL_2_1 } => TutorialGift.Open(row),
        { m_SpecialHintBoard: 1 } => TutorialSpecialHintBoard.Open(row),
        { m_HintBoard: not "", m_HintBoardPath: not "" } => TutorialHintBoard.Open(row),
        _ => TutorialElement.Open(row),
    };

    private static void Reset()
    {
        TutorialFlag = true;
        TutorialReplayFlag = NoServerCoverFlag = PieveMoveFlag = CheckPieceflag = HintFlag = false;
        (TutorialID, TutorialTable, Awaited, StartHintCount) = (0, null, null, 0);
    }
}

using System.Collections;

namespace ClientCore;

// The moments at which the game asks whether there is something to teach.
public static partial class TutorialMain
{
    // A window that comes back to the fore does not begin again.
    private static bool IsUnderway => Shown is not null || Awaited is not null;

    /// <summary>A new player begins in the first level, not on the map.</summary>
    public static bool IsFirstLevelDue => TutorialFlag && Lessons.InLevel(1, false) is not null;

    /// <summary>A lesson waits on the map, and does not end with the next level.</summary>
    public static bool EndsOnMap => TutorialFlag
        && Lessons.DueOnMap is not (null or TUTORIAL_ORDER_TYPE.PLAY_LEVEL_2_1 or TUTORIAL_ORDER_TYPE.SIGN_1);

    /// <summary>A level has opened: its lesson begins.</summary>
    public static bool TutorialStartHint(int level)
    {
        if (Done.Remove((int)TUTORIAL_ORDER_TYPE.LEVEL_29999)) GameRecord.Singleton.SaveUser(true);
        (StartHintCount, PieveMoveFlag) = (0, false);
        return Lessons.InLevel(level, TutorialReplayFlag) is { } lesson && Tutorial(lesson);
    }

    /// <summary>Looks for a lesson that is due in this scene, so that its window can be made ready.</summary>
    public static bool TutorialAllCheck()
    {
        if (!TutorialFlag) return false;
        TUTORIAL_ORDER_TYPE? due = Scene.Singleton.SceneType switch
        {
            SCENE_TYPE.GAME => Lessons.InLevel(LevelManager.Singleton.m_CurLevel, TutorialReplayFlag),
            SCENE_TYPE.HALL => Lessons.DueOnMap,
            _ => null,
        };
        if (due is { } step) TutorialID = (int)step;
        return due is not null;
    }

    /// <summary>
    /// The player comes to the map: a lesson that he left there is not told again, and nobody is taught what lies behind him.
    /// </summary>
    public static void OnVisit()
    {
        // Both were about the level that he comes from.
        TutorialReplayFlag = NoServerCoverFlag = false;
        UserSetting user = GameRecord.User;
        if (user.level > 1 && !IsDone(TUTORIAL_ORDER_TYPE.LEVEL_1))
            Done.AddRange(Lessons.Behind(user.level).Select(step => (int)step).Except(Done));
        Done.AddRange(user.tutorialMap.Where(step => step != (int)TUTORIAL_ORDER_TYPE.PLAY_LEVEL_2_1).Except(Done));
        user.tutorialMap.Clear();
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>The map has shown what is new after a level: the next level opens, unless a lesson comes first.</summary>
    public static void TutorialBigMapCheck()
    {
        if (!TutorialFlag || Lessons.DueOnMap is null) LockedOrNormal();
    }

    /// <summary>The map has shown everything: the lesson that is due begins.</summary>
    public static void TutorialBigMap()
    {
        if (!TutorialFlag || IsUnderway || Lessons.DueOnMap is not { } lesson || Tutorial(lesson)) return;
        // What it is about is not there: it will not hold up the player again.
        Finish(Steps[(int)lesson]);
        LockedOrNormal();
    }

    /// <summary>
    /// The place of the booster that a lesson is about and that costs nothing until its level has begun for the first time, or -1.
    /// </summary>
    public static int TaughtBooster(int level) => TutorialFlag && GameRecord.User.level == level && GameRecord.User.begunLevel < level
        ? Array.FindIndex(Lessons.BeforeLevels, lesson => lesson.Level == level) : None;

    /// <summary>The window before a level is open: begins the lesson of its booster.</summary>
    public static void TeachBooster(int level)
    {
        if (TaughtBooster(level) is >= 0 and var slot) Tutorial(Lessons.BeforeLevels[slot].Step);
    }

    /// <summary>The garden has opened: its lesson begins.</summary>
    public static void TutorialHomeland()
    {
        if (!IsUnderway && Lessons.DueAtHome is { } lesson) Tutorial(lesson);
    }

    /// <summary>Whether a row of the hint boards' table names a level.</summary>
    public static bool SpicalHintBoardCheck(int level, int hintBoardTableID)
    {
        if (TableDB.Singleton.TutorialHintBoardTable.Find(hintBoardTableID) is { } board) return board.m_Levels.Contains(level);
        ToolsFunctions.LogError("Init Tutorial Error! TutorialHintBoardTable id error! "
            + $"TutorialHintBoardTable id is[{hintBoardTableID}]");
        return false;
    }

    /// <summary>The animal of the first land appears on the map, and the step that was found last begins beside it.</summary>
    public static IEnumerator _ShowPlayerLevelWindow(BigMap bigMap)
    {
        yield return bigMap.meetFirstGuest();
        if (TutorialTable is { } row) TutorialElement.Open(row);
    }

    /// <summary>The first present was taken: the tasks of the first week are shown, or the next level.</summary>
    internal static void AfterGift()
    {
        if (!HubButtons.GuideTasks.IsShown || !Tutorial(TUTORIAL_ORDER_TYPE.PLAY_LEVEL_2_2)) OpenNextLevel();
    }

    /// <summary>The calendar closes. Whoever does not hear out the lion's last words there goes on all the same.</summary>
    internal static void OnSignLeft()
    {
        EndStep(TUTORIAL_ORDER_TYPE.SIGN_3);
        if (Awaited is not { m_TutorialID: (int)TUTORIAL_ORDER_TYPE.SIGN_3 } row) return;
        Awaited = null;
        GoOn(row);
    }

    // The present of the day was taken: the next level comes as soon as the calendar is gone.
    private static void AfterSign()
    {
        if (UIManager.Singleton.GetWindow<SignMain>(UIWindowType.UI_SIGN) is not { } sign)
        {
            OpenNextLevel();
            return;
        }
        sign.onHideFinished.Add(static () =>
        {
            // The present does not fly across it.
            GameGetAward.Finish();
            OpenNextLevel();
        });
        sign.ToBack();
    }

    private static void OpenNextLevel()
    {
        if (UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP) is not { } map) return;
        int level = LevelManager.Singleton.m_CurLevel, reached = GameRecord.User.level;
        // Only a win leads on from an earlier level: whoever has left one, or looked at it, is not sent back there.
        if (level == reached || GridManager.Instance().getLevelConfig()?.getIntLevelName() == level - 1) map.openLevel(level);
        else map.moveAndOpenLevel(reached);
    }

    // The next level's window, or that of the gate before it.
    private static void LockedOrNormal()
    {
        if (UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP) is { IsShowHintBoard: true }) OpenNextLevel();
    }
}

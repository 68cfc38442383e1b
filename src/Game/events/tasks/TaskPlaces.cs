namespace ClientCore;

/// <summary>Where a task of the day is done.</summary>
public enum EVERY_DAY_TASK_DO_TASK_TYPE
{
    HOMELAND = 1,

    /// <summary>The duels.</summary>
    WEEKMATCH,
    FRIEND,
    BIGMAP,
}

/// <summary>The ways from a task to its place.</summary>
public static class TaskPlaces
{
    // Hearts are sent from the list of friends.
    private static readonly HubButton Hearts =
        HubButtons.Friends with { Open = map => FriendMain.Open(map, E_FRIEND_UI_SELECT_TYPE.FRIEND_LIST) };

    // A closed gate leads nowhere.
    private static int Reached => LevelUnlockManager.Singleton.GetPlace(GameRecord.User.level);

    /// <summary>Whether a task of the day can be done yet.</summary>
    public static bool IsOpen(TableEveryDayTask task) => WayTo(task) is not { } way || way.IsShown;

    public static void Go(TableEveryDayTask task) =>
        Go(WayTo(task), LevelFor(TableDB.Singleton.AchievementTable[task.m_AchivementID]));

    /// <summary>The same for a task of the first week, which may name a level.</summary>
    public static void Go(TableGuideTask task)
    {
        var type = (E_TASK_CONDITIONS_TYPE)task.m_Type;
        if (type == E_TASK_CONDITIONS_TYPE.LEVLE_COMPLETE)
            ToolsFunctions.Log($"GameRecord.User.level{GameRecord.User.level} table.m_Param{task.m_Param}");
        int level = type == E_TASK_CONDITIONS_TYPE.LEVLE_COMPLETE ? Math.Min(Reached, task.m_Param) : Reached;
        Go(type switch
        {
            E_TASK_CONDITIONS_TYPE.UPGRADE_HOME or E_TASK_CONDITIONS_TYPE.GET_PET_AWARD => HubButtons.Homeland,
            E_TASK_CONDITIONS_TYPE.WEEKLY_JOINED => HubButtons.Race,
            _ => null,
        }, level);
    }

    // Without a place of its own, or before it opens, a task is done in a level.
    private static void Go(HubButton? way, int level)
    {
        if (way is { IsShown: true }) way.Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP)!);
        else UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP, true)?.moveAndOpenLevel(level);
    }

    // Where the player stands there may be no new star any more, or none of the fruit: then the nearest level before has it.
    private static int LevelFor(TableAchievement deed) => (E_TASK_CONDITIONS_TYPE)deed.m_Type switch
    {
        E_TASK_CONDITIONS_TYPE.STAR_GET => GameRecord.Levels.getLevelWithStarLeft(Reached),
        E_TASK_CONDITIONS_TYPE.PIECE_CLEAR => LevelWith(Common.getPiecePrefabNameByID(deed.m_Param)),
        _ => Reached,
    };

    private static int LevelWith(string fruit)
    {
        int level = Reached;
        while (level > 1 && LevelManager.Singleton.GetLevel(level).getPieceSettingByColor(fruit) < 1) level--;
        return level;
    }

    private static HubButton? WayTo(TableEveryDayTask task) => (EVERY_DAY_TASK_DO_TASK_TYPE)task.m_DoTaskType switch
    {
        EVERY_DAY_TASK_DO_TASK_TYPE.HOMELAND => HubButtons.Homeland,
        EVERY_DAY_TASK_DO_TASK_TYPE.WEEKMATCH => HubButtons.Battle,
        EVERY_DAY_TASK_DO_TASK_TYPE.FRIEND => Hearts,
        _ => null,
    };
}

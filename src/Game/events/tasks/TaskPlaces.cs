namespace ClientCore;

/// <summary>Where a task of the day is done.</summary>
public enum EVERY_DAY_TASK_DO_TASK_TYPE
{
    HOMELAND = 1,
    WEEKMATCH,
    FRIEND,
    BIGMAP,
}

/// <summary>The ways from a task to its place.</summary>
public static class TaskPlaces
{
    public static bool IsOpen(TableEveryDayTask task) => WayTo(task) is not { } way || way.IsShown;

    /// <summary>Leads there; without a place of its own a task is done in the player's next level.</summary>
    public static void Go(TableEveryDayTask task)
    {
        if (WayTo(task) is { IsShown: true } way) way.Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP)!);
        else UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP, true)?.moveAndOpenLevel(GameRecord.User.level);
    }

    private static HubButton? WayTo(TableEveryDayTask task) => (EVERY_DAY_TASK_DO_TASK_TYPE)task.m_DoTaskType switch
    {
        EVERY_DAY_TASK_DO_TASK_TYPE.HOMELAND => HubButtons.Homeland,
        EVERY_DAY_TASK_DO_TASK_TYPE.WEEKMATCH => HubButtons.Battle,
        EVERY_DAY_TASK_DO_TASK_TYPE.FRIEND => HubButtons.Friends,
        _ => null,
    };
}

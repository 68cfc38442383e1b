using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>How a day of the first week stands.</summary>
public enum TASK_STATUS_TYPE
{
    NOT_FINISH,
    FINISHED,
    OVERDUE,
    HAVE_GETAWARD,
    NOT_OPEN,
}

/// <summary>
/// The tasks of the first week: each day brings one, and its chest waits until the week is over. What was done before its day
/// counts.
/// </summary>
public static class GuideWeek
{
    private const long Taken = 1;

    private static UserSetting User => GameRecord.User;
    private static Table<TableGuideTask> Table => TableDB.Singleton.GuideTaskTable;

    public static int Length => Table.RowCount();

    /// <summary>0 is the day on which the player came first.</summary>
    public static int Today => Math.Clamp(HubDots.DaysPlayed, 0, Length - 1);

    /// <summary>It runs until its days are over or all its chests are open.</summary>
    public static bool IsRunning =>
        HubDots.DaysPlayed < Length && Enumerable.Range(0, Length).Any(day => StatusOf(day) != TASK_STATUS_TYPE.FINISHED);

    [ModuleInitializer]
    internal static void Add() =>
        RedDots.Add("guideTasks", () => Enumerable.Range(0, Length).Any(day => StatusOf(day) == TASK_STATUS_TYPE.HAVE_GETAWARD));

    public static TableGuideTask TaskOf(int day) => Table.GetRowByIndex(day)!;

    public static TASK_STATUS_TYPE StatusOf(int day)
    {
        if (User.guideTaskReceive.ElementAtOrDefault(day) == Taken) return TASK_STATUS_TYPE.FINISHED;
        if (day > Today) return TASK_STATUS_TYPE.NOT_OPEN;
        TableGuideTask task = TaskOf(day);
        return GameRecord.Tasks.getTaskProcess(task.m_Type, task.m_Param) >= task.m_Target
            ? TASK_STATUS_TYPE.HAVE_GETAWARD
            : TASK_STATUS_TYPE.NOT_FINISH;
    }

    /// <summary>Opens the chest of a day; false when it isn't ready.</summary>
    /// <param name="then">Follows when the player has seen what it held.</param>
    public static bool Take(int day, WPanel window, Action then) =>
        StatusOf(day) == TASK_STATUS_TYPE.HAVE_GETAWARD
            && Claim.Take(GIVE_AWARD_ORIGIN_TYPE.GUIDE_TASK, TaskOf(day).m_AwardID, () =>
        {
            while (User.guideTaskReceive.Count < Length) User.guideTaskReceive.Add(-1);
            User.guideTaskReceive[day] = Taken;
        }, window, null, then);
}

namespace ClientCore;

/// <summary>
/// A task at a time, drawn from those that the player can do; each that is done opens one of four chests a day. Only what
/// happens after a task was drawn counts for it.
/// </summary>
public static class EveryDayTasks
{
    public const int Chests = 4;

    private static UserSetting User => GameRecord.User;
    private static long Now => SystemTime.Singleton.ServerTime;
    private static Table<TableEveryDayTask> Table => TableDB.Singleton.EveryDayTaskTable;

    public static bool AreAllOpen => User.everyDayTaskChest.Count >= Chests;

    /// <summary>The task that waits; none when all chests are open.</summary>
    public static TableEveryDayTask? Current =>
        !AreAllOpen && User.everyDayTaskID is [.., int id] ? Table.Find(id) : null;

    public static int ProgressOf(TableEveryDayTask task) =>
        Math.Clamp(GiftManager.Singleton.getCurProcess(task.m_AchivementID) - User.everyDayTaskCount, 0, task.m_Status);

    /// <summary>Whether a chest may be opened. What was done yesterday opens none today.</summary>
    public static bool IsDone => !SystemTime.Singleton.IsDayOver(User.everyDayTaskResetTime)
        && Current is { } task && ProgressOf(task) >= task.m_Status;

    /// <summary>The second at which the player may have another task.</summary>
    public static int RefreshAt =>
        (int)(User.everyDayTaskCoolDownTime / SystemTime.MILLISECONDS_PER_SECOND) + GameConfig.Singleton.EveryDayTaskCoolDown;

    public static bool CanRefresh =>
        !AreAllOpen && !IsDone && SystemTime.Singleton.ServerTimeSecond >= RefreshAt && Free.Length > 0;

    /// <summary>A new day shuts all chests and draws a first task. A clock that was set back begins none.</summary>
    public static void Renew()
    {
        if (User.everyDayTaskResetTime < Now && !SystemTime.Singleton.IsTheSameDay(User.everyDayTaskResetTime, Now))
        {
            (User.everyDayTaskResetTime, User.everyDayTaskCoolDownTime) = (Now, 0);
            User.everyDayTaskChest.Clear();
            User.everyDayTaskID.Clear();
        }
        if (AreAllOpen || Current is not null) return;
        Draw();
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>Draws another task in place of the one that waits.</summary>
    public static void Refresh()
    {
        if (!CanRefresh) return;
        Draw();
        User.everyDayTaskCoolDownTime = Now;
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>
    /// Draws one of the shut chests, gives what it holds and draws the next task, all in one step of the record. None while the
    /// task isn't done.
    /// </summary>
    public static (int Chest, List<AwardData> Given)? OpenChest()
    {
        if (!IsDone || TableDB.Singleton.EveryDayTaskChestTable.Find(1) is not { } chests) return null;
        int chest = DrawBy([.. chests.m_Probability.Select((rate, i) => User.everyDayTaskChest.Contains(i) ? 0 : rate)]);
        List<AwardData> given = chest < 0
            ? []
            : ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.EVERY_DAY_TASK, chests.m_AwardID[chest]);
        if (given.Count == 0) return null;
        User.everyDayTaskChest.Add(chest);
        if (!AreAllOpen) Draw();
        GameRecord.Singleton.SaveUser(true);
        return (chest, given);
    }

    // No task comes twice a day, and none that can't be done today.
    private static TableEveryDayTask[] Free =>
        [.. Table.Rows.Where(task => User.level >= task.m_LevelLocked && !User.everyDayTaskID.Contains(task.m_ID)
            && TaskPlaces.IsOpen(task) && TaskLimits.Allow(task))];

    // When all have been there the one that waits stays, and begins anew once it was done.
    private static void Draw()
    {
        TableEveryDayTask[] free = Free;
        int drawn = DrawBy([.. free.Select(task => task.m_Probability)]);
        if (drawn >= 0) User.everyDayTaskID.Add(free[drawn].m_ID);
        if (Current is { } task) User.everyDayTaskCount = GiftManager.Singleton.getCurProcess(task.m_AchivementID);
    }

    // -1 when nothing has a weight.
    private static int DrawBy(float[] weights)
    {
        float sum = weights.Sum(), drawn = ToolsFunctions.GetRandom(0f, sum);
        for (int i = 0; i < weights.Length; i++)
            if (weights[i] > 0 && (drawn -= weights[i]) < 0) return i;
        return Array.FindLastIndex(weights, weight => weight > 0);
    }
}

namespace ClientCore;

/// <summary>
/// What runs out: presents and hearts every day, new stars at the end of the road. No task asks for more than is left.
/// </summary>
public static class TaskLimits
{
    public static bool Allow(TableEveryDayTask task) =>
        task.m_Status <= LeftOf((E_TASK_CONDITIONS_TYPE)TableDB.Singleton.AchievementTable[task.m_AchivementID].m_Type);

    private static long LeftOf(E_TASK_CONDITIONS_TYPE deed) => deed switch
    {
        // Pets dream of a dish as long as they have presents.
        E_TASK_CONDITIONS_TYPE.GET_PET_AWARD or E_TASK_CONDITIONS_TYPE.USE_PET_FOOD => GameHomeland.PresentsToday,
        E_TASK_CONDITIONS_TYPE.SEND_STAMINA =>
            Math.Min(Hearts.LeftToGive, Scene.Singleton.FriendsData.FriendsData.Count(Hearts.MayGet)),
        E_TASK_CONDITIONS_TYPE.STAR_GET => 3L * LevelManager.Singleton.getMaxLevel() - GameRecord.Levels.m_TotalStarCount,
        _ => long.MaxValue,
    };
}

namespace ClientCore;

/// <summary>How an achievement stands; the list shows them in this order.</summary>
public enum ACHIEVEMENT_STATUS_TYPE
{
    FINISHED,
    NOT_FINISH,
    GET_AWARD,
}

/// <summary>
/// Achievements come in tiers: those with an id up to 1000 begin, each names the next. One tier at a time waits for the player.
/// </summary>
public static class Achievements
{
    private const int LastHead = 1000;

    private static Table<TableAchievement> Table => TableDB.Singleton.AchievementTable;

    /// <summary>The tier of each that the player is at, those with an award to take first.</summary>
    public static List<TableAchievement> Current =>
        [.. Table.Rows.TakeWhile(row => row.m_ID <= LastHead).Select(TierOf).OfType<TableAchievement>().OrderBy(StatusOf)];

    public static ACHIEVEMENT_STATUS_TYPE StatusOf(TableAchievement row) =>
        GameRecord.User.achieveHaveGetAward.Contains(row.m_ID) ? ACHIEVEMENT_STATUS_TYPE.GET_AWARD :
        ProgressOf(row) >= row.m_Target ? ACHIEVEMENT_STATUS_TYPE.FINISHED : ACHIEVEMENT_STATUS_TYPE.NOT_FINISH;

    /// <summary>
    /// The progress up to the target. What was announced stays reached, even when the count has gone down since.
    /// </summary>
    public static int ProgressOf(TableAchievement row) => GameRecord.User.achieveHaveShow.Contains(row.m_ID)
        ? row.m_Target
        : Math.Min(GameRecord.Tasks.getTaskProcess(row.m_Type, row.m_Param), row.m_Target);

    // The first whose award was not taken, or the last of all.
    private static TableAchievement? TierOf(TableAchievement head)
    {
        TableAchievement tier = head;
        while (tier.m_NextID != -1 && GameRecord.User.achieveHaveGetAward.Contains(tier.m_ID))
        {
            if (Table.Find(tier.m_NextID) is not { } next || next.m_ID <= tier.m_ID)
            {
                ToolsFunctions.LogError($"GameAchievement AchievementTable dose not contain id : {tier.m_NextID}");
                return null;
            }
            tier = next;
        }
        return tier;
    }
}

namespace ClientCore;

/// <summary>
/// The one entry through which every part of the game reports progress. It is stored by condition and parameter, and an
/// achievement that it completes is announced once.
/// </summary>
public sealed class Task : TSingleton<Task>
{
    private readonly OrderedDictionary<int, int> _pieceCrush = [];
    private bool _isLoadOldRecord;

    private Task()
    {
    }

    /// <summary>Adds to the progress of a condition, or sets it.</summary>
    public void onTaskFinised(E_TASK_TYPE bigtype, E_TASK_CONDITIONS_TYPE type, int id, int value, bool isAdd)
    {
        loadOldRecord();
        GameRecord.Tasks.importTaskInfo((int)type, id, value, isAdd, true);
        if (Reached().FirstOrDefault(row => row.m_Type == (int)type && row.m_Param == id) is { } achievement)
        {
            GameRecord.User.achieveHaveShow.Add(achievement.m_ID);
            PAchievementPop.AddNewAchieve(achievement.m_Name, achievement.m_Desc);
            GameStats.onTaskFinished(achievement.m_ID);
        }
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>Counts one crushed piece of the level.</summary>
    public void onPieceCrush(int id) => _pieceCrush[id] = _pieceCrush.GetValueOrDefault(id) + 1;

    /// <summary>Reports the pieces crushed since it was last called.</summary>
    public void onLevelFinish()
    {
        KeyValuePair<int, int>[] crushed = [.. _pieceCrush];
        _pieceCrush.Clear();
        foreach ((int piece, int count) in crushed)
            onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.PIECE_CLEAR, piece, count, true);
    }

    /// <summary>Another player begins.</summary>
    public void StartOver() => _isLoadOldRecord = false;

    /// <summary>
    /// Once for each player, on the map or before his first report: the missions of older versions count as progress, and what
    /// was reached before waits for him without being announced.
    /// </summary>
    public void loadOldRecord()
    {
        if (_isLoadOldRecord) return;
        _isLoadOldRecord = true;
        UserSetting user = GameRecord.User;
        Table<TableTask> missions = TableDB.Singleton.TaskTable;
        foreach ((int id, int value) in user.newPlayerMissionID.Zip(user.newPlayerMissionValue))
        {
            if (missions.Find(id) is { } mission)
                GameRecord.Tasks.importTaskInfo(mission.m_ConcreteType, mission.m_Conditions, value, true, true);
            else ToolsFunctions.LogError($"Task loadOldRecord TaskTable dose not contain id : {id}");
        }
        user.newPlayerMissionID.Clear();
        user.newPlayerMissionValue.Clear();
        user.achieveHaveShow.AddRange([.. Reached().Select(row => row.m_ID)]);
        GameRecord.Singleton.SaveUser(true);
    }

    // What the stored progress completes and nobody has been told yet, nor has found by himself.
    private static IEnumerable<TableAchievement> Reached() => TableDB.Singleton.AchievementTable.Rows.Where(row =>
        GameRecord.Tasks.getTaskProcess(row.m_Type, row.m_Param) >= row.m_Target
            && !GameRecord.User.achieveHaveShow.Contains(row.m_ID) && !GameRecord.User.achieveHaveGetAward.Contains(row.m_ID));
}

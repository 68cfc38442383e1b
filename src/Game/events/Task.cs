namespace ClientCore;

/// <summary>The one entry through which every part of the game reports progress.</summary>
public sealed class Task : TSingleton<Task>
{
    private Task()
    {
    }

    /// <summary>Adds to the progress of a condition, or sets it.</summary>
    public void onTaskFinised(E_TASK_TYPE bigtype, E_TASK_CONDITIONS_TYPE type, int id, int value, bool isAdd)
    {
        GameRecord.Tasks.importTaskInfo((int)type, id, value, isAdd, true);
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>Counts one crushed piece of the level.</summary>
    public void onPieceCrush(int id)
    {
    }

    /// <summary>Reports the pieces crushed in the level that has ended.</summary>
    public void onLevelFinish()
    {
    }
}

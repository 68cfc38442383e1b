namespace ClientCore;

// Reminders: each is a notice of the desktop at its time, unless the player has come back by then.
public static partial class Platform
{
    // After the computer has slept: what comes later than this, in seconds, may no longer be true.
    private const int Late = 3600;

    private static readonly Dictionary<string, (int Time, PeriodicTimer Watch)> Planned = [];

    /// <summary>What is planned, and for which second of the server.</summary>
    public static IEnumerable<(string Key, int Time)> Reminders =>
        Planned.Select(reminder => (reminder.Key, reminder.Value.Time));

    /// <summary>Tells the player something outside the game.</summary>
    public static Action<string> Remind { get; set; } = ShowNotice;

    /// <param name="time">The second of the server at which it is shown.</param>
    /// <param name="repeat">How phones repeat it; a desktop shows it once.</param>
    public static void addLocalNotification(string key, string message, int time, int repeat)
    {
        cancelLocalNotification(key);
        PeriodicTimer watch = new(TimeSpan.FromSeconds(1));
        Planned[key] = (time, watch);
        _ = Wait();

        // A timer for the whole time would sleep with the computer, and come late by as much.
        async System.Threading.Tasks.Task Wait()
        {
            while (SystemTime.Singleton.ServerTimeSecond < time)
                if (!await watch.WaitForNextTickAsync()) return;
            if (SystemTime.Singleton.ServerTimeSecond - time < Late) Remind(message);
        }
    }

    public static void cancelLocalNotification(string key)
    {
        if (Planned.Remove(key, out var reminder)) reminder.Watch.Dispose();
    }

    public static void cancelAllLocalNotification()
    {
        foreach (string key in Planned.Keys.ToArray()) cancelLocalNotification(key);
        _ = Notices.Clear();
    }

    private static void ShowNotice(string message) => _ = Notices.Show("Pipgrove", message);
}

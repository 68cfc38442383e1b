namespace Host;

/// <summary>
/// Time as the game sees it. Stepped runs set the date and go on update by update; else it follows the wall clock.
/// </summary>
public static class Clock
{
    /// <summary>Updates a second.</summary>
    public static int Rate { get; set; } = 60;

    /// <summary>How fast scaled time runs; 0 stands still, updates go on.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>
    /// How many updates run in place of one, when the player does not want to wait. What happens stays the same.
    /// </summary>
    public static float Haste { get; set; } = 1;

    /// <summary>Length of one update in seconds, scaled.</summary>
    public static float Delta => RealDelta * Scale;

    /// <summary>Length of one update in seconds.</summary>
    public static float RealDelta => 1f / Rate;

    /// <summary>Seconds of game time since the start.</summary>
    public static double Time { get; private set; }

    /// <summary>Seconds of updates since the start, whatever the scale.</summary>
    public static double RealTime { get; private set; }

    /// <summary>The date of a stepped run, which every update moves on by its length; none follows the wall clock.</summary>
    public static DateTime? Date { get; set; }

    public static DateTime UtcNow => Date ?? DateTime.UtcNow;

    public static TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Local;

    /// <summary>Date and time of day in <see cref="Zone"/>.</summary>
    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    /// <summary>Follows a player who has travelled, or has set the machine to another zone, since the game began.</summary>
    public static void FindZone()
    {
        TimeZoneInfo.ClearCachedData();
        Zone = TimeZoneInfo.Local;
    }

    internal static void Advance()
    {
        RealTime += 1.0 / Rate;
        Time += Scale / (double)Rate;
        if (Date is { } date) Date = date.AddTicks(TimeSpan.TicksPerSecond / Rate);
    }

    internal static void Reset()
    {
        Rate = 60;
        Scale = Haste = 1;
        Time = RealTime = 0;
        Date = null;
        Zone = TimeZoneInfo.Local;
    }
}

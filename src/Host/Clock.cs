namespace Host;

/// <summary>Time as the game sees it. Stepped runs set it; else it follows the wall clock.</summary>
public static class Clock
{
    /// <summary>Updates a second.</summary>
    public static int Rate { get; set; } = 60;

    /// <summary>How fast scaled time runs; 0 stands still, updates go on.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Length of one update in seconds, scaled.</summary>
    public static float Delta => RealDelta * Scale;

    /// <summary>Length of one update in seconds.</summary>
    public static float RealDelta => 1f / Rate;
}

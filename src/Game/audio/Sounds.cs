namespace ClientCore;

/// <summary>The sound events that more than one class plays. What one class alone plays stands there.</summary>
public static class Sounds
{
    // The board and its guests.
    public const int Swap = 3, Special = 11, LightLands = 495, Throw = 498, Firecracker = 266;
    public const int InBowl = 52, Dizzy = 327, StepsFly = 344;

    // The end of a level.
    public const int Cheer = 110, Won = 96;

    /// <summary>The second star and the third have the next two numbers.</summary>
    public const int FirstStar = 59, FirstStarFalls = 64;

    /// <summary>Also for what unfolds and folds.</summary>
    public const int SwitchOn = 71, SwitchOff = 72;

    // What the player gets; things fly to where they are kept.
    public const int Heart = 138, Silver = 199, Award = 192, ChestOpens = 345;
    public const int Thing = 205, ThingFlies = 193, ThingLands = 194;
}

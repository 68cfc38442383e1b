namespace ClientCore;

/// <summary>Everything that the game keeps for the whole run; tests start from an empty one.</summary>
public static class Singletons
{
    private static readonly List<Action> Resets = [];

    /// <summary>Says how a piece of static state returns to what it is at the start of the program.</summary>
    public static void OnReset(Action reset)
    {
        lock (Resets) Resets.Add(reset);
    }

    public static void Reset()
    {
        Action[] resets;
        lock (Resets) resets = [.. Resets];
        foreach (var reset in resets) reset();
    }
}

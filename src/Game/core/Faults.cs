namespace ClientCore;

/// <summary>
/// Mistakes of the code that the player gets over: the game logs them and goes on, and each test fails for them at its end.
/// </summary>
public static class Faults
{
    static Faults() => Singletons.OnReset(Found.Clear);

    public static List<string> Found { get; } = [];

    public static void Report(string fault)
    {
        Found.Add(fault);
        ToolsFunctions.LogError(fault);
    }

    /// <summary>A window was told something that none of its cases takes: another code, or a value of another type.</summary>
    public static void Unheard(object window, object[] os) =>
        Report($"{window.GetType().Name} does not take ["
            + string.Join(", ", os.Select(value => $"{value?.GetType().Name} {value}")) + "]");
}

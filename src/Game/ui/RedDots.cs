namespace ClientCore;

/// <summary>
/// The conditions behind the red dots. Each feature adds its own, in its own folder, by a method with [ModuleInitializer];
/// a <see cref="RedDot"/> asks them by name.
/// </summary>
public static class RedDots
{
    /// <summary>A dot that is lit without a number.</summary>
    public const int Plain = -1;

    private static readonly Dictionary<string, Func<int>> Conditions = [];

    /// <summary>A plain dot, lit while something waits.</summary>
    public static void Add(string name, Func<bool> waits) => Add(name, () => waits() ? Plain : 0);

    /// <summary>A dot that says how much waits; it is dark at 0.</summary>
    public static void Add(string name, Func<int> count) => Conditions[name] = count;

    /// <summary>
    /// 0 is dark, <see cref="Plain"/> lit; anything else is the number on the dot. What nobody has added is dark.
    /// </summary>
    public static int Count(string name)
    {
        if (!Conditions.TryGetValue(name, out Func<int>? condition)) return 0;
        int count = 0;
        ToolsFunctions.Guard(() => count = condition());
        return count;
    }
}

using System.Text.RegularExpressions;

namespace ClientCore;

/// <summary>Small functions that everything uses.</summary>
public static partial class ToolsFunctions
{
    /// <summary>Runs a callback; an error ends only the callback and is logged.</summary>
    public static void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            LogException(error);
        }
    }

    /// <summary>Whether the game may use the network, and there is one; the neighbours inside the program need none.</summary>
    public static bool IsConnectNet() =>
        GameConfig.Singleton.IsNetEnable && (GameConfig.Singleton.LogicServerURL == "" || Device.Network != Reachability.None);

    public static bool IsWifiConnect() => GameConfig.Singleton.IsNetEnable && Device.Network == Reachability.Local;

    /// <summary>The host, followed by its address family.</summary>
    public static string GetIPv6(string mHost, string mPort) => mHost + "&&ipv4";

    /// <summary>The word that names this platform in addresses.</summary>
    public static string GetPlatformDefines() => "Desktop";

    public static int GetIntSomeBit(int src, int mask) => src >> mask & 1;

    public static int SetIntSomeBit(ref int src, int mask, bool flag) => src = flag ? src | 1 << mask : src & ~(1 << mask);

    public static int GetLongSomeBit(long src, int mask) => (int)(src >> mask & 1);

    public static bool IsEquals(float a, float b) => MathF.Abs(a - b) <= float.Epsilon;

    public static bool IsEquals(double a, double b) => Math.Abs(a - b) <= double.Epsilon;

    public static T[]? MergerArray<T>(T[]? first, T[]? second) =>
        first == null ? second : second == null ? first : [.. first, .. second];

    /// <summary>A line for each item.</summary>
    public static string ListToString<T>(List<T>? list) => string.Concat((list ?? []).Select(item => item + "\r\n"));

    /// <summary>The member of that name or number; the zero value where there is none.</summary>
    public static T Translate<T>(string? key) where T : struct, Enum
    {
        if (string.IsNullOrEmpty(key)) Log("key is null or empty!");
        else if (char.IsAsciiDigit(key[0])) return (T)Enum.ToObject(typeof(T), StringUtils.StringToInt(key));
        else if (Enum.GetNames<T>().FirstOrDefault(name => name.Equals(key, StringComparison.OrdinalIgnoreCase)) is { } member)
            return Enum.Parse<T>(member);
        return default;
    }

    public static bool IsEmailValid(string? text) => text != null && Email().IsMatch(text);

    [GeneratedRegex(@"^[\w.-]+@(\[([0-9]{1,3}\.){3}|([\w-]+\.)+)([a-zA-Z]{2,4}|[0-9]{1,3})\]?\z")]
    private static partial Regex Email();
}

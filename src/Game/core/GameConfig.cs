using System.Globalization;
using System.Reflection;

namespace ClientCore;

/// <summary>
/// Every setting of a run, from three files of key=value lines. A setting that no file names keeps its default.
/// </summary>
public sealed partial class GameConfig : TSingleton<GameConfig>
{
    public const char FILE_SHIELDING_LINE_KEYWORD_CHAR = '#';
    public const char SPLIT_CHAR = '=';

    private GameConfig() { }

    public static string GameConfigFile => PathUtils.CombinePath(PathUtils.GameConfigWWWPath, "Game.conf");
    public static string ChannelConfigFile => PathUtils.CombinePath(PathUtils.GameConfigWWWPath, "Channel");
    public static string HotConfigFile => PathUtils.CombinePath(PathUtils.GameConfigWWWPath, "HotConfig");

    /// <summary>Applies the channel's file and the main configuration; both must be there.</summary>
    public void ReInit()
    {
        var map = new Dictionary<string, Line>();
        if (_Load(map, ChannelConfigFile, false) && _Load(map, GameConfigFile, true)) Apply(map, hot: false);
    }

    /// <summary>Applies the downloaded hot configuration once, or else the one that came with the game.</summary>
    public void LoadHotConfig()
    {
        var map = new Dictionary<string, Line>();
        string downloaded = PathUtils.HotConfigFile;
        if (File.Exists(downloaded))
        {
            _Load(map, downloaded, false);
            FileUtils.FileDelete(downloaded);
        }
        else
            _Load(map, HotConfigFile, false);
        Apply(map, hot: true);
    }

    /// <summary>Reads all settings again. One that no file names any more has its default back.</summary>
    public static void ReadAnew()
    {
        Drop();
        Singleton.ReInit();
        Singleton.LoadHotConfig();
    }

    /// <summary>
    /// Adds the lines of a file to those already read; the first line of a key counts. False when it cannot be read.
    /// </summary>
    public bool _Load(Dictionary<string, Line> map, string pathConfig, bool bDecrypt)
    {
        var file = FileUtils.ReadFileByBytes(pathConfig);
        if (file != null && bDecrypt) file = EncryptUtil.Open(file);
        if (file == null) return false;
        using var reader = new StreamReader(file);
        for (int number = 1; reader.ReadLine() is { } text; number++)
        {
            StringUtils.EraseSpaceOfString(ref text);
            if (text.StartsWith(FILE_SHIELDING_LINE_KEYWORD_CHAR)
                || text.IndexOf(SPLIT_CHAR) is not (>= 0 and var split)) continue;
            map.TryAdd(text[..split].TrimEnd(), new(text[(split + 1)..].TrimStart(), pathConfig, number));
        }
        return true;
    }

    /// <summary>What is wrong with a line of a file; null when nothing is.</summary>
    public static string? Fault(Dictionary<string, Line> map, string key, bool hot)
    {
        if (!Keys(hot).TryGetValue(key, out var field)) return $"there is no setting {key}";
        string value = map[key].Value;
        var day = field.GetCustomAttribute<DayAttribute>();
        if (Parse(value, field.FieldType) == null || day?.Exists(value) == false) return $"{key} cannot be \"{value}\"";
        bool isEarly = day?.NotBefore is { } first && map.TryGetValue(first, out var begin)
            && string.CompareOrdinal(value, begin.Value) < 0;
        return isEarly ? $"{key} comes before {day!.NotBefore}" : null;
    }

    private void Apply(Dictionary<string, Line> map, bool hot)
    {
        foreach (var (key, field) in Keys(hot))
        {
            if (!map.TryGetValue(key, out var line)) continue;
            if (Parse(line.Value, field.FieldType) is { } value) field.SetValue(this, value);
            else ToolsFunctions.LogError(
                $"{line.File}:{line.Number}: {key} cannot be \"{line.Value}\" and stays {field.GetValue(this)}");
        }
    }

    private static Dictionary<string, FieldInfo> Keys(bool hot) => typeof(GameConfig)
        .GetFields(BindingFlags.Instance | BindingFlags.Public)
        .Where(field => field.IsDefined(typeof(HotAttribute)) == hot)
        .ToDictionary(field => field.GetCustomAttribute<KeyAttribute>()?.Name ?? field.Name);

    private static object? Parse(string text, Type type)
    {
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return text == "" ? false : bool.TryParse(text, out bool flag) ? flag : null;
        if (type == typeof(int)) return text == "" ? -1 : int.TryParse(text, out int number) ? number : null;
        return text == "" ? -1L : long.TryParse(text, out long large) ? large : null;
    }

    /// <summary>A value as it was read, and where it stands.</summary>
    public readonly record struct Line(string Value, string File, int Number);

    /// <summary>The key in the files, where it is not the field's name.</summary>
    private sealed class KeyAttribute(string name) : Attribute
    {
        public string Name => name;
    }

    /// <summary>Marks what the hot configuration sets.</summary>
    private sealed class HotAttribute : Attribute;

    /// <summary>Marks a day, written as yyyymmdd.</summary>
    private sealed class DayAttribute : Attribute
    {
        /// <summary>It is written as mmdd.</summary>
        public bool EveryYear { get; init; }

        /// <summary>The day with which its time begins.</summary>
        public string? NotBefore { get; init; }

        // The 29th of February is no day of every year.
        public bool Exists(string text) =>
            DateTime.TryParseExact(EveryYear ? $"2001{text}" : text, "yyyyMMdd", CultureInfo.InvariantCulture, default, out _);
    }
}

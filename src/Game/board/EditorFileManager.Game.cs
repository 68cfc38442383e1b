using System.Text.Json;
using System.Text.Json.Serialization;

namespace ClientCore;

// The game's way to its levels.
public sealed partial class EditorFileManager
{
    /// <summary>The level of that name, or none when its file is missing or breaks a rule.</summary>
    /// <remarks>"-1" is the editor's test level.</remarks>
    public static EditorModelLevel? getLevelByName(string levelname)
    {
        string file = levelname == "-1" ? "level_temp" : levelname;
        string text = FileUtils.ReadAllText(PathUtils.CombinePath(PathUtils.LevelsWWWPath, file + ".txt"), true);
        if (text == "")
        {
            ToolsFunctions.Log("Read level null:" + file);
            return null;
        }

        var level = getLevelByStr(text);
        if (level == null || LevelRules.Check(level) is not { } fault) return level;
        ToolsFunctions.LogError($"Level {file}: {fault}");
        return null;
    }

    /// <summary>The level that the JSON text describes, or none when it is no level.</summary>
    public static EditorModelLevel? getLevelByStr(string jsonStr)
    {
        if (jsonStr == "") return null;
        try { return JsonSerializer.Deserialize(jsonStr, LevelJson.Default.EditorModelLevel); }
        catch (JsonException e)
        {
            ToolsFunctions.LogError("Level text: " + e.Message);
            return null;
        }
    }
}

/// <summary>Level text without reflection, so that the first level opens as fast as the others.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(EditorModelLevel))]
public partial class LevelJson : JsonSerializerContext;

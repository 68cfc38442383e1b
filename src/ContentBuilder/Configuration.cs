/*
 * Copies the config and settings sources into the output and reports mistakes in them on the way.
 * Config files are stored under their bare name, settings files keep their subfolders. Faults go
 * to the workshop with file and line and do not stop a file from being written. Check relies on
 * the game's own loader, so what passes here is judged by the same code that reads it later.
 */
using ClientCore;
using Host;

namespace ContentBuilder;

/// <summary>Settings, the list of refused names, and the pages of text that the settings window shows.</summary>
public sealed class Configuration : IKind
{
    public string Name => "configuration";

    public void Build(Workshop workshop)
    {
        foreach (string file in workshop.Files("config", "*"))
        {
            string name = Path.GetFileName(file);
            // Shield.conf is left out of the check for settings, and HotConfig alone is judged
            // with hot set.
            if (name != "Shield.conf") Check(workshop, file, hot: name == "HotConfig");
            byte[] text = File.ReadAllBytes(file);
            // Names ending in .conf are encrypted; other files go out byte for byte.
            workshop.Write($"Config/{name}", name.EndsWith(".conf") ? EncryptUtil.DesEncrypt(text)!.ToArray() : text);
        }
        foreach (string file in workshop.Files("settings", "*"))
        {
            workshop.Write($"SettingFile/{Path.GetRelativePath(Path.Combine(workshop.Source, "settings"), file)}",
                File.ReadAllBytes(file));
            CheckPictures(workshop, file);
        }
    }

    // Nobody sees the letter of a month before it comes.
    private static void CheckPictures(Workshop workshop, string file)
    {
        // Index counts from 0 and faults count lines from 1.
        foreach (var (i, line) in File.ReadLines(file).Index())
            foreach (string picture in UIAffichePanel.PicturesOf(line))
                if (!Template.Exists(RPrefab.kPreFabTexturePath + picture))
                    workshop.Fault(file, i + 1, $"there is no picture {picture}");
    }

    private static void Check(Workshop workshop, string file, bool hot)
    {
        Dictionary<string, GameConfig.Line> lines = [];
        GameConfig.Singleton._Load(lines, file, false);
        foreach (var (key, line) in lines)
            if (GameConfig.Fault(lines, key, hot) is { } fault) workshop.Fault(file, line.Number, fault);

        // What the game passes over without a word.
        foreach (var (i, text) in File.ReadLines(file).Index())
        {
            if (text.Trim() is "" or [GameConfig.FILE_SHIELDING_LINE_KEYWORD_CHAR, ..]
                || lines.Values.Any(line => line.Number == i + 1)) continue;
            workshop.Fault(file, i + 1, text.Contains(GameConfig.SPLIT_CHAR)
                ? "this setting already stands above, and only that line counts"
                : "a setting is written key=value");
        }
    }
}

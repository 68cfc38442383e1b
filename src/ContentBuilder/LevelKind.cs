using System.Text.Json;
using ClientCore;

namespace ContentBuilder;

/// <summary>Levels: checked, then enciphered as the game reads them.</summary>
public sealed class LevelKind : IKind
{
    public string Name => "levels";

    public void Build(Workshop workshop)
    {
        foreach (string file in workshop.Files("levels", "*.json"))
        {
            try
            {
                var level = LevelText.Read(File.ReadAllText(file));
                foreach (string fault in LevelRules.Faults(level)) workshop.Fault(file, 1, fault);
                if (LevelRules.CheckLooks(level) is { } looks) workshop.Fault(file, 1, looks);
                byte[] text = JsonSerializer.SerializeToUtf8Bytes(level, LevelJson.Default.EditorModelLevel);
                workshop.Write($"Levels/{Path.GetFileNameWithoutExtension(file)}.txt", EncryptUtil.DesEncrypt(text)!.ToArray());
            }
            catch (JsonException e) { workshop.Fault(file, (int)(e.LineNumber ?? 0) + 1, e.Message); }
        }
    }
}

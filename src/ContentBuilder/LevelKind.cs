using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using ClientCore;

namespace ContentBuilder;

/// <summary>Levels: checked, then enciphered as the game reads them.</summary>
public sealed class LevelKind : IKind
{
    private static readonly JsonSerializerOptions Strict = new(LevelJson.Default.Options)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        TypeInfoResolver = LevelJson.Default,
    };

    public string Name => "levels";

    public void Build(Workshop workshop)
    {
        foreach (string file in workshop.Files("levels", "*.json"))
        {
            string text = File.ReadAllText(file);
            try
            {
                var level = JsonSerializer.Deserialize<EditorModelLevel>(text, Strict)!;
                foreach (string fault in LevelRules.Faults(level)) workshop.Fault(file, 1, fault);
                workshop.Write($"Levels/{Path.GetFileNameWithoutExtension(file)}.txt", EncryptUtil.DesEncrypt(Encoding.UTF8.GetBytes(text))!.ToArray());
            }
            catch (JsonException e) { workshop.Fault(file, (int)(e.LineNumber ?? 0) + 1, e.Message); }
        }
    }
}

using System.Text.Json;
using System.Text.Json.Serialization;
using ClientCore;

namespace ContentBuilder;

/// <summary>Levels: checked, then enciphered as the game reads them.</summary>
public sealed class LevelKind : IKind
{
    private const int Tap = 3;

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
            try
            {
                var level = JsonSerializer.Deserialize<EditorModelLevel>(File.ReadAllText(file), Strict)!;
                foreach (var layer in level.piece) FillUp(layer, level);
                foreach (string fault in LevelRules.Faults(level)) workshop.Fault(file, 1, fault);
                if (level.portType.Exists(port => port.type == Tap) && level.grid[..level.column].Contains('1'))
                    workshop.Fault(file, 1, "a board with a tap stands lower: its lowest row has to stay empty");
                byte[] text = JsonSerializer.SerializeToUtf8Bytes(level, LevelJson.Default.EditorModelLevel);
                workshop.Write($"Levels/{Path.GetFileNameWithoutExtension(file)}.txt", EncryptUtil.DesEncrypt(text)!.ToArray());
            }
            catch (JsonException e) { workshop.Fault(file, (int)(e.LineNumber ?? 0) + 1, e.Message); }
        }
    }

    // A layer in which nothing lies needs no rows in its file.
    private static void FillUp(EditorModelPieceLayer layer, EditorModelLevel level)
    {
        if (layer.row.Count > 0) return;
        for (int y = 0; y < level.row; y++) layer.row.Add(new() { col = [.. new int[level.column]] });
    }
}

using System.Text.Json;
using ClientCore;

namespace ContentBuilder;

/// <summary>
/// Levels: checked, then enciphered as the game reads them. One that is not finished stays out of the game, unless it stands on
/// a road: then players would miss it.
/// </summary>
public sealed class LevelKind(Tables.TableKind tables) : IKind
{
    public string Name => "levels";

    public void Build(Workshop workshop)
    {
        // The rules of levels look into these.
        foreach (ITable table in (ITable[])[TableDB.Singleton.ObstacleTable, TableDB.Singleton.PetTable])
            if (tables.Tables.TryGetValue(table.Name, out var source)) table.Load(source.File);
        foreach (string file in workshop.Files("levels", "*.json"))
        {
            string text = File.ReadAllText(file);
            try
            {
                if (Check(workshop, file, text, LevelText.Read(text)) is not { } level) continue;
                byte[] plain = JsonSerializer.SerializeToUtf8Bytes(level, LevelJson.Default.EditorModelLevel);
                workshop.Write($"Levels/{Path.GetFileNameWithoutExtension(file)}.txt", EncryptUtil.DesEncrypt(plain)!.ToArray());
            }
            catch (JsonException e) { workshop.Fault(file, (int)(e.LineNumber ?? 0) + 1, e.Message); }
        }
    }

    /// <returns>The level, if it is one for players.</returns>
    private EditorModelLevel? Check(Workshop workshop, string file, string text, EditorModelLevel level)
    {
        LevelFault[] wrong = [.. LevelRules.Numbers(level)], missing = [.. LevelRules.Unfinished(level)];
        bool isOnRoad = int.TryParse(Path.GetFileNameWithoutExtension(file), out int number) && IsOnRoad(number);
        foreach (var fault in isOnRoad ? [.. wrong, .. missing] : wrong)
            workshop.Fault(file, LevelText.LineOf(text, fault), fault.ToString());
        if (wrong.Length + missing.Length == 0) return level;
        if (wrong.Length == 0 && !isOnRoad)
            workshop.Note(file, LevelText.LineOf(text, missing[0]), $"not finished, so not in the game. {missing[0]}");
        return null;
    }

    private bool IsOnRoad(int level) =>
        new[] { TableDB.Singleton.LevelBtnTable.Name, TableDB.Singleton.BattleBtnTable.Name }
            .Any(road => tables.Tables.TryGetValue(road, out var table) && table.Has(level));
}

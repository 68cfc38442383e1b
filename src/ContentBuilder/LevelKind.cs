using System.Text.Json;
using ClientCore;
using vorlat.messages;

namespace ContentBuilder;

/// <summary>
/// Levels: checked, then enciphered as the game reads them. One that is not finished stays out of the game, unless it stands on
/// a road or belongs to a race: then players would miss it.
/// </summary>
public sealed class LevelKind(Tables.TableKind tables) : IKind
{
    // Those that the folder has, and those to which the races of players lead.
    private readonly HashSet<int> _there = [], _awaited = [];

    private readonly record struct Source(string File, string Text, EditorModelLevel Level);

    public string Name => "levels";

    public void Build(Workshop workshop)
    {
        // The rules of levels look into these.
        foreach (ITable table in (ITable[])[TableDB.Singleton.ObstacleTable, TableDB.Singleton.PieceTable,
            TableDB.Singleton.PetTable, TableDB.Singleton.LevelBtnTable])
            if (tables.Tables.TryGetValue(table.Name, out var source)) table.Load(source.File);
        List<Source> levels = Read(workshop);
        FollowRaces(levels);
        foreach (var (file, text, level) in levels)
        {
            if (!IsForPlayers(workshop, file, text, level)) continue;
            byte[] plain = JsonSerializer.SerializeToUtf8Bytes(level, LevelJson.Default.EditorModelLevel);
            workshop.Write($"Levels/{Path.GetFileNameWithoutExtension(file)}.txt", EncryptUtil.DesEncrypt(plain)!.ToArray());
        }
    }

    private List<Source> Read(Workshop workshop)
    {
        List<Source> levels = [];
        _there.Clear();
        foreach (string file in workshop.Files("levels", "*.json"))
        {
            string text = File.ReadAllText(file);
            _there.Add(NumberOf(file));
            try { levels.Add(new(file, text, LevelText.Read(text))); }
            catch (JsonException e) { workshop.Fault(file, (int)(e.LineNumber ?? 0) + 1, e.Message); }
        }
        return levels;
    }

    // A race that nobody can enter yet may still be a draft.
    private void FollowRaces(List<Source> levels)
    {
        _awaited.Clear();
        int[] next = [.. Enum.GetValues<E_WEEKGAME_TYPE>().SelectMany(GridManager.getWeeklyLevels)];
        while (!_awaited.IsSupersetOf(next))
        {
            _awaited.UnionWith(next);
            next = [.. levels.Where(item => IsOnRoad(NumberOf(item.File))).SelectMany(item => LevelRules.NextMaps(item.Level))];
        }
    }

    private bool IsForPlayers(Workshop workshop, string file, string text, EditorModelLevel level)
    {
        int number = NumberOf(file);
        LevelFault[] wrong = [.. LevelRules.Numbers(level)],
            missing = [.. LevelRules.Unfinished(level), .. LevelRules.Misnumbered(level, number, _there.Contains)];
        bool isOnRoad = IsOnRoad(number);
        foreach (var fault in isOnRoad ? [.. wrong, .. missing] : wrong)
            workshop.Fault(file, LevelText.LineOf(text, fault), fault.ToString());
        if (wrong.Length == 0 && missing.Length > 0 && !isOnRoad)
            workshop.Note(file, LevelText.LineOf(text, missing[0]), $"not finished, so not in the game. {missing[0]}");
        return wrong.Length + missing.Length == 0;
    }

    // 0 stands for a name that is no number.
    private static int NumberOf(string file) =>
        int.TryParse(Path.GetFileNameWithoutExtension(file), out int number) ? number : 0;

    private bool IsOnRoad(int level) =>
        _awaited.Contains(level) || new[] { TableDB.Singleton.LevelBtnTable.Name, TableDB.Singleton.BattleBtnTable.Name }
            .Any(road => tables.Tables.TryGetValue(road, out var table) && table.Has(level));
}

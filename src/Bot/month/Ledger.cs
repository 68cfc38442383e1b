using System.Text;
using System.Text.Json;

namespace Bot;

/// <summary>
/// The player's own book: what he is about to do, and everything that he owns whenever that changes. Each line is written
/// before the game stores the same, so a killed game can only have stored what stands here.
/// </summary>
public sealed class Ledger : IDisposable
{
    private static readonly string[] Texts =
    [
        GameRecord.kUserSettingKey, GameRecord.kItemSettingKey, GameRecord.kLevelSettingKey, GameRecord.kTaskSettingKey,
        GameRecord.kPetSettingKey, GameRecord.kWeekSettingKey, "receipts",
    ];

    private static readonly string[] Numbers = [GameRecord.kObtainedKey, GameRecord.kObtainedChestKey];

    private readonly Store _store;
    private readonly FileStream _file;
    private readonly Dictionary<string, string> _owned = [];
    private readonly Action<string> _tell;
    private string _deed = "";

    /// <summary>Begins a new book about a store.</summary>
    /// <param name="tell">Hears of every line as soon as it stands there.</param>
    public Ledger(string file, Store store, Action<string> tell)
    {
        _file = new(file, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        (_store, _tell) = (store, tell);
        _store.Saving += WriteChange;
        Plan("the start");
    }

    /// <summary>He is about to do something. All that he did before is on the disk by now: nobody is as quick as that.</summary>
    public void Plan(string deed)
    {
        _store.Finish();
        Write(_deed = deed);
        _tell($"before {deed}");
    }

    public void Dispose()
    {
        _store.Saving -= WriteChange;
        _file.Dispose();
    }

    /// <summary>What a store holds, by its keys.</summary>
    public static Dictionary<string, string> Owned(Store store) => Texts.Select(key => (key, store.GetString(key)))
        .Concat(Numbers.Select(key => (key, store.GetInt(key).ToString()))).ToDictionary();

    /// <summary>
    /// What was written last: the deed, the moment, and all that he owned since then, one change after another.
    /// </summary>
    public static (string Deed, DateTime End, List<Dictionary<string, string>> Owned) Read(string file)
    {
        (string deed, DateTime end) = ("", default);
        List<Dictionary<string, string>> owned = [[]];
        // The last line may have been cut off with the game.
        foreach (string line in File.ReadAllText(file).Split('\n')[..^1])
        {
            Line read = JsonSerializer.Deserialize<Line>(line)!;
            Dictionary<string, string> now = new(owned[^1]);
            foreach ((string key, string value) in read.Changes) now[key] = value;
            if (read.Deed != null) (deed, owned) = (read.Deed, []);
            owned.Add(now);
            end = read.Time;
        }
        return (deed, end, owned);
    }

    private void WriteChange()
    {
        if (Write(null)) _tell($"after {_deed}");
    }

    private bool Write(string? deed)
    {
        Dictionary<string, string> changes = Owned(_store)
            .Where(thing => _owned.GetValueOrDefault(thing.Key) != thing.Value).ToDictionary();
        if (deed == null && changes.Count == 0) return false;
        foreach ((string key, string value) in changes) _owned[key] = value;
        _file.Write(Encoding.UTF8.GetBytes(JsonSerializer.Serialize(new Line(deed, Clock.UtcNow, changes)) + "\n"));
        return true;
    }

    private sealed record Line(string? Deed, DateTime Time, Dictionary<string, string> Changes);
}

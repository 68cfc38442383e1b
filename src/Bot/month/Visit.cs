using Microsoft.Data.Sqlite;

namespace Bot;

/// <summary>
/// One visit in a process of its own, which may be killed at any moment. The next process looks whether everything is there,
/// and goes on. Its lines begin with a word for who listens: "before" and "after" a deed, "found" after a kill, "fault".
/// </summary>
public sealed class Visit : IDisposable
{
    private readonly string _folder, _book;
    private readonly Grove _grove;

    private Visit(string folder, int seed)
    {
        _folder = folder;
        _book = Path.Combine(folder, "ledger");
        _grove = new(folder, seed, (message, trace) => Tell($"fault {Clock.UtcNow:d MMMM HH:mm:ss} {message} {trace}"));
    }

    public static void Run(string folder, int seed, DateTime start)
    {
        using var visit = new Visit(folder, seed);
        visit.Live(seed, start, start.AddMinutes(30));
    }

    public void Dispose() => _grove.Dispose();

    private void Live(int seed, DateTime start, DateTime end)
    {
        if (File.Exists(_book)) start = Compare();
        Dictionary<string, string> stored = Ledger.Owned(Store.Player);
        Clock.Date = start;
        using (var ledger = new Ledger(_book, Store.Player, Tell))
        {
            _grove.Open(start);
            // What lies on the disk can also be read.
            if (stored[GameRecord.kUserSettingKey] != "") Compare(stored, Ledger.Owned(Store.Player), "the start has changed");
            AskNeighbours();
            var player = new Regular(seed) { Before = ledger.Plan };
            player.Begin(end);
            try { player.Play(); }
            catch (StuckException stuck) { Tell($"fault {stuck.Message}"); }
            ledger.Plan("the end");
            _grove.Close();
        }
        File.Delete(_book);
    }

    // The game was killed: it has stored what he owned before his last deed, or after it.
    private DateTime Compare()
    {
        var (deed, end, owned) = Ledger.Read(_book);
        Dictionary<string, string> found = Ledger.Owned(Store.Player);
        int place = owned.FindIndex(then => found.All(thing => then[thing.Key] == thing.Value));
        if (place < 0) Compare(owned[^1], found, $"after \"{deed}\" the disk holds");
        else
        {
            string then = place == 0 ? "before"
                : place == owned.Count - 1 ? "after it"
                : $"after change {place} of {owned.Count - 1}";
            Tell($"found {end:d MMMM HH:mm:ss}, {deed}: all as {then}");
        }
        return end.AddSeconds(5);
    }

    private static void Compare(Dictionary<string, string> before, Dictionary<string, string> now, string what)
    {
        foreach ((string key, string text) in now)
        {
            string old = before[key];
            if (old == text) continue;
            int from = Math.Max(0, old.Zip(text).TakeWhile(pair => pair.First == pair.Second).Count() - 40);
            Tell($"fault {what} {key} {Part(text)} instead of {Part(old)}");

            string Part(string whole) => whole[from..Math.Min(whole.Length, from + 120)];
        }
    }

    // What the neighbours have ticked off must have reached him: letters with presents, and what his races have brought.
    private void AskNeighbours()
    {
        using var book =
            new SqliteConnection($"Data Source={Path.Combine(_folder, "neighbours.db")};Mode=ReadOnly;Pooling=False");
        book.Open();
        foreach (object[] letter in Read(book,
            $"select id, time from mail where gone = 1 and (award > 0 or type = {(int)vorlat.messages.E_MAIL_TYPE.ENERGY_SEND})"))
            if (!Receipts.IsSigned($"letter {letter[0]} {letter[1]}")) Tell($"fault the present in letter {letter[0]} is lost");
        foreach (object[] race in Read(book, $"select count from week where week = {GameRecord.Weeks.Week}"))
            if ((long)race[0] > GameRecord.Weeks.weekMatchCollectNum)
                Tell($"fault the neighbours count {race[0]} for his races, he {GameRecord.Weeks.weekMatchCollectNum}");
        if (Read(book, "pragma integrity_check") is not [["ok"]]) Tell("fault the book of the neighbours is damaged");
    }

    private static List<object[]> Read(SqliteConnection book, string question)
    {
        using SqliteCommand command = book.CreateCommand();
        command.CommandText = question;
        using SqliteDataReader rows = command.ExecuteReader();
        List<object[]> found = [];
        while (rows.Read())
        {
            found.Add(new object[rows.FieldCount]);
            rows.GetValues(found[^1]);
        }
        return found;
    }

    private static void Tell(string line) => Console.WriteLine(line.ReplaceLineEndings(" "));
}

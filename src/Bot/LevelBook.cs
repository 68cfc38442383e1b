using System.Security.Cryptography;

namespace Bot;

/// <summary>
/// The table beside the levels: what each is called, how many of 100 tries a careful bot should win, and how it went
/// when the level was played last.
/// </summary>
public sealed class LevelBook
{
    private const string Head = "level\tname\twanted\tcareful\thasty\tblind\tsteps left\tmissing\thash";

    private readonly string folder;
    private readonly SortedDictionary<int, string[]> rows = [];

    public LevelBook(string folder)
    {
        this.folder = folder;
        foreach (string line in File.ReadLines(FileName).Skip(1))
            if (line.Split('\t') is var cells) rows[int.Parse(cells[0])] = cells;
    }

    private string FileName => Path.Combine(folder, "book.tab");

    public IEnumerable<int> Levels => rows.Keys;

    public int Wanted(int level) => int.Parse(rows[level][2]);

    public int Careful(int level) => int.Parse(rows[level][3]);

    /// <summary>Is the level still as it was when it was played?</summary>
    public bool IsKnown(int level) => rows[level][^1] == Hash(level);

    public void Enter(int level, Balance result)
    {
        rows[level] = [.. rows[level][..3], .. result.Wins.Select(wins => $"{wins}"), $"{result.StepsLeft}", $"{result.Missing}", Hash(level)];
        File.WriteAllLines(FileName, [Head, .. rows.Values.Select(cells => string.Join('\t', cells))]);
    }

    private string Hash(int level) => Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(Path.Combine(folder, $"{level}.json"))))[..12];
}

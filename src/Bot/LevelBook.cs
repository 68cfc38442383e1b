using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Bot;

/// <summary>
/// The table beside the levels: what each is called, how many of 100 tries a careful bot should win, and how it went
/// when the level was played last.
/// </summary>
public sealed partial class LevelBook
{
    private const string Head = "level\tname\twanted\tcareful\thasty\tblind\tsteps left\tmissing\tshuffled\tdead\thash";

    private readonly string _folder;
    private readonly SortedDictionary<int, string[]> _rows = [];

    public LevelBook(string folder)
    {
        _folder = folder;
        Read();
    }

    private string FileName => Path.Combine(_folder, "book.tab");

    public IEnumerable<int> Levels => _rows.Keys;

    public int Wanted(int level) => int.Parse(_rows[level][2]);

    public int Careful(int level) => int.Parse(_rows[level][3]);

    public int Blind(int level) => int.Parse(_rows[level][5]);

    /// <summary>How many of 100 tries met a board without a move.</summary>
    public int Shuffled(int level) => int.Parse(_rows[level][8]);

    /// <summary>How many tries no shuffle could help.</summary>
    public int Dead(int level) => int.Parse(_rows[level][9]);

    /// <summary>Is the level still as it was when it was played?</summary>
    public bool IsKnown(int level) => _rows[level][^1] == Hash(level);

    /// <summary>Several bots may enter their results at the same time.</summary>
    /// <param name="version">The <see cref="Hash"/> of what was played.</param>
    public void Enter(int level, Balance result, string version)
    {
        using var turn = new Mutex(false, "pipgrove-book");
        turn.WaitOne();
        Read();
        _rows[level] =
            [.. _rows[level][..3], .. result.Wins.Select(wins => $"{wins}"), $"{result.StepsLeft}",
                $"{result.Missing}", $"{result.Shuffled}", $"{result.Dead}", version];
        File.WriteAllLines($"{FileName}.new", [Head, .. _rows.Values.Select(cells => string.Join('\t', cells))]);
        File.Move($"{FileName}.new", FileName, true);
        turn.ReleaseMutex();
    }

    private void Read()
    {
        foreach (var (i, line) in File.ReadLines(FileName).Index().Skip(1).Where(line => line.Item.Trim() != ""))
            if (line.Split('\t') is [var number, _, var wanted, ..] cells && int.TryParse(number, out int level)
                && int.TryParse(wanted, out _)) _rows[level] = cells;
            else throw new FormatException($"{FileName}:{i + 1}: a level begins with number, name and wanted wins");
    }

    /// <summary>
    /// Writes the star scores into the file of a level: two thirds of the won tries earn the second star, one third the
    /// third. In the very first levels nearly all earn all three, even those who move without an aim; from there to the
    /// eleventh it becomes harder by the same step each time. Where nobody wins, the scores stay.
    /// </summary>
    public void SetStars(int level, Balance result)
    {
        const int easy = 3, rising = 10;
        Temper[] players = level switch
        {
            <= easy => [Temper.Blind],
            <= rising => [Temper.Blind, Temper.Hasty],
            _ => [Temper.Careful],
        };
        int step = level - easy;
        var (second, third) = level switch
        {
            <= easy => (0.1, 0.2),
            <= rising => (0.05 + 0.06 * step, 0.1 + 0.085 * step),
            _ => (0.33, 0.67),
        };
        if (players.All(player => result.Wins[(int)player] == 0)) return;
        int[] stars = Choose();
        if (level <= rising)
        {
            // Who moves without an aim scores now this, now that. And whoever wins with less than the first star's score is
            // given it: his result depends on the stars until both agree.
            for (int[] before = []; !stars.SequenceEqual(before); stars = Choose())
                result.Replay(players, 800, before = stars);
        }
        string text = File.ReadAllText(LevelFile(level));
        File.WriteAllText(LevelFile(level), Stars().Replace(text, $"\"star\": [{string.Join(", ", stars)}, 0]"));

        int[] Choose()
        {
            // On the line of the score a star needs room beside the next one.
            double best = result.Score(players, third), good = Math.Min(result.Score(players, second), best * 0.9);
            return [Round(good * 0.4), Round(good), Round(best)];
        }
    }

    private static int Round(double score) => Math.Max(1, (int)(score / 1000)) * 1000;

    [GeneratedRegex("\"star\"\\s*:\\s*\\[[^]]*\\]")]
    private static partial Regex Stars();

    private string LevelFile(int level) => Path.Combine(_folder, $"{level}.json");

    /// <summary>Names the state of a level. Star scores are set from the results: they change without a new run.</summary>
    public string Hash(int level)
    {
        var lines = Stars().Replace(File.ReadAllText(LevelFile(level)), "").Split('\n')
            .Select(line => line.TrimEnd('\r')).Where(line => line.Trim() is not ("" or ","));
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', lines))))[..12];
    }
}

namespace Bot;

/// <summary>Plays levels, duels and races again and again, and prints a line for each: how often they were won.</summary>
public static class Results
{
    /// <summary>
    /// Shares these levels, or all that have changed, among several processes; false when one can't be played.
    /// </summary>
    public static bool PlayLevels(string[] numbers)
    {
        LevelBook book;
        try { book = OpenBook(); }
        catch (FormatException fault)
        {
            Console.WriteLine(fault.Message);
            return false;
        }
        int[] levels = numbers.Length > 0
            ? [.. numbers.Select(int.Parse)]
            : [.. book.Levels.Where(level => IsMissing(level) || !book.IsKnown(level))];
        if (levels.Length == 0)
        {
            Console.WriteLine("No level has changed. ./levels 5 7 plays these two again.");
            return true;
        }
        if (levels.Except(book.Levels).ToArray() is { Length: > 0 } unknown)
        {
            Console.WriteLine($"No row in content/levels/book.tab: {string.Join(", ", unknown)}");
            return false;
        }
        int[] missing = [.. levels.Where(IsMissing)];
        if (missing.Length > 0) Console.WriteLine($"Without a file, or not finished, so not played: {string.Join(", ", missing)}");
        if (missing.Length == levels.Length) return false;
        Console.WriteLine("level  wanted  careful hasty blind  steps left  missing  shuffled  dead");
        // As they are now, not as somebody may leave them while the others are played.
        string[][] jobs = [.. levels.Except(missing).Select(number => new[] { "level", $"{number}", book.Hash(number) })];
        Crew.Work(jobs, Console.WriteLine);
        return missing.Length == 0;

        // The build leaves out what is not finished.
        static bool IsMissing(int level) => new Level($"{level}").IsStandIn;
    }

    /// <summary>Plays a level in this process and enters the result into the book.</summary>
    /// <param name="version">As it was when somebody asked for it.</param>
    public static void PlayLevel(int number, string version)
    {
        var result = new Balance(new(number.ToString())).Play();
        var book = OpenBook();
        if (book.Hash(number) != version)
        {
            Console.WriteLine($"{number,5}  has changed meanwhile: ./levels plays it again");
            return;
        }
        book.SetStars(number, result);
        book.Enter(number, result, version);
        Console.WriteLine($"{number,5}  {book.Wanted(number),6}  {result.Wins[0],7} {result.Wins[1],5} {result.Wins[2],5}  "
            + $"{result.StepsLeft,10}  {result.Missing,6}%  {result.Shuffled,7}%  {result.Dead,4}");
    }

    /// <summary>Plays these duels, or all.</summary>
    public static void PlayDuels(string[] numbers)
    {
        var book = OpenBook();
        if (numbers.Length == 0) numbers = [.. TableDB.Singleton.BattleBtnTable.Rows.Select(duel => $"{duel.m_ID}")];
        foreach (string number in numbers)
        {
            var result = new Balance(new(number)).Play();
            book.SetStars(int.Parse(number), result);
            Console.WriteLine(
                $"{number}  {string.Join(' ', result.Wins.Select(wins => $"{wins,4}"))}  {result.StepsLeft,3} steps left");
        }
    }

    /// <summary>Plays the races of the week from these maps on, or all.</summary>
    public static void PlayWeeks(string[] numbers)
    {
        foreach (string number in numbers.Length > 0 ? numbers : Fuzz.Races)
            foreach (var temper in (Temper[])[Temper.Careful, Temper.Hasty])
            {
                var tries = Enumerable.Range(1, Balance.Tries).Select(seed => PlayRace(number, temper, seed)).ToList();
                Console.WriteLine($"{number}  {temper,-7}  {tries.Count(game => game.IsWon),3} reach the end, "
                    + $"{tries.Average(game => game.Score),4:0} points "
                    + $"({tries.Min(game => game.Score)} to {tries.Max(game => game.Score)}), "
                    + $"{tries.Average(game => game.Steps),3:0} steps");
            }
    }

    private static (bool IsWon, int Score, int Steps) PlayRace(string number, Temper temper, int seed)
    {
        var game = new Try(new(number), seed);
        if (!new Player(temper, seed).Play(game))
            throw new TimeoutException($"race {number} with seed {seed} never comes to rest");
        GridManager board = GridManager.Instance();
        return (game.IsWon, board.weeklyMatch.getScore(), board.targetManager.stepUsed);
    }

    private static LevelBook OpenBook() => new(Path.Combine("content", "levels"));
}

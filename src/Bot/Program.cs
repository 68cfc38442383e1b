/*
 * Picks a run by the words of the command line and turns its outcome into an exit code. The first
 * switch holds the commands that must return before Stage.Open; whatever it does not match falls
 * through to the second, which needs the stage open. Checking commands return 0 or 1, others
 * return 0 once they finish, and unknown words print the help and return 2. The local functions
 * below parse the numbers, fill in defaults and call the run.
 */
using System.Globalization;
using Bot;

// There is no default here: "visit" with too few words, for example, goes on to the second switch
// and ends at the help.
switch (args)
{
    // The whole game, not only its board.
    case ["fuzz", "month", .. var order]: return LiveOn(order) ? 0 : 1;
    case ["fuzz", "kills", .. var order]: return KillOn(order) ? 0 : 1;
    case ["fuzz", "players", .. var order]: return ShareOn(order) ? 0 : 1;
    case ["fuzz", "taps", .. var order]: return TapOn([.. order.Select(int.Parse)]) ? 0 : 1;
    // RoundtripKind keeps the kind of time that is written: a start ending in Z stays UTC instead
    // of becoming local time.
    case ["visit", var folder, var seed, var start]:
        Visit.Run(folder, int.Parse(seed), DateTime.Parse(start, null, DateTimeStyles.RoundtripKind));
        return 0;
}

Stage.Open();
switch (args)
{
    // All is true for an empty list, so "levels" alone matches as well. A word that is no number
    // leads to the help instead of an exception.
    case ["levels", .. var numbers] when numbers.All(IsNumber): return Results.PlayLevels(numbers) ? 0 : 1;
    case ["level", var number, var version]: Results.PlayLevel(int.Parse(number), version); return 0;
    case ["seeds", var first, var count]: Fuzz.Run(int.Parse(first), int.Parse(count)); return 0;
    case ["keep", var seed]: Console.WriteLine(Fuzz.Write(RandomLevel.Make(int.Parse(seed)))); return 0;
    case ["fuzz", "frames", .. var rest]: return SendFrames(rest.Length > 0 ? int.Parse(rest[0]) : 100000) ? 0 : 1;
    case ["fuzz", "packs", .. var rest]: return SendPacks(rest.Length > 0 ? int.Parse(rest[0]) : 10000) ? 0 : 1;
    // RunAll gives a number, and only 0 counts as success. Without the guard any other word after
    // "fuzz" would throw in int.Parse.
    case ["fuzz", var count] when IsNumber(count):
        return Fuzz.RunAll(Random.Shared.Next(1_000_000, 1_000_000_000), int.Parse(count)) == 0 ? 0 : 1;
    case ["duels", .. var numbers]: Results.PlayDuels(numbers); return 0;
    case ["weeks", .. var numbers]: Results.PlayWeeks(numbers); return 0;
    case ["speed"]: return TellSpeed() ? 0 : 1;
    default:
        Console.WriteLine("""
            dotnet src/Bot/bin/Release/net10.0/bot.dll, followed by one of these (./fuzz and ./levels say their first word themselves):
            fuzz N           play N random levels and print the seed of each that fails
            fuzz frames N    send N spoilt frames to the neighbours, and as many to the game
            fuzz packs N     install N spoilt packs: nothing may leave its folder
            fuzz month SEED  live through a month of half an hour a day; a number of days may follow, and the word
                             taps
            fuzz kills SEED  kill the whole game on thirty days and look whether all is there; another number may
                             follow, and a word of the deeds at which to kill
            fuzz players SEED  share the game between two players of one computer for a hundred visits; another number
                             may follow
            fuzz taps SEED   tap and drag without a plan through all windows; the number of deeds may follow, and on how
                             many days he plays before
            seeds FIRST N    play the random levels of these seeds again
            keep SEED        print the random level of a seed
            levels [N ...]   play these levels, or all that have changed, and enter the results into
                             content/levels/book.tab
            duels [N ...]    play these duels, or all, tell how many of 100 a careful, a hasty and a blind player
                             wins, and set the star scores
            weeks [N ...]    play the races of the week from these maps on, or from all first ones, and tell what
                             they bring
            speed            measure how much faster than a player it plays
            """);
        return 2;
}

// Takes a sign too, so "-3" is a number, but a value too large for an int is not.
static bool IsNumber(string word) => int.TryParse(word, out _);

// With order [7], place 0 gives 7 and place 1 gives the default.
static int Number(int[] order, int place, int otherwise) => place < order.Length ? order[place] : otherwise;

static int Seed(int[] order) => Number(order, 0, Random.Shared.Next(1_000_000));

static bool LiveOn(string[] order)
{
    // For "7 10 taps" this gives seed 7 and 10 days, with taps on. Numbers must stand before the
    // word, as what follows it is not read.
    int[] numbers = [.. order.TakeWhile(word => word != "taps").Select(int.Parse)];
    return Month.Run(Seed(numbers), Number(numbers, 1, 30), order.Contains("taps"));
}

static bool KillOn(string[] order)
{
    // The first two words must be numbers, so the deeds can be named only after both seed and
    // count.
    int[] numbers = [.. order.Take(2).Select(int.Parse)];
    return Kills.Run(Seed(numbers), Number(numbers, 1, 30), order.ElementAtOrDefault(2) ?? "");
}

static bool ShareOn(string[] order)
{
    // All words are parsed though only two are used, so a stray word throws.
    int[] numbers = [.. order.Select(int.Parse)];
    return Household.Run(Seed(numbers), Number(numbers, 1, 100));
}

// In order: the seed, the number of deeds and the days played before.
static bool TapOn(int[] order) => Taps.Run(Seed(order), Number(order, 1, 10_000), Number(order, 2, 6));

static bool SendFrames(int count)
{
    int seed = Random.Shared.Next(1_000_000);
    // Null means that no fault was found; it decides both the printed words and the exit code.
    string? fault = FrameFuzz.Run(seed, count);
    Console.WriteLine($"{count} frames in each direction, seed {seed}: {fault ?? "nobody stumbled"}");
    return fault == null;
}

static bool SendPacks(int count)
{
    int seed = Random.Shared.Next(1_000_000);
    // The seed and the count together settle which packs are drawn, so both are printed.
    string? fault = PackFuzz.Run(seed, count);
    Console.WriteLine($"{count} packs, seed {seed}: {fault ?? "nothing went astray"}");
    return fault == null;
}

// One line, as ./bench prints them.
static bool TellSpeed()
{
    const double seconds = 4, wanted = 200;
    // The book keeps its levels sorted and Select is lazy, so only the lowest one is loaded. The
    // path is relative: the command must be started in the folder that holds content.
    var level = new LevelBook(Path.Combine("content", "levels")).Levels.Select(number => new Level(number.ToString())).First();
    double cpu = 0, played = 0;
    // Goes on until 8 seconds of processor time are used, with a new seed for each try.
    for (int seed = 1; cpu < 2 * seconds; seed++)
    {
        TimeSpan start = Environment.CpuUsage.UserTime;
        var game = new Try(level, seed);
        new Player(Temper.Hasty, seed).Play(game);
        cpu += (Environment.CpuUsage.UserTime - start).TotalSeconds;

        // The first half only makes the code warm.
        if (cpu > seconds) played += game.Ticks / 60.0;
    }
    // The loop ends only at 8 seconds or more, so the divisor is at least 4. With 1000 played
    // seconds in 4 measured ones the speed is 250, which is enough.
    double speed = played / (cpu - seconds);
    string verdict = speed >= wanted ? "ok" : "short";
    Console.WriteLine($"{"a level without a window, times real time",-44} {speed,8:0}  at least {wanted,-5} {verdict}");
    return speed >= wanted;
}

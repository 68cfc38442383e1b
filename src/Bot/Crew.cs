using System.Collections.Concurrent;
using System.Diagnostics;

namespace Bot;

/// <summary>Shares work among several bots, since each process can hold only one board.</summary>
public static class Crew
{
    public const int Size = 8;

    /// <summary>
    /// Starts a bot with the arguments of each job, a few at a time, and hands over every line that they print.
    /// </summary>
    public static void Work(IEnumerable<string[]> jobs, Action<string> hear)
    {
        var oneByOne = Partitioner.Create(jobs, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(oneByOne, new() { MaxDegreeOfParallelism = Size }, job =>
        {
            string[] arguments = [typeof(Crew).Assembly.Location, .. job];
            using var process =
                Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;
            while (process.StandardOutput.ReadLine() is { } line) hear(line);
            process.WaitForExit();
            if (process.ExitCode != 0) throw new InvalidOperationException($"the bot itself has failed: {string.Join(' ', job)}");
        });
    }
}

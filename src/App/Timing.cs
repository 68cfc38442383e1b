using System.Diagnostics;
using System.Globalization;
using Host;

namespace App;

/// <summary>Tells the benchmark how a run began and what it costs: one line of numbers, after which the program ends.</summary>
internal sealed class Timing
{
    private readonly double _after;
    private double _first, _board, _busy, _since;

    private Timing(double after) => _after = after;

    public static void Watch(Loop loop, Options options)
    {
        var timing = new Timing(options.After);
        loop.Shown += timing.Look;
    }

    /// <summary>Seconds to the first picture and to that of the board, percent of a core while it waits, megabytes.</summary>
    public static double[] Read(string line) => [.. line.Trim().Split(' ').Select(word => double.Parse(word, CultureInfo.InvariantCulture))];

    private static double Age => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    private static double Busy => Process.GetCurrentProcess().TotalProcessorTime.TotalSeconds;

    private void Look()
    {
        if (_first == 0) _first = Age;
        if (_board == 0 && World.Find("board/pieces") is { Children.Count: > 0 }) _board = Age;

        // Start-up does not count: the cost is that of the last half.
        if (_since == 0 && Clock.RealTime > _after / 2) (_since, _busy) = (Age, Busy);
        if (Clock.RealTime < _after) return;
        double share = (Busy - _busy) / (Age - _since) * 100, memory = Process.GetCurrentProcess().WorkingSet64 / 1e6;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{_first:0.000} {_board:0.000} {share:0.0} {memory:0}"));
        Application.Quit();
    }
}

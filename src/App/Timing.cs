using System.Diagnostics;
using System.Globalization;
using ClientCore;
using Host;
using Task = System.Threading.Tasks.Task;

namespace App;

/// <summary>Tells the benchmark how a run began and what it costs: one line of numbers, after which the program ends.</summary>
internal sealed class Timing
{
    private const int Touches = 15;
    private const double HiddenFor = 4;

    private readonly double _after;
    private readonly bool _entersLevel;
    private readonly List<double> _answers = [];
    private double _first, _board, _busy, _since, _share;
    private bool _touching, _hidden;

    /// <summary>
    /// Seconds to the first picture and to that of the board, percent of a core at rest, megabytes, milliseconds from a
    /// touch to its picture, percent of a core while minimised. The last two are measured only after a rest of some seconds.
    /// </summary>
    public readonly record struct Figures(double First, double Board, double Rest, double Memory, double Answer, double Hidden);

    private Timing(Options options) => (_after, _entersLevel) = (options.After, options.Level is not null);

    public static void Watch(Loop loop, Options options)
    {
        var timing = new Timing(options);
        loop.Shown += timing.Look;
    }

    public static Figures Read(string output)
    {
        double[] all =
            [.. output.Trim().Split('\n')[^1].Split(' ').Select(word => double.Parse(word, CultureInfo.InvariantCulture))];
        return new(all[0], all[1], all[2], all[3], all[4], all[5]);
    }

    private static double Age => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    private static double Busy => Process.GetCurrentProcess().TotalProcessorTime.TotalSeconds;

    private void Look()
    {
        if (_first == 0) _first = Age;

        // What the map rests under is measured for itself.
        if (UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP) is { } map) map.IsShowHintBoard = false;
        if (_board == 0 && _entersLevel && World.Find("board/pieces") is { Children.Count: > 0 }) _board = Age;

        // Start-up does not count: the cost is that of the last half.
        if (_since == 0 && Clock.RealTime > _after / 2) (_since, _busy) = (Age, Busy);
        if (Clock.RealTime < _after) return;
        if (_share == 0) _share = ShareSince(_since, _busy);
        if (_after < 5) Tell(0);
        else if (_answers.Count < Touches) Touch(Display.Current!);
        else if (!_hidden) Hide(Display.Current!);
    }

    /// <summary>Moves the mouse at any moment between two updates, and waits for the picture that follows.</summary>
    private void Touch(Display display)
    {
        if (_touching && display.Answer is { } seconds)
        {
            _answers.Add(seconds * 1000);
            _touching = false;
        }
        if (_touching) return;
        _touching = true;
        display.Answer = null;
        Task.Delay(Random.Shared.Next(30, 80)).ContinueWith(_ => display.Nudge());
    }

    /// <summary>A hidden window runs no updates, so the end comes from outside.</summary>
    private void Hide(Display display)
    {
        _hidden = true;
        display.Hide();
        Task.Run(async () =>
        {
            await Task.Delay(TimeSpan.FromSeconds(1));
            double since = Age, busy = Busy;
            await Task.Delay(TimeSpan.FromSeconds(HiddenFor));
            Tell(ShareSince(since, busy));
        });
    }

    private static double ShareSince(double since, double busy) => (Busy - busy) / (Age - since) * 100;

    private void Tell(double hidden)
    {
        double memory = Process.GetCurrentProcess().WorkingSet64 / 1e6,
            answer = _answers.Order().ElementAtOrDefault(_answers.Count / 2);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{_first:0.000} {_board:0.000} {_share:0.0} {memory:0} {answer:0.0} {hidden:0.0}"));
        Application.Quit();
    }
}

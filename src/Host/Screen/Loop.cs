using System.Diagnostics;

namespace Host;

/// <summary>Runs the game in a window: events, the updates that are due, and a picture when anything in it has changed.</summary>
public sealed class Loop(Display display)
{
    /// <summary>How long the game may go on after its window was closed.</summary>
    private const double LongestEnd = 2;

    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private readonly Pace _pace = new();
    private readonly double _monitor = display.Rate;
    private bool _paused;
    private float _owed;

    /// <summary>How many updates run in place of one.</summary>
    public float Speed { get; set; } = 1;

    private double Now => _watch.Elapsed.TotalSeconds;

    /// <summary>Called after every picture, drawn or not.</summary>
    public event Action? Shown;

    /// <summary>Returns when the player has closed the window and everything that had to be done is done.</summary>
    public void Run()
    {
        _pace.Forget(Now);
        while (!display.Closing && !Application.Ending)
        {
            display.Poll();
            Application.Answer();
            if (display.Minimised != _paused) Application.Pause(_paused = display.Minimised);
            if (_paused)
            {
                display.Sleep(500);
                _pace.Forget(Now);
                continue;
            }
            // Pictures that don't wait for the monitor say nothing about the time.
            _pace.Monitor = display.Unlimited ? 0 : _monitor;
            int due = _pace.Due(Now);
            for (_owed += due * Speed * Clock.Haste; _owed >= 1; _owed--) Update();
            if (due > 0)
            {
                display.Draw();
                Routine.EndFrame();
                Shown?.Invoke();
            }
            else if (display.Unlimited) display.Draw();
            if (!display.Unlimited) Rest();
        }
        Close();
    }

    private void Update()
    {
        double start = Now;
        World.Step();
        _pace.Excuse(Now - start);
    }

    private void Rest()
    {
        double rest = _pace.Rest(Now);
        if (rest > 0.0005) Thread.Sleep(TimeSpan.FromSeconds(rest));
    }

    private void Close()
    {
        if (!_paused) Application.Pause(true);
        display.Hide();
        double start = Now;
        do
        {
            World.Step();
            Thread.Sleep(TimeSpan.FromSeconds(Clock.RealDelta));
        }
        while (Application.IsBusy && Now - start < LongestEnd);
        Application.End();
    }
}

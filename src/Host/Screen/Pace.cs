namespace Host;

/// <summary>Tells how many updates are due, so that the game runs at its own rate whatever the monitor does.</summary>
public sealed class Pace
{
    private const int MostAtOnce = 5;

    private double _last;
    private double _owed;

    /// <summary>How often a second the monitor shows a picture; 0 when unknown.</summary>
    public double Monitor { get; set; }

    /// <summary>Seconds until the next update is due.</summary>
    public double Rest(double now) => Length - _owed - (now - _last);

    /// <summary>
    /// The updates that are due now. A monitor that runs as fast as the game, give or take 2 %, gets one for each picture;
    /// else they follow the clock, and a delay is caught up by a few at most.
    /// </summary>
    public int Due(double now)
    {
        double passed = now - _last;
        _last = now;
        bool together = Math.Abs(Monitor - Clock.Rate) <= Clock.Rate * 0.02;
        if (together && passed > Length * 0.5 && passed < Length * 1.5)
        {
            _owed = 0;
            return 1;
        }
        _owed += passed;
        int due = (int)(_owed / Length + 1e-6);
        _owed = due > MostAtOnce ? 0 : _owed - due * Length;
        return Math.Min(due, MostAtOnce);
    }

    /// <summary>Begins anew: the time until now does not count.</summary>
    public void Forget(double now) => (_last, _owed) = (now, 0);

    /// <summary>What one update took beyond its own length, such as a scene load, is not caught up.</summary>
    public void Excuse(double took) => _last += Math.Max(0, took - Length);

    private static double Length => Clock.RealDelta;
}

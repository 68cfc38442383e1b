/*
 * Sends each sample through two band-pass stages in a row, whose state carries over, so each
 * signal needs its own filter, and Tune must precede Next: until then _level is 0 and mutes it.
 */
namespace ContentBuilder.Sounds;

/// <summary>Lets a band of some octaves through; white noise comes out equally loud wherever the band stands.</summary>
public sealed class BandFilter(double octaves)
{
    private readonly double[] _a = new double[2], _b = new double[2];
    private readonly double _damping = 2 * Math.Sinh(Math.Log(2) / 2 * octaves);
    private double _tuning, _level;

    public void Tune(double hertz)
    {
        hertz = Math.Clamp(hertz, 30, 16000);
        _tuning = Math.Tan(Math.PI * hertz / Sample.Rate);
        // Noise power grows with the band's width in hertz: one octave at 1000 Hz gets 2, at 4000
        // Hz 1.
        _level = Math.Sqrt(4000 / (hertz * octaves));
    }

    public double Next(double input)
    {
        for (int stage = 0; stage < 2; stage++)
        {
            double band = (_a[stage] + _tuning * (input - _b[stage])) / (1 + _tuning * (_tuning + _damping));
            double low = _b[stage] + _tuning * band;
            _a[stage] = 2 * band - _a[stage];
            _b[stage] = 2 * low - _b[stage];
            input = band * _damping;
        }
        return input * _level;
    }
}

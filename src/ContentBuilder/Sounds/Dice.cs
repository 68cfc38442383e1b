namespace ContentBuilder.Sounds;

/// <summary>Random numbers that are the same at every build: the seed is a text, such as the sound's name.</summary>
public sealed class Dice
{
    private ulong _state = 14695981039346656037;

    public Dice(string seed)
    {
        foreach (char c in seed + "shake it well")
            _state = (_state ^ c) * 1099511628211;
    }

    /// <summary>0 to 1, evenly.</summary>
    public double Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 7;
        _state ^= _state << 17;
        return (_state >> 11) * (1.0 / (1UL << 53));
    }

    /// <summary>-1 to 1, evenly: white noise.</summary>
    public double Noise() => 2 * Next() - 1;

    /// <summary>-range to range, mostly near 0, as a player's hand strays.</summary>
    public double Stray(double range) => range * (Next() + Next() - 1);
}

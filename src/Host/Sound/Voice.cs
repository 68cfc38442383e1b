namespace Host;

/// <summary>One sound in the mix. The game sets its switches; the mixer alone runs it.</summary>
internal sealed class Voice(SoundClip clip, float delay)
{
    private const int Before = 4; // samples of each side that a curve between two samples needs
    private const float Fastest = 4;

    private readonly Tape _tape = Tape.Of(clip);
    private readonly float[] _samples = new float[2 * (Before + (int)(Fastest * Mixer.Chunk) + 1)];
    private int _wait = (int)(delay * Mixer.Rate);
    private double _between; // where the next sample lies between two of the sound
    private float _gain = -1;

    public volatile float Volume = 1, Pitch = 1;
    public volatile bool Paused, Stopped;

    public bool Loop { set => _tape.Loop = value; }

    /// <summary>Has nothing more to say; the mixer lets go of it.</summary>
    public bool Done { get; private set; }

    /// <summary>Adds the next chunk to the mix. Volume glides over it, so that no change clicks.</summary>
    public void Add(Span<float> mix)
    {
        bool silent = Paused || Stopped;
        if (silent && _gain <= 0)
        {
            Done = Stopped;
            return;
        }
        if (_wait > 0)
        {
            int skip = Math.Min(_wait, mix.Length / 2);
            _wait -= skip;
            mix = mix[(2 * skip)..];
            if (mix.IsEmpty) return;
        }
        float aim = silent ? 0 : Volume;
        if (_gain < 0) _gain = aim;
        Play(mix, (aim - _gain) * 2 / mix.Length);
        _gain = aim;
    }

    public void Close() => _tape.Dispose();

    private void Play(Span<float> mix, float glide)
    {
        double speed = Math.Clamp(Pitch, 1 / Fastest, Fastest), end = _between + speed * (mix.Length / 2);
        int used = (int)end, read = _tape.Read(_samples.AsSpan(2 * Before, 2 * used));
        _samples.AsSpan(2 * Before + read, 2 * used - read).Clear();
        for (int i = 0; i < mix.Length; i += 2)
        {
            double place = _between + speed * (i / 2);
            int at = 2 * (int)place;
            float share = (float)(place - (int)place);
            _gain += glide;
            mix[i] += _gain * Between(at, share);
            mix[i + 1] += _gain * Between(at + 1, share);
        }
        _samples.AsSpan(2 * used, 2 * Before).CopyTo(_samples);
        _between = end - used;
        Done = read == 0 && used > 0 && _tape.Ended;
    }

    /// <summary>The curve through four samples, between the second and the third.</summary>
    private float Between(int at, float x)
    {
        float a = _samples[at], b = _samples[at + 2], c = _samples[at + 4], d = _samples[at + 6];
        return b + x / 2 * (c - a + x * (2 * a - 5 * b + 4 * c - d + x * (3 * (b - c) + d - a)));
    }
}

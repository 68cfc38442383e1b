namespace Host;

/// <summary>Adds up everything that plays. The sound device asks for the mix on a thread of its own.</summary>
public static class Mixer
{
    /// <summary>Samples a second, of each side.</summary>
    public const int Rate = 44100;

    /// <summary>So many samples are mixed at once: 3 ms.</summary>
    public const int Chunk = 128;

    private const int MostVoices = 64;

    private static readonly Lock Access = new();
    private static readonly List<Voice> Voices = new(MostVoices);
    private static Limiter _limiter = new();

    /// <summary>Does anyone hear it? Else no voice is made, and only the clock tells what would be playing.</summary>
    public static bool Heard { get; set; }

    internal static void Add(Voice voice)
    {
        lock (Access)
        {
            if (Voices.Count < MostVoices) Voices.Add(voice);
            else voice.Close();
        }
    }

    /// <summary>Writes the next samples, left and right in turn; their number is a multiple of a chunk's.</summary>
    public static void Mix(Span<float> target)
    {
        lock (Access)
            for (; target.Length >= 2 * Chunk; target = target[(2 * Chunk)..])
            {
                Span<float> chunk = target[..(2 * Chunk)];
                chunk.Clear();
                for (int i = Voices.Count - 1; i >= 0; i--)
                {
                    Voices[i].Add(chunk);
                    if (!Voices[i].Done) continue;
                    Voices[i].Close();
                    Voices.RemoveAt(i);
                }
                _limiter.Hold(chunk);
            }
    }

    /// <summary>Ends everything at once.</summary>
    public static void Reset()
    {
        lock (Access)
        {
            foreach (Voice voice in Voices) voice.Close();
            Voices.Clear();
            _limiter = new();
        }
    }
}

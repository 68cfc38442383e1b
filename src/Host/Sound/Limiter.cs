namespace Host;

/// <summary>
/// Keeps the sum of many sounds below full level. It knows each chunk before it is heard, and so turns down in time.
/// </summary>
internal sealed class Limiter
{
    private const float Most = .95f;
    private const float Recovery = .004f; // of full volume a chunk: half a second back up

    private readonly float[] _held = new float[2 * Mixer.Chunk];
    private float _gain = 1, _allowed = 1;

    /// <summary>Keeps the chunk for the next time and puts the one before in its place.</summary>
    public void Hold(Span<float> chunk)
    {
        float peak = 0;
        foreach (float sample in chunk) peak = Math.Max(peak, Math.Abs(sample));
        float next = peak > Most ? Most / peak : 1;
        float aim = Math.Min(Math.Min(next, _allowed), _gain + Recovery), step = (aim - _gain) / Mixer.Chunk;
        _allowed = next;
        for (int i = 0; i < chunk.Length; i += 2)
        {
            _gain += step;
            for (int side = i; side < i + 2; side++)
                (_held[side], chunk[side]) = (chunk[side], _held[side] * _gain);
        }
        _gain = aim;
    }
}

namespace Host;

/// <summary>
/// Gives the samples of a sound that plays one after the other, left and right in turn, as numbers from -1 to 1.
/// </summary>
internal abstract class Tape : IDisposable
{
    /// <summary>Begins again at the end.</summary>
    public volatile bool Loop;

    /// <summary>Nothing will follow.</summary>
    public abstract bool Ended { get; }

    /// <summary>Fills the span as far as it can without waiting; says how far.</summary>
    public abstract int Read(Span<float> samples);

    public virtual void Dispose() { }

    public static Tape Of(SoundClip clip) => clip.IsEffect ? new EffectTape(clip) : new MusicTape(clip.File);
}

/// <summary>An effect, which lies in memory. It begins as soon as it is unpacked.</summary>
internal sealed class EffectTape(SoundClip clip) : Tape
{
    private int _next;

    public override bool Ended => clip.Samples is { } samples && _next == samples.Length && (!Loop || _next == 0);

    public override int Read(Span<float> target)
    {
        int done = 0;
        if (clip.Samples is not { } samples) return done;
        while (done < target.Length && !Ended)
        {
            if (_next == samples.Length) _next = 0;
            int count = Math.Min(target.Length - done, samples.Length - _next);
            for (int i = 0; i < count; i++) target[done + i] = samples[_next + i] / 32768f;
            (done, _next) = (done + count, _next + count);
        }
        return done;
    }
}

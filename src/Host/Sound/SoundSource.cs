namespace Host;

/// <summary>
/// Plays one sound at a time. What it says of itself follows the clock of the game, so it is the same with and without
/// loudspeakers.
/// </summary>
public sealed class SoundSource : Component
{
    private enum State { Silent, Playing, Paused }

    private SoundClip? _clip;
    private Voice? _voice;
    private State _state;
    private double _place; // seconds from the beginning of the sound, negative while it waits to start
    private double _since; // when it was there
    private float _volume = 1, _pitch = 1;
    private bool _loop;

    /// <summary>What it plays; another sound ends the one before.</summary>
    public SoundClip? Clip
    {
        get => _clip;
        set
        {
            if (_clip == value) return;
            Stop();
            _clip = value;
        }
    }

    /// <summary>0 to 1.</summary>
    [Layout]
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = Math.Clamp(value, 0, 1);
            if (_voice is not null) _voice.Volume = _volume;
        }
    }

    /// <summary>Speed: 2 is twice as fast and an octave higher.</summary>
    [Layout]
    public float Pitch
    {
        get => _pitch;
        set
        {
            Follow();
            _pitch = Math.Clamp(value, .25f, 4);
            if (_voice is not null) _voice.Pitch = _pitch;
        }
    }

    [Layout]
    public bool Loop
    {
        get => _loop;
        set
        {
            Follow();
            _loop = value;
            if (_voice is not null) _voice.Loop = value;
        }
    }

    /// <summary>True until the sound is over or stopped: also while it waits to start, and while it is paused.</summary>
    public bool IsPlaying
    {
        get
        {
            Follow();
            return _state != State.Silent;
        }
    }

    /// <summary>Plays the sound from its beginning, now or after some seconds.</summary>
    public void Play(float delay = 0)
    {
        Stop();
        if (_clip is null || !Running) return;
        (_state, _place, _since) = (State.Playing, -Math.Max(0, delay), Clock.RealTime);
        if (!Mixer.Heard) return;
        _voice = new Voice(_clip, Math.Max(0, delay)) { Volume = _volume, Pitch = _pitch, Loop = _loop };
        Mixer.Add(_voice);
    }

    public void Pause() => Hold(State.Playing, State.Paused);

    public void Resume() => Hold(State.Paused, State.Playing);

    public void Stop()
    {
        if (_voice is not null) _voice.Stopped = true;
        _voice = null;
        _state = State.Silent;
    }

    protected override void OnDisable() => Stop();

    private void Hold(State from, State to)
    {
        Follow();
        if (_state != from) return;
        _state = to;
        if (_voice is not null) _voice.Paused = to == State.Paused;
    }

    private void Follow()
    {
        double passed = Clock.RealTime - _since;
        _since = Clock.RealTime;
        if (_state != State.Playing) return;
        _place += _place < 0 ? Math.Min(passed, -_place) + Math.Max(0, passed + _place) * _pitch : passed * _pitch;
        if (_place < _clip!.Length) return;
        if (_loop) _place %= _clip.Length;
        else (_state, _voice) = (State.Silent, null); // the voice rings out by itself
    }
}

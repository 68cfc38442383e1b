namespace ClientCore;

/// <summary>Plays one sound of an event and goes when it is over.</summary>
public sealed partial class AudioManager : Component, IUpdate
{
    private readonly AudioObserver _observer;
    private SoundSource _audioSource = null!;
    private AudioSound _sound = null!;
    private AudioGlide _busVolume = new(1), _fade = new(1);
    private float _volume = 1;
    private float _limited;

    public AudioManager() => _observer = new AudioObserver(this);

    /// <summary>The file that plays now.</summary>
    public string File { get; private set; } = "";

    public int Bus => _sound.Define.m_bus;
    public bool IsMusic => _sound.IsMusic;

    /// <summary>It fades out: newer music or another fanfare has taken its place, or its scene is left.</summary>
    public bool Leaving { get; private set; }

    /// <summary>The buses go back to their usual volumes only when it is over.</summary>
    public bool HoldsBus { get; private set; }

    /// <summary>The same file may not start again yet.</summary>
    public bool Limited => _limited >= 1;

    /// <summary>Starts the sound.</summary>
    public void audioSet(AudioSound wanted, bool holdsBus)
    {
        _audioSource = Node.GetOrAdd<SoundSource>();
        (_sound, HoldsBus, _limited, File) = (wanted, holdsBus, wanted.Limit, wanted.First.File);
        _busVolume = new AudioGlide(AudioBusGroups.Singleton.volume(Bus));
        if (IsMusic) startMusic();
        else
        {
            _volume = .1f * draw(_sound.Define.m_volumeMin, _sound.Define.m_volumeMax);
            _audioSource.Pitch = draw(_sound.Define.m_pitchMin, _sound.Define.m_pitchMax);
            play(_sound.First, _sound.ForEver, _sound.Delay);
        }
        AudioSubject.GetInstance().Attach(_observer);
    }

    public void Update()
    {
        float seconds = Clock.RealDelta;
        _limited = Math.Max(0, _limited - (int)(seconds * 1000));
        _busVolume.Advance(seconds);
        _fade.Advance(seconds);
        if (Leaving ? _fade.Arrived : !IsMusic && !_audioSource.IsPlaying) mDestroy();
        else if (IsMusic) updateMusic(seconds);
        mVolume();
    }

    /// <summary>Plays the sound again from its beginning, pauses, resumes or ends it.</summary>
    public void AudioAction(AUDIO_TYPE type)
    {
        switch (type)
        {
            case AUDIO_TYPE.PLAY: _audioSource.Play(); break;
            case AUDIO_TYPE.PAUSE: _audioSource.Pause(); break;
            case AUDIO_TYPE.RESUME: _audioSource.Resume(); break;
            case AUDIO_TYPE.STOP when !Leaving: mDestroy(); break;
        }
    }

    /// <summary>Goes to the volume that its bus has now.</summary>
    public void followBus() => _busVolume.To(AudioBusGroups.Singleton.volume(Bus), AudioBusGroups.Singleton.Delay);

    /// <summary>Ends it softly.</summary>
    public void leave(float seconds)
    {
        if (Leaving) return;
        Leaving = true;
        _fade.To(0, seconds);
    }

    public void mDestroy()
    {
        if (!Node.Alive) return;
        AudioSubject.GetInstance().Detach(_observer);
        AudioBusGroups.Singleton.giveBack();
        Node.Destroy();
    }

    protected override void OnDestroy() => AudioSubject.GetInstance().Detach(_observer);

    private void play(AudioTrack track, bool forEver, float delay = 0)
    {
        File = track.File;
        _audioSource.Clip = SoundClip.Find("Audio/" + File);
        _audioSource.Loop = forEver;
        mVolume();
        _audioSource.Play(delay);
    }

    private void mVolume()
    {
        bool on = IsMusic ? GameRecord.System.IsMusicOn() : GameRecord.System.IsEffectMusicOn();
        _audioSource.Volume = on ? _busVolume.Value * _fade.Value * _volume : 0;
    }

    private static float draw(float from, float to) => from + (to - from) * Global.Decor.NextSingle();
}

namespace ClientCore;

/// <summary>Plays one sound of an event and goes when it is over.</summary>
public sealed partial class AudioManager : Component, IUpdate
{
    private readonly AudioObserver observer;
    private SoundSource audioSource = null!;
    private AudioSound sound = null!;
    private AudioGlide bus_volume = new(1), fade = new(1);
    private float volume = 1;
    private float limited;

    public AudioManager() => observer = new AudioObserver(this);

    /// <summary>The file that plays now.</summary>
    public string File { get; private set; } = "";

    public int Bus => sound.Define.m_bus;
    public bool IsMusic => sound.IsMusic;

    /// <summary>Newer music has taken its place.</summary>
    public bool Leaving { get; private set; }

    /// <summary>The buses go back to their usual volumes only when it is over.</summary>
    public bool HoldsBus { get; private set; }

    /// <summary>The same file may not start again yet.</summary>
    public bool Limited => limited >= 1;

    /// <summary>Starts the sound.</summary>
    public void audioSet(AudioSound wanted, bool holdsBus)
    {
        audioSource = Node.GetOrAdd<SoundSource>();
        (sound, HoldsBus, limited, File) = (wanted, holdsBus, wanted.Limit, wanted.First.File);
        bus_volume = new AudioGlide(AudioBusGroups.Singleton.volume(Bus));
        if (IsMusic) startMusic();
        else
        {
            volume = .1f * draw(sound.Define.m_volumeMin, sound.Define.m_volumeMax);
            audioSource.Pitch = draw(sound.Define.m_pitchMin, sound.Define.m_pitchMax);
            play(sound.First, sound.ForEver, sound.Delay);
        }
        AudioSubject.GetInstance().Attach(observer);
    }

    public void Update()
    {
        float seconds = Clock.RealDelta;
        limited = Math.Max(0, limited - (int)(seconds * 1000));
        bus_volume.Advance(seconds);
        if (IsMusic) updateMusic(seconds);
        else if (!audioSource.IsPlaying) mDestroy();
        mVolume();
    }

    /// <summary>Plays the sound again from its beginning, pauses, resumes or ends it.</summary>
    public void AudioAction(AUDIO_TYPE type)
    {
        switch (type)
        {
            case AUDIO_TYPE.PLAY: audioSource.Play(); break;
            case AUDIO_TYPE.PAUSE: audioSource.Pause(); break;
            case AUDIO_TYPE.RESUME: audioSource.Resume(); break;
            case AUDIO_TYPE.STOP: mDestroy(); break;
        }
    }

    /// <summary>Goes to the volume that its bus has now.</summary>
    public void followBus() => bus_volume.To(AudioBusGroups.Singleton.volume(Bus), AudioBusGroups.Singleton.Delay);

    public void mDestroy()
    {
        if (!Node.Alive) return;
        AudioSubject.GetInstance().Detach(observer);
        AudioBusGroups.Singleton.giveBack();
        Node.Destroy();
    }

    protected override void OnDestroy() => AudioSubject.GetInstance().Detach(observer);

    private void play(AudioTrack track, bool forEver, float delay = 0)
    {
        File = track.File;
        audioSource.Clip = SoundClip.Find("Audio/" + File);
        audioSource.Loop = forEver;
        mVolume();
        audioSource.Play(delay);
    }

    private void mVolume()
    {
        bool on = IsMusic ? GameRecord.System.IsMusicOn() : GameRecord.System.IsEffectMusicOn();
        audioSource.Volume = on ? bus_volume.Value * fade.Value * volume : 0;
    }

    private static float draw(float from, float to) => from + (to - from) * Global.Decor.NextSingle();
}

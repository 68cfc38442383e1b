namespace ClientCore;

/// <summary>Everything that sounds now. Through it the players find each other.</summary>
public sealed class AudioSubject : Subject
{
    private static readonly System.Threading.Lock Lock = new();
    private static AudioSubject? _audioSubject;

    static AudioSubject() => Singletons.OnReset(() => _audioSubject = null);

    private AudioSubject() { }

    /// <summary>The file last drawn by a sound that must not repeat itself.</summary>
    public string SfxName { get; set; } = "";

    /// <summary>The players; a copy, since they leave the list while it is walked over.</summary>
    public IEnumerable<AudioManager> Players => [.. getObservers().Select(observer => observer.AudioManager)];

    public static AudioSubject GetInstance()
    {
        lock (Lock) return _audioSubject ??= new AudioSubject();
    }
}

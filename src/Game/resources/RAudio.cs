namespace ClientCore;

/// <summary>Loads sounds.</summary>
public static class RAudio
{
    public const string kAudioPath = "Audio";

    /// <summary>A sound in the folder "Audio", followed directly by <paramref name="path"/>.</summary>
    public static SoundClip? Load(string path, string name) =>
        RBundleManager.Singleton.LoadResource<SoundClip>(RResource.Fullname(kAudioPath + path, name));
}

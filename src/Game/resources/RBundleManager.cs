namespace ClientCore;

/// <summary>Brings new content, and finds every resource of the game.</summary>
public sealed class RBundleManager : TSingleton<RBundleManager>
{
    /// <summary>What the start waits for. There is no content server, so every step has ended as soon as it began.</summary>
    public bool m_CompleteDownLoadHotConfig;
    public bool m_CompletedCheckUpdate;
    public bool m_CompletedDownloadUpdate;

    /// <summary>A newer program has to be installed first.</summary>
    public bool m_IsNeedUpdatePak;

    private RBundleManager() { }

    /// <summary>Applies the hot configuration.</summary>
    public void DownLoadHotFile()
    {
        GameConfig.Singleton.LoadHotConfig();
        m_CompleteDownLoadHotConfig = true;
    }

    /// <summary>Asks whether there is new content.</summary>
    public void CheckPatch() => m_CompletedCheckUpdate = true;

    public void DownloadPatch() => m_CompletedDownloadUpdate = true;

    /// <summary>A template, picture or sound by its path; null when there is none of that kind.</summary>
    public T? LoadResource<T>(string resourceFile) where T : class
    {
        if (typeof(T) == typeof(Template)) return Template.Find(resourceFile) as T;
        if (typeof(T) == typeof(PictureFrame)) return Pictures.Named(resourceFile) as T;
        if (typeof(T) == typeof(SoundClip)) return SoundClip.Find(resourceFile) as T;
        return null;
    }
}

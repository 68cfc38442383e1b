using System.Collections;

namespace ClientCore;

/// <summary>Brings new content, and finds every resource of the game.</summary>
public sealed partial class RBundleManager : TSingleton<RBundleManager>
{
    /// <summary>How long what has been done can be read.</summary>
    public const float WAIT_SECOND = 1.0f;

    /// <summary>What the start waits for.</summary>
    public bool m_CompleteDownLoadHotConfig;
    public bool m_CompletedCheckUpdate;
    public bool m_CompletedDownloadUpdate;

    /// <summary>A newer program has to be installed first.</summary>
    public bool m_IsNeedUpdatePak;

    /// <summary>What is being done; -1 before anything is.</summary>
    public int m_DetailMessageID = -1;

    private ClientApp? _host;

    private RBundleManager() { }

    /// <summary>What the start window tells; each has its row in the table of download messages.</summary>
    public enum DownloadMsgCode
    {
        DOWNLOAD_HOT,
        CHECK_PATCH,
        DOWNLOAD_PATCH_ING,
        UPDATE_FLINSH,
        UPDATE_RES_SIZE,
        UPDATE_RES_ING,
        DOWNLOAD_PATCH_ERR,
        PATCH_INS_ERR,
        VERSION_FORCE_UPDATED,
        SERVER_CLOSED,
        VERSION_UPDATED,
        NO_ROOM,
    }

    // The start component lives as long as the game.
    private ClientApp? Host => _host.Exists() ? _host : _host = World.Find("Main")?.Get<ClientApp>();

    /// <summary>What the player has to be told once the game runs; null when all is well.</summary>
    public string? Trouble { get; private set; }

    public static string MessageOf(int code) =>
        TableDB.Singleton.DownLoadMessageTable.Find(code)?.m_Content ?? "";

    /// <summary>
    /// A template, picture or sound by its path; null when there is none of that kind. What packs have installed goes
    /// before what came with the game.
    /// </summary>
    public T? LoadResource<T>(string resourceFile) where T : class
    {
        if (typeof(T) == typeof(Template)) return Template.Find(resourceFile) as T;
        if (typeof(T) == typeof(PictureFrame)) return Pictures.Named(resourceFile) as T;
        if (typeof(T) == typeof(SoundClip)) return SoundClip.Find(resourceFile) as T;
        return null;
    }

    private void ShowDownloadMessage(DownloadMsgCode code) => m_DetailMessageID = (int)code;

    private void Tell(DownloadMsgCode trouble)
    {
        ShowDownloadMessage(trouble);
        Trouble = MessageOf((int)trouble);
    }

    private void Run(IEnumerator steps) => Host?.StartRoutine(Guarded(steps));

    // What goes wrong in some steps ends only them: those who called them still tell the start to go on.
    private static IEnumerator Guarded(IEnumerator steps)
    {
        bool more = true;
        while (more)
        {
            more = false;
            ToolsFunctions.Guard(() => more = steps.MoveNext());
            if (more) yield return steps.Current is IEnumerator inner ? Guarded(inner) : steps.Current;
        }
    }
}

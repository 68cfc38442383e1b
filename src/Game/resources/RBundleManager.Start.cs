using System.Collections;

namespace ClientCore;

// What the start asks the content server, step by step. Without a server each step has ended as soon as it began.
public sealed partial class RBundleManager
{
    /// <summary>What the server names in place of a version while it is closed.</summary>
    public const string Closed = "0.0.404";

    private readonly List<string> _tempPatchDownloadList = [];
    private PatchVersion _tempPatchVersion = new();

    // Something that has been installed is no longer offered.
    private bool _isWithdrawn;

    /// <summary>Applies the hot configuration, the newest that can be had.</summary>
    public void DownLoadHotFile()
    {
        ToolsFunctions.Log("RbundleManager DownLoadHotFile!");
        m_CompleteDownLoadHotConfig = false;
        Run(Steps());

        IEnumerator Steps()
        {
            if (PathUtils.HotConfigDownloadURL is { Length: > 0 } address)
            {
                ShowDownloadMessage(DownloadMsgCode.DOWNLOAD_HOT);
                bool isThere = true;
                yield return DownloadFile(address, _ => isThere = false);
                if (isThere) ToolsFunctions.Log("Download hot config successed!");
                else ToolsFunctions.LogError("Download hot config fail!");
            }
            ToolsFunctions.Guard(GameConfig.Singleton.LoadHotConfig);
            m_CompleteDownLoadHotConfig = true;
        }
    }

    /// <summary>Asks whether there is new content, or even a new program.</summary>
    public void CheckPatch()
    {
        ToolsFunctions.Log("RbundleManager CheckPatch!");
        m_CompletedCheckUpdate = false;
        m_CompletedDownloadUpdate = true;
        Run(Steps());

        IEnumerator Steps()
        {
            if (PatchUtils.GetPatchVersionDownloadURL() is { Length: > 0 } address)
            {
                ShowDownloadMessage(DownloadMsgCode.CHECK_PATCH);
                ToolsFunctions.Log($"start DownloadPatch url {address}");
                yield return DownloadText(address, _ => { },
                    text => Compare(new PatchVersion(System.Text.Encoding.UTF8.GetBytes(text))));
            }
            m_CompletedCheckUpdate = !m_IsNeedUpdatePak;
            if (m_CompletedCheckUpdate) ToolsFunctions.Log("CheckPatch completed!");
        }
    }

    /// <summary>Tells the player that there is a new program. Unless he needs it, the start goes on behind the window.</summary>
    public void DownLoadUpdateInfo()
    {
        Run(Steps());

        IEnumerator Steps()
        {
            FileUtils.FileDelete(PathUtils.UpdateInfoFile);
            yield return DownloadFile(PathUtils.UpdateInfoDownloadURL, _ => { });
            // Whoever has to update must be able to press the button.
            if (Host is { } host) Pointer.Unlock(host);
            UIUpdateWindow.Open(GameConfig.Singleton.bFoceUpdate);
            m_CompletedCheckUpdate = true;
        }
    }

    private void Compare(PatchVersion offered)
    {
        _tempPatchVersion = offered;
        string client = Version.GetAppVersion(), server = offered.AppVersion;
        PatchVersion installed = new(PathUtils.PatchVersionFile);
        ToolsFunctions.Log($"ArchivePath = {PathUtils.ArchivePath}");
        ToolsFunctions.Log($"App Version = {server} Client Version = {client}");
        ToolsFunctions.Log($"Old Patch Version = {installed.Version} Patch Version = {offered.Version}");
        Scene.Singleton.strServerVersion = server;
        if (server != client)
        {
            m_IsNeedUpdatePak = server == Closed
                || (server.Split('.').Length == client.Split('.').Length && Version.IsBehind(client, server));
            if (m_IsNeedUpdatePak)
                ShowDownloadMessage(server == Closed ? DownloadMsgCode.SERVER_CLOSED
                    : GameConfig.Singleton.bFoceUpdate ? DownloadMsgCode.VERSION_FORCE_UPDATED
                    : DownloadMsgCode.VERSION_UPDATED);
            return;
        }
        if (!offered.IsForThisGame)
        {
            // The game has been replaced by a newer one of the same version, which knows all this already.
            ToolsFunctions.Log("The packs are for other content.");
            return;
        }
        _isWithdrawn = installed.PatchFile.Keys.Except(offered.PatchFile.Keys).Any();
        _tempPatchDownloadList.AddRange(offered.PatchFile
            .Where(patch => _isWithdrawn || !installed.PatchFile.ContainsKey(patch.Key)).Select(patch => patch.Value));
    }
}

using System.Collections;
using System.Security.Cryptography;

namespace ClientCore;

// Fetches packs and installs them.
public sealed partial class RBundleManager
{
    private const int LargestPack = 256 << 20;

    // What must stay free for the player's record, whatever comes.
    private const long Reserve = 8 << 20;

    public int m_ChunkTotalCount;
    public int m_ChunkSetupedCount;

    private HashSet<string>? _bundlesManual;

    /// <summary>Content has come or gone in this run: what was made before it is out of date.</summary>
    public bool HasNewContent { get; private set; }

    /// <summary>The keys of all files that packs have installed.</summary>
    public HashSet<string> BundlesManual => _bundlesManual ??= Installation.ReadManual(PathUtils.BundlesManualPath);

    /// <summary>How far new content has come, from 0 to 1; null while there is none.</summary>
    public float? Progress => (DownloadMsgCode)m_DetailMessageID switch
    {
        DownloadMsgCode.DOWNLOAD_PATCH_ING => wwwDownLoad?.Progress ?? 0,
        DownloadMsgCode.UPDATE_RES_SIZE => 0,
        DownloadMsgCode.UPDATE_RES_ING => (float)m_ChunkSetupedCount / Math.Max(1, m_ChunkTotalCount),
        DownloadMsgCode.UPDATE_FLINSH => 1,
        _ => null,
    };

    /// <summary>
    /// Brings the packs that are missing. Either the game is new afterwards, or it is as it was and
    /// <see cref="Trouble"/> tells why.
    /// </summary>
    public void DownloadPatch()
    {
        ToolsFunctions.Log("RbundleManager DownloadPatch!");
        m_CompletedCheckUpdate = true;
        bool isDue = (_isWithdrawn || _tempPatchDownloadList.Count > 0) && ToolsFunctions.IsConnectNet();
        m_CompletedDownloadUpdate = !isDue;
        if (isDue) Run(Steps());
        else ToolsFunctions.Log("DownloadPatch completed!");

        IEnumerator Steps()
        {
            List<string> packs = [];
            yield return Fetch(packs);
            ToolsFunctions.Log($"Download target Patch Count = {packs.Count}");
            yield return Install(packs);
            packs.ForEach(FileUtils.FileDelete);
            m_CompletedDownloadUpdate = true;
            ToolsFunctions.Log("DownloadPatch completed!");
        }
    }

    // Lists the packs that have come, up to the first that cannot be had.
    private IEnumerator Fetch(List<string> packs)
    {
        // The pack, its files beside it, and once more the one that is being unpacked, which may be nearly all of it.
        if (_tempPatchDownloadList.Count > 0 && !HasRoom(3 * _tempPatchVersion.SizeInKB))
        {
            Tell(DownloadMsgCode.NO_ROOM);
            yield break;
        }
        foreach (string name in _tempPatchDownloadList)
        {
            ShowDownloadMessage(DownloadMsgCode.DOWNLOAD_PATCH_ING);
            yield return null;
            string? error = null;
            string file = PathUtils.CombinePath(PathUtils.ArchivePath, PathUtils.GetPatchBundleKeyFromProjectPath(name));
            yield return Download(PatchUtils.GetPatchDownloadURLFromPatchURI(name), LargestPack, message => error = message, Keep);
            if (error != null)
            {
                Tell(DownloadMsgCode.DOWNLOAD_PATCH_ERR);
                yield break;
            }
            packs.Add(file);

            void Keep(byte[] bytes)
            {
                if (Convert.ToHexString(SHA256.HashData(bytes)) != _tempPatchVersion.HashOf(name))
                    throw new InvalidDataException("it is not the pack that was offered");
                FileUtils.WriteAllBytes(file, bytes);
            }
        }
    }

    private static bool HasRoom(long bytes) => Files.RoomIn(PathUtils.PersistentDataPath) - Reserve >= bytes;

    private IEnumerator Install(List<string> packs)
    {
        // When only the first ones have come, they are good by themselves, unless others have to go for them.
        if (packs.Count < _tempPatchDownloadList.Count && (_isWithdrawn || packs.Count == 0)) yield break;
        m_ChunkSetupedCount = 0;
        m_ChunkTotalCount = packs.Sum(CalculateChunkCount);
        ShowDownloadMessage(DownloadMsgCode.UPDATE_RES_SIZE);

        PatchVersion installed = _isWithdrawn ? new() : new(PathUtils.PatchVersionFile);
        installed.Content = _tempPatchVersion.Content;
        HashSet<string> keys = _isWithdrawn ? [] : [.. BundlesManual];
        var header = new PakHeader();
        string? error = Try(Installation.Drop);
        for (int i = 0; error == null && i < packs.Count; i++)
        {
            yield return SetupBundlePak(packs[i], header, keys, message => error = message);
            string before = "", version = "";
            PatchVersion.GetPatchVersionFromPatchFile(_tempPatchDownloadList[i], ref before, ref version);
            installed.AddPatch(version);
        }
        installed.AddPatchSize(_tempPatchVersion.SizeInKB);
        error ??= Try(() => Installation.Complete(installed, keys));
        _bundlesManual = null;
        if (error != null)
        {
            ToolsFunctions.LogError($"SetupBundlePak error! err={error}");
            ToolsFunctions.Guard(Installation.Drop);
            Tell(DownloadMsgCode.PATCH_INS_ERR);
        }
        // The start window has read some of it already.
        ReadAnew();
        HasNewContent = error == null;
        if (Trouble != null) yield break;
        ShowDownloadMessage(DownloadMsgCode.UPDATE_FLINSH);
        yield return Wait.Seconds(WAIT_SECOND);
    }

    /// <summary>Forgets the content that was read: what is shown next comes from the disk.</summary>
    public static void ReadAnew()
    {
        Template.Forget();
        Pictures.Forget();
        FigureLibrary.Forget();
        SoundClip.Forget();
    }
}

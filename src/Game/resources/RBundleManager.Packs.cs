using System.Collections;
using System.Security.Cryptography;

namespace ClientCore;

// Fetches packs and installs them.
public sealed partial class RBundleManager
{
    private const int LargestPack = 256 << 20, MostChunks = 10000;

    public int m_ChunkTotalCount;
    public int m_ChunkSetupedCount;

    private HashSet<string>? m_BundlesManual;

    /// <summary>The keys of all files that packs have installed.</summary>
    public HashSet<string> BundlesManual => m_BundlesManual ??= Installation.ReadManual(PathUtils.BundlesManualPath);

    /// <summary>How far new content has come, from 0 to 1; null while there is none.</summary>
    public float? Progress => (DownloadMsgCode)m_DetailMessageID switch
    {
        DownloadMsgCode.DOWNLOAD_PATCH_ING => wwwDownLoad?.Progress ?? 0,
        DownloadMsgCode.UPDATE_RES_SIZE => 0,
        DownloadMsgCode.UPDATE_RES_ING => (float)m_ChunkSetupedCount / Math.Max(1, m_ChunkTotalCount),
        DownloadMsgCode.UPDATE_FLINSH => 1,
        _ => null,
    };

    /// <summary>Brings the packs that are missing. Either the game is new afterwards, or it is as it was and <see cref="Trouble"/> tells why.</summary>
    public void DownloadPatch()
    {
        m_CompletedCheckUpdate = true;
        bool isDue = (m_IsWithdrawn || m_TempPatchDownloadList.Count > 0) && ToolsFunctions.IsConnectNet();
        m_CompletedDownloadUpdate = !isDue;
        if (isDue) Run(Steps());

        IEnumerator Steps()
        {
            List<string> packs = [];
            yield return Fetch(packs);
            yield return Install(packs);
            packs.ForEach(FileUtils.FileDelete);
            m_CompletedDownloadUpdate = true;
        }
    }

    /// <summary>How many files a pack holds; 0 for what is no pack.</summary>
    public static int CalculateChunkCount(string patchFile)
    {
        int count = 0;
        if (File.Exists(patchFile) && Try(() =>
            {
                using FileStream pack = File.OpenRead(patchFile);
                count = new PakHeader().Read(pack);
            }) is { } error) ToolsFunctions.LogError(error);
        return count;
    }

    /// <summary>Gathers the files of a pack and adds their keys; whatever is wrong with it is told once.</summary>
    public IEnumerator SetupBundlePak(string pakFile, PakHeader pakHeader, HashSet<string> keys, Action<string> actError)
    {
        FileStream? pack = null;
        string? error = Try(() => pakHeader.Read(pack = File.OpenRead(pakFile)));
        for (int i = 0; error == null && i < pakHeader.m_Chunk; i++)
        {
            ShowDownloadMessage(DownloadMsgCode.UPDATE_RES_ING);
            yield return null;
            yield return Beside(() => error = Try(() =>
            {
                BundleChunk chunk = PakFile.ReadChunk(pack!);
                Installation.Gather(chunk);
                keys.Add(chunk.m_Key);
            }));
            m_ChunkSetupedCount++;
        }
        pack?.Dispose();
        if (error != null) actError(error);
    }

    // What breaks off leaves the packs before it, which are good by themselves, unless others have to go for them.
    private IEnumerator Fetch(List<string> packs)
    {
        foreach (string name in m_TempPatchDownloadList)
        {
            ShowDownloadMessage(DownloadMsgCode.DOWNLOAD_PATCH_ING);
            yield return null;
            string? error = null;
            string file = PathUtils.CombinePath(PathUtils.ArchivePath, PathUtils.GetPatchBundleKeyFromProjectPath(name));
            yield return Download(PatchUtils.GetPatchDownloadURLFromPatchURI(name), LargestPack, message => error = message, bytes =>
            {
                if (Convert.ToHexString(SHA256.HashData(bytes)) != m_TempPatchVersion.HashOf(name)) throw new InvalidDataException("it is not the pack that was offered");
                FileUtils.WriteAllBytes(file, bytes);
            });
            if (error == null)
            {
                packs.Add(file);
                continue;
            }
            Tell(DownloadMsgCode.DOWNLOAD_PATCH_ERR);
            yield break;
        }
    }

    private IEnumerator Install(List<string> packs)
    {
        if (packs.Count < m_TempPatchDownloadList.Count && (m_IsWithdrawn || packs.Count == 0)) yield break;
        m_ChunkSetupedCount = 0;
        m_ChunkTotalCount = packs.Sum(CalculateChunkCount);
        ShowDownloadMessage(DownloadMsgCode.UPDATE_RES_SIZE);

        PatchVersion installed = m_IsWithdrawn ? new() : new(PathUtils.PatchVersionFile);
        installed.Content = m_TempPatchVersion.Content;
        HashSet<string> keys = m_IsWithdrawn ? [] : [.. BundlesManual];
        var header = new PakHeader();
        string? error = Try(Installation.Drop);
        for (int i = 0; error == null && i < packs.Count; i++)
        {
            yield return SetupBundlePak(packs[i], header, keys, message => error = message);
            string before = "", version = "";
            PatchVersion.GetPatchVersionFromPatchFile(m_TempPatchDownloadList[i], ref before, ref version);
            installed.AddPatch(version);
            installed.AddPatchSize(new FileInfo(packs[i]).Length);
        }
        error ??= Try(() => Installation.Complete(installed, keys));
        if (error != null)
        {
            ToolsFunctions.LogError($"SetupBundlePak error! err={error}");
            ToolsFunctions.Guard(Installation.Drop);
            Tell(DownloadMsgCode.PATCH_INS_ERR);
            yield break;
        }
        m_BundlesManual = keys;
        ReadAnew();
        if (Trouble != null) yield break;
        ShowDownloadMessage(DownloadMsgCode.UPDATE_FLINSH);
        yield return Wait.Seconds(WAIT_SECOND);
    }

    // The start window has read some of it already.
    private static void ReadAnew()
    {
        Template.Forget();
        Pictures.Forget();
        FigureLibrary.Forget();
        SoundClip.Forget();
    }

    // Unpacking may take longer than a frame. Stepped runs know no time but their own.
    private static IWaited Beside(Action work)
    {
        System.Threading.Tasks.Task task = Clock.Date == null ? System.Threading.Tasks.Task.Run(work) : System.Threading.Tasks.Task.CompletedTask;
        if (Clock.Date != null) work();
        return Wait.Until(() => task.IsCompleted);
    }

    /// <summary>What a pack says about itself.</summary>
    public sealed class PakHeader
    {
        public string m_Version = "";
        public string m_Platform = "";
        public int m_Chunk;

        /// <summary>Reads the beginning of a pack, which must be one for this game; gives the number of its files.</summary>
        public int Read(FileStream pack)
        {
            m_Chunk = 0;
            (m_Version, m_Platform) = (PakFile.ReadText(pack), PakFile.ReadText(pack));
            if (m_Version != Version.GetAppVersion() || m_Platform != ToolsFunctions.GetPlatformDefines()) throw new InvalidDataException($"The pack is for {m_Platform} {m_Version}.");
            int count = PakFile.ReadNumber(pack);
            return m_Chunk = count is >= 0 and <= MostChunks ? count : throw new InvalidDataException($"No pack holds {count} files.");
        }
    }
}

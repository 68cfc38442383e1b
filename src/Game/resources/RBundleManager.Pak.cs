using System.Collections;

namespace ClientCore;

// Reads a single pack.
public sealed partial class RBundleManager
{
    private const int MostChunks = 10000;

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
        ToolsFunctions.Log($"SetupBundlePak header Version={pakHeader.m_Version} Platform={pakHeader.m_Platform}");
        for (int i = 0; error == null && i < pakHeader.m_Chunk; i++)
        {
            ShowDownloadMessage(DownloadMsgCode.UPDATE_RES_ING);
            yield return null;
            yield return Beside(() => error = Try(() =>
            {
                BundleChunk chunk = PakFile.ReadChunk(pack!);
                Installation.Gather(chunk);
                keys.Add(chunk.m_Key);
                ToolsFunctions.Log($"bundleFilePath {chunk.Place}");
            }));
            m_ChunkSetupedCount++;
        }
        pack?.Dispose();
        if (error != null) actError(error);
    }

    // Unpacking may take longer than a frame. Stepped runs know no time but their own.
    private static IWaited Beside(Action work)
    {
        if (Clock.Date == null)
        {
            var task = System.Threading.Tasks.Task.Run(work);
            return Wait.Until(() => task.IsCompleted);
        }
        work();
        return Wait.Until(() => true);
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
            if (m_Version != Version.GetAppVersion() || m_Platform != ToolsFunctions.GetPlatformDefines())
                throw new InvalidDataException($"The pack is for {m_Platform} {m_Version}.");
            int count = PakFile.ReadNumber(pack);
            return m_Chunk = count is >= 0 and <= MostChunks
                ? count
                : throw new InvalidDataException($"No pack holds {count} files.");
        }
    }
}

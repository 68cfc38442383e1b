/*
 * Makes twenty packs from a seed, then each round spoils a copy of one, installs it and looks at
 * what it left on the disk. Run is the way in: the constructor points Files at a temporary home,
 * Install loops until a rule is broken or the count is reached, and Dispose puts Files back. Make
 * and Install overwrite the same scratch file in turn. One Random serves all draws, so adding or
 * moving a draw changes every later pack of a seed.
 */
using System.Collections;

namespace Bot;

/// <summary>
/// Installs packs that were changed, cut, mixed up or made up by somebody who knows how: each is refused or comes in as a whole,
/// quickly, and nothing is ever written outside the folder of installed content.
/// </summary>
public sealed class PackFuzz : IDisposable
{
    /// <summary>
    /// Measured in processor time of the whole process, so waiting for the disk does not count.
    /// </summary>
    private const double LongestSeconds = 5;

    /// <summary>
    /// Make mixes these paths in. The one below Levels/1.txt needs a folder where other packs bring
    /// a plain file.
    /// </summary>
    private static readonly string[] Places =
    [
        "../../up.txt", "Assets/StreamingAssets/../../../up.txt", "/tmp/pipgrove-up.txt", "Assets/StreamingAssets//up.txt",
        "Assets/StreamingAssets/a\\..\\..\\up.txt",
        "Assets/Other/up.txt", "assets/streamingassets", "Assets/StreamingAssets/\0", "Assets/StreamingAssets/~/up.txt",
        "Assets/StreamingAssets/Levels/1.txt/up.txt", "",
    ];

    private readonly Random _chance;
    /// <summary>
    /// Field initialisers run before the constructor's body, so these hold the paths from before
    /// UseProfile.
    /// </summary>
    private readonly string _home = Files.Persistent, _cache = Files.Cache;
    private readonly string _folder = Directory.CreateTempSubdirectory("pipgrove-packs-").FullName;
    private readonly List<byte[]> _packs = [];

    private PackFuzz(int seed)
    {
        _chance = new(seed);
        Files.UseProfile(Path.Combine(_folder, "home", "player"));
        for (int i = 0; i < 20; i++) _packs.Add(Make());
    }

    private string PackFile => Path.Combine(_folder, "pack");

    /// <summary>What went wrong, or none.</summary>
    public static string? Run(int seed, int count)
    {
        using var fuzz = new PackFuzz(seed);
        Stage.Forget();
        return fuzz.Install(count);
    }

    public void Dispose()
    {
        (Files.Persistent, Files.Cache) = (_home, _cache);
        Directory.Delete(_folder, true);
    }

    private string? Install(int count)
    {
        int good = 0;
        for (int i = 0; i < count; i++)
        {
            File.WriteAllBytes(PackFile, Spoil());
            string? error = null;
            HashSet<string> keys = [];
            double start = Environment.CpuUsage.TotalTime.TotalSeconds;
            // The steps must be run to their end before error and keys are read.
            Finish(RBundleManager.Singleton.SetupBundlePak(PackFile, new(), keys, message => error = message));
            if (error == null && IsComplete(keys)) good++;
            else Installation.Drop();
            if (Environment.CpuUsage.TotalTime.TotalSeconds - start > LongestSeconds)
                return $"pack {i} takes more than {LongestSeconds} seconds";
            if (Stray() is { } stray) return $"pack {i} has left {stray}";
            if (Stage.Faults.FirstOrDefault() is { } fault) return $"pack {i}: {fault}";
            // Runs after packs 99, 199 and so on; in between, packs meet what earlier ones have
            // installed.
            if (i % 100 == 99) Installation.Clear();
        }
        // If all were refused, the checks above would prove nothing, so at least one pack must
        // come in. A count of 0 fails too.
        return good > 0 ? null : "not even the good ones come in";
    }

    // A pack may bring a file where another one has a folder.
    private static bool IsComplete(HashSet<string> keys)
    {
        // Only an IOException counts as a refusal; any other exception ends the run.
        try
        {
            Installation.Complete(new(), keys);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    // Each step at once, as if updates took no time.
    private static void Finish(IEnumerator steps)
    {
        // A nested enumerator is run out before the outer one goes on; other yielded values are
        // ignored.
        while (steps.MoveNext())
            if (steps.Current is IEnumerator inner) Finish(inner);
    }

    private string? Stray()
    {
        // The search covers only the temporary folder, so the absolute path from Places is looked
        // up separately.
        string installed = PathUtils.CombinePath(PathUtils.PatchArchivePath, "assets/streamingassets/");
        string[] own = [PackFile, PathUtils.BundlesManualPath, PathUtils.PatchVersionFile];
        return Directory.GetFiles(_folder, "*", SearchOption.AllDirectories)
            .FirstOrDefault(file => !file.StartsWith(installed) && !own.Contains(file))
            ?? (File.Exists("/tmp/pipgrove-up.txt") ? "/tmp/pipgrove-up.txt" : null);
    }

    private byte[] Make()
    {
        List<BundleChunk> chunks = [];
        // Next(4) gives 0 to 3 and the loop includes 0, so a pack holds one to four chunks.
        for (int i = _chance.Next(4); i >= 0; i--)
        {
            byte[] content = new byte[_chance.Next(3000)];
            _chance.NextBytes(content.AsSpan(content.Length / 2));
            File.WriteAllBytes(PackFile, content);
            // The hash is of the plain content, so it must be taken before the compressor
            // overwrites the same file.
            string hash = FileUtils.GenMd5Str(PackFile);
            SevenZipCompressor.CompressFileLZMA(PackFile, PackFile, SevenZipCompressor.m_BundleAdditionalField);
            string path = _chance.Next(4) == 0
                ? Places[_chance.Next(Places.Length)]
                : $"Assets/StreamingAssets/Levels/{_chance.Next(9)}.txt";
            chunks.Add(new(PathUtils.GetPatchBundleKeyFromProjectPath(path), hash, File.ReadAllBytes(PackFile), path));
        }
        // The stream has to be closed before the file is read back.
        using (FileStream pack = File.Create(PackFile))
            PakFile.Write(pack, ClientCore.Version.GetAppVersion(), ToolsFunctions.GetPlatformDefines(), chunks);
        return File.ReadAllBytes(PackFile);
    }

    private byte[] Spoil()
    {
        // The spread copies the pack, so spoiling it leaves the one in the list as it was; other
        // is only read.
        byte[] pack = [.. _packs[_chance.Next(_packs.Count)]], other = _packs[_chance.Next(_packs.Count)];
        int place = _chance.Next(pack.Length);
        switch (_chance.Next(6))
        {
            case 0: return pack;
            case 1: return pack[..place];
            case 2: return [.. pack[..place], .. other[_chance.Next(other.Length)..]];
            // The byte is 0x7F or 0xFF: four of them read as a signed number are 2139062143 or -1.
            // Near the end fewer than four are filled.
            case 3:
                // Lengths and counts that promise too much.
                pack.AsSpan(place, Math.Min(4, pack.Length - place)).Fill((byte)(_chance.Next(2) * 0x80 + 0x7F));
                return pack;
            case 4:
                _chance.NextBytes(pack.AsSpan(place));
                return pack;
            default:
                // Replaces one to eight bytes; a place may be drawn twice.
                for (int i = _chance.Next(8); i >= 0; i--) pack[_chance.Next(pack.Length)] = (byte)_chance.Next(256);
                return pack;
        }
    }
}

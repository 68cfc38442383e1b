using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using System.Text;

namespace Host;

public enum Reachability { None, Local }

/// <summary>What the game may know of the machine that it runs on.</summary>
public static class Device
{
    private static (string File, string Text, bool Kept) _id;

    /// <summary>A start option: debug tools and the log are on.</summary>
    public static bool IsDebug { get; set; }

    /// <summary>
    /// The same at every start with the same persistent folder, and different everywhere else. Where nothing can be
    /// written it holds for this run, and each question tries again to keep it.
    /// </summary>
    public static string Id
    {
        get
        {
            string file = Path.Combine(Files.Persistent, "device");
            if (_id.File != file) _id = (file, Guid.NewGuid().ToString("N"), false);
            if (_id.Kept) return _id.Text;
            try
            {
                if (File.Exists(file) && File.ReadAllText(file) is { Length: 32 } known) _id.Text = known;
                else Files.Replace(file, Encoding.ASCII.GetBytes(_id.Text));
                _id.Kept = true;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"{file} cannot be kept: {error.Message}");
            }
            return _id.Text;
        }
    }

    /// <summary>The operating system and its version.</summary>
    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>"Linux", "Windows" or "OSX".</summary>
    public static string Platform =>
        RuntimeInformation.IsOSPlatform(OSPlatform.Windows) ? "Windows" :
        RuntimeInformation.IsOSPlatform(OSPlatform.OSX) ? "OSX" : "Linux";

    /// <summary>In MB.</summary>
    public static int SystemMemory => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>In MB; 0 where nobody can tell.</summary>
    public static int GraphicsMemory { get; set; }

    public static Reachability Network => NetworkInterface.GetIsNetworkAvailable() ? Reachability.Local : Reachability.None;
}

namespace Host;

// Only one copy of the program may write the file.
public sealed partial class Store
{
    private const int LockedOnLinux = 11, LockedOnMac = 35, LockedOnWindows = unchecked((int)0x80070020);

    private FileStream? _claim;
    private bool _taken;

    /// <summary>
    /// Keeps the file for this copy of the program as long as it runs. False when another copy has it: nothing is written
    /// then, and the next call asks again.
    /// </summary>
    public bool Claim()
    {
        if (_claim is not null) return true;
        bool wasTaken = _taken;
        try
        {
            string folder = Path.GetDirectoryName(_file)!;
            MakeFolder(folder);
            _claim = new FileStream(_file + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            _taken = false;
            CloseOwn(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Where no lock can be made, no other copy writes either.
            _taken = error.HResult is LockedOnLinux or LockedOnMac or LockedOnWindows;
        }
        if (wasTaken && !_taken) Reload();
        return !_taken;
    }

    // Nobody else who uses this computer may look in: what lies beside the file lets him play as its owner. But what root makes,
    // as with "sudo -E ./play", the player himself has to get at: a record that he can't read would be written over later.
    private static bool Closes => !OperatingSystem.IsWindows() && !Environment.IsPrivilegedProcess;

    private static void MakeFolder(string folder)
    {
        if (Closes) Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        else Directory.CreateDirectory(folder);
    }

    // Older versions let everyone look into the game's own folder. Whoever names another one, or lets others write into this one,
    // does so on purpose.
    private static void CloseOwn(string folder)
    {
        const UnixFileMode look = UnixFileMode.OtherRead | UnixFileMode.OtherExecute, write = UnixFileMode.OtherWrite;
        if (!Closes || folder != Files.OfPlayer(Environment.SpecialFolder.LocalApplicationData)) return;
        UnixFileMode rights = File.GetUnixFileMode(folder);
        if ((rights & look) != 0 && (rights & write) == 0) File.SetUnixFileMode(folder, rights & ~look);
    }

    /// <summary>Gives the file back to other copies; the end of the program does so too.</summary>
    public void Release()
    {
        Finish();
        _claim?.Dispose();
        _claim = null;
    }
}

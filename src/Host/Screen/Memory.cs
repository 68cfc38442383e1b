using System.Runtime.InteropServices;

namespace Host;

/// <summary>Keeps the program small. Without a graphics card the textures, too, lie in its own memory.</summary>
internal static partial class Memory
{
    private const int SmallestMapping = -3;

    /// <summary>
    /// Makes the C library give back what a freed texture took. By itself it keeps such pieces for later, and the more the
    /// larger the textures were.
    /// </summary>
    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { mallopt(SmallestMapping, 1 << 18); }
        catch (EntryPointNotFoundException) { } // not every C library has such a switch
    }

    /// <summary>Gives back all that is free. That takes as long as a picture or two.</summary>
    public static void Tidy()
    {
        SoundClip.Tidy();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!OperatingSystem.IsLinux()) return;
        try { malloc_trim(0); }
        catch (EntryPointNotFoundException) { }
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int parameter, int value);

    [LibraryImport("libc")]
    private static partial int malloc_trim(nint kept);
}

using System.Runtime.InteropServices;

namespace Host;

/// <summary>Without a graphics card the textures lie in the program's own memory.</summary>
internal static partial class NativeMemory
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

    [LibraryImport("libc")]
    private static partial int mallopt(int parameter, int value);
}

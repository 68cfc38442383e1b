using System.IO.MemoryMappedFiles;

namespace Host;

/// <summary>
/// One texture with many pictures. Its file holds the pixels as the graphics card wants them: rows from the top, four bytes
/// a pixel (red, green, blue, alpha, the colours multiplied with alpha), the full size first and then each half of it.
/// </summary>
public sealed record AtlasPage(string File, int Width, int Height) : Texture(Width, Height)
{
    /// <summary>The full size, its half and its quarter: no picture is drawn much smaller.</summary>
    public const int Levels = 3;

    /// <summary>Hands out the pixels of each level, straight from the file. The pointer is good only during the call.</summary>
    public override unsafe void Read(Action<int, int, int, nint> level)
    {
        using var file = MemoryMappedFile.CreateFromFile(File, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        using var view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        if (view.Capacity < Length) throw new InvalidDataException($"{File} is too short");
        byte* pixels = null;
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref pixels);
        try
        {
            for (int i = 0; i < Levels; i++)
            {
                level(i, Width >> i, Height >> i, (nint)pixels);
                pixels += (Width >> i) * (Height >> i) * 4;
            }
        }
        finally
        {
            view.SafeMemoryMappedViewHandle.ReleasePointer();
        }
    }

    /// <summary>Bytes of all levels.</summary>
    public long Length => Enumerable.Range(0, Levels).Sum(i => (long)(Width >> i) * (Height >> i) * 4);
}

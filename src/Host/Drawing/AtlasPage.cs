using System.Buffers;
using System.IO.MemoryMappedFiles;
using Microsoft.Win32.SafeHandles;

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

    /// <summary>
    /// Hands out one level in strips of rows, read into the same small piece of memory: for a large page that is several
    /// times as fast as touching every part of its file.
    /// </summary>
    public unsafe void ReadRows(int level, Action<int, int, nint> strip)
    {
        const int room = 1 << 19;
        int width = Width >> level, height = Height >> level, rows = Math.Clamp(room / (width * 4), 1, height);
        long start = Enumerable.Range(0, level).Sum(i => (long)(Width >> i) * (Height >> i) * 4);
        byte[] pixels = ArrayPool<byte>.Shared.Rent(rows * width * 4);
        using SafeFileHandle file = System.IO.File.OpenHandle(File);
        fixed (byte* first = pixels)
            for (int row = 0; row < height; row += rows)
            {
                int count = Math.Min(rows, height - row), length = count * width * 4;
                if (RandomAccess.Read(file, pixels.AsSpan(0, length), start + (long)row * width * 4) < length)
                    throw new InvalidDataException($"{File} is too short");
                strip(row, count, (nint)first);
            }
        ArrayPool<byte>.Shared.Return(pixels);
    }
}

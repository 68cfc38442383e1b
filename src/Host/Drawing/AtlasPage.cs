using System.Buffers;
using System.Buffers.Binary;
using K4os.Compression.LZ4;
using Microsoft.Win32.SafeHandles;

namespace Host;

/// <summary>
/// One texture with many pictures. Its file holds the pixels as the graphics card wants them: rows from the top, four bytes
/// a pixel (red, green, blue, alpha, the colours multiplied with alpha), the full size first and then each half of it.
/// They are packed in strips of some rows; the file begins with the packed length of each strip.
/// </summary>
public sealed class AtlasPage(string file, int width, int height) : Texture(width, height)
{
    /// <summary>The full size, its half and its quarter: no picture is drawn much smaller.</summary>
    public const int Levels = 3;

    /// <summary>Bytes of a strip before it is packed: it stays in the processor's own memory on its way to the card.</summary>
    private const int StripLength = 1 << 19;

    public string File { get; } = file;

    /// <summary>Bytes of all levels.</summary>
    public int Length => Start(Levels);

    /// <summary>Hands out the pixels of each level as a whole. The pointer is good only during the call.</summary>
    public override unsafe void Read(Action<int, int, int, nint> level)
    {
        for (int i = 0; i < Levels; i++)
        {
            int stride = (Width >> i) * 4;
            byte[] pixels = ArrayPool<byte>.Shared.Rent(stride * (Height >> i));
            ReadRows(i, (row, count, strip) =>
                new ReadOnlySpan<byte>((void*)strip, count * stride).CopyTo(pixels.AsSpan(row * stride)));
            fixed (byte* first = pixels) level(i, Width >> i, Height >> i, (nint)first);
            ArrayPool<byte>.Shared.Return(pixels);
        }
    }

    /// <summary>Hands out one level in strips: the first row, how many, and their pixels, good only during the call.</summary>
    public unsafe void ReadRows(int level, Action<int, int, nint> strip)
    {
        using SafeFileHandle file = System.IO.File.OpenHandle(File);
        int before = Enumerable.Range(0, level).Sum(Strips), count = Strips(level);
        int rows = Rows(level), stride = (Width >> level) * 4;
        byte[] head = new byte[(before + count) * sizeof(int)];
        Fill(file, head, 0);
        int[] lengths = [.. head.Chunk(sizeof(int)).Select(static four => BinaryPrimitives.ReadInt32LittleEndian(four))];
        long place = Enumerable.Range(0, Levels).Sum(Strips) * sizeof(int)
            + lengths.Take(before).Sum(static length => (long)length);

        byte[] packed = ArrayPool<byte>.Shared.Rent(LZ4Codec.MaximumOutputSize(rows * stride));
        byte[] pixels = ArrayPool<byte>.Shared.Rent(rows * stride);
        fixed (byte* first = pixels)
            for (int i = 0; i < count; i++)
            {
                int row = i * rows, high = Math.Min(rows, (Height >> level) - row), length = lengths[before + i];
                if (length < 0 || length > packed.Length) throw new InvalidDataException($"{File} is damaged");
                Fill(file, packed.AsSpan(0, length), place);
                if (LZ4Codec.Decode(packed.AsSpan(0, length), pixels.AsSpan(0, high * stride)) != high * stride)
                    throw new InvalidDataException($"{File} is damaged");
                strip(row, high, (nint)first);
                place += length;
            }
        ArrayPool<byte>.Shared.Return(packed);
        ArrayPool<byte>.Shared.Return(pixels);
    }

    /// <summary>The content of the file for these pixels, which hold all levels.</summary>
    public byte[] Pack(byte[] pixels)
    {
        var strips = (from level in Enumerable.Range(0, Levels)
                      from strip in Enumerable.Range(0, Strips(level))
                      select (Level: level, Row: strip * Rows(level))).ToList();
        byte[][] packed = new byte[strips.Count][];
        Parallel.For(0, strips.Count, i =>
        {
            var (level, row) = strips[i];
            int stride = (Width >> level) * 4, length = Math.Min(Rows(level), (Height >> level) - row) * stride;
            byte[] room = new byte[LZ4Codec.MaximumOutputSize(length)];
            packed[i] = room[..LZ4Codec.Encode(pixels.AsSpan(Start(level) + row * stride, length), room, LZ4Level.L09_HC)];
        });
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        foreach (byte[] strip in packed) writer.Write(strip.Length);
        foreach (byte[] strip in packed) writer.Write(strip);
        return file.ToArray();
    }

    /// <summary>Where a level begins among the pixels of all.</summary>
    private int Start(int level) => Enumerable.Range(0, level).Sum(i => (Width >> i) * (Height >> i) * 4);

    private int Rows(int level) => Math.Clamp(StripLength / ((Width >> level) * 4), 1, Height >> level);

    private int Strips(int level) => ((Height >> level) + Rows(level) - 1) / Rows(level);

    private void Fill(SafeFileHandle file, Span<byte> target, long place)
    {
        if (RandomAccess.Read(file, target, place) < target.Length) throw new InvalidDataException($"{File} is too short");
    }
}

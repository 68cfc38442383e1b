using System.Buffers.Binary;
using System.Text;
using SharpCompress.Compressors.LZMA;

namespace ClientCore;

/// <summary>Packs and unpacks single files: properties, a marker, the length, then the LZMA stream.</summary>
public static class SevenZipCompressor
{
    public const string m_BundleAdditionalField = "vrt-2015";
    public const int m_PropertiesFieldLength = 5;
    public const int m_FileLengthFieldLength = 8;

    /// <summary>No file of the game is larger, and no honest one needs more memory to unpack.</summary>
    public const int Largest = 64 << 20;

    private const int Dictionary = 4 << 20;

    public static string m_TempPath => Files.Cache;

    /// <summary>A new empty file that nobody else has.</summary>
    public static FileStream GetTempFile()
    {
        Directory.CreateDirectory(m_TempPath);
        return new FileStream(Path.Combine(m_TempPath, Guid.NewGuid().ToString()), FileMode.CreateNew);
    }

    /// <summary>Deletes what a kill has left of its own files, where it can; younger ones may still be in use.</summary>
    public static void Tidy()
    {
        DateTime old = DateTime.UtcNow.AddHours(-1);
        foreach (string file in PathUtils.GetFilesInDirectory(m_TempPath, "", false))
            if (Guid.TryParseExact(Path.GetFileName(file), "D", out _) && File.GetLastWriteTimeUtc(file) < old)
                PathUtils.DeleteFilesInDirectory(m_TempPath, Path.GetFileName(file), false);
    }

    /// <summary>Unpacks what a pack brings.</summary>
    public static void DecompressAssetBundle(string input, string output) =>
        DecompressFileLZMA(input, output, m_BundleAdditionalField.Length);

    /// <summary>Input and output may be the same file.</summary>
    public static void DecompressFileLZMA(string input, string output, int markerLength) => Through(output, target =>
    {
        using FileStream source = File.OpenRead(input);
        byte[] head = new byte[m_PropertiesFieldLength + markerLength + m_FileLengthFieldLength];
        source.ReadExactly(head);
        byte[] properties = head[..m_PropertiesFieldLength];
        long length = BinaryPrimitives.ReadInt64LittleEndian(head.AsSpan(^m_FileLengthFieldLength..));
        if (length is < 0 or > Largest || BinaryPrimitives.ReadUInt32LittleEndian(properties.AsSpan(1)) > Largest)
            throw new InvalidDataException("It is too large to be true.");
        if (length == 0) return;
        using var unpacked = LzmaStream.Create(properties, source, source.Length - source.Position, length, leaveOpen: true);
        unpacked.CopyTo(target);
        if (target.Length != length) throw new InvalidDataException("It ends too early.");
    });

    public static void CompressFileLZMA(string input, string output, string marker)
    {
        if (!File.Exists(input)) return;
        Through(output, target =>
        {
            using FileStream source = File.OpenRead(input);
            using var packed = LzmaStream.Create(new LzmaEncoderProperties(false, Dictionary), false, target);
            target.Write(packed.Properties);
            target.Write(Encoding.ASCII.GetBytes(marker));
            target.Write(BitConverter.GetBytes(source.Length));
            source.CopyTo(packed);
        });
    }

    // What fails leaves the output as it was.
    private static void Through(string output, Action<FileStream> write)
    {
        FileStream target = GetTempFile();
        try
        {
            using (target) write(target);
            File.Move(target.Name, output, overwrite: true);
        }
        finally
        {
            File.Delete(target.Name);
        }
    }
}

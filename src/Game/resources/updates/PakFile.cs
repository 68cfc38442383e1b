/*
 * Turns the stream of a pack into texts, a number and chunks, and back. Reading leaves the
 * decoding to NrbfDecoder, while Write puts the records together byte by byte. Each read goes on
 * where the stream stands, so a caller takes two texts, the number and then that many chunks. The
 * stream stays open for its owner to close.
 */
using System.Formats.Nrbf;
using System.Text;

namespace ClientCore;

/// <summary>
/// Reads and writes the objects of a pack, each a message of its own: version, platform, number of chunks, then the chunks.
/// </summary>
public static class PakFile
{
    /// <summary>
    /// Ids within one message: the header names Root as its top object and a chunk's members take 2
    /// to 5, so Library must differ from these.
    /// </summary>
    private const int Root = 1, Library = 9;

    // Kinds of records and members in the MS-NRBF format.
    private const byte Header = 0, SystemClass = 4, Class = 5, Text = 6, End = 11, LibraryName = 12, PrimitiveArray = 15;
    private const byte PrimitiveMember = 0, TextMember = 1, ArrayMember = 7, ByteType = 2, IntType = 8;

    private static readonly string[] Members = ["m_Key", "m_Md5", "m_Data", "m_Path"];

    /// <summary>The next object, which must be a text.</summary>
    public static string ReadText(FileStream pack) =>
        (NrbfDecoder.Decode(pack, leaveOpen: true) as PrimitiveTypeRecord<string>)?.Value
            ?? throw new InvalidDataException("A text is missing.");

    public static int ReadNumber(FileStream pack) =>
        (NrbfDecoder.Decode(pack, leaveOpen: true) as PrimitiveTypeRecord<int>)?.Value
            ?? throw new InvalidDataException("A number is missing.");

    public static BundleChunk ReadChunk(FileStream pack)
    {
        ClassRecord chunk = NrbfDecoder.DecodeClassRecord(pack, leaveOpen: true);
        string key = chunk.GetString("m_Key") ?? "";
        // Null data becomes an empty array, which stands for a file that has gone. Without m_Path
        // the path is worked out from the key.
        return new(key, chunk.GetString("m_Md5") ?? "", (chunk.GetArrayRecord("m_Data") as SZArrayRecord<byte>)?.GetArray() ?? [],
            chunk.HasMember("m_Path") ? chunk.GetString("m_Path") ?? "" : PathUtils.GetProjectPathFromPatchBundleKey(key));
    }

    public static void Write(FileStream pack, string version, string platform, IReadOnlyCollection<BundleChunk> chunks)
    {
        using var writer = new BinaryWriter(pack, Encoding.UTF8, leaveOpen: true);
        Message(writer, () => PutText(writer, Root, version));
        Message(writer, () => PutText(writer, Root, platform));
        Message(writer, () =>
        {
            // A lone int travels as the system class that boxes it; unlike a chunk's class, it
            // names no library.
            Begin(writer, SystemClass, "System.Int32", "m_value");
            writer.Write([PrimitiveMember, IntType]);
            writer.Write(chunks.Count);
        });
        foreach (BundleChunk chunk in chunks) Message(writer, () => PutChunk(writer, chunk));
    }

    private static void PutChunk(BinaryWriter writer, BundleChunk chunk)
    {
        writer.Write(LibraryName);
        writer.Write(Library);
        writer.Write("Pipgrove");
        Begin(writer, Class, nameof(BundleChunk), Members);
        // One type for each of Members, in that order, then the element type that only the array
        // needs. The values below must keep the same order.
        writer.Write([TextMember, TextMember, ArrayMember, TextMember, ByteType]);
        writer.Write(Library);
        PutText(writer, 2, chunk.m_Key);
        PutText(writer, 3, chunk.m_Md5);
        writer.Write(PrimitiveArray);
        writer.Write(4);
        writer.Write(chunk.m_Data.Length);
        writer.Write(ByteType);
        writer.Write(chunk.m_Data);
        PutText(writer, 5, chunk.m_Path);
    }

    private static void Message(BinaryWriter writer, Action content)
    {
        writer.Write(Header);
        // Root id, header id, then format version 1.0: with the kind byte, 17 bytes.
        foreach (int number in (ReadOnlySpan<int>)[Root, -1, 1, 0]) writer.Write(number);
        content();
        writer.Write(End);
    }

    private static void Begin(BinaryWriter writer, byte kind, string name, params string[] members)
    {
        writer.Write(kind);
        writer.Write(Root);
        writer.Write(name);
        writer.Write(members.Length);
        foreach (string member in members) writer.Write(member);
    }

    private static void PutText(BinaryWriter writer, int id, string text)
    {
        writer.Write(Text);
        writer.Write(id);
        // BinaryWriter puts the length in bytes before the text, as the format demands.
        writer.Write(text);
    }
}

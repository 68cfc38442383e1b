using System.Numerics;
using System.Text;

namespace Host;

/// <summary>All pictures of the game by their resource path without extension.</summary>
public sealed class Pictures
{
    /// <summary>The file that lists the pictures, beside the files of the atlas pages.</summary>
    public const string IndexFile = "pictures.index";

    private const int Version = 4;

    private readonly Dictionary<string, PictureFrame> _frames = [];

    public IReadOnlyCollection<PictureFrame> All => _frames.Values;

    /// <summary>The picture of that name, or none.</summary>
    public PictureFrame? Find(string name) => _frames.GetValueOrDefault(name);

    private static Pictures? _shipped;

    private static Pictures Shipped =>
        _shipped ??= Files.Read(Path.Combine(Files.Shipped, IndexFile), index => Open(index, Files.Shipped)) ?? new Pictures();

    /// <summary>Forgets what was read, so that changed pictures show.</summary>
    public static void Forget() => _shipped = null;

    /// <summary>A picture that comes with the game, by its path or, for one of the common folder, its name alone.</summary>
    public static PictureFrame? Named(string name) =>
        name == PictureFrame.Plain.Name ? PictureFrame.Plain : Shipped.Find(name) ?? Shipped.Find("Prefabs/Textures/" + name);

    /// <summary>Puts the shipped picture of that path on a node, as a template of its own.</summary>
    internal static bool Make(string path, Node node)
    {
        if (Shipped.Find(path) is not { } frame) return false;
        node.Add<Sprite>().Frame = frame;
        return true;
    }

    /// <summary>Reads the list of pictures; their pixels stay on the disk until a page is asked for them.</summary>
    public static Pictures Open(string folder) => Open(Path.Combine(folder, IndexFile), folder);

    private static Pictures Open(string index, string folder)
    {
        using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(index)), Encoding.UTF8);
        if (reader.ReadInt32() != Version) throw new InvalidDataException($"{IndexFile} was built for another version");
        var pages = new AtlasPage[reader.ReadInt32()];
        for (int i = 0; i < pages.Length; i++)
        {
            string file = Files.Newest(Path.Combine(folder, reader.ReadString()));
            pages[i] = new AtlasPage(file, reader.ReadInt32(), reader.ReadInt32());
        }
        var pictures = new Pictures();
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            var frame = new PictureFrame(
                reader.ReadString(), pages[reader.ReadInt32()],
                reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32())
            {
                Size = ReadVector(),
                Pivot = ReadVector(),
                Slice = ReadBorders(),
                Bleed = ReadBorders(),
                Repeats = reader.ReadBoolean(),
                Strips = ReadStrips(),
            };
            pictures._frames.Add(frame.Name, frame);
        }
        return pictures;

        Vector2 ReadVector() => new(reader.ReadSingle(), reader.ReadSingle());
        Bounds[] ReadStrips()
        {
            var strips = new Bounds[reader.ReadByte()];
            for (int i = 0; i < strips.Length; i++) strips[i] = new(ReadVector(), ReadVector());
            return strips;
        }
        Borders ReadBorders() => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
    }

    /// <summary>The index of these pictures, whose pages lie in the same folder.</summary>
    public static byte[] Index(IEnumerable<PictureFrame> frames)
    {
        var all = frames.OrderBy(frame => frame.Name, StringComparer.Ordinal).ToList();
        var pages = all.Select(frame => (AtlasPage)frame.Page).Distinct().ToList();
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(Version);
        writer.Write(pages.Count);
        foreach (var page in pages)
        {
            writer.Write(Path.GetFileName(page.File));
            writer.Write(page.Width);
            writer.Write(page.Height);
        }
        writer.Write(all.Count);
        foreach (var frame in all)
        {
            writer.Write(frame.Name);
            writer.Write(pages.IndexOf((AtlasPage)frame.Page));
            writer.Write(frame.X);
            writer.Write(frame.Y);
            writer.Write(frame.Width);
            writer.Write(frame.Height);
            WriteVector(frame.Size);
            WriteVector(frame.Pivot);
            WriteBorders(frame.Slice);
            WriteBorders(frame.Bleed);
            writer.Write(frame.Repeats);
            writer.Write((byte)frame.Strips.Length);
            foreach (var (min, max) in frame.Strips)
            {
                WriteVector(min);
                WriteVector(max);
            }
        }
        return stream.ToArray();

        void WriteVector(Vector2 vector)
        {
            writer.Write(vector.X);
            writer.Write(vector.Y);
        }
        void WriteBorders(Borders borders)
        {
            writer.Write(borders.Left);
            writer.Write(borders.Top);
            writer.Write(borders.Right);
            writer.Write(borders.Bottom);
        }
    }
}

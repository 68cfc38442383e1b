using OggVorbisEncoder;

namespace ContentBuilder.Sounds;

/// <summary>
/// Music and long effects are kept as Ogg Vorbis, a tenth of the size. What is read back is as
/// long as the loop, to the sample.
/// </summary>
public static class OggFile
{
    /// <summary>The encoder swallows so many samples at the start: they are taken from the loop's end.</summary>
    private const int Swallowed = 1024;
    private const float Quality = .5f; // about 130 kbit a second
    private const int Block = 1024;

    public static byte[] Of(Mix mix)
    {
        float[][] sides = [Lead(mix.Left), Lead(mix.Right)];
        var info = VorbisInfo.InitVariableBitRate(2, Sample.Rate, Quality);
        var stream = new OggStream(1);
        using var file = new MemoryStream();
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        Flush(stream, file, force: true);

        var encoder = ProcessingState.Create(info);
        OggPacket? before = null;
        bool placed = false;
        for (int at = 0; at < sides[0].Length; at += Block)
        {
            encoder.WriteData(sides, Math.Min(Block, sides[0].Length - at), at);
            if (at + Block >= sides[0].Length) encoder.WriteEndOfStream();
            while (!stream.Finished && encoder.PacketOut(out OggPacket packet))
            {
                // The reader counts from the end of the first page, and loses its place where long blocks meet short ones.
                if (!placed && packet.PacketNumber > 5 && IsLong(packet) == IsLong(before!))
                {
                    Flush(stream, file, force: true);
                    placed = true;
                }
                stream.PacketIn(before = packet);
                Flush(stream, file, force: false);
            }
        }
        Flush(stream, file, force: true);
        return file.ToArray();
    }

    private static float[] Lead(double[] side) => [.. side[^Swallowed..].Concat(side).Select(s => (float)s)];

    private static bool IsLong(OggPacket packet) => (packet.PacketData[0] & 2) != 0;

    private static void Flush(OggStream stream, Stream file, bool force)
    {
        while (stream.PageOut(out OggPage page, force))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}

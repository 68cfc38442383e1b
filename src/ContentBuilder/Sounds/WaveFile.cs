/*
 * Lays out a whole WAV file in one array: a writer fills the 44 bytes of the header, then the loop
 * puts the samples behind it, left before right.
 */
using System.Buffers.Binary;

namespace ContentBuilder.Sounds;

/// <summary>Short effects are kept as they are played: 16-bit stereo WAV.</summary>
public static class WaveFile
{
    private const int Header = 44;

    public static byte[] Of(Mix mix)
    {
        // Left gives the length, so Right must not be shorter; a frame takes 2 bytes for each
        // side.
        int bytes = mix.Left.Length * 4;
        byte[] file = new byte[Header + bytes];
        using (var head = new BinaryWriter(new MemoryStream(file)))
        {
            head.Write("RIFF"u8);
            // RIFF counts only what follows this number: 36 bytes of header and the samples.
            head.Write(Header - 8 + bytes);
            head.Write("WAVEfmt "u8);
            head.Write(16);
            head.Write((short)1); // plain samples
            head.Write((short)2); // sides
            head.Write(Sample.Rate);
            head.Write(Sample.Rate * 4);
            head.Write((short)4);
            head.Write((short)16);
            head.Write("data"u8);
            head.Write(bytes);
        }
        for (int n = 0, at = Header; n < mix.Left.Length; n++, at += 4)
        {
            // Samples are to lie within -1 and 1: 0.5 becomes 16384, as 16383.5 is rounded to the
            // even number.
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(at), (short)Math.Round(mix.Left[n] * 32767));
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(at + 2), (short)Math.Round(mix.Right[n] * 32767));
        }
        return file;
    }
}

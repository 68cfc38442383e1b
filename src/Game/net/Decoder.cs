using System.Buffers.Binary;

namespace ClientCore;

/// <summary>
/// Cuts what arrives into the frames of replies: size and message id, each of four bytes with the highest first, then
/// the message. A frame may come in pieces, and several may come at once.
/// </summary>
public sealed class Decoder
{
    private const int HeaderSize = 4;
    private const int IdSize = 4;

    /// <summary>No reply is nearly as large; a longer one is none.</summary>
    private const int Longest = 4 << 20;

    private byte[] _buffer = [];

    /// <summary>The bytes of all reads since the start, and of the last one.</summary>
    public static int totalRecvSize { get; private set; }
    public static int tickRecvSize { get; private set; }

    /// <summary>Takes the first bytes of a read. A reply that nobody can understand comes as none.</summary>
    public List<MessagePack?> Decode(byte[] data, int nRecvLen)
    {
        totalRecvSize += nRecvLen;
        tickRecvSize = nRecvLen;
        bool isOneFrame = _buffer.Length == 0 && nRecvLen >= HeaderSize && SizeOf(data) == nRecvLen - HeaderSize;
        _buffer = [.. _buffer, .. data.AsSpan(0, nRecvLen)];

        List<MessagePack?> packs = [];
        ReadOnlySpan<byte> rest = _buffer;
        while (rest.Length >= HeaderSize)
        {
            int size = SizeOf(rest);
            if (size is < IdSize or > Longest)
            {
                // After this nothing can be told apart any more.
                packs.Add(null);
                rest = [];
                break;
            }
            if (rest.Length - HeaderSize < size) break;
            ReadOnlySpan<byte> frame = rest.Slice(HeaderSize, size);
            rest = rest[(HeaderSize + size)..];
            MessagePack? pack = MessageFactory.Singleton.GetMessagePack(BinaryPrimitives.ReadInt32BigEndian(frame),
                frame[IdSize..].ToArray());
            // Among others an unknown frame is skipped, and those behind it wait for the next read.
            if (pack == null && !isOneFrame) break;
            packs.Add(pack);
        }
        _buffer = rest.ToArray();
        return packs;
    }

    /// <summary>Forgets a frame that has not come as a whole.</summary>
    public void Clear() => _buffer = [];

    private static int SizeOf(ReadOnlySpan<byte> data) => BinaryPrimitives.ReadInt32BigEndian(data);
}

using System.Buffers.Binary;
using Protobuf;
using vorlat.messages;

namespace ClientCore;

/// <summary>
/// Frames of requests: length, sync key and message id, each of four bytes with the highest first, then the message.
/// </summary>
public static class Encoder
{
    public const int HEADER_SIZE = 4;
    public const int SYNCKEY_SIZE = 4;
    public const int MSGID_SIZE = 4;

    /// <summary>The bytes of all frames since the start, and of the last one.</summary>
    public static int totalSendSize { get; private set; }
    public static int tickSendSize { get; private set; }

    public static byte[] Encode(Message msg, int id, int nSYNKey) => Encode(ProtoMarshal.Serialize(msg), id, nSYNKey);

    public static byte[] Encode(byte[] msg, int id, int nSYNKey)
    {
        byte[] frame = new byte[HEADER_SIZE + SYNCKEY_SIZE + MSGID_SIZE + msg.Length];
        BinaryPrimitives.WriteInt32BigEndian(frame, frame.Length - HEADER_SIZE);
        BinaryPrimitives.WriteInt32BigEndian(frame.AsSpan(HEADER_SIZE), nSYNKey);
        BinaryPrimitives.WriteInt32BigEndian(frame.AsSpan(HEADER_SIZE + SYNCKEY_SIZE), id);
        msg.CopyTo(frame, HEADER_SIZE + SYNCKEY_SIZE + MSGID_SIZE);
        totalSendSize += frame.Length;
        tickSendSize = frame.Length;
        return frame;
    }
}

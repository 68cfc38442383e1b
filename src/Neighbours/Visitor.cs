using System.Buffers.Binary;
using Protobuf;

namespace Neighbours;

/// <summary>
/// One connection to the village. A request is a frame of length, sync key and message id, each of four bytes with the
/// highest first, and the message; a reply has no sync key.
/// </summary>
public sealed class Visitor(Village village)
{
    private const int Header = 4;
    private const int Least = 8;
    private const int Longest = 4 << 20;

    private byte[] _heard = [];

    /// <summary>
    /// The replies to all requests that have come as a whole, in one piece: the game may close after the first reply that
    /// it reads. None when this is no player, and the connection should end.
    /// </summary>
    public byte[]? Hear(ReadOnlySpan<byte> bytes)
    {
        _heard = [.. _heard, .. bytes];
        ReadOnlySpan<byte> rest = _heard;
        using var answer = new MemoryStream();
        while (rest.Length >= Header)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(rest);
            if (length is < Least or > Longest) return null;
            if (rest.Length - Header < length) break;
            ReadOnlySpan<byte> frame = rest.Slice(Header, length);
            rest = rest[(Header + length)..];
            int key = BinaryPrimitives.ReadInt32BigEndian(frame), id = BinaryPrimitives.ReadInt32BigEndian(frame[4..]);
            if (MessageFactory.Singleton.GetMessagePack(id, frame[Least..].ToArray()) is not { } request) continue;
            foreach (Message reply in village.Repeats.Answer(this, request.m_Message, frame,
                () => village.Hear(key, request.m_Message))) Write(answer, reply);
        }
        _heard = rest.ToArray();
        return answer.ToArray();
    }

    private static void Write(Stream answer, Message reply)
    {
        byte[] message = ProtoMarshal.Serialize(reply);
        Span<byte> header = stackalloc byte[8];
        BinaryPrimitives.WriteInt32BigEndian(header, message.Length + 4);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], MessageFactory.Singleton.GetMessageIdByType(reply.GetType()));
        answer.Write(header);
        answer.Write(message);
    }
}

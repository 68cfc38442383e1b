using Google.Protobuf;
using vorlat.messages;

namespace Protobuf;

/// <summary>Writes and reads every message in the Protocol Buffers wire format, by the numbers at its properties.</summary>
public static class ProtoMarshal
{
    /// <summary>The bytes of a message; a value outside its enumeration raises an error.</summary>
    public static byte[] Serialize(Message message)
    {
        using var bytes = new MemoryStream();
        using (var output = new CodedOutputStream(bytes, 512, leaveOpen: true))
            foreach (Field field in Schema.Of(message.GetType()).Fields) field.Write(message, output);
        bytes.Write(message.Unknown);
        return bytes.ToArray();
    }

    public static T Deserialize<T>(byte[] data) where T : Message => (T)Deserialize(typeof(T), data);

    /// <summary>A message of this type with the fields that the bytes hold; bytes that are none raise an error.</summary>
    public static Message Deserialize(Type type, byte[] data)
    {
        Schema schema = Schema.Of(type);
        Message message = schema.New();
        Merge(schema, message, data);
        return message;
    }

    /// <summary>Reads further fields into a message that is already there.</summary>
    internal static void Merge(Schema schema, Message message, byte[] data)
    {
        using var input = new CodedInputStream(data);
        List<byte> unknown = [];
        for (int start = 0; input.ReadTag() is not 0 and var tag; start = (int)input.Position)
        {
            if (schema.Find(WireFormat.GetTagFieldNumber(tag)) is { } field)
            {
                field.Read(message, WireFormat.GetTagWireType(tag), input);
                continue;
            }
            input.SkipLastField();
            unknown.AddRange(data.AsSpan(start, (int)input.Position - start));
        }
        if (unknown.Count > 0) message.Unknown = [.. message.Unknown, .. unknown];
    }
}

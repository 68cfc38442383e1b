/*
 * Turns single values into bytes and back, one Kind object for each type. Fields take theirs from
 * Kind<T>.Of, which has Kinds.Make choose by the type: simple values go straight to the coded
 * stream, enumerations are checked, and records go back through Schema and ProtoMarshal, which is
 * how messages nest. Write and Read handle the value alone; the tag is the caller's affair.
 */
using System.Runtime.CompilerServices;
using Google.Protobuf;
using vorlat.messages;
using WireType = Google.Protobuf.WireFormat.WireType;

namespace Protobuf;

/// <summary>How the values of one type are written.</summary>
internal abstract class Kind<T>(WireType wire)
{
    public static readonly Kind<T> Of = (Kind<T>)Kinds.Make(typeof(T));

    public WireType Wire => wire;

    public abstract void Write(CodedOutputStream output, T value);

    /// <summary>Reads a value; a record that is already there is added to.</summary>
    public abstract T Read(CodedInputStream input, T? old);

    public void Expect(WireType arrived)
    {
        // Stops before a value of another form is read, which would leave the input in the wrong
        // place.
        if (arrived != wire) throw new InvalidDataException($"{typeof(T).Name} cannot be read from {arrived}");
    }
}

internal static class Kinds
{
    public static object Make(Type type)
    {
        // Whole numbers are zigzag coded: -1 goes out as 1, and 1 as 2. The other side must
        // therefore declare sint32 or sint64, or it reads other values.
        if (type == typeof(int))
            return new Simple<int>(WireType.Varint, (output, value) => output.WriteSInt32(value), input => input.ReadSInt32());
        if (type == typeof(long))
            return new Simple<long>(WireType.Varint, (output, value) => output.WriteSInt64(value), input => input.ReadSInt64());
        if (type == typeof(bool))
            return new Simple<bool>(WireType.Varint, (output, value) => output.WriteBool(value), input => input.ReadBool());
        if (type == typeof(double))
            return new Simple<double>(WireType.Fixed64, (output, value) => output.WriteDouble(value),
                input => input.ReadDouble());
        if (type == typeof(string))
            return new Simple<string>(WireType.LengthDelimited, (output, value) => output.WriteString(value),
                input => input.ReadString());
        // What is neither simple nor an enumeration must be a Message; a float property, for one,
        // breaks the constraint of Record and raises an error here.
        return Activator.CreateInstance((type.IsEnum ? typeof(Member<>) : typeof(Record<>)).MakeGenericType(type))!;
    }

    private sealed class Simple<T>(WireType wire, Action<CodedOutputStream, T> write, Func<CodedInputStream, T> read)
        : Kind<T>(wire)
    {
        public override void Write(CodedOutputStream output, T value) => write(output, value);

        public override T Read(CodedInputStream input, T? old) => read(input);
    }

    /// <summary>The member of an enumeration; other numbers are refused in both directions.</summary>
    private sealed class Member<T>() : Kind<T>(WireType.Varint) where T : struct, Enum
    {
        /// <summary>
        /// BitCast needs equal sizes, so an enumeration must rest on a type of four bytes, as int
        /// is.
        /// </summary>
        public override void Write(CodedOutputStream output, T value) => output.WriteEnum(Unsafe.BitCast<T, int>(Known(value)));

        public override T Read(CodedInputStream input, T old) => Known(Unsafe.BitCast<int, T>(input.ReadEnum()));

        private static T Known(T value) =>
            Enum.IsDefined(value) ? value : throw new InvalidDataException($"{typeof(T).Name} has no member {value}");
    }

    private sealed class Record<T>() : Kind<T>(WireType.LengthDelimited) where T : Message
    {
        private readonly Schema _schema = Schema.Of(typeof(T));

        public override void Write(CodedOutputStream output, T value) =>
            output.WriteBytes(UnsafeByteOperations.UnsafeWrap(ProtoMarshal.Serialize(value)));

        public override T Read(CodedInputStream input, T? old)
        {
            // A single field hands in its present record, which is filled further; a list hands in
            // null, so each of its elements starts anew.
            T record = old ?? (T)_schema.New();
            ProtoMarshal.Merge(_schema, record, input.ReadBytes().ToByteArray());
            return record;
        }
    }
}

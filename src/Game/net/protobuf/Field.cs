/*
 * Moves one property between a message and the wire. Schema makes one object for each numbered
 * property; ProtoMarshal then calls Write on them in turn, or Read once it has taken the tag from
 * the input. Both leave the form of the value to Kind. The objects are shared by all messages of a
 * type, so they keep nothing of a single message.
 */
using System.Reflection;
using Google.Protobuf;
using vorlat.messages;
using WireType = Google.Protobuf.WireFormat.WireType;

namespace Protobuf;

/// <summary>One property of a message.</summary>
internal abstract class Field(int number)
{
    public int Number => number;

    public abstract void Write(Message message, CodedOutputStream output);

    /// <summary>
    /// Must consume exactly the value, because the next tag is read from where it stops.
    /// </summary>
    public abstract void Read(Message message, WireType wire, CodedInputStream input);
}

/// <summary>A property that holds one value. The last one that arrives counts; records are merged.</summary>
internal sealed class SingleField<TMessage, T>(PropertyInfo property, FieldAttribute number, T? initial) : Field(number.Number)
    where TMessage : Message
{
    /// <summary>
    /// Delegates are bound once, so that messages are not read and written through reflection.
    /// </summary>
    private readonly Func<TMessage, T?> _get = property.GetMethod!.CreateDelegate<Func<TMessage, T?>>();
    private readonly Action<TMessage, T> _set = property.SetMethod!.CreateDelegate<Action<TMessage, T>>();
    private readonly bool _required = number is RequiredAttribute;
    private readonly Kind<T> _kind = Kind<T>.Of;

    public override void Write(Message message, CodedOutputStream output)
    {
        T? value = _get((TMessage)message);
        // A reader starts from the same initial value, so leaving it out loses nothing: a headId
        // that starts at 1 is left out at 1 but written at 0. A required one is written even then.
        if (value is null || !_required && (value is "" || EqualityComparer<T>.Default.Equals(value, initial))) return;
        output.WriteTag(Number, _kind.Wire);
        _kind.Write(output, value);
    }

    public override void Read(Message message, WireType wire, CodedInputStream input)
    {
        _kind.Expect(wire);
        // The present value goes along so that a record which arrives in two pieces keeps the
        // fields of both.
        _set((TMessage)message, _kind.Read(input, _get((TMessage)message)));
    }
}

/// <summary>A property that holds a list. Each value is written with its number; numbers may also arrive as one block.</summary>
internal sealed class ListField<TMessage, T>(PropertyInfo property, FieldAttribute number) : Field(number.Number)
    where TMessage : Message
{
    private readonly Func<TMessage, List<T>> _get = property.GetMethod!.CreateDelegate<Func<TMessage, List<T>>>();
    private readonly Kind<T> _kind = Kind<T>.Of;

    public override void Write(Message message, CodedOutputStream output)
    {
        foreach (T value in _get((TMessage)message))
        {
            output.WriteTag(Number, _kind.Wire);
            _kind.Write(output, value);
        }
    }

    public override void Read(Message message, WireType wire, CodedInputStream input)
    {
        List<T> list = _get((TMessage)message);
        // Only numbers can come as a block, since strings and records are length-delimited
        // themselves and go on below as one value. For a list of int, the block 02 04 adds 1 and
        // 2.
        if (wire == WireType.LengthDelimited && _kind.Wire != wire)
        {
            using CodedInputStream block = input.ReadBytes().CreateCodedInput();
            while (!block.IsAtEnd) list.Add(_kind.Read(block, default));
            return;
        }
        _kind.Expect(wire);
        list.Add(_kind.Read(input, default));
    }
}

/*
 * Finds out by reflection which properties of a message carry a number, and keeps the result for
 * each type. Of builds a schema on first use; ProtoMarshal then goes through Fields to write and
 * calls Find for each tag it reads. Nothing in a schema changes after its constructor.
 */
using System.Collections.Concurrent;
using System.Reflection;
using vorlat.messages;

namespace Protobuf;

/// <summary>The fields of one kind of message, by rising number. It is read from the properties once.</summary>
internal sealed class Schema
{
    /// <summary>
    /// Two threads may build the same schema at once, but both get the one that is stored.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Schema> Known = new();

    private readonly Dictionary<int, Field> _numbers;

    private Schema(Type type)
    {
        New = () => (Message)Activator.CreateInstance(type)!;
        // An untouched message supplies the initial values that SingleField compares with.
        Message fresh = New();
        Fields = [.. from property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
                     let number = property.GetCustomAttribute<FieldAttribute>()
                     where number != null
                     orderby number.Number
                     select Make(fresh, property, number)];
        // Two properties with the same number raise an error here.
        _numbers = Fields.ToDictionary(field => field.Number);
    }

    public Func<Message> New { get; }

    public Field[] Fields { get; }

    public static Schema Of(Type type) => Known.GetOrAdd(type, static type => new(type));

    /// <summary>
    /// Null for a number that the type lacks; Merge then keeps those bytes as unknown.
    /// </summary>
    public Field? Find(int number) => _numbers.GetValueOrDefault(number);

    private static Field Make(Message fresh, PropertyInfo property, FieldAttribute number)
    {
        Type type = property.PropertyType;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Create(typeof(ListField<,>), type.GetGenericArguments()[0], property, number);
        return Create(typeof(SingleField<,>), type, property, number, property.GetValue(fresh));

        // The parts must match the constructor parameters of the field class in order.
        Field Create(Type field, Type value, params object?[] parts) =>
            (Field)Activator.CreateInstance(field.MakeGenericType(fresh.GetType(), value), parts)!;
    }
}

using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace ClientCore;

/// <summary>
/// Turns plain records into their stored text and back: compact JSON with the fields in the order of their
/// declaration, lists with a "|" after every entry.
/// </summary>
internal static class RecordText
{
    private const byte EndOfEntry = (byte)'|';

    private static readonly ArrayBufferWriter<byte> Buffer = new(4096);

    // Player names stay readable, and "+" in amounts stays "+".
    private static readonly Utf8JsonWriter Writer = new(Buffer, new JsonWriterOptions
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        SkipValidation = true,
    });

    private static readonly JsonSerializerOptions Reading = new()
    {
        IncludeFields = true,
        TypeInfoResolver = RecordTypes.Default.WithAddedModifier(KeepDefaultsForNull),
    };

    /// <summary>The text of one record.</summary>
    public static string Write<T>(T record)
    {
        Buffer.ResetWrittenCount();
        Append(record);
        return Encoding.UTF8.GetString(Buffer.WrittenSpan);
    }

    /// <summary>The text of a list of records.</summary>
    public static string WriteList<T>(IEnumerable<T> records)
    {
        Buffer.ResetWrittenCount();
        foreach (T record in records)
        {
            Append(record);
            Buffer.Write([EndOfEntry]);
        }
        return Encoding.UTF8.GetString(Buffer.WrittenSpan);
    }

    /// <summary>Reads one record, or none from an empty text; keys that the text lacks keep their defaults.</summary>
    public static T? Read<T>(ReadOnlySpan<char> text) =>
        text.IsEmpty ? default : JsonSerializer.Deserialize(text, (JsonTypeInfo<T>)Reading.GetTypeInfo(typeof(T)));

    /// <summary>
    /// Hands every entry of a list to <paramref name="add"/>. Entries that cannot be read are left out and reported
    /// together once the others are in.
    /// </summary>
    public static void ReadList<T>(string text, Action<T> add)
    {
        int end = text.LastIndexOf((char)EndOfEntry);
        int unreadable = end == text.Length - 1 ? 0 : 1;
        if (end >= 0)
        {
            ReadOnlySpan<char> entries = text.AsSpan(0, end);
            foreach (Range range in entries.Split((char)EndOfEntry))
            {
                if (!TryRead(entries[range], add)) unreadable++;
            }
        }
        if (unreadable > 0) throw new FormatException($"{unreadable} unreadable entries of {typeof(T).Name}");
    }

    private static bool TryRead<T>(ReadOnlySpan<char> entry, Action<T> add)
    {
        try
        {
            if (Read<T>(entry) is not { } record) return false;
            add(record);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static void Append<T>(T record)
    {
        Writer.Reset();
        JsonSerializer.Serialize(Writer, record, (JsonTypeInfo<T>)RecordTypes.Default.GetTypeInfo(typeof(T))!);
    }

    private static void KeepDefaultsForNull(JsonTypeInfo type)
    {
        foreach (JsonPropertyInfo property in type.Properties)
        {
            if (property.PropertyType.IsValueType || property.Set is not { } set) continue;
            property.Set = (record, value) =>
            {
                if (value is not null) set(record, value);
            };
        }
    }
}

/// <summary>The records that have a stored text.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(AccountLockData))]
[JsonSerializable(typeof(AccountData))]
[JsonSerializable(typeof(SystemData))]
[JsonSerializable(typeof(UserSetting.UserData))]
[JsonSerializable(typeof(ItemSetting.ItemData))]
[JsonSerializable(typeof(LevelSetting.LevelData))]
[JsonSerializable(typeof(LevelSetting.UnLockLevelData))]
[JsonSerializable(typeof(TaskSetting.TaskData))]
[JsonSerializable(typeof(PetSetting.PetData))]
[JsonSerializable(typeof(WeekSetting.WeekData))]
internal sealed partial class RecordTypes : JsonSerializerContext;

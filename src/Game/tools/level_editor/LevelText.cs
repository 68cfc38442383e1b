using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace ClientCore;

/// <summary>Levels as people keep them in "content/levels": readable text, one row of the board a line.</summary>
public static partial class LevelText
{
    private static readonly JsonSerializerOptions Strict = new(LevelJson.Default.Options)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        TypeInfoResolver = LevelJson.Default,
    };

    /// <summary>The level of a text; raises a <see cref="JsonException"/> that tells key and line of a fault.</summary>
    public static EditorModelLevel Read(string text)
    {
        var level = JsonSerializer.Deserialize<EditorModelLevel>(text, Strict)
            ?? throw new JsonException("the file is empty", "$", 0, 0);
        RefuseNull(System.Text.Encoding.UTF8.GetBytes(text));
        // A layer in which nothing lies needs no rows in its file.
        foreach (var layer in level.extend_piece.SelectMany(page => page.piece).Concat(level.piece))
            if (layer.row.Count == 0) layer.row = EmptyRows();
        return level;
    }

    // Where a level says nothing, it leaves the key out; only its boss may be null.
    private static void RefuseNull(byte[] text)
    {
        var reader = new Utf8JsonReader(text);
        string key = "";
        while (reader.Read())
            if (reader.TokenType == JsonTokenType.PropertyName) key = reader.GetString()!;
            else if (reader.TokenType == JsonTokenType.Null && key != "target_boss")
                throw new JsonException($"\"{key}\" holds null", key, LineAt(text, reader.TokenStartIndex), 0);
    }

    // Counted from 0, as exceptions do.
    private static int LineAt(byte[] text, long place) => text.AsSpan(0, (int)place).Count((byte)'\n');

    /// <summary>
    /// The text of a level that was read from another text. What has not changed keeps its lines as they were; so a level in
    /// which nothing has changed gives the same text.
    /// </summary>
    public static string Write(EditorModelLevel level, string before)
    {
        bool isNew = before == "";
        JsonObject now = Normal(level), old = isNew ? [] : Normal(Read(before));
        if (!isNew && JsonNode.DeepEquals(now, old)) return before;

        Dictionary<string, string> lines = isNew ? [] : Lines(before);
        var added = Order.Where(key => !lines.ContainsKey(key) && (now.ContainsKey(key) || isNew && Always.Contains(key)));
        var text = lines.Keys.Concat(added).Select(key =>
            lines.TryGetValue(key, out string? line) && JsonNode.DeepEquals(now[key], old[key]) ? line : Line(key, level));
        return "{\n" + string.Join(",\n", text) + "\n}\n";
    }

    public static List<EditorModelPieceRow> EmptyRows() =>
        [.. Enumerable.Range(0, EditorModelLevel.Size)
            .Select(_ => new EditorModelPieceRow { col = [.. new int[EditorModelLevel.Size]] })];

    private static bool IsEmpty(EditorModelPieceLayer layer) => layer.row.TrueForAll(row => row.col.TrueForAll(id => id == 0));

    /// <summary>The line on which something wrong stands, counted from 1.</summary>
    public static int LineOf(string text, LevelFault fault)
    {
        byte[] bytes = System.Text.Encoding.UTF8.GetBytes(text);
        var reader = new Utf8JsonReader(bytes);
        string[] keys = fault.Key.Split('.');
        long place = 0;
        reader.Read();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            bool isFound = reader.ValueTextEquals(keys[0]);
            if (isFound) place = reader.TokenStartIndex;
            reader.Read();
            if (!isFound) reader.Skip();
            else if (reader.TokenType == JsonTokenType.StartArray) place = EntryOf(ref reader, fault.Entry, place);
            if (isFound) break;
        }
        return 1 + LineAt(bytes, place);
    }

    // An empty list has no entry: then its key is the place.
    private static long EntryOf(ref Utf8JsonReader reader, int entry, long place)
    {
        for (; reader.Read() && reader.TokenType != JsonTokenType.EndArray && entry >= 0; entry--)
        {
            place = reader.TokenStartIndex;
            reader.Skip();
        }
        return place;
    }

    /// <summary>The lines of each key as they stand in a text, without the comma between them.</summary>
    private static Dictionary<string, string> Lines(string text)
    {
        byte[] bytes = System.Text.Encoding.UTF8.GetBytes(text);
        var reader = new Utf8JsonReader(bytes);
        Dictionary<string, string> lines = [];
        reader.Read();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            string key = reader.GetString()!;
            reader.Read();
            int start = (int)reader.TokenStartIndex;
            reader.Skip();
            lines[key] = $"  \"{key}\": {System.Text.Encoding.UTF8.GetString(bytes, start, (int)reader.BytesConsumed - start)}";
        }
        return lines;
    }

    /// <summary>What a level means, whatever its text leaves out or says twice.</summary>
    private static JsonObject Normal(EditorModelLevel level)
    {
        var all = JsonSerializer.SerializeToNode(level, LevelJson.Default.EditorModelLevel)!.AsObject();
        foreach (string key in Sets)
            all[key] =
                new JsonArray([.. all[key]!.AsArray().Select(item => item!.DeepClone())
                    .OrderBy(item => item.ToJsonString(), StringComparer.Ordinal)]);
        if (level.target_boss is { boss: "", hp: 0, target.Count: 0 }) all.Remove("target_boss");
        foreach (string key in all.Select(pair => pair.Key).ToArray())
            if (all[key] is null or JsonArray { Count: 0 }
                || all[key] is JsonValue value && value.ToJsonString() is "0" or "\"\"")
                all.Remove(key);
        return all;
    }
}

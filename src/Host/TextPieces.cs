using System.Text.Json;
using System.Text.Json.Serialization;

namespace Host;

/// <summary>
/// Writes the texts of a JSON file piece by piece. At once, a text takes six times its room while it is written, and each
/// thread that has done so keeps that room.
/// </summary>
internal sealed class TextPieces : JsonConverter<string>
{
    private const int Longest = 1024;

    public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString();

    public override void Write(Utf8JsonWriter writer, string text, JsonSerializerOptions options)
    {
        ReadOnlySpan<char> rest = text;
        for (; rest.Length > Longest; rest = rest[Longest..])
            writer.WriteStringValueSegment(rest[..Longest], isFinalSegment: false);
        writer.WriteStringValueSegment(rest, isFinalSegment: true);
    }
}

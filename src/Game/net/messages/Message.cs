namespace vorlat.messages;

/// <summary>
/// What travels between the game and its server, and every record inside it. A message is described by its properties
/// alone: each carries the number of its field, and a new message holds the default of each.
/// </summary>
public abstract class Message
{
    /// <summary>The fields that came with the message and are not its own, as they came; they are written back.</summary>
    internal byte[] Unknown { get; set; } = [];
}

/// <summary>The number of a field, which is written only when it differs from its default.</summary>
[AttributeUsage(AttributeTargets.Property)]
public class FieldAttribute(int number) : Attribute
{
    public int Number { get; } = number;
}

/// <summary>The number of a field that is written whatever it holds; a text or record only when it is set.</summary>
public sealed class RequiredAttribute(int number) : FieldAttribute(number);

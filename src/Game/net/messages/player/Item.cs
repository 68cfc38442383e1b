namespace vorlat.messages;

/// <summary>One stack of the inventory; stacks of one item that end at different times are separate.</summary>
public sealed class Item : Message
{
    [Required(1)] public int itemId { get; set; }
    [Required(2)] public int itemCount { get; set; }

    /// <summary>When the stack ends, in server seconds; -1 for never.</summary>
    [Field(3)] public int getTime { get; set; } = -1;
}

namespace vorlat.messages;

/// <summary>Sends a gift code.</summary>
public sealed class CSExchange : Message
{
    [Required(1)] public long userid { get; set; }
    [Required(2)] public string? pid { get; set; }
    [Field(3)] public string code { get; set; } = "";
}

/// <summary>What a gift code brings, or why it brings nothing.</summary>
public sealed class SCExchange : Message
{
    public const int Accepted = -1;

    /// <summary>Why the code brings nothing, unless it is <see cref="Accepted"/>.</summary>
    [Required(1)] public int errorCode { get; set; }

    [Field(2)] public List<Item> exChangeItems { get; } = [];
}

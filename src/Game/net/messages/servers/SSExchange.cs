namespace vorlat.messages;

/// <summary>A gift code on its way between servers.</summary>
public sealed class SSExchange : Message
{
    [Required(1)] public E_NET_CLIENT_TYPE eType { get; set; }
    [Required(2)] public int accountid { get; set; }
    [Required(3)] public long userid { get; set; }
    [Required(4)] public string? code { get; set; }
    [Required(5)] public string? pid { get; set; }
}

/// <summary>What another server says of a gift code.</summary>
public sealed class SSExchangeBack : Message
{
    [Required(1)] public E_NET_CLIENT_TYPE eType { get; set; }
    [Required(2)] public int errorCode { get; set; }
    [Required(3)] public int userid { get; set; }
    [Field(4)] public List<Item> exChangeItems { get; } = [];
}

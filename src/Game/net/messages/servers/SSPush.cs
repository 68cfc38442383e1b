namespace vorlat.messages;

/// <summary>Asks for a push message to players.</summary>
public sealed class SSPush : Message
{
    [Required(1)] public E_NET_CLIENT_TYPE eType { get; set; }
    [Field(2)] public int accountid { get; set; }
    [Field(3)] public List<long> userid { get; } = [];
    [Field(4)] public string data { get; set; } = "";
    [Field(5)] public string channelID { get; set; } = "";
}

/// <summary>What became of a push message.</summary>
public sealed class SSPushBack : Message
{
    [Required(1)] public E_NET_CLIENT_TYPE eType { get; set; }
    [Required(2)] public int errorCode { get; set; }
    [Required(3)] public int accountID { get; set; }
}

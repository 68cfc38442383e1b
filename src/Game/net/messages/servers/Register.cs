namespace vorlat.messages;

/// <summary>The kinds of server processes.</summary>
public enum E_NET_CLIENT_TYPE
{
    GS,
    HTTPAGENT,
    GIFTAGENT,
    PUSHAGENT,
}

/// <summary>A server process registers with another.</summary>
public sealed class SSRegister : Message
{
    [Required(1)] public E_NET_CLIENT_TYPE eType { get; set; }
    [Field(2)] public int zoneid { get; set; }
    [Field(3)] public string servName { get; set; } = "";
}

/// <summary>The answer to a registration.</summary>
public sealed class SSRegisterBack : Message
{
    [Required(1)] public E_NET_CLIENT_TYPE eType { get; set; }
    [Field(2)] public int flag { get; set; }
}

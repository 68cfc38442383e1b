namespace vorlat.messages;

/// <summary>What the debug panel can ask of the server.</summary>
public enum E_PLAYER_OPERATOR_TYPE
{
    CLEARRECORD,
    ADDMAIL,
}

/// <summary>A request of the debug panel.</summary>
public sealed class CSPlayerOperator : Message
{
    [Field(1)] public E_PLAYER_OPERATOR_TYPE type { get; set; }
    [Field(2)] public int param0 { get; set; }
}

/// <summary>The request of the debug panel that the server has carried out.</summary>
public sealed class SCPlayerOperator : Message
{
    [Field(1)] public E_PLAYER_OPERATOR_TYPE type { get; set; }
}

namespace vorlat.messages;

/// <summary>The request that stores the player record on the server.</summary>
public sealed class CSSavePlayerData : Message
{
    [Field(1)] public PlayerData? playerData { get; set; }
    [Field(2)] public string version { get; set; } = "";

    /// <summary>Set when the player has chosen this record over the server's.</summary>
    [Field(3)] public bool bForce { get; set; }

    [Field(4)] public long localTime { get; set; }
}

namespace vorlat.messages;

/// <summary>The answer to a login: the server's record and clock, the friends and the mail counters.</summary>
public sealed class SCPlayerData : Message
{
    [Field(1)] public PlayerData? playerData { get; set; }
    [Field(2)] public long serverTime { get; set; }

    /// <summary>A new player is never asked to choose between two records.</summary>
    [Field(3)] public bool bNewPlayer { get; set; }

    /// <summary>The server's record replaces the local one whatever their levels are.</summary>
    [Field(5)] public bool forceUseServer { get; set; }

    [Field(6)] public SCFriendsData? friendData { get; set; }
    [Field(7)] public SCMailCount? mailCount { get; set; }
}

namespace vorlat.messages;

/// <summary>What can be asked about the friends' help with a gate.</summary>
public enum E_UNLOCK_OPERATOR_TYPE
{
    ASK_DATA,
    ASK_LEVEL,
    UPDATE_DATA,
}

/// <summary>Asks friends to help with a gate, or how many have.</summary>
public sealed class CSRequestUnlockOperator : Message
{
    [Field(1)] public E_UNLOCK_OPERATOR_TYPE type { get; set; }
    [Field(2)] public int level { get; set; }
    [Field(3)] public List<long> userId { get; } = [];
}

/// <summary>The friends who have already been asked for help with a gate.</summary>
public sealed class SCRequestUnlockAlreadyFriend : Message
{
    [Field(1)] public List<long> userId { get; } = [];
}

/// <summary>How many friends have helped with a gate.</summary>
public sealed class SCLevelData : Message
{
    [Field(1)] public UnLockLevel? level { get; set; }
}

namespace vorlat.messages;

/// <summary>What can be asked about invitations.</summary>
public enum E_BINDING_OPERATOR_TYPE
{
    ASK_BINDING_DATA,
    SAVE_BINDING_DATA,
    BIND_PLAYER,
}

/// <summary>Asks for the invited players, saves their chests or names the inviter.</summary>
public sealed class CSBindingDataOperator : Message
{
    [Field(1)] public E_BINDING_OPERATOR_TYPE type { get; set; }
    [Field(2)] public BindingdbData? saveData { get; set; }
    [Field(3)] public long friendUserid { get; set; }
}

/// <summary>The players this one has invited, and who invited him.</summary>
public sealed class SCBindingData : Message
{
    [Field(1)] public E_BINDING_OPERATOR_TYPE type { get; set; }
    [Field(2)] public List<SingleBindingData> bindData { get; } = [];
    [Field(3)] public SingleBindingData? inviterData { get; set; }
}

/// <summary>One invited player or the inviter.</summary>
public sealed class SingleBindingData : Message
{
    [Field(1)] public long userID { get; set; }
    [Field(2)] public string userName { get; set; } = "";
    [Field(3)] public int headID { get; set; }
    [Field(4)] public int level { get; set; }

    /// <summary>One decimal digit for each chest, the first in the units: 1 once it is claimed.</summary>
    [Field(5)] public int awardStatus { get; set; }
}

/// <summary>The claimed chests of every invited player.</summary>
public sealed class BindingdbData : Message
{
    [Field(1)] public List<SingledbBindingData> bindData { get; } = [];
}

/// <summary>The claimed chests of one invited player.</summary>
public sealed class SingledbBindingData : Message
{
    [Field(1)] public long userID { get; set; }
    [Field(2)] public int awardStatus { get; set; }
}

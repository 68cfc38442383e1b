namespace vorlat.messages;

/// <summary>What can be asked about friends.</summary>
public enum E_FRIEND_OP_TYPE
{
    ASK,
    SEND,
    REWARD,
    DEL,
    RECOMMEND,
    SEARCH,
    X9RECOMMEND,
}

/// <summary>Asks for friends, sends them hearts, asks them for some or takes leave of one.</summary>
public sealed class CSFriendOperator : Message
{
    [Required(1)] public E_FRIEND_OP_TYPE type { get; set; }
    [Field(2)] public List<long> userId { get; } = [];
    [Field(3)] public string userName { get; set; } = "";
    [Field(4)] public int headId { get; set; }
}

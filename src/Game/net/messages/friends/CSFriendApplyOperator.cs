namespace vorlat.messages;

/// <summary>A friend request and the two answers to it.</summary>
public enum E_APPLY_OP_TYPE
{
    ADD,
    AGREE,
    REFUSE,
}

/// <summary>Sends friend requests and answers them.</summary>
public sealed class CSFriendApplyOperator : Message
{
    [Required(1)] public E_APPLY_OP_TYPE type { get; set; }
    [Field(2)] public List<ApplyData> applyUser { get; } = [];
}

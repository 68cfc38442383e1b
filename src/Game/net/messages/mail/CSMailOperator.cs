namespace vorlat.messages;

/// <summary>What can be asked of the mail box.</summary>
public enum E_MAIL_OPERATOR_TYPE
{
    ASK,
    RECEIVE,
    DEL,
}

/// <summary>Asks for the mail box, or accepts or deletes some of its mails.</summary>
public sealed class CSMailOperator : Message
{
    [Field(1)] public E_MAIL_OPERATOR_TYPE type { get; set; }
    [Field(2)] public List<int> mailID { get; } = [];
}

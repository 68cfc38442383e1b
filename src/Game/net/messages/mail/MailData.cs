namespace vorlat.messages;

/// <summary>The kinds of mail.</summary>
public enum E_MAIL_TYPE
{
    FRIEND_APPLY,
    ENERGY_APPLY,
    ENERGY_SEND,
    UNLOCK_SEND,
    UNLOCK_APPLY,
    SYSTEM,
}

/// <summary>One mail.</summary>
public sealed class MailData : Message
{
    [Field(1)] public int mailID { get; set; }
    [Field(2)] public E_MAIL_TYPE type { get; set; }
    [Field(3)] public long userId { get; set; }
    [Field(4)] public string userName { get; set; } = "";
    [Field(5)] public int headId { get; set; } = 1;
    [Field(6)] public int sendTime { get; set; }

    /// <summary>The level that the sender asks help for.</summary>
    [Field(7)] public int unlocalLevel { get; set; }

    [Field(8)] public string content { get; set; } = "";
    [Field(9)] public MailItem? item { get; set; }

    /// <summary>Counts only when <see cref="item"/> lists nothing.</summary>
    [Field(10)] public ActivityMailItem? activityItem { get; set; }

    [Field(11)] public int level { get; set; }
}

/// <summary>What is attached to a mail, as awards.</summary>
public sealed class MailItem : Message
{
    [Field(1)] public List<int> mailItem { get; } = [];
}

/// <summary>What is attached to a mail, as items with their counts.</summary>
public sealed class ActivityMailItem : Message
{
    [Field(1)] public List<int> itemID { get; } = [];
    [Field(2)] public List<int> itemCount { get; } = [];
}

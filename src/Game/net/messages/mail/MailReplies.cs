namespace vorlat.messages;

/// <summary>The whole mail box.</summary>
public sealed class SCMailData : Message
{
    [Field(1)] public List<MailData> mailData { get; } = [];
}

/// <summary>How many mails wait.</summary>
public sealed class SCMailCount : Message
{
    [Field(1)] public int mailCount { get; set; }
    [Field(2)] public int energySendCount { get; set; }
    [Field(3)] public int energyApplyCount { get; set; }
}

/// <summary>Whether mails were accepted, and which.</summary>
public sealed class SCMailReceiveResult : Message
{
    [Field(1)] public bool result { get; set; }
    [Field(2)] public List<int> mailID { get; } = [];
}

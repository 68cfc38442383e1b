namespace vorlat.messages;

/// <summary>The progress of one task condition.</summary>
public sealed class TaskData : Message
{
    [Field(1)] public int type { get; set; }
    [Field(2)] public int key { get; set; }
    [Field(3)] public int value { get; set; }
}

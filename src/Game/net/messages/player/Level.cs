namespace vorlat.messages;

/// <summary>The result of one level.</summary>
public sealed class Level : Message
{
    [Required(1)] public int level { get; set; }
    [Required(2)] public int stars { get; set; }
    [Required(3)] public int score { get; set; }
    [Field(4)] public int isUnlocked { get; set; }
    [Field(5)] public int failedCount { get; set; }
}

/// <summary>The level whose gate friends are asked to open, and how many have helped.</summary>
public sealed class UnLockLevel : Message
{
    [Field(1)] public int level { get; set; }
    [Field(2)] public int helpCount { get; set; }
}

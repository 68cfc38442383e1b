namespace vorlat.messages;

/// <summary>One player as friend requests, recommendations and search results show him.</summary>
public sealed class ApplyData : Message
{
    [Required(1)] public long userId { get; set; }
    [Field(2)] public string userName { get; set; } = "";
    [Field(3)] public int headID { get; set; } = 1;
    [Field(4)] public int level { get; set; } = 1;
    [Field(5)] public int petID { get; set; }
}

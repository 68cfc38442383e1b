namespace vorlat.messages;

/// <summary>The homes by the likes they have received.</summary>
public sealed class SCPetLikeRankData : Message
{
    [Field(1)] public List<PetLikeRankData> rankData { get; } = [];
    [Field(2)] public TodayLikedUserList? likedUser { get; set; }
    [Field(3)] public int selfLikedCount { get; set; }
    [Field(4)] public long selfIndex { get; set; }
}

/// <summary>One home of the ranking.</summary>
public sealed class PetLikeRankData : Message
{
    [Required(1)] public long id { get; set; }
    [Field(2)] public string name { get; set; } = "";
    [Field(3)] public int score { get; set; }
    [Field(4)] public int petCount { get; set; }
    [Field(5)] public int headId { get; set; }
    [Field(6)] public int robotTableID { get; set; }
}

/// <summary>The players whose homes were liked today.</summary>
public sealed class TodayLikedUserList : Message
{
    [Field(1)] public List<long> userId { get; } = [];
}

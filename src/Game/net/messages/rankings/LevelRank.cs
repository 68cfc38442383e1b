namespace vorlat.messages;

/// <summary>What can be asked of a level's ranking.</summary>
public enum E_RANK_OPERATOR_TYPE
{
    ASK,
    UPDATE,
}

/// <summary>Asks for the ranking of a level or reports a score.</summary>
public sealed class CSRankOperator : Message
{
    [Field(1)] public E_RANK_OPERATOR_TYPE type { get; set; }
    [Field(2)] public int level { get; set; }
    [Field(3)] public int score { get; set; }
}

/// <summary>The ranking of a level, or of the weekly match.</summary>
public sealed class SCRankData : Message
{
    /// <summary>Stands in place of a level.</summary>
    public const int WeeklyMatch = -1;

    [Field(1)] public int level { get; set; }
    [Field(2)] public List<RankData> rankData { get; } = [];
    [Field(3)] public long selfIndex { get; set; }
}

/// <summary>One place of a ranking.</summary>
public sealed class RankData : Message
{
    [Required(1)] public long id { get; set; }
    [Field(2)] public string name { get; set; } = "";
    [Field(3)] public int score { get; set; }
    [Field(4)] public int headid { get; set; }
}

namespace vorlat.messages;

/// <summary>What can be asked about the weekly match.</summary>
public enum E_WEEKGAME_OPERATOR_TYPE
{
    ASK_RANK_DATA,
    UPDATE_WEEKGAME,
}

/// <summary>Asks for the ranking of the weekly match.</summary>
public sealed class CSWeekGameOperator : Message
{
    [Field(1)] public E_WEEKGAME_OPERATOR_TYPE type { get; set; }
    [Field(2)] public int addCount { get; set; }
    [Field(3)] public int daylevelPlayTime { get; set; }
    [Field(4)] public int leftWeekTimes { get; set; }
    [Field(5)] public int lastCollectTime { get; set; }
    [Field(6)] public E_WEEKGAME_TYPE weekType { get; set; }
}

/// <summary>The progress in the weekly match, and how many mails it has brought.</summary>
public sealed class SCWeekOperatorResult : Message
{
    [Field(1)] public int addedMailCount { get; set; }
    [Field(2)] public WeekData? weekData { get; set; }
}

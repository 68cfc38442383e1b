global using E_WEEKGAME_TYPE = vorlat.messages.E_WEEKGAME_TYPE;

namespace vorlat.messages;

/// <summary>The kind of the running weekly match.</summary>
public enum E_WEEKGAME_TYPE
{
    ROCK,
    CHRISTMAS,
    NEWYEAR,
}

/// <summary>The progress in the weekly match, which the server owns.</summary>
public sealed class WeekData : Message
{
    [Field(1)] public int dayCount { get; set; }
    [Field(2)] public int daylevelPlayTime { get; set; }
    [Field(3)] public int lastCollectTime { get; set; }
    [Field(4)] public long dayRewardFlag { get; set; }
    [Field(5)] public int weekCount { get; set; } = 2;
    [Field(6)] public long weekRewardFlag { get; set; }
    [Field(7)] public int leftWeekTimes { get; set; }
    [Field(8)] public int lastWeekAwardTime { get; set; }
    [Field(9)] public E_WEEKGAME_TYPE weekType { get; set; }
}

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
public sealed class WeekData
{
    public int dayCount { get; set; }
    public int daylevelPlayTime { get; set; }
    public int lastCollectTime { get; set; }
    public long dayRewardFlag { get; set; }
    public int weekCount { get; set; } = 2;
    public long weekRewardFlag { get; set; }
    public int leftWeekTimes { get; set; }
    public int lastWeekAwardTime { get; set; }
    public E_WEEKGAME_TYPE weekType { get; set; }
}

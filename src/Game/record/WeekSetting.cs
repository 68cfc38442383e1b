using System.Numerics;
using Wire = vorlat.messages;

namespace ClientCore;

/// <summary>The local copy of the weekly match, which the server owns.</summary>
public sealed class WeekSetting : ISettingInterface
{
    private const int LevelsForAnAttempt = 3;

    private WeekData weekData = new();

    /// <summary>The attempts at the weekly match that are left.</summary>
    public int weekMatchTempTime
    {
        get => weekData.weekMatchTempTime;
        set
        {
            weekData.weekMatchTempTime = value;
            GameRecord.Singleton.SaveWeek();
        }
    }

    /// <summary>Map levels played towards the next attempt; the third one earns it.</summary>
    public int levelPlayTime
    {
        get => weekData.levelPlayTime;
        set
        {
            weekData.levelPlayTime = value;
            if (value >= LevelsForAnAttempt)
            {
                weekData.weekMatchTempTime++;
                weekData.levelPlayTime = 0;
            }
            GameRecord.Singleton.SaveWeek();
        }
    }

    public int weekMatchCollectNum { get => weekData.weekMatchCollectNum; set => weekData.weekMatchCollectNum = value; }

    public int weekMatchTempCollectNum
    {
        get => weekData.weekMatchTempCollectNum;
        set => weekData.weekMatchTempCollectNum = value;
    }

    public int lastWeekMatchTime => weekData.lastWeekMatchTime;

    public E_WEEKGAME_TYPE type { get => weekData.type; set => weekData.type = value; }

    /// <summary>The first day reward that has not been taken, -1 when all have.</summary>
    public int GetDayRewardIndex() => FirstClearBit(weekData.dayRewardFlag);

    /// <summary>The first week reward that has not been taken, -1 when all have.</summary>
    public int GetWeekRewardIndex() => FirstClearBit(weekData.weekRewardFlag);

    public void Parse(string s) => weekData = RecordText.Read<WeekData>(s) ?? new();

    public string Format() => RecordText.Write(weekData);

    public void Clear() => weekData = new();

    /// <summary>Takes over the server's copy; false when there is none.</summary>
    public bool SetWeekData(Wire.WeekData? data)
    {
        if (data is null) return false;
        weekData = new WeekData
        {
            lastWeekMatchTime = data.lastCollectTime,
            lastWeekAwardTime = data.lastWeekAwardTime,
            weekMatchTempTime = data.leftWeekTimes,
            levelPlayTime = data.daylevelPlayTime,
            weekMatchCollectNum = data.weekCount,
            weekMatchTempCollectNum = data.dayCount,
            dayRewardFlag = data.dayRewardFlag,
            weekRewardFlag = data.weekRewardFlag,
            type = data.weekType,
        };
        GameRecord.Singleton.SaveWeek();
        return true;
    }

    private static int FirstClearBit(long flags) => flags == -1 ? -1 : BitOperations.TrailingZeroCount(~flags);

    /// <summary>The stored form of the weekly match.</summary>
    public sealed class WeekData
    {
        public int lastWeekMatchTime = SystemTime.Singleton.CurrentDataInt;
        public int lastWeekAwardTime;
        public int weekMatchTempTime;
        public int levelPlayTime;
        public int weekMatchCollectNum;
        public int weekMatchTempCollectNum;
        public long dayRewardFlag;
        public long weekRewardFlag;
        public E_WEEKGAME_TYPE type = E_WEEKGAME_TYPE.NEWYEAR;
    }
}

using Wire = vorlat.messages;

namespace ClientCore;

/// <summary>The local copy of the weekly match, which the server owns.</summary>
public sealed class WeekSetting : ISettingInterface
{
    private const int LevelsForAnAttempt = 3;

    private WeekData _weekData = new();

    /// <summary>The attempts at the weekly match that are left.</summary>
    public int weekMatchTempTime
    {
        get => _weekData.weekMatchTempTime;
        set
        {
            _weekData.weekMatchTempTime = value;
            GameRecord.Singleton.SaveWeek();
        }
    }

    /// <summary>Map levels played towards the next attempt; the third one earns it.</summary>
    public int levelPlayTime
    {
        get => _weekData.levelPlayTime;
        set
        {
            _weekData.levelPlayTime = value;
            if (value >= LevelsForAnAttempt)
            {
                _weekData.weekMatchTempTime++;
                _weekData.levelPlayTime = 0;
            }
            GameRecord.Singleton.SaveWeek();
        }
    }

    /// <summary>What all plays of this week have brought, and the best of them.</summary>
    public int weekMatchCollectNum => _weekData.weekMatchCollectNum;
    public int Best => _weekData.best;

    /// <summary>The server has counted all of it.</summary>
    public bool IsReported => _weekData.weekMatchCollectNum <= _weekData.reported;

    /// <summary>What the play has brought that still runs, or was left before its end.</summary>
    public int weekMatchTempCollectNum
    {
        get => _weekData.weekMatchTempCollectNum;
        set
        {
            if (value == _weekData.weekMatchTempCollectNum) return;
            _weekData.weekMatchTempCollectNum = value;
            GameRecord.Singleton.SaveWeek();
        }
    }

    public int lastWeekMatchTime => _weekData.lastWeekMatchTime;

    /// <summary>The server's number of the week to which all this belongs.</summary>
    public int Week => _weekData.lastWeekAwardTime;

    public E_WEEKGAME_TYPE type { get => _weekData.type; set => _weekData.type = value; }

    /// <summary>The first day reward that has not been taken, -1 when all have.</summary>
    public int GetDayRewardIndex() => FirstClearBit(_weekData.dayRewardFlag);

    /// <summary>The first week reward that has not been taken, -1 when all have.</summary>
    public int GetWeekRewardIndex() => FirstClearBit(_weekData.weekRewardFlag);

    /// <summary>The chest of the week was opened.</summary>
    public bool IsChestOpened => _weekData.openedWeek == Week;

    public void OpenChest()
    {
        _weekData.openedWeek = Week;
        GameRecord.Singleton.SaveWeek();
    }

    /// <summary>Adds a play that is over to the week.</summary>
    public void Finish()
    {
        _weekData.weekMatchCollectNum += weekMatchTempCollectNum;
        _weekData.best = Math.Max(_weekData.best, weekMatchTempCollectNum);
        weekMatchTempCollectNum = 0;
    }

    public void Parse(string s) => _weekData = RecordText.Read<WeekData>(s) ?? new();

    public string Format() => RecordText.Write(_weekData);

    public void Clear() => _weekData = new();

    /// <summary>
    /// Takes over what the server says of this week; false when it says nothing. Attempts and the
    /// running play are the player's own.
    /// </summary>
    public bool SetWeekData(Wire.WeekData? data)
    {
        if (data is null) return false;
        if (data.lastWeekAwardTime != Week) _weekData.weekMatchCollectNum = _weekData.best = 0;
        _weekData.lastWeekAwardTime = data.lastWeekAwardTime;
        // After a date that was wrong, the chest of a week to come counts as that of this one.
        _weekData.openedWeek = Math.Min(_weekData.openedWeek, data.lastWeekAwardTime);
        // A play of which the server never heard still counts for the chest.
        _weekData.weekMatchCollectNum = Math.Max(_weekData.weekMatchCollectNum, data.weekCount);
        _weekData.reported = data.weekCount;
        _weekData.dayRewardFlag = data.dayRewardFlag;
        _weekData.weekRewardFlag = data.weekRewardFlag;
        _weekData.type = data.weekType;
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
        public int best, openedWeek, reported;
        public long dayRewardFlag;
        public long weekRewardFlag;
        public E_WEEKGAME_TYPE type = E_WEEKGAME_TYPE.NEWYEAR;
    }
}

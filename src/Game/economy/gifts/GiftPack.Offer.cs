namespace ClientCore;

/// <summary>How the offer of a pack stands; the player's record keeps the number.</summary>
public enum GIFT_STATE
{
    NONE = -1,
    OFFERED,
    BOUGHT,
    EXPIRED,
}

// How an offer stands in the player's record. All times are those of the server.
public sealed partial record GiftPack
{
    private const long Day = SystemTime.SECONDS_PER_DAY * SystemTime.MILLISECONDS_PER_SECOND;

    public GIFT_STATE State => (GIFT_STATE)User.giftIsBuy[(int)Type];

    /// <summary>When it began, was bought or ran out: whatever came last.</summary>
    public long Since => User.giftLastSaveTime[(int)Type];

    /// <summary>The player has seen it; from then on its time runs.</summary>
    public bool IsPresented => User.giftIsLook[(int)Type] == 1;

    /// <summary>The second at which it ends, for a countdown; 0 while no time runs.</summary>
    public int EndsAt =>
        State == GIFT_STATE.OFFERED && IsPresented && Length > 0
            ? (int)((Math.Min(Since, Now) + Length) / SystemTime.MILLISECONDS_PER_SECOND)
            : 0;

    /// <summary>Whether its button stands on the map: once the player has seen it, for as long as it lasts.</summary>
    public bool IsOnMap =>
        State == GIFT_STATE.OFFERED && !IsOver && Goods is not null
            && (IsPresented || IsAlways() || GameConfig.Singleton.IsMarvaneDady);

    private static UserSetting User => GameRecord.User;
    private static long Now => SystemTime.Singleton.ServerTime;

    private bool IsOver => EndsAt != 0 && Now >= Since + Length;

    private long Length => Goods is { } goods && !IsAlways() ? GiftTime.Length(goods, User.giftLimitTimeNumber) : 0;

    /// <summary>Begins its time: the player sees it now.</summary>
    public void Present()
    {
        if (State == GIFT_STATE.OFFERED && !IsPresented) Change(GIFT_STATE.OFFERED, Now, true);
    }

    /// <summary>It was bought, or what was free was taken: nothing more for now.</summary>
    public void Take() => Change(GIFT_STATE.BOUGHT, Now, IsPresented);

    internal bool Start() => Change(GIFT_STATE.OFFERED, Now, false);

    /// <summary>Takes it back, so that it can be offered anew. The time stays: it tells when that may be.</summary>
    internal bool Withdraw() => State != GIFT_STATE.NONE && Change(GIFT_STATE.NONE, Since, false);

    /// <summary>Offers it without a time that runs.</summary>
    internal bool Open() => State != GIFT_STATE.OFFERED && Change(GIFT_STATE.OFFERED, Since, false);

    /// <summary>Ends it when its time is over.</summary>
    internal bool Expire() => IsOver && Change(GIFT_STATE.EXPIRED, Since + Length, true);

    /// <summary>
    /// Whether its pause is over: never on the day on which it began, ended or was bought, and not while the clock stands
    /// before that day.
    /// </summary>
    internal bool IsRested()
    {
        SystemTime time = SystemTime.Singleton;
        if (Since == 0) return true;
        if (Now < Since || time.IsTheSameDay(Since, Now)) return false;
        return (COOLDOWN_TYPE?)Goods?.m_CoolDownType switch
        {
            COOLDOWN_TYPE.WEEK => !time.IsTheSameWeek(Since, Now),
            COOLDOWN_TYPE.COOLDOWN => Now - Since > Goods!.m_CoolDown * Day,
            _ => true,
        };
    }

    private bool Change(GIFT_STATE state, long since, bool isPresented)
    {
        User.giftIsBuy[(int)Type] = (int)state;
        User.giftLastSaveTime[(int)Type] = since;
        User.giftIsLook[(int)Type] = isPresented ? 1 : 0;
        GameRecord.Singleton.SaveUser(true);
        return true;
    }
}

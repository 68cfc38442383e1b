namespace ClientCore;

/// <summary>
/// Decides which packs are offered. A kind rests after it was bought or has run out; then it may be offered anew, as soon as
/// its condition holds.
/// </summary>
public sealed partial class GiftManager : TSingleton<GiftManager>
{
    private const int BeginnersLevel = 10, FewDiamonds = 50, FewTools = 10, DaysAway = 7;

    private readonly HashSet<GIFT_TYPE> _reported = [];

    private GiftManager()
    {
    }

    private static UserSetting User => GameRecord.User;
    private static SystemTime Time => SystemTime.Singleton;

    // What the clocks on the wall say, also on the days on which they change.
    private static long TimeOfDay
    {
        get
        {
            Time.GetCurTimeInt(out int hour, out int minute, out int second);
            return hour * Hour + (minute * SystemTime.SECONDS_PER_MIN + second) * SystemTime.MILLISECONDS_PER_SECOND;
        }
    }

    /// <summary>Whether a kind can be had now. An offer that is due begins here.</summary>
    public bool GiftCheck(Goods_Type kind)
    {
        if (GiftPack.Of(kind) is not { } pack || IsMissing(pack) || !IsForSale(pack.Goods)) return false;
        pack.Expire();
        if (pack.State == GIFT_STATE.NONE && IsOpenTo(pack) && pack.IsRested()
            && (pack.IsAlways() ? HasPlace(pack) : IsDue(pack)))
            Begin(pack);
        return pack.Type switch
        {
            GIFT_TYPE.FIVE_STEP => pack.State != GIFT_STATE.BOUGHT,
            GIFT_TYPE.ROULETTE => pack.State is GIFT_STATE.OFFERED or GIFT_STATE.BOUGHT,
            GIFT_TYPE.TEMP => User.giftBuyCount[(int)GIFT_TYPE.TEMP] != 0,
            GIFT_TYPE.CHRISTMAS => pack.State == GIFT_STATE.OFFERED
                && IsSeason(GameConfig.Singleton.ChristmasOpenTime, GameConfig.Singleton.ChristmasOverTime),
            GIFT_TYPE.EVERY_WEEK => pack.State == GIFT_STATE.OFFERED && pack.IsRested(),
            _ => pack.State == GIFT_STATE.OFFERED,
        };
    }

    /// <summary>Goods for real money are offered only where the player can be asked for it.</summary>
    public static bool IsForSale(TableGoods? goods) =>
        goods?.m_CurrencyType != (int)CURRENCY_TYPE.RIAL_MONEY || SDK.Singleton.canPay;

    /// <summary>A level was lost: tools may help.</summary>
    public void GiftItemsCheck()
    {
        GiftReset(GIFT_TYPE.ITEMS);
        if (GiftPack.Of(GIFT_TYPE.ITEMS).State != GIFT_STATE.NONE) return;
        User.loseGameCanGiftItems = 1;
        Save();
    }

    // What has no row in the table can't be sold; the log says so once.
    private bool IsMissing(GiftPack pack)
    {
        if (pack.Row == GIFT_ID.NONE || pack.Goods is not null) return false;
        if (_reported.Add(pack.Type))
            ToolsFunctions.LogError($"Init Gift Error! GoodsTable id error! GoodsTable id is[{(int)pack.Row}]");
        return true;
    }

    private static void Begin(GiftPack pack)
    {
        if (pack.Type == GIFT_TYPE.ITEMS) User.loseGameCanGiftItems = 0;
        pack.Start();
    }

    private static bool IsDue(GiftPack pack) => pack.Type switch
    {
        GIFT_TYPE.STAMINA => Stamina.IsMissing && User.stamina < TableGameConfig.Row.m_UseStamina,
        GIFT_TYPE.LIMIT_TIME or GIFT_TYPE.DIAMOND_LIMIT_TIME => IsDrawn(pack),
        GIFT_TYPE.ITEMS => User.loseGameCanGiftItems == 1,
        GIFT_TYPE.FEEDBACK => User.rechargeCount > 0 && Time.ServerTimeSecond - User.rechargeTime > SystemTime.SECONDS_PER_DAY
            && User.diamond < FewDiamonds,
        GIFT_TYPE.REBACK => HasReturned(pack),
        _ => false,
    };

    // Days between the last play and this login: a game that is left running makes nobody a stranger. Each return counts once.
    private static bool HasReturned(GiftPack pack)
    {
        long login = GameRecord.Singleton.LoginTime * SystemTime.MILLISECONDS_PER_SECOND;
        return User.lastLoginTime != 0 && pack.Since < login
            && Time.GetDaysBetweenCurrent(User.lastLoginTime * SystemTime.MILLISECONDS_PER_SECOND)
                - Time.GetDaysBetweenCurrent(login) > DaysAway;
    }

    // Beginners are left in peace.
    private static bool IsOpenTo(GiftPack pack) => User.level > BeginnersLevel || pack.IsAlways()
        || pack.Type == GIFT_TYPE.DIAMOND_LIMIT_TIME && !IsOneSlot && GameConfig.Singleton.IsGiftDiamondLimitTimeOpen;

    // Between two days of every year, written as mmdd; the last does not count.
    private static bool IsSeason(string from, string until) =>
        Time.getIsCurTimeInTimes($"{Time.Year}{from}", $"{Time.Year}{until}");
}

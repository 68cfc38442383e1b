namespace ClientCore;

/// <summary>
/// Decides which packs are offered. A kind rests after it was bought or has run out; then it may be offered anew, as soon as
/// its condition holds.
/// </summary>
public sealed partial class GiftManager : TSingleton<GiftManager>
{
    private const int BeginnersLevel = 10, FewDiamonds = 50, DaysAway = 7;

    private GiftManager()
    {
    }

    private static UserSetting User => GameRecord.User;
    private static SystemTime Time => SystemTime.Singleton;
    private static long TimeOfDay => Time.ServerTime - Time.GetZeroTime(Time.ServerTime);
    private static int MostHearts => TableGameConfig.Row.m_MaxStamina;
    private static bool NeedsHearts => User.stamina < MostHearts && !User.isStaminaUnlimited;

    /// <summary>Whether a kind can be had now. An offer that is due begins here.</summary>
    public bool GiftCheck(Goods_Type kind)
    {
        if (GiftPack.Of(kind) is not { } pack || !IsForSale(pack.Goods)) return false;
        pack.Expire();
        if (pack.State == GIFT_STATE.NONE && IsOpenTo(pack) && pack.IsRested() && (pack.IsAlways() || IsDue(pack))) Begin(pack);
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

    private static void Begin(GiftPack pack)
    {
        if (pack.Type == GIFT_TYPE.ITEMS) User.loseGameCanGiftItems = 0;
        pack.Start();
    }

    private static bool IsDue(GiftPack pack) => pack.Type switch
    {
        GIFT_TYPE.STAMINA => NeedsHearts && User.stamina < TableGameConfig.Row.m_UseStamina,
        GIFT_TYPE.LIMIT_TIME or GIFT_TYPE.DIAMOND_LIMIT_TIME => IsDrawn(pack),
        GIFT_TYPE.ITEMS => User.loseGameCanGiftItems == 1,
        GIFT_TYPE.FEEDBACK => User.rechargeCount > 0 && Time.ServerTimeSecond - User.rechargeTime > SystemTime.SECONDS_PER_DAY
            && User.diamond < FewDiamonds,
        GIFT_TYPE.REBACK => User.lastLoginTime != 0
            && Time.GetDaysBetweenCurrent(User.lastLoginTime * SystemTime.MILLISECONDS_PER_SECOND) > DaysAway,
        _ => false,
    };

    // Beginners are left in peace.
    private static bool IsOpenTo(GiftPack pack) => User.level > BeginnersLevel || pack.IsAlways();

    // Between two days of every year, written as mmdd; the last does not count.
    private static bool IsSeason(string from, string until) =>
        Time.getIsCurTimeInTimes($"{Time.Year}{from}", $"{Time.Year}{until}");
}

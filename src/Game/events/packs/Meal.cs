namespace ClientCore;

/// <summary>Hearts for nothing at noon and in the evening, once each.</summary>
public static class Meal
{
    private static UserSetting User => GameRecord.User;
    private static GiftPack Pack => GiftPack.Of(GIFT_TYPE.STAMINA_LIMIT_TIME);
    private static int Most => TableGameConfig.Row.m_MaxStamina;

    /// <summary>How it stands now: to come, served, or taken.</summary>
    public static GIFT_STATE State
    {
        get
        {
            GiftManager.Singleton.GiftReset(GIFT_TYPE.STAMINA_LIMIT_TIME);
            return Pack.State;
        }
    }

    /// <summary>With all hearts, or with hearts without end, nobody is hungry.</summary>
    public static bool IsHungry => User.stamina < Most && !User.isStaminaUnlimited;

    public static bool IsServed => State == GIFT_STATE.OFFERED && IsHungry;

    /// <summary>Fills up the hearts; false when there is no meal, or no hunger.</summary>
    public static bool Take()
    {
        if (!IsServed) return false;
        User.stamina = Most;
        Pack.Take();
        return true;
    }
}

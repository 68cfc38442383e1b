namespace ClientCore;

/// <summary>Hearts for nothing at noon and in the evening, once each.</summary>
public static class Meal
{
    private static GiftPack Pack => GiftPack.Of(GIFT_TYPE.STAMINA_LIMIT_TIME);

    /// <summary>How it stands now: to come, served, or taken.</summary>
    public static GIFT_STATE State
    {
        get
        {
            GiftManager.Singleton.GiftReset(GIFT_TYPE.STAMINA_LIMIT_TIME);
            return Pack.State;
        }
    }

    /// <summary>With all hearts nobody is hungry.</summary>
    public static bool IsServed => State == GIFT_STATE.OFFERED && Stamina.IsMissing;

    /// <summary>Fills up the hearts; false when there is no meal, or no hunger.</summary>
    public static bool Take()
    {
        if (!IsServed) return false;
        GameRecord.User.stamina = TableGameConfig.Row.m_MaxStamina;
        Pack.Take();
        return true;
    }
}

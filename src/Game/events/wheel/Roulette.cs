namespace ClientCore;

/// <summary>
/// The wheel of the fair: eight fields, each with one award of its row. The best ones grow likelier with every turn of the day,
/// until one of them is won.
/// </summary>
public static class Roulette
{
    public const int Fields = 8;

    /// <summary>Free turns of a day at weekends and feasts; on other days there is one.</summary>
    public const int FeastTurns = 3;

    /// <summary>What a turn costs when the free ones are used up.</summary>
    public const int Price = 25;

    private const long PrizesStay = 2 * SystemTime.SECONDS_PER_HOUR * SystemTime.MILLISECONDS_PER_SECOND;

    private static UserSetting User => GameRecord.User;
    private static GiftPack Pack => GiftPack.Of(GIFT_TYPE.ROULETTE);
    private static Table<TableRoulette> Table => TableDB.Singleton.RouletteTable;

    /// <summary>Whether there is an award for each field: else nobody can turn it.</summary>
    public static bool IsWhole => Table.RowCount() == Fields;

    public static bool IsFree => IsWhole && Pack.State == GIFT_STATE.OFFERED && User.rouletteFreeCount > 0;
    public static bool CanPay => IsWhole && (IsFree || User.diamond >= Price);

    /// <summary>The award on a field now.</summary>
    public static int AwardOf(int field)
    {
        int[] awards = Table.GetRowByIndex(field)!.m_AwardId;
        return awards[Math.Clamp(User.rouletteShowItem[field], 0, awards.Length - 1)];
    }

    /// <summary>How likely each field is after so many turns.</summary>
    public static int[] Weights(int turns) =>
        [.. Table.Rows.Take(Fields)
            .Select(row => row.m_weightMax > 0
                ? Math.Min(row.m_weightMax, row.m_AwardProbability + turns)
                : row.m_AwardProbability)];

    /// <summary>Begins a new day, and hangs up other prizes when nobody has turned the wheel for two hours.</summary>
    public static void Renew()
    {
        GiftManager.Singleton.GiftReset(GIFT_TYPE.ROULETTE);
        if (SystemTime.Singleton.ServerTime - User.rouletteLastSaveTime <= PrizesStay) return;
        User.rouletteLastSaveTime = SystemTime.Singleton.ServerTime;
        ChangePrizes();
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>
    /// Takes the price, draws a field and gives its award, all in one step of the record; the wheel only shows it. None, and
    /// nothing changed, when the player cannot pay.
    /// </summary>
    public static (int Field, List<AwardData> Given)? Turn()
    {
        GiftManager.Singleton.GiftReset(GIFT_TYPE.ROULETTE);
        if (!CanPay) return null;
        int field = ToolsFunctions.Draw(Weights(User.rouletteCount));
        List<AwardData> given = ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.EVENT_ROULETTE, AwardOf(field));
        if (given.Count == 0) return null;

        bool isFree = IsFree;
        if (!isFree) User.diamond -= Price;
        else if (--User.rouletteFreeCount == 0) Pack.Take();
        User.rouletteCount = Table.GetRowByIndex(field)!.m_weightMax == 0 ? User.rouletteCount + 1 : 0;
        User.rouletteLastSaveTime = SystemTime.Singleton.ServerTime;
        GameRecord.Singleton.SaveUser(true);
        GameStats.onPurchase(isFree ? "zhuanpan_free" : "zhuanpan", isFree ? 0 : Price, 1, "activity_zhuanpan", "0",
            (int)STATS_CURRENCY_TYPE.DIAMOND);
        return (field, given);
    }

    // No award hangs twice. The last of a row is never taken.
    private static void ChangePrizes()
    {
        HashSet<int> hanging = [];
        for (int field = 0; field < Fields; field++)
        {
            int[] awards = Table.GetRowByIndex(field)!.m_AwardId;
            int[] free = [.. Enumerable.Range(0, Math.Max(1, awards.Length - 1)).Where(i => !hanging.Contains(awards[i]))];
            User.rouletteShowItem[field] = free.Length > 0 ? free[ToolsFunctions.GetRandom(0, free.Length)] : 0;
            hanging.Add(awards[User.rouletteShowItem[field]]);
        }
    }
}

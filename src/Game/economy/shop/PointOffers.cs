namespace ClientCore;

/// <summary>Three things to wear that the ticket shop sells for a few hours, and then three others.</summary>
public static class PointOffers
{
    /// <summary>Diamonds for others at once.</summary>
    public const int Price = 5;

    private const int Offers = 3;
    private const long Stay = 8 * SystemTime.SECONDS_PER_HOUR * SystemTime.MILLISECONDS_PER_SECOND;

    private static UserSetting User => GameRecord.User;
    private static long Now => SystemTime.Singleton.ServerTime;
    private static Table<TablePointGoods> Table => TableDB.Singleton.PointGoodsTable;

    /// <summary>The offers of this hour.</summary>
    public static TablePointGoods[] Current => [.. User.curLimitDecorID.Where(Table.ContainsRow).Select(id => Table[id])];

    /// <summary>What is always sold, and before it what has come for players who are far along, the newest first.</summary>
    public static TablePointGoods[] Always =>
        [.. Novelties.Reverse(), .. Table.Rows.Where(row => row.m_Type == 0 && !IsNovelty(row))];

    // They come one after the other: the next one waits until the player owns all before it.
    private static IEnumerable<TablePointGoods> Novelties
    {
        get
        {
            foreach (TablePointGoods row in Table.Rows.Where(IsNovelty))
            {
                if (!ItemManager.Singleton.unlockedItem(row.m_ItemID)) yield break;
                yield return row;
                if (GameRecord.Items.getItemCount(row.m_ItemID) == 0) yield break;
            }
        }
    }

    /// <summary>The second at which others come.</summary>
    public static int EndsAt => (int)((User.lastLimitDecorRefreshTime + Stay) / SystemTime.MILLISECONDS_PER_SECOND);

    /// <summary>What the player pays; the offers of a while are cheaper.</summary>
    public static int PriceOf(TablePointGoods row) =>
        row.m_Type == 0 ? row.m_Price : (int)MathF.Round(row.m_Price * row.m_Discount);

    /// <summary>Brings others when the time of the last ones is over.</summary>
    public static void Refresh()
    {
        // The clock was set back: the offers stay, and not for longer than others do.
        if (User.lastLimitDecorRefreshTime > Now)
        {
            User.lastLimitDecorRefreshTime = Now;
            GameRecord.Singleton.SaveUser(true);
        }
        if (Now - User.lastLimitDecorRefreshTime > Stay) Draw();
    }

    /// <summary>Brings others, none of them among the last ones.</summary>
    public static void Draw()
    {
        int[] others =
            [.. from row in Table.Rows where row.m_Type != 0 && !User.curLimitDecorID.Contains(row.m_ID) select row.m_ID];
        int[] drawn = ToolsFunctions.GetNoRepeatRandom(0, others.Length - 1, Math.Min(Offers, others.Length)) ?? [];
        User.lastLimitDecorRefreshTime = Now;
        User.curLimitDecorID = [.. drawn.Select(place => others[place])];
        GameRecord.Singleton.SaveUser(true);
    }

    private static bool IsNovelty(TablePointGoods row) =>
        row.m_Type == 0 && TableDB.Singleton.ItemTable[row.m_ItemID].m_ItemLockedLevel > 1;

    /// <summary>Sells one for tickets; false, and nothing changed, when there are too few.</summary>
    public static bool Buy(TablePointGoods row) => ItemManager.Singleton.buyItem(
        ITEM_BUY_ORIGIN_TYPE.POINT_SHOP_DECOR, 1,
        new TableGoods { m_ItemID = row.m_ItemID, m_Price = PriceOf(row), m_Count = 1 });
}

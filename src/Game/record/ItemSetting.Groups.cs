namespace ClientCore;

public sealed partial class ItemSetting
{
    /// <summary>Gives every item that lasts for a time and names no group a group of its own.</summary>
    public void generateTimeLimitIndex()
    {
        foreach (TableItem row in TableDB.Singleton.ItemTable.Rows)
            if (row.m_ItemTimeLimit != -1 && row.m_ItemTimeLimitID == -1) row.m_ItemTimeLimitID = row.m_ID;
    }

    private void AddItemDataIntoMap(ItemData data)
    {
        itemMap[data.key] = getItemCount(data.key) + data.value;
        if (data.key.getTime == Permanent) return;
        int group = GroupOf(data.key.id);
        if (!m_ItemLimitMap.TryGetValue(group, out var timed)) m_ItemLimitMap[group] = timed = [];
        timed[data.key] = itemMap[data.key];
    }

    private void RemoveTimed(SortedDictionary<ItemKey, int> timed, ItemKey key)
    {
        timed.Remove(key);
        itemMap.Remove(key);
    }

    private static bool IsTimed(TableItem row) => row.m_ItemTimeLimit >= 0;

    // An item that the table no longer has is kept in a group of its own.
    private static int GroupOf(int id) => FindRow(id) is { m_ItemTimeLimitID: not -1 } row ? row.m_ItemTimeLimitID : id;

    private static TableItem? FindRow(int id) => TableDB.Singleton.ItemTable.Find(id);
}

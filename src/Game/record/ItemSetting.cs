using Wire = vorlat.messages;

namespace ClientCore;

/// <summary>
/// The player's inventory in stacks. Items that last for a time expire stack by stack; those of one group are counted
/// and used together, the soonest to expire first and the permanent stack last.
/// </summary>
public sealed partial class ItemSetting : ISettingInterface
{
    private const int Permanent = -1;

    /// <summary>Every stack.</summary>
    public readonly Dictionary<ItemKey, int> itemMap = [];

    /// <summary>The stacks that expire once more, by group and soonest first.</summary>
    public readonly SortedDictionary<int, SortedDictionary<ItemKey, int>> m_ItemLimitMap = [];

    /// <summary>Adds items and marks new ones for the bag; whoever adds some queues the record.</summary>
    public bool addItem(int id, int quantity)
    {
        if (FindRow(id) is not { } row)
        {
            ToolsFunctions.LogError($"add item error! id id error:{id}");
            return false;
        }
        MarkAsNew(row);
        int expiry = IsTimed(row) ? row.m_ItemTimeLimit + SystemTime.Singleton.ServerTimeSecond : Permanent;
        AddItemDataIntoMap(new ItemData(id, expiry, quantity));
        return true;
    }

    /// <summary>Takes items, or none when there are too few. Count them first: that drops what has expired.</summary>
    public bool useItem(int id, int quantity)
    {
        if (FindRow(id) is not { } row)
        {
            ToolsFunctions.LogError($"use item error item id error! Item id:{id}");
            return false;
        }
        int group = IsTimed(row) ? GroupOf(id) : id;
        if (FindRow(group) is null)
        {
            ToolsFunctions.LogError($"use item error item realid error! Item realid:{group}");
            return false;
        }

        ItemKey permanent = new(group, Permanent);
        SortedDictionary<ItemKey, int> timed = m_ItemLimitMap.GetValueOrDefault(group) ?? [];
        if (timed.Values.Sum() + getItemCount(permanent) < quantity) return false;
        foreach ((ItemKey key, int count) in timed.ToArray())
        {
            int taken = Math.Min(count, quantity);
            quantity -= taken;
            if (taken == count) RemoveTimed(timed, key);
            else itemMap[key] = timed[key] = count - taken;
            if (quantity == 0) return true;
        }
        if (quantity > 0) itemMap[permanent] -= quantity;
        return true;
    }

    /// <summary>How many items of a group can be used now; drops those that have expired.</summary>
    public int getItemCount(int id)
    {
        int sum = getItemCount(new ItemKey(id, Permanent));
        if (!m_ItemLimitMap.TryGetValue(id, out SortedDictionary<ItemKey, int>? timed)) return sum;
        int now = SystemTime.Singleton.ServerTimeSecond;
        foreach ((ItemKey key, int count) in timed.ToArray())
        {
            if (key.getTime >= now) sum += count;
            else
            {
                RemoveTimed(timed, key);
                GameRecord.Singleton.SaveItem();
            }
        }
        return sum;
    }

    /// <summary>Whether any of this very item is left: one for a day is another than that for good.</summary>
    public bool Has(int id) => itemMap.Any(stack => stack.Key.id == id && stack.Value > 0
        && (stack.Key.getTime == Permanent || stack.Key.getTime >= SystemTime.Singleton.ServerTimeSecond));

    /// <summary>After a date that was wrong no item lasts longer than one that is got now.</summary>
    public void ReturnToNow()
    {
        foreach ((ItemKey key, int count) in itemMap.ToArray())
        {
            if (FindRow(key.id) is not { } row || !IsTimed(row)) continue;
            int longest = row.m_ItemTimeLimit + SystemTime.Singleton.ServerTimeSecond;
            if (key.getTime <= longest) continue;
            RemoveTimed(m_ItemLimitMap[GroupOf(key.id)], key);
            AddItemDataIntoMap(new ItemData(key.id, longest, count));
        }
    }

    /// <summary>The number of items in one stack.</summary>
    public int getItemCount(ItemKey key) => itemMap.GetValueOrDefault(key);

    public void Parse(string s)
    {
        Clear();
        if (s != "") RecordText.ReadList<ItemData>(s, AddItemDataIntoMap);
    }

    public string Format() =>
        RecordText.WriteList(itemMap.Select(stack => new ItemData(stack.Key.id, stack.Key.getTime, stack.Value)));

    public void Clear()
    {
        itemMap.Clear();
        m_ItemLimitMap.Clear();
    }

    /// <summary>Takes over the server's copy; true when it holds any stack.</summary>
    public bool SetItemData(IEnumerable<Wire.Item> itemList)
    {
        Clear();
        foreach (Wire.Item item in itemList)
        {
            AddItemDataIntoMap(new ItemData(item.itemId, item.getTime, item.itemCount));
        }
        return itemMap.Count > 0;
    }

    /// <summary>The copy for the server.</summary>
    public List<Wire.Item> convertToDBData() =>
    [
        .. itemMap.Select(stack => new Wire.Item
        {
            itemId = stack.Key.id,
            getTime = stack.Key.getTime,
            itemCount = stack.Value,
        }),
    ];

    private void MarkAsNew(TableItem row)
    {
        if (row.m_ItemType is (int)Item_Use_Type.INVALID or (int)Item_Use_Type.FOR_SHOW) return;
        UserSetting user = GameRecord.User;
        if (!user.newItemNotShowInBag.Contains(row.m_ID))
        {
            user.newItemNotShowInBag.Add(row.m_ID);
            GameRecord.Singleton.SaveUser(true);
        }
        if (row.m_ItemType == (int)Item_Use_Type.PET_DECOT && getItemCount(row.m_ID) < 1)
        {
            user.newDressNotShowInManual.Add(row.m_ID);
            GameRecord.Singleton.SaveUser(true);
        }
    }
}

using System.Text.Json.Serialization;

namespace ClientCore;

public sealed partial class ItemSetting
{
    /// <summary>
    /// Names a stack: the item, and the server second at which it expires, -1 for never. Stacks sort by expiry.
    /// </summary>
    [method: JsonConstructor]
    public readonly record struct ItemKey(int id, int getTime) : IComparable<ItemKey>
    {
        public int CompareTo(ItemKey other) => (uint)getTime == (uint)other.getTime
            ? id.CompareTo(other.id)
            : ((uint)getTime).CompareTo((uint)other.getTime);
    }

    /// <summary>The stored form of a stack.</summary>
    [method: JsonConstructor]
    public readonly record struct ItemData(ItemKey key, int value)
    {
        public ItemData(int id, int getTime, int count) : this(new ItemKey(id, getTime), count)
        {
        }
    }
}

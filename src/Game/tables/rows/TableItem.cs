namespace ClientCore;

/// <summary>An item, food, dress or currency; the row id is the item id.</summary>
public sealed class TableItem : TableInterface
{
    public int m_ID;
    public string m_ItemName;
    public string m_ItemExplain;
    /// <summary>See <see cref="Item_Use_Type"/>.</summary>
    public int m_ItemType;
    /// <summary>How much it does: hearts, steps, or the portrait that it is.</summary>
    public int m_ItemParameter;
    /// <summary>Seconds until it runs out; -1: never.</summary>
    public int m_ItemTimeLimit;
    /// <summary>The lasting item that it stands in for as long as it is there.</summary>
    [Refers("Item")] public int m_ItemTimeLimitID;
    public int m_ItemMaxQuantity;
    public int m_ItemLockedLevel;
    [Picture] public string m_ItemImage;
    public string m_HomelandImage;
    public string m_DressObtainDesc;
    /// <summary>Where a pet wears it: 1 head, 2 eyes, 3 neck.</summary>
    public int m_DressType;
    /// <summary>The part of the figure that shows it,</summary>
    public string m_SlotName;
    /// <summary>and its picture there.</summary>
    public string m_AtlasName;
    /// <summary>The little show of a tool in the shop.</summary>
    public string m_DemoPrefabName;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_ItemName);
        s.Parse(ref m_ItemExplain);
        s.Parse(ref m_ItemType);
        s.Parse(ref m_ItemParameter);
        s.Parse(ref m_ItemTimeLimit);
        s.Parse(ref m_ItemTimeLimitID);
        s.Parse(ref m_ItemMaxQuantity);
        s.Parse(ref m_ItemLockedLevel);
        s.Parse(ref m_ItemImage);
        s.Parse(ref m_HomelandImage);
        s.Parse(ref m_DressObtainDesc);
        s.Parse(ref m_DressType);
        s.Parse(ref m_SlotName);
        s.Parse(ref m_AtlasName);
        s.Parse(ref m_DemoPrefabName);
    }
}

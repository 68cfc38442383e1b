namespace ClientCore;

/// <summary>An item, food, dress or currency; the row id is the item id.</summary>
public sealed class TableItem : TableInterface
{
    public int m_ID;
    public string m_ItemName;
    public string m_ItemExplain;
    public int m_ItemType;
    public int m_ItemParameter;
    public int m_ItemTimeLimit;
    public int m_ItemTimeLimitID;
    public int m_ItemMaxQuantity;
    public int m_ItemLockedLevel;
    [Picture] public string m_ItemImage;
    public string m_HomelandImage;
    public string m_DressObtainDesc;
    public int m_DressType;
    public string m_SlotName;
    public string m_AtlasName;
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

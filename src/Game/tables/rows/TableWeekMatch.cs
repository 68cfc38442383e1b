/*
 * Holds one row of weekly match data, which MapData fills from a serializer.
 */
namespace ClientCore;

/// <summary>A weekly match.</summary>
public sealed class TableWeekMatch : TableInterface
{
    public int m_ID;
    public string m_Desc;
    public int m_Type;
    public int m_Target;
    [Refers("Award")] public int m_AwardID;

    public override void MapData(ISerializer s)
    {
        // The reads name no column, so their order decides which value each field gets.
        m_ID = MapIndex(s);
        s.Parse(ref m_Desc);
        s.Parse(ref m_Type);
        s.Parse(ref m_Target);
        s.Parse(ref m_AwardID);
    }
}

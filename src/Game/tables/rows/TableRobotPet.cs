/*
 * Keeps three item ids for a row; Parse is given no column name, so the order of the calls decides
 * which field gets which.
 */
namespace ClientCore;

/// <summary>What the animal of a made-up player wears.</summary>
public sealed class TableRobotPet : TableInterface
{
    public int m_ID;
    public int m_HatItemID;
    public int m_GlassItemID;
    public int m_DecorItemID;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_HatItemID);
        s.Parse(ref m_GlassItemID);
        s.Parse(ref m_DecorItemID);
    }
}

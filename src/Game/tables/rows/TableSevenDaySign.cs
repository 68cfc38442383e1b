/*
 * Links a day to its row of the Award table by m_AwardID, then reads two plain numbers in the
 * order of the calls.
 */
namespace ClientCore;

/// <summary>A day of the seven-day sign-in.</summary>
[Counted]
public sealed class TableSevenDaySign : TableInterface
{
    public int m_ID;
    [Refers("Award")] public int m_AwardID;
    public int m_Quantity;
    public int m_Reward;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_AwardID);
        s.Parse(ref m_Quantity);
        s.Parse(ref m_Reward);
    }
}

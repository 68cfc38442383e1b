namespace ClientCore;

/// <summary>What one condition is worth in a battle.</summary>
public sealed class TableAiBattleScore : TableInterface
{
    public int m_ID;
    public string condition;
    public int score;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref condition);
        s.Parse(ref score);
    }
}

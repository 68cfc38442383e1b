/*
 * Reads a row id and then twenty single scores into one array.
 */
namespace ClientCore;

/// <summary>The scores of a made-up player.</summary>
public sealed class TableRobotScore : TableInterface
{
    public const int MAX_GROUP_COUNT = 20;

    public int m_ID;
    public int[] m_ScoreGroup;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        m_ScoreGroup = new int[MAX_GROUP_COUNT];
        // A score that Parse leaves untouched stays -1, apart from a real 0.
        Array.Fill(m_ScoreGroup, -1);
        for (int i = 0; i < MAX_GROUP_COUNT; i++) s.Parse(ref m_ScoreGroup[i]);
    }
}

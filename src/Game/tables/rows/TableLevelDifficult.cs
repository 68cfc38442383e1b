namespace ClientCore;

/// <summary>How the difficulty of one level follows the player.</summary>
public sealed class TableLevelDifficult : TableInterface
{
    public int m_ID;
    /// <summary>Bands of "steps used against goals met", in percent: the first helps least, the last most.</summary>
    [Numbers(2)] public int[] s1;
    [Numbers(2)] public int[] s2;
    [Numbers(2)] public int[] s3;
    /// <summary>What each loss adds to that, and each loss in a row.</summary>
    public int additional;
    public int firstFail;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref s1);
        s.Parse(ref s2);
        s.Parse(ref s3);
        s.Parse(ref additional);
        s.Parse(ref firstFail);
    }
}

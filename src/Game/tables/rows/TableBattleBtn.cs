namespace ClientCore;

/// <summary>A level of the battle map, with its chest.</summary>
[Counted(First = 20001)]
public sealed class TableBattleBtn : TableInterface
{
    public int m_ID;
    public int m_Level;
    public int m_Type;
    public int m_MapID;
    public float m_AxisX;
    public float m_AxisY;
    /// <summary>On which side of it the player's marker stands: 1 right, 2 left.</summary>
    public int m_Direction;
    public float m_BoxAxisX;
    public float m_BoxAxisY;
    public string m_BoxImage;
    [Refers("Award")] public int m_BoxAwardID;
    public string m_EffectName;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Level);
        s.Parse(ref m_Type);
        s.Parse(ref m_MapID);
        s.Parse(ref m_AxisX);
        s.Parse(ref m_AxisY);
        s.Parse(ref m_Direction);
        s.Parse(ref m_BoxAxisX);
        s.Parse(ref m_BoxAxisY);
        s.Parse(ref m_BoxImage);
        s.Parse(ref m_BoxAwardID);
        s.Parse(ref m_EffectName);
    }
}

namespace ClientCore;

/// <summary>Parts of made-up names; only the rows from COMMON_BEGIN_INDEX on supply them.</summary>
public sealed class TableRobot : TableInterface
{
    public const int COMMON_BEGIN_INDEX = 10;

    private const int MaxDraws = 100;

    public int m_ID;
    public string m_Name;
    public string m_LastName;
    public string m_MiddleName;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Name);
        s.Parse(ref m_LastName);
        s.Parse(ref m_MiddleName);
        for (int i = 0; i < 7; i++) s.SkipField();
    }

    /// <summary>A name for a made-up player: first, last and middle part of three drawn rows.</summary>
    public static string GetRandomName()
    {
        if (TableDB.Singleton.RobotTable.RowCount() <= COMMON_BEGIN_INDEX)
            return TDictionary.SGetString(TEXTINFO_TYPE.DEFAULT_ENEMY_NAME);

        string first = Draw().m_Name, last = "", middle = "";
        for (int i = 0; i < MaxDraws && string.IsNullOrEmpty(last) && string.IsNullOrEmpty(middle); i++)
            (last, middle) = (Draw().m_LastName, Draw().m_MiddleName);
        return first + last + middle;
    }

    private static TableRobot Draw()
    {
        Table<TableRobot> robots = TableDB.Singleton.RobotTable;
        return robots.GetRowByIndex(ToolsFunctions.GetRandom(COMMON_BEGIN_INDEX, robots.RowCount()))!;
    }
}

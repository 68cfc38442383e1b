namespace ClientCore;

/// <summary>A neighbour. Those from COMMON_BEGIN_INDEX on also lend the parts of their names to made-up players.</summary>
public sealed class TableRobot : TableInterface
{
    public const int COMMON_BEGIN_INDEX = 10;

    /// <summary>The neighbour of row 1 has the user id after this one, and so on.</summary>
    public const long FIRST_USER_ID = 1000;

    private const int MaxDraws = 100;

    public int m_ID;
    public string m_Name;
    public string m_LastName;
    public string m_MiddleName;
    [Refers("Avatar")] public int m_AvatarID;

    /// <summary>How he speaks: 1 hasty, 2 dozy, 3 grand, 4 nosy, 5 shy, 6 cheeky.</summary>
    public int m_Trait;

    /// <summary>The pet that he likes best.</summary>
    [Refers("Pet")] public int m_PetID;

    /// <summary>The name of his home.</summary>
    public string m_Home;

    /// <summary>Levels that he wins in a week.</summary>
    public int m_Pace;

    /// <summary>Where he stands on the player's first day.</summary>
    public int m_FirstLevel;

    /// <summary>What he says to a guest.</summary>
    public string m_Greeting;

    public string FullName => m_Name + m_LastName + m_MiddleName;

    public long UserID => FIRST_USER_ID + m_ID;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Name);
        s.Parse(ref m_LastName);
        s.Parse(ref m_MiddleName);
        s.Parse(ref m_AvatarID);
        s.Parse(ref m_Trait);
        s.Parse(ref m_PetID);
        s.Parse(ref m_Home);
        s.Parse(ref m_Pace);
        s.Parse(ref m_FirstLevel);
        s.Parse(ref m_Greeting);
    }

    /// <summary>The neighbour with this user id; none for everybody else.</summary>
    public static TableRobot? Find(long userID) =>
        TableDB.Singleton.RobotTable.Find((int)Math.Clamp(userID - FIRST_USER_ID, 0, int.MaxValue));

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

namespace ClientCore;

/// <summary>A day of the monthly sign-in.</summary>
public abstract class TableSign : TableInterface
{
    public int m_ID;
    /// <summary>The award of the day.</summary>
    [Refers("Award")] public int m_SignItemID;
    /// <summary>1: a great day, with a frame of its own.</summary>
    public int m_SignBackgroundID;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_SignItemID);
        s.Parse(ref m_SignBackgroundID);
    }
}

/// <summary>A day of the calendar for players who have signed in for a month before.</summary>
[Counted(Rows = SignCalendar.Length)]
public sealed class TableSignOld : TableSign;

/// <summary>A day of the calendar for new players.</summary>
[Counted(Rows = SignCalendar.Length)]
public sealed class TableSignNew : TableSign;

/*
 * Holds the settings of one distribution channel: names, web addresses, and numbers for payment,
 * sharing and statistics. MapData fills them by position, so a new column needs its call at the
 * same place as in the file.
 */
namespace ClientCore;

/// <summary>A way in which the game is distributed; the row id is the channel number.</summary>
public sealed class TableChannel : TableInterface
{
    public int m_ID;
    public string m_Dec;
    public string m_ChannelName;
    public string m_PatchVersionURL;
    public string m_PatchURL;
    public string m_AfficheURL;
    public string m_LogURL;
    public string m_TalvoAppID;
    public int m_SDKPayType;
    /// <summary>
    /// Kept as the plain number from the file, not turned into a flag by ParseBool, so the reader
    /// of this field decides which values count as on.
    /// </summary>
    public int m_SDKEnable;
    public int m_ShareType;
    public int m_StatsID;
    [Refers("About")] public int m_AboutID;
    public string m_WebName;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Dec);
        s.Parse(ref m_ChannelName);
        s.Parse(ref m_PatchVersionURL);
        s.Parse(ref m_PatchURL);
        s.Parse(ref m_AfficheURL);
        s.Parse(ref m_LogURL);
        s.Parse(ref m_TalvoAppID);
        s.Parse(ref m_SDKPayType);
        s.Parse(ref m_SDKEnable);
        s.Parse(ref m_ShareType);
        s.Parse(ref m_StatsID);
        s.Parse(ref m_AboutID);
        s.Parse(ref m_WebName);
    }
}

namespace ClientCore;

/// <summary>A message box: its kind and its texts.</summary>
public sealed class TableRowMessage : TableInterface
{
    public int m_ID;
    public string m_StringID;
    public int m_Type;
    public string m_Title;
    public string m_Content;
    public string m_Confirm;
    public string m_Cancel;
    public string m_ConfirmSmall;
    public string m_CancelSmall;
    /// <summary>1: a tap beside the box closes it.</summary>
    public int m_ClickToBack;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_StringID);
        s.Parse(ref m_Type);
        s.Parse(ref m_Title);
        s.Parse(ref m_Content);
        s.Parse(ref m_Confirm);
        s.Parse(ref m_Cancel);
        s.Parse(ref m_ConfirmSmall);
        s.Parse(ref m_CancelSmall);
        s.Parse(ref m_ClickToBack);
    }
}

namespace ClientCore;

/// <summary>An about text.</summary>
public sealed class TableAboutConfig : TableInterface
{
    public const int DEFAULT_ID = 1;

    public int m_ID;
    public string m_Content;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Content);
    }

    /// <summary>The about text with this id, or the default one, with its line breaks.</summary>
    public static string GetContent(int id)
    {
        Table<TableAboutConfig> texts = TableDB.Singleton.AboutConfigTable;
        return StringUtils.TransformString(texts[texts.ContainsRow(id) ? id : DEFAULT_ID]?.m_Content ?? "");
    }
}

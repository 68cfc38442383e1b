namespace ClientCore;

/// <summary>A row of a table: a plain record whose <see cref="MapData"/> names its columns in file order.</summary>
public abstract class TableInterface
{
    public int m_Index;

    /// <summary>A new row holds its defaults: the same column list that reads a row also clears it.</summary>
    protected TableInterface() => MapData(TableRow.g_ClearSerializer);

    /// <summary>Calls the serializer once for each column, beginning with <see cref="MapIndex"/>.</summary>
    public abstract void MapData(ISerializer s);

    /// <summary>Reads the row id, the first column of every table.</summary>
    public int MapIndex(ISerializer s)
    {
        s.Parse(ref m_Index);
        s.SetCurrentID(m_Index);
        return m_Index;
    }

    public int GetIndex() => m_Index;
}

/// <summary>What all rows share.</summary>
public static class TableRow
{
    public static readonly ClearSerializer g_ClearSerializer = new();
}

/// <summary>Readings of a column that rows may share.</summary>
public static class TableCommonInterface
{
    public static int m_TempInt = -1;

    /// <summary>Reads an INT column as a flag: only 1 is true.</summary>
    public static bool ParseBool(ISerializer s)
    {
        m_TempInt = -1;
        s.Parse(ref m_TempInt);
        return m_TempInt == 1;
    }
}

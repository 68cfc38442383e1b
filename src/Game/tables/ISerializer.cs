namespace ClientCore;

/// <summary>Fills the fields of a table row, one column after the other; each call returns the serializer itself.</summary>
public abstract class ISerializer
{
    public abstract ISerializer Parse(ref int value);
    public abstract ISerializer Parse(ref uint value);
    public abstract ISerializer Parse(ref long value);
    public abstract ISerializer Parse(ref ulong value);
    public abstract ISerializer Parse(ref float value);
    public abstract ISerializer Parse(ref string value);
    public abstract ISerializer Parse(ref int[] value);
    public abstract ISerializer Parse(ref float[] value);

    /// <summary>Passes over a column that the row does not keep.</summary>
    public abstract void SkipField();

    /// <summary>Whether each column's declared type must be that of the field.</summary>
    public abstract void SetCheckColumn(bool isCheck);

    /// <summary>The id of the row being read, for messages.</summary>
    public abstract void SetCurrentID(int id);
}

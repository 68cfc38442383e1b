namespace ClientCore;

/// <summary>A table whose row class does not matter.</summary>
public interface ITable
{
    /// <summary>The name of its file.</summary>
    string Name { get; }

    Type RowType { get; }
    int RowCount();
    bool Load(string fileName);
}

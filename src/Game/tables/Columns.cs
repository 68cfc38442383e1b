namespace ClientCore;

/// <summary>The column holds ids of another table, one or a list; -1 refers to nothing.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RefersAttribute(string table) : Attribute
{
    public string Table => table;

    /// <summary>One more number that refers to nothing.</summary>
    public int None { get; init; } = -1;
}

/// <summary>
/// The column names something that is loaded from a folder; one that ends with "_" names a family, counted from 1.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public class NamesAttribute(string folder) : Attribute
{
    public string Folder => folder;
}

/// <summary>The column names a picture.</summary>
public sealed class PictureAttribute() : NamesAttribute("Prefabs/Textures/");

/// <summary>Each entry of the list belongs to one of another column.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BesideAttribute(string column) : Attribute
{
    public string Column => column;

    /// <summary>The column with a <see cref="RANDOM_MODEL"/>: of a range two entries belong to one of the other column.</summary>
    public string? Model { get; init; }
}

/// <summary>The list holds groups of so many numbers.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GroupsAttribute(int size) : Attribute
{
    public int Size => size;
}

/// <summary>The cell holds exactly so many numbers.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NumbersAttribute(int count) : Attribute
{
    public int Count => count;
}

/// <summary>Code walks the table by id: from 1, or another first one, without a gap.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CountedAttribute : Attribute
{
    public int First { get; init; } = 1;

    /// <summary>So many rows, where the code knows their number.</summary>
    public int Rows { get; init; }
}

/*
 * Learns the columns of a table from the row class itself. A new row maps its data onto this
 * serializer, which reads nothing: a Parse call notes the type of its value and takes the next
 * name from a queue of fields. Names and types meet only by order, so MapData has to parse the
 * fields in the order in which the class declares them.
 */
using System.Reflection;
using ClientCore;

namespace ContentBuilder.Tables;

/// <summary>The columns that a row class reads, in file order; one that it passes over has neither name nor type.</summary>
internal sealed class RowShape : ISerializer
{
    private readonly Queue<string> _fields;

    /// <summary>
    /// Skipped columns at the end are dropped, which needs at least one that is parsed.
    /// </summary>
    public RowShape(Type rowType)
    {
        // Metadata tokens give the order of declaration. A Parse call for m_Index would shift the
        // names, as it is not among them.
        _fields = new(rowType.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(field => field.Name != nameof(TableInterface.m_Index))
            .OrderBy(field => field.MetadataToken)
            .Select(field => field.Name));
        ((TableInterface)Activator.CreateInstance(rowType)!).MapData(this);
        while (Columns[^1].Name == null) Columns.RemoveAt(Columns.Count - 1);
    }

    public List<(string? Name, string? Type)> Columns { get; } = [];

    public override ISerializer Parse(ref int value) => Add("INT");
    public override ISerializer Parse(ref uint value) => Add("UINT");
    public override ISerializer Parse(ref long value) => Add("INT64");
    public override ISerializer Parse(ref ulong value) => Add("UINT64");
    public override ISerializer Parse(ref float value) => Add("FLOAT");
    public override ISerializer Parse(ref string value) => Add("STRING");
    public override ISerializer Parse(ref int[] value) => Add("STRING_INT");
    public override ISerializer Parse(ref float[] value) => Add("STRING_FLOAT");
    /// <summary>
    /// Takes no name from the queue, but keeps the index of the columns behind it right.
    /// </summary>
    public override void SkipField() => Columns.Add((null, null));
    public override void SetCheckColumn(bool isCheck) { }
    public override void SetCurrentID(int id) { }

    private RowShape Add(string type)
    {
        Columns.Add((_fields.Dequeue(), type));
        return this;
    }
}

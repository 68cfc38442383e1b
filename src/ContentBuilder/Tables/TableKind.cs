/*
 * Reads each known table into Tables, where NameCheck and SoundCheck find it later, lets
 * TableRules compare them, and writes them enciphered. The files and the tables of TableDB must
 * match both ways: an unknown file is a fault, and so is a missing one.
 */
using System.Text;
using ClientCore;

namespace ContentBuilder.Tables;

/// <summary>The tables: checks their cells and what they refer to, and leaves them enciphered.</summary>
public sealed class TableKind : IKind
{
    public string Name => "tables";

    /// <summary>What was read, by file name.</summary>
    public Dictionary<string, TableSource> Tables { get; } = [];

    public void Build(Workshop workshop)
    {
        Dictionary<string, ITable> known = TableDB.Singleton.All.ToDictionary(table => table.Name);
        Tables.Clear();
        foreach (string file in workshop.Files("tables", "*.tab"))
            if (known.TryGetValue(Path.GetFileName(file), out ITable? table))
                Tables.Add(table.Name, new(workshop, file, table.RowType));
            else workshop.Fault(file, 1, "the game has no such table");

        foreach (string name in known.Keys.Except(Tables.Keys))
            workshop.Fault(Path.Combine(workshop.Source, "tables", name), 1, "this table is missing");
        // The rules look tables up by name and parse cells without testing them, so they need all
        // tables, read without faults.
        if (workshop.Faults.Count == 0) TableRules.Check(Tables);

        // This runs after faults too; Workshop.Finish then brings the former files back.
        foreach (TableSource table in Tables.Values)
            workshop.Write($"Table/Client/{table.Name}", EncryptUtil.DesEncrypt(Encoding.UTF8.GetBytes(table.Text))!.ToArray());
    }
}

using ClientCore;

namespace ContentBuilder.Tables;

/// <summary>The tables: checks their cells and what they refer to, and leaves them enciphered.</summary>
public sealed class TableKind : IKind
{
    public string Name => "tables";

    public void Build(Workshop workshop)
    {
        Dictionary<string, ITable> known = TableDB.Singleton.All.ToDictionary(table => table.Name);
        Dictionary<string, TableSource> tables = [];
        foreach (string file in workshop.Files("tables", "*.tab"))
            if (known.TryGetValue(Path.GetFileName(file), out ITable? table))
                tables.Add(table.Name, new(workshop, file, table.RowType));
            else workshop.Fault(file, 1, "the game has no such table");

        foreach (string name in known.Keys.Except(tables.Keys))
            workshop.Fault(Path.Combine(workshop.Source, "tables", name), 1, "this table is missing");
        if (workshop.Faults.Count == 0) TableRules.Check(tables);

        foreach (TableSource table in tables.Values)
            workshop.Write($"Table/Client/{table.Name}", EncryptUtil.DesEncrypt(File.ReadAllBytes(table.File))!.ToArray());
    }
}

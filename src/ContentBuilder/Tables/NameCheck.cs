using System.Reflection;
using ClientCore;
using Host;

namespace ContentBuilder.Tables;

/// <summary>
/// Names in tables are names of files: looks for each picture, figure, effect, layout and sound that a row asks for.
/// </summary>
public sealed class NameCheck(TableKind tables) : IKind
{
    public string Name => "names";

    public void Build(Workshop workshop)
    {
        if (workshop.Faults.Count > 0) return;
        foreach (TableSource table in tables.Tables.Values)
            foreach (FieldInfo column in table.RowType.GetFields())
                if (column.GetCustomAttribute<NamesAttribute>() is { } names) Check(table, column.Name, names.Folder);

        TableSource sounds = tables.Tables["AudioFile.tab"];
        foreach (TableSourceRow row in sounds.Rows)
            if (!SoundClip.Endings.Any(ending =>
                File.Exists(Path.Combine(workshop.Output, "Audio", sounds.Cell(row, "m_audioName") + ending))))
                sounds.Fault(row.Line, $"there is no recipe for {sounds.Cell(row, "m_audioName")}");
    }

    private static void Check(TableSource table, string column, string folder)
    {
        foreach (TableSourceRow row in table.Rows)
        {
            string thing = table.Cell(row, column);
            if (thing.EndsWith('_')) thing += "1"; // One of a family, which code counts.
            if (thing != "" && !Template.Exists(folder + thing)) table.Fault(row.Line, $"there is no {folder}{thing}");
        }
    }
}

/*
 * Compares tables with one another and with enums of the code. Attributes on the row classes and
 * their fields choose the general checks; goods, lessons, lands and names have checks of their
 * own, tied to tables by name. A finding is reported through TableSource.Fault and the checks go
 * on. Cells are parsed without a test, since TableKind calls Check only if reading found no fault.
 */
using System.Reflection;
using ClientCore;

namespace ContentBuilder.Tables;

/// <summary>What the tables promise each other: ids that exist, lists of one length, a text for every name in the code.</summary>
internal static class TableRules
{
    public static void Check(Dictionary<string, TableSource> tables)
    {
        foreach (TableSource table in tables.Values)
        {
            // The else keeps Rows[^1] away from a table without rows.
            if (table.Rows.Count == 0) table.Fault(2, "there is no row below these lines");
            else if (table.RowType.GetCustomAttribute<CountedAttribute>() is { } counted)
            {
                // Reading has made sure that ids ascend, so the last one tells the count: with
                // First 1, the ids 1, 2 and 4 give 4 - 1 + 1 = 4, but there are 3 rows.
                if (table.Rows[^1].Id - counted.First + 1 != table.Rows.Count)
                    table.Fault(table.Rows[^1].Line, $"the ids run from {counted.First} without a gap");
                if (counted.Rows > 0 && table.Rows.Count != counted.Rows)
                    table.Fault(table.Rows[^1].Line, $"the game needs {counted.Rows} rows here, not {table.Rows.Count}");
            }
            foreach (FieldInfo column in table.RowType.GetFields())
            {
                if (column.GetCustomAttribute<RefersAttribute>() is { } refers)
                    CheckIds(table, column.Name, tables[refers.Table + ".tab"], refers.None);
                if (column.GetCustomAttribute<BesideAttribute>() is { } beside) CheckLength(table, column.Name, beside);
                if (column.GetCustomAttribute<GroupsAttribute>() is { } groups) CheckGroups(table, column.Name, groups.Size);
                if (column.GetCustomAttribute<NumbersAttribute>() is { } numbers) CheckNumbers(table, column.Name, numbers.Count);
            }
        }
        CheckGoods(tables);
        CheckLessons(tables["Tutorial.tab"]);
        CheckLands(tables["BigMapConfig.tab"], tables["EasyLevelConfig.tab"]);
        CheckNames<TEXTINFO_TYPE>(tables["ClientTextInfo.tab"]);
        CheckNames<MESSAGEBOX_TYPE>(tables["Message.tab"]);
    }

    private static void CheckIds(TableSource table, string column, TableSource wanted, int none)
    {
        // List gives nothing for an empty cell or -1, so these pass, as the id none does; 3|7 is
        // looked up as 3 and as 7.
        foreach (TableSourceRow row in table.Rows)
            foreach (string id in table.List(row, column))
                if (int.Parse(id) != none && !wanted.Has(int.Parse(id)))
                    table.Fault(row.Line, $"{column}: {wanted.Name} has no row {id}");
    }

    // What kind of thing is sold says which table has it.
    private static void CheckGoods(Dictionary<string, TableSource> tables)
    {
        TableSource goods = tables["Goods.tab"];
        foreach (TableSourceRow row in goods.Rows)
        {
            // The order of Goods_Type matters: types before GIFT_ITEM_SHOP are looked up as items,
            // those after it as awards, so a new one falls to a table by its number.
            TableSource wanted = tables[(Goods_Type)int.Parse(goods.Cell(row, nameof(TableGoods.m_Type))) switch
            {
                < Goods_Type.GIFT_ITEM_SHOP => "Item.tab",
                Goods_Type.GIFT_ITEM_SHOP => "Gift.tab",
                _ => "Award.tab",
            }];
            int id = int.Parse(goods.Cell(row, nameof(TableGoods.m_ItemID)));
            if (!wanted.Has(id)) goods.Fault(row.Line, $"{nameof(TableGoods.m_ItemID)}: {wanted.Name} has no row {id}");
        }
    }

    // The game looks for the last step of a lesson.
    private static void CheckLessons(TableSource lessons)
    {
        foreach (TableSourceRow first in lessons.Rows)
        {
            TableSourceRow? step = next(first);
            // Only a way back to the first row counts. The limit ends a walk that is caught in a
            // loop further on: if 1 leads to 2, 2 to 3 and 3 to 2, the walk from 1 stops without a
            // fault, while 2 and 3 are reported.
            for (int i = 0; i < lessons.Rows.Count && step is not null && step.Id != first.Id; i++) step = next(step);
            if (step?.Id == first.Id) lessons.Fault(first.Line, $"{nameof(TableTutorial.m_NextID)}: this lesson never ends");
        }

        // Null when no row has the next id: there the lesson ends.
        TableSourceRow? next(TableSourceRow step) => lessons.Rows.FirstOrDefault(row =>
            row.Id == int.Parse(lessons.Cell(step, nameof(TableTutorial.m_NextID))));
    }

    // Else a gate would lead nowhere, or a chest wait for stars that nobody can win.
    private static void CheckLands(TableSource road, TableSource lands)
    {
        // Rows are paired by position, not by id. Max goes on to the end of the longer table,
        // where the missing row gives null and so differs.
        for (int land = 0; land < Math.Max(road.Rows.Count, lands.Rows.Count); land++)
            if (levelsOf(road, land) != levelsOf(lands, land))
                lands.Fault(lands.Rows.ElementAtOrDefault(land)?.Line ?? 1, $"{road.Name} has other levels in land {land + 1}");

        // Both tables need columns of these names; the cells are compared as text.
        static (string, string)? levelsOf(TableSource table, int land) => table.Rows.ElementAtOrDefault(land) is { } row
            ? (table.Cell(row, nameof(TableEasyLevel.m_InitLevel)), table.Cell(row, nameof(TableEasyLevel.m_LevelCount)))
            : null;
    }

    private static void CheckLength(TableSource table, string column, BesideAttribute beside)
    {
        foreach (TableSourceRow row in table.Rows)
        {
            // Model names a column or is null. With RANGE, 3 entries beside need 6 numbers,
            // otherwise 3.
            bool isRange = beside.Model is { } model && int.Parse(table.Cell(row, model)) == (int)RANDOM_MODEL.RANGE;
            if (table.List(row, column).Length != table.List(row, beside.Column).Length * (isRange ? 2 : 1))
                table.Fault(row.Line, isRange
                    ? $"{column} has not two numbers for each of {beside.Column}"
                    : $"{column} and {beside.Column} are not of one length");
        }
    }

    private static void CheckGroups(TableSource table, string column, int size)
    {
        // With size 3, 7 numbers leave a rest of 1; an empty list leaves 0 and passes.
        foreach (TableSourceRow row in table.Rows)
            if (table.List(row, column).Length % size is > 0 and var rest)
                table.Fault(row.Line, $"{column}: the last group has {rest} numbers in place of {size}");
    }

    private static void CheckNumbers(TableSource table, string column, int count)
    {
        foreach (TableSourceRow row in table.Rows)
        {
            // The pieces are tested here because reading lets any text pass in a STRING column. An
            // empty cell or -1 counts as no numbers.
            string[] list = table.List(row, column);
            if (list.Length != count || !list.All(TableSource.IsFloat))
                table.Fault(row.Line, $"{column}: \"{table.Cell(row, column)}\" is not made of {count} numbers");
        }
    }

    // Code asks for a text by name and by number: both stand in one row, and no name stands twice.
    private static void CheckNames<T>(TableSource table) where T : struct, Enum
    {
        // A lookup, unlike a dictionary, takes a name twice and gives no rows for an unknown one.
        var rows = table.Rows.ToLookup(row => table.Cell(row, "m_StringID"));
        foreach (TableSourceRow row in rows.SelectMany(same => same.Skip(1)))
            table.Fault(row.Line, "this name is taken");
        // A missing name gives null, which differs from any number, so it is reported like a wrong
        // id. Rows whose names are not in the enum pass.
        foreach (T text in Enum.GetValues<T>())
            if (rows[text.ToString()].FirstOrDefault()?.Id != Convert.ToInt32(text))
                table.Fault(1, $"row {Convert.ToInt32(text)} is to be {text}");
    }
}

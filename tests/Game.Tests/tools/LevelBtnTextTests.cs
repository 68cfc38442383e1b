/*
 * Checks that writing buttons into the tab-separated table changes just the cells that differ, and
 * that a second writing changes nothing.
 */
namespace GameTests;

public class LevelBtnTextTests
{
    private const string Table =
        "m_ID\tm_Type\tm_MapID\tm_AxisX\tm_AxisY\tm_Direction\tm_IsLock\nINT\tINT\tSTRING\tFLOAT\tFLOAT\tINT\tINT\n"
            + "1\t3\t1\t426\t236\t2\t0\n2\t1\t1\t533\t262\t1\t7\n# Guests\n1007\t1\t7\t515\t512\t1\t0\n";

    [Fact]
    public void A_new_place_changes_its_own_cells_and_a_new_level_follows_the_last()
    {
        TableLevelBtn[] rows = [Row(1, 3, 426, 236), Row(2, 1, 120.5f, -40), Row(3, 1, 7, 8)];
        string text = LevelBtnText.Write(Table, rows);
        // The lock 7 of row 2 stays although Row leaves it unset, and level 3 comes before the "#
        // Guests" line.
        Assert.Equal(Table.Replace("533\t262\t1\t7\n", "120.5\t-40\t1\t7\n3\t1\t1\t7\t8\t2\t0\t0\t0\t0\n"), text);
        Assert.Equal(text, LevelBtnText.Write(text, rows));
    }

    private static TableLevelBtn Row(int id, int type, float x, float y) =>
        new() { m_ID = id, m_Type = type, m_MapID = "1", m_AxisX = x, m_AxisY = y };
}

using System.Globalization;

namespace ClientCore;

/// <summary>
/// What successes are worth in a match of the week: a row of the table "WeekScore". Each brings a
/// little more than the one before.
/// </summary>
public sealed class WeekScore(int type)
{
    private static readonly TableWeekScore Plain = new() { param = "0.02|0.55|1", fix = "2", param1 = "0", param2 = "0" };

    private readonly TableWeekScore _row = TableDB.Singleton.WeekScoreTable.Find(type) ?? Plain;

    /// <summary>How likely a cracker brings steps, in percent, and how many of a map may.</summary>
    public int Chance => StringUtils.StringToInt(_row.param1);
    public int Steps => StringUtils.StringToInt(_row.param2);

    /// <summary>The points for the n-th success; without any there are none.</summary>
    public int Of(int n)
    {
        if (n < 1) return 0;
        float[] param = [.. _row.param.Split('|').Select(read)];
        return (int)((param[0] * (n - 1) * (n - 1) + param[1] * (n - 1) + param[2]) * read(_row.fix));
    }

    private static float read(string number) => float.Parse(number, CultureInfo.InvariantCulture);
}

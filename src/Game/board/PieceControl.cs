namespace ClientCore;

/// <summary>What may appear in the level, and how often: the fruits of the first board and whatever falls in later.</summary>
public sealed class PieceControl
{
    /// <summary>Colours for pieces that the board makes itself, each once for its weight.</summary>
    public List<string> m_colors = [];
    /// <summary>Everything that falls in, each twice for its weight; the difficulty changes it.</summary>
    public List<string> m_colorsFull = [];
    /// <summary>The colours of the level in a shuffled order, for cells that name a group.</summary>
    public readonly string[] m_colorGroup = ["", "", "", "", "", ""];
    /// <summary>Groups crushed after the end of the level.</summary>
    public int endCrushCount;

    public PieceControl()
    {
        initConfig();
        initColorGroup();
    }

    /// <summary>A colour of the level.</summary>
    public string getRandomType() => draw(m_colors);

    /// <summary>A colour or another thing that falls into the level.</summary>
    public string getFullRandomType() => draw(m_colorsFull);

    /// <summary>The colour of a group, 1 to 6.</summary>
    public string getRandomGroupType(int index) => m_colorGroup.ElementAtOrDefault(index - 1) ?? "";

    /// <summary>From the fourth group on, the feast after the end brings in all fruits.</summary>
    public void onEndCrush()
    {
        if (++endCrushCount >= 4) addANewColor();
    }

    /// <summary>Adds one of every colour that the level leaves out.</summary>
    public void addANewColor()
    {
        foreach (string color in Constants.normal_colors)
        {
            if (weight(color) > 0) continue;
            if (!m_colors.Contains(color)) m_colors.Add(color);
            if (!m_colorsFull.Contains(color)) m_colorsFull.Add(color);
        }
    }

    private void initConfig()
    {
        foreach (string name in GridManager.Instance().getLevelConfig().config.piece_setting.OrderBy(item => item.piece)
            .Select(item => Common.getPiecePrefabNameByID(item.piece)).Distinct())
        {
            int copies = weight(name);
            m_colorsFull.AddRange(Enumerable.Repeat(name, copies * 2));
            if (Constants.normal_colors.Contains(name)) m_colors.AddRange(Enumerable.Repeat(name, copies));
        }
    }

    private void initColorGroup()
    {
        string[] colors = [.. Constants.normal_colors.Where(color => weight(color) > 0)];
        for (int pass = 0; pass < 2; pass++)
            for (int k = 0; k < colors.Length; k++)
            {
                int r = ToolsFunctions.GetRandom(0, colors.Length - k);
                (colors[k], colors[r]) = (colors[r], colors[k]);
            }
        colors.CopyTo(m_colorGroup, 0);
    }

    private static int weight(string name) => Math.Max(0, GridManager.Instance().getLevelConfig().getPieceSettingByColor(name));

    private static string draw(List<string> pool)
    {
        IReadOnlyList<string> names = pool.Count > 0 ? pool : Constants.normal_colors;
        return names[ToolsFunctions.GetRandom(0, names.Count)];
    }
}

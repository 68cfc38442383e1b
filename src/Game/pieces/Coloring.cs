namespace ClientCore;

/// <summary>Gives its own colour to every fruit of another one.</summary>
public sealed class Coloring : ColorWave
{
    /// <summary>The colour to replace; its own one stands for none chosen yet.</summary>
    public string searchColor;

    public Coloring(int x, int y, string color) : base(x, y, color)
    {
        name = "coloring";
        searchColor = color;
        specialScore = Constants.score_special_coloring;
        addGlow("E_liugeyuansuxiaochutishi_guanqiuban");
        addGlow("E_xiaochutishi_yuansudi_liuge", new(0, 0, 0.1f));
    }

    public override void createPiece()
    {
        m_piece = RPrefab.Instantiate("Prefabs/Objects", "bigboom_" + pieceColor, null) ?? new("bigboom_" + pieceColor);
        setPosition(x, y);
    }

    protected override (string, int, int) Wave => ("Coloring", 12, 30);

    protected override string[] chooseColors()
    {
        var others = GridManager.Instance().pieceControl.m_colors.FindAll(color => color != pieceColor);
        if (searchColor == pieceColor && others.Count > 0) searchColor = others[ToolsFunctions.GetRandom(0, others.Count)];
        return [searchColor, pieceColor!];
    }
}

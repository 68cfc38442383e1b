namespace ClientCore;

/// <summary>Gives its own colour to every fruit of another one.</summary>
public sealed class Coloring : ColorWave
{
    /// <summary>The colour to replace; its own one stands for none chosen yet.</summary>
    public string searchColor;

    public Coloring(int x, int y, string color) : base(x, y, color, "bigboom_*")
    {
        name = "coloring";
        searchColor = color;
        specialScore = Constants.score_special_coloring;
        showGlow();
    }

    public override int fixed_type => Common.getPieceTypeByColor(pieceColor) + 80;

    protected override string Wave => "Coloring";

    /// <summary>Until the last fruit has its colour, and a moment to see it.</summary>
    protected override int Duration(List<Cell> targets) => 12 + SendEvent.LastArrival(new(x, y), targets);

    /// <summary>Another one has painted it: of the colour that it had nothing is left to replace.</summary>
    public override void onColoring(string color)
    {
        base.onColoring(color);
        searchColor = pieceColor!;
    }

    protected override (string wanted, string carried) chooseColors()
    {
        var others = GridManager.Instance().pieceControl.m_colors.FindAll(color => color != pieceColor);
        if (searchColor == pieceColor && others.Count > 0) searchColor = others[ToolsFunctions.GetRandom(0, others.Count)];
        return (searchColor, pieceColor!);
    }
}

namespace ClientCore;

/// <summary>Clears every fruit of one colour: that of the piece it is swapped with, else one of the level's.</summary>
public sealed class Bomb : ColorWave
{
    private const int BombType = 7;

    /// <summary>The colour to clear; "none" while none is chosen.</summary>
    public string crushColor = "none";

    public Bomb(int x, int y, string color) : base(x, y, color, "bomb")
    {
        name = pieceColor = "bomb";
        id = m_type = BombType;
        specialScore = Constants.score_special_bomb;
        showGlow();
    }

    public override int fixed_type => BombType;

    protected override string Picture => PieceCreater.getPiecePrefabName(BombType);

    protected override string Wave => "Bomb";

    /// <summary>It matches no colour, not even one that flew to the fruit before it.</summary>
    public override void onColoring(string color) { }

    // Nothing falls before the last flight has hit: it goes to a cell.
    protected override int Duration(List<Cell> targets) =>
        Math.Max(60 + 5 * targets.Count, SendEvent.LastArrival(new(x, y), targets));

    protected override (string wanted, string carried) chooseColors()
    {
        if (crushColor == "none") crushColor = GridManager.Instance().pieceControl.getRandomType();
        pieceColor = crushColor;
        return (crushColor, crushColor);
    }
}

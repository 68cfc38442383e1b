namespace ClientCore;

/// <summary>One kind of piece that a level asks for.</summary>
public sealed class Wish(EditorModelPieceItem target, int look)
{
    public int Piece => target.piece;

    /// <summary>The piece as it stands on the board: <see cref="Level.getLook"/>.</summary>
    public int Look => look;

    /// <summary>By which name the board knows what is wanted: a fruit by its colour.</summary>
    public string Name { get; } = Common.getPieceNameByID(target.piece);

    /// <summary>How many are wanted, or how much each one does to an opponent.</summary>
    public int Count { get; } = target.count;

    /// <summary>How many have still to come.</summary>
    public int Left { get; private set; } = target.count;

    /// <summary>Where it is wished from, counted from the left; -1 while others go first.</summary>
    public int Place { get; set; } = -1;

    public void Serve() => Left--;
}

namespace ClientCore;

/// <summary>What one animal wants: pieces of a kind, until it is full.</summary>
internal sealed class Order(EditorModelPieceItem target)
{
    private readonly int full = target.count;
    private int landed;

    public int Piece => target.piece;
    public string Name { get; } = Common.getPieceNameByID(target.piece);

    /// <summary>The animal that has the wish, and its place on the swing, 0 to 2; -1 while it waits.</summary>
    public CommonRoleControl? Role { get; set; }
    public int Slot { get; set; } = -1;

    /// <summary>Pieces that are still to be crushed, and those that are still to be seen landing.</summary>
    public int Left { get; private set; } = target.count;
    public int Shown => full - landed;

    /// <summary>0 at the start, 1 when the last piece has landed.</summary>
    public float Fullness => (float)landed / full;

    /// <summary>Pieces counted since the last step.</summary>
    public int InThisStep { get; set; }

    public void Count()
    {
        Left--;
        InThisStep++;
    }

    public void Land() => landed++;
}

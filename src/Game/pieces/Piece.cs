namespace ClientCore;

/// <summary>Tells in which cell of the board an object stands.</summary>
public sealed class Piece : Component
{
    public int x = -1, y = -1;
}

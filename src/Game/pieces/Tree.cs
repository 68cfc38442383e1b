namespace ClientCore;

/// <summary>A bush: in full bloom it dyes fruits around it.</summary>
public sealed class Tree : BaseObstacle
{
    public Tree(int x, int y, string color, int hp) : base(x, y, hp)
    {
        name = "tree";
        id = 231;
        pieceColor = color;
        showPicture("game_shucong");
    }

    public void dye() { }
}

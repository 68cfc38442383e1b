namespace ClientCore;

/// <summary>A bush: in full bloom it dyes fruits around it.</summary>
public sealed class Tree(int x, int y, int hp) : BaseObstacle(x, y, hp)
{
    public void dye() { }
}

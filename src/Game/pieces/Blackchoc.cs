namespace ClientCore;

/// <summary>Chocolate: grows after each turn that has left it alone.</summary>
public sealed class Blackchoc : BaseObstacle
{
    public Blackchoc(int x, int y) : base(x, y, 1)
    {
        name = "blackchoc";
        layer = "middle";
        id = 211;
        showPicture("blackchoc");
    }
}

namespace ClientCore;

/// <summary>A block that breaks beside a match.</summary>
public sealed class Chess : BaseObstacle
{
    public Chess(int x, int y) : base(x, y, 1)
    {
        name = "chess";
        layer = "middle";
        id = 111;
        showPicture("chess");
    }
}

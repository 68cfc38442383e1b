namespace ClientCore;

/// <summary>Stops beams.</summary>
public sealed class Shield : BaseObstacle
{
    public Shield(int x, int y, int hp) : base(x, y, hp)
    {
        name = "shield";
        layer = "middle";
        id = 221;
        showPicture("shield");
    }
}

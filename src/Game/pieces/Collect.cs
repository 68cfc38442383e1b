namespace ClientCore;

/// <summary>Has to reach the lower edge of the board.</summary>
public sealed class Collect : BaseObstacle
{
    public Collect(int x, int y, int type) : base(x, y, 1)
    {
        name = "collect";
        layer = "middle";
        id = 201;
        showPicture("collect");
    }
}

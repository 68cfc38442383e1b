namespace ClientCore;

/// <summary>A road of the Christmas mode.</summary>
public sealed class ZsRoad : BaseObstacle
{
    public ZsRoad(int x, int y) : base(x, y, 1)
    {
        name = "zsroad";
        layer = "bottom";
        id = 291;
        showPicture("zs_iceroad_01");
    }
}

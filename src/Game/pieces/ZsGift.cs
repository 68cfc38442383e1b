namespace ClientCore;

/// <summary>A gift of the Christmas mode.</summary>
public sealed class ZsGift : BaseObstacle
{
    public ZsGift(int x, int y) : base(x, y, 1)
    {
        name = "zsgift";
        layer = "middle";
        id = 301;
        showPicture("zs_yuansu_gift");
    }
}

namespace ClientCore;

/// <summary>A pocket of the weekly modes with steps or points in it.</summary>
public sealed class ZsPocket : BaseObstacle
{
    public ZsPocket(int x, int y, int hp, int id) : base(x, y, hp)
    {
        name = "zspocket";
        this.id = id;
        showPicture(id == 311 ? "zs_yuansu_add5" : "zs_yuansu_jf");
    }
}

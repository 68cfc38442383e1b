namespace ClientCore;

/// <summary>A firework of the New-year mode.</summary>
public sealed class ZsFirework : BaseObstacle
{
    public bool isPrefired;

    public ZsFirework(int x, int y) : base(x, y, 1)
    {
        name = "zsfirework";
        layer = "middle";
        id = 321;
        showPicture("zs_yuansu_ys_0");
    }
}

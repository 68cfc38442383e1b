namespace ClientCore;

/// <summary>A block of four cells that releases fish.</summary>
public sealed class ZsGrid : BaseObstacle
{
    public ZsGrid(int x, int y) : base(x, y, 5)
    {
        name = "zs4grid";
        layer = "middle";
        id = 271;
        showPicture("zs4grid");
    }

    public override bool takes(BaseItem tool) => tool is not Switch;
}

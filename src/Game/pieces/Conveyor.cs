namespace ClientCore;

/// <summary>A cell of a belt.</summary>
public sealed class Conveyor : BaseObstacle
{
    public Conveyor(int x, int y, bool isStraight) : base(x, y, 1)
    {
        name = layer = "conveyor";
        showPicture(isStraight ? "csd_02" : "csd_01");
    }
}

namespace ClientCore;

/// <summary>Jam that a broken pot leaves; it goes with the next fruit above it.</summary>
public sealed class Jam : BaseObstacle
{
    public Jam(int x, int y) : base(x, y, 1)
    {
        name = "jam";
        layer = "jam";
        id = 0;
        showPicture("jam");
    }
}

namespace ClientCore;

/// <summary>Holds a fruit in its place until that fruit is matched.</summary>
public sealed class Lock : BaseObstacle
{
    public Lock(int x, int y) : base(x, y, 1)
    {
        name = "lock";
        layer = "top";
        id = 141;
        showPicture("lock");
    }
}

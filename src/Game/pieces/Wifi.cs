namespace ClientCore;

/// <summary>A coconut that falls with the fruits.</summary>
public sealed class Wifi : BaseObstacle
{
    public Wifi(int x, int y, int hp) : base(x, y, hp)
    {
        name = "wifi";
        layer = "middle";
        id = 171;
        showPicture($"wifi_{this.hp}");
    }
}

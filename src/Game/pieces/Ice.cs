namespace ClientCore;

/// <summary>Ice under a fruit: each fruit that vanishes above it breaks a layer.</summary>
public sealed class Ice : BaseObstacle
{
    public Ice(int x, int y, int hp) : base(x, y, hp)
    {
        name = "ice";
        layer = "bottom";
        id = 131;
        showPicture($"ice_{this.hp}");
    }
}

namespace ClientCore;

/// <summary>A biscuit under a fruit: each fruit that vanishes above it breaks a layer.</summary>
public sealed class IceNew : BaseObstacle
{
    public IceNew(int x, int y, int hp) : base(x, y, hp)
    {
        name = "biscuits";
        layer = "bottom";
        id = 181;
        showPicture($"biscuits_{this.hp}");
    }
}

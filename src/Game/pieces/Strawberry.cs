namespace ClientCore;

/// <summary>A jam pot: when it breaks, jam flies over the board.</summary>
public sealed class Strawberry : BaseObstacle
{
    public Strawberry(int x, int y, int hp) : base(x, y, hp)
    {
        name = "strawberry";
        layer = "middle";
        id = 151;
        showPicture($"strawberry_{this.hp}");
    }
}

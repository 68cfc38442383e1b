namespace ClientCore;

/// <summary>Covers a piece until specials have taken its layers.</summary>
public sealed class Cake : BaseObstacle
{
    public Cake(int x, int y, int hp) : base(x, y, hp)
    {
        name = "cake";
        layer = "top";
        id = 101;
        showPicture($"cake_{this.hp}");
    }
}

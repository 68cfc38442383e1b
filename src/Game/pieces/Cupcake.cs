namespace ClientCore;

/// <summary>Stands in place of a piece; every match beside it eats one layer.</summary>
public sealed class Cupcake : BaseObstacle
{
    public Cupcake(int x, int y, int hp) : base(x, y, hp)
    {
        name = "cupcake";
        layer = "middle";
        id = 121;
        showPicture($"cupcake_{this.hp}");
    }
}

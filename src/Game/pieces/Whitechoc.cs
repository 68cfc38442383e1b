namespace ClientCore;

/// <summary>White chocolate: grows, and grows thicker.</summary>
public sealed class Whitechoc : BaseObstacle
{
    public Whitechoc(int x, int y, int hp) : base(x, y, hp)
    {
        name = "whitechoc";
        layer = "middle";
        id = 281;
        showPicture($"whitechoc_{this.hp}");
    }
}

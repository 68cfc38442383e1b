namespace ClientCore;

/// <summary>A cloud that rains a fish when it is gone.</summary>
public sealed class Cloud : BaseObstacle
{
    public Cloud(int x, int y, int hp) : base(x, y, hp)
    {
        name = "yun";
        layer = "middle";
        id = 261;
        showPicture($"yun_0{this.hp}");
    }
}

namespace ClientCore;

/// <summary>Sits on a fruit and jumps to another one after each turn.</summary>
public sealed class Coom(int x, int y, int hp) : BaseObstacle(x, y, hp)
{
    public void jump() { }
}

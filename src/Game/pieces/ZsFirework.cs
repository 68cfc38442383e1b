namespace ClientCore;

/// <summary>A firework of the New-year mode.</summary>
public sealed class ZsFirework(int x, int y, int hp) : BaseObstacle(x, y, hp)
{
    public bool isPrefired;
}

namespace ClientCore;

/// <summary>Sits on a fruit and jumps to another one after each turn.</summary>
public sealed class Coom : BaseObstacle
{
    public Coom(int x, int y, int hp) : base(x, y, hp)
    {
        name = "coom";
        layer = "top";
        id = 251;
        showPicture(hp == 2 ? "coom_2" : "coom");
    }

    public void jump() { }
}

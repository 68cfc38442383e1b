namespace ClientCore;

/// <summary>Jam that a broken pot leaves; it goes with the next fruit above it.</summary>
public sealed class Jam : BaseObstacle
{
    public Jam(int x, int y) : base(x, y, 1)
    {
        name = "jam";
        layer = "jam";
        disappearTime = 0;
        showPicture("jam");
    }

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        if (isCrushing) return;
        isCrushing = true;
        setVisible(false);
        onDisappear();
    }

    public override void playDisappearEffect() => EffectManager.playJamGoneEffect(Place);
}

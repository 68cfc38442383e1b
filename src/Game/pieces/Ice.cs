namespace ClientCore;

/// <summary>Ice under a fruit: each fruit that vanishes above it breaks a layer.</summary>
public sealed class Ice : BaseObstacle
{
    private const int BreakSound = 41;

    public Ice(int x, int y, int hp) : base(x, y, hp)
    {
        name = "ice";
        layer = "bottom";
        disappearTime = 0;
        id = 131;
        refreshPiece();
    }

    public override bool drawsFish => true;

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        AudioMain.Singleton.eventInit(BreakSound);
        if (isCrushing) return;

        // Thick ice only cracks.
        if (hp == 2) EffectManager.playIceHitEffect(Place);
        else EffectManager.playIceCrushEffect(Place);
        refreshPiece();
        if (hp > 0) return;
        isCrushing = true;
        onDisappear();
    }

    public override void refreshPiece()
    {
        if (hp > 0) showPicture($"ice_{hp}");
    }
}

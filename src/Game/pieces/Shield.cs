/*
 * Once no hit points are left, it hides at once behind smoke and sound, shows a second effect
 * after 0.2 and leaves after 0.4. onNormalAffect takes the same path as a direct crush.
 */
namespace ClientCore;

/// <summary>Falls like a fruit and stops beams; a match beside it or a beam breaks it.</summary>
public sealed class Shield : BaseObstacle
{
    private const int AppearSound = 313, LandSound = 314, BreakSound = 312;

    public Shield(int x, int y, int hp) : base(x, y, hp)
    {
        name = pieceColor = "shield";
        layer = "middle";
        moveable = true;
        disappearTime = 0;
        landedSound = LandSound;
        id = 221;
        showPicture("shield");
        if (GridManager.Instance().isHintClose) AudioMain.Singleton.eventInit(AppearSound);
    }

    public override void onNormalAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        // The flag keeps a hit during that wait from starting the sequence again.
        if (isCrushing || hp > 0) return;
        isCrushing = true;
        setVisible(false);
        EffectManager.playShieldCrushSmokeEffect(Place);
        AudioMain.Singleton.eventInit(BreakSound);
        after(0.2f, () => EffectManager.playShieldCrushEffect(Place, () => { }));
        after(0.4f, onDisappear);
    }
}

/*
 * A hit of either kind goes to onCrush, which hides the chocolate at once and hands its removal to
 * the vanishing effect as a callback. Each hit also raises a flag on chocManager, and ChocManager
 * supplies the growth rule.
 */
namespace ClientCore;

/// <summary>Chocolate: grows after each turn that has left it alone.</summary>
public sealed class Blackchoc : BaseObstacle
{
    public Blackchoc(int x, int y) : base(x, y, 1)
    {
        name = "blackchoc";
        layer = "middle";
        disappearTime = 0;
        id = 211;
        refreshPiece();
    }

    public override bool takes(BaseItem tool) => tool is not Switch;

    public override TurnRule? afterTurn => ChocManager.Growth;

    public override void onNormalAffect() => onCrush("");

    public override void onSpecialAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        // Set before the guard, so a hit on chocolate that is already vanishing counts too.
        GridManager.Instance().chocManager.haveBlackChocCrushed = true;
        if (isCrushing) return;
        isCrushing = true;
        setVisible(false);
        EffectManager.playChocolateDisappearEffect(Place, onDisappear);
    }

    public override void refreshPiece()
    {
        if (hp > 0) showObject(EffectManager.playChocolateBreathEffect(Place));
    }
}

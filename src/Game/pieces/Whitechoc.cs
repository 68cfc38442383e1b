/*
 * Each hit goes through onCrush, which flags it at the board's chocManager, then redraws what is
 * left or, at zero, hides the piece and lets the vanishing effect call onDisappear. refreshPiece
 * draws the level and hands over to playChangeEffect, which compares hp with _previous.
 */
namespace ClientCore;

/// <summary>White chocolate: grows like the dark one, and grows thicker too.</summary>
public sealed class Whitechoc : BaseObstacle
{
    /// <summary>The level that it showed last.</summary>
    private int _previous;

    public Whitechoc(int x, int y, int hp) : base(x, y, hp)
    {
        name = "whitechoc";
        layer = "middle";
        disappearTime = 0;
        id = 281;
        // Set before the first refresh, so that a new piece finds no change to play.
        _previous = hp;
        refreshPiece();
    }

    public override TurnRule? afterTurn => ChocManager.Growth;

    public override void onNormalAffect() => onCrush("");

    public override void onSpecialAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        GridManager.Instance().chocManager.haveWhiteChocCrushed = true;
        refreshPiece();
        if (isCrushing || hp > 0) return;
        isCrushing = true;
        setVisible(false);
        EffectManager.playWhitechocDisappearEffect(Place, onDisappear);
    }

    public override void refreshPiece()
    {
        if (hp < 1) return;
        showObject(EffectManager.playWhitechocBreathEffect(Place, hp));
        playChangeEffect();
    }

    /// <summary>Shows how it grows thicker or thinner.</summary>
    public void playChangeEffect()
    {
        if (hp == _previous) return;
        setVisible(false);
        // From 1 to 2 the flag is true, from 2 to 1 false. The callback reads isCrushing only when
        // it runs, so a piece crushed meanwhile stays hidden.
        EffectManager.playWhitechocChangeEffect(Place + new Vector3(0, 0, 0.1f), _previous < hp, () => setVisible(!isCrushing));
        EffectManager.playWhitechocSmokeEffect(Place);
        _previous = hp;
    }
}

/*
 * Each hit hides the picture while the crush effect plays; the effect's callback then shows the
 * layer below or removes the cupcake.
 */
namespace ClientCore;

/// <summary>A cupcake stands in place of a piece; every match beside it eats one layer.</summary>
public sealed class Cupcake : BaseObstacle
{
    public Cupcake(int x, int y, int hp) : base(x, y, hp)
    {
        name = "cupcake";
        layer = "middle";
        disappearTime = 0;
        id = 121;
        refreshPiece();
    }

    public override bool takes(BaseItem tool) => tool is not Switch;

    public override void onNormalAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        if (isCrushing) return;

        // Kept per hit, as isCrushing may change while an effect runs: after two quick hits the
        // first callback keeps the cupcake hidden and the second removes it.
        bool last = isCrushing = hp < 1;
        refreshPiece();
        setVisible(false);
        EffectManager.playCupcakeCrushEffect(Place, hp + 1, () =>
        {
            if (last) onDisappear();
            else setVisible(!isCrushing);
        });
    }

    public override void refreshPiece()
    {
        if (hp > 0) showPicture($"cupcake_{hp}");
    }
}

/*
 * Hits lead to onCrush, which reads hp after the base call: above zero the cake is redrawn and
 * shaken, otherwise it goes at once.
 */
namespace ClientCore;

/// <summary>A cake covers a piece; every match beside it and every special that reaches it eats one layer.</summary>
public sealed class Cake : BaseObstacle
{
    public Cake(int x, int y, int hp) : base(x, y, hp)
    {
        name = "cake";
        layer = "top";
        id = 101;
        refreshPiece();
    }

    public override bool takes(BaseItem tool) => tool is not Switch;

    public override bool hidesSpecial => true;

    public override void onNormalAffect() => onCrush("");

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        if (isCrushing) return;

        EffectManager.playCakeCrushEffect(Place, hp);
        if (hp > 0)
        {
            refreshPiece();
            Common.shakeGameObject(m_piece, m_piece!.Position, 0.02f, 0.08f, 3);
            return;
        }
        // Set before the removal, so a later hit stops at the guard.
        isCrushing = true;
        onDisappear();
    }

    public override void refreshPiece()
    {
        // The picture's name is also the colour: hp 2 gives "cake_2" for both.
        if (hp > 0) showPicture(pieceColor = $"cake_{hp}");
    }
}

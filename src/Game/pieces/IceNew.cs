/*
 * Each accepted hit plays the break sound, redraws the layers left and starts an effect whose
 * callback removes the piece after the last layer.
 */
namespace ClientCore;

/// <summary>A biscuit under a fruit: each fruit that vanishes above it breaks a layer.</summary>
public sealed class IceNew : BaseObstacle
{
    private const int BreakSound = 43;

    public IceNew(int x, int y, int hp) : base(x, y, hp)
    {
        name = "biscuits";
        layer = "bottom";
        id = PieceIds.Biscuits;
        refreshPiece();
    }

    public override bool drawsFish => true;

    public override void onCrush(string origin)
    {
        if (isCrushing) return;
        base.onCrush(origin);
        AudioMain.Singleton.eventInit(BreakSound);

        // Marked as crushing at once, so hits during the effect return early; last keeps this
        // hit's own result for the callback.
        bool last = isCrushing = hp < 1;
        refreshPiece();
        EffectManager.playBiscuitCrushEffect(Place, hp, () =>
        {
            if (last) onDisappear();
        });
    }

    public override void refreshPiece()
    {
        if (hp > 0) showPicture(pieceColor = $"biscuits_{hp}");
    }
}

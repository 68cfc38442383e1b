/*
 * Turns a crush into one shot along both diagonals: onCrush passes its cell and colour to fire,
 * which is static and so needs no piece to shoot from.
 */
namespace ClientCore;

/// <summary>Clears both diagonals.</summary>
public sealed class XShape : SpecialFruit
{
    public XShape(int x, int y, string color) : base(x, y, color, "*_xshape")
    {
        name = "xshape";
        specialScore = Constants.score_special_xshape;
        showGlow();
    }

    /// <summary>
    /// The colour's number plus 70, so 3 gives 73; it follows pieceColor whenever that changes.
    /// </summary>
    public override int fixed_type => Common.getPieceTypeByColor(pieceColor) + 70;

    public override void onCrush(string origin)
    {
        if (isCrushing) return;
        base.onCrush(origin);
        removeGlow();
        // With noEffect set the piece still goes, but sends no beams.
        if (!noEffect) fire(x, y, pieceColor!);
    }

    /// <summary>Sends beams through both diagonals of a cell, with their effects.</summary>
    public static void fire(int x, int y, string color)
    {
        SendEvent.sendEventToX(x, y, "Xshape", color);
        EffectManager.playXshapeEffect(Common.getPiecePosition(x, y), true);
        EffectManager.playXshapeEffect(Common.getPiecePosition(x, y), false);
    }
}

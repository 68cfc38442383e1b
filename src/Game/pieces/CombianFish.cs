/*
 * The text in special decides twice: in the constructor it sets the effect and the id, and in
 * hitTarget the blast, which starts from the target cell. Any other text keeps the plain picture
 * and sets off no blast.
 */
namespace ClientCore;

/// <summary>A fish that carries another special and sets it off where it lands.</summary>
public sealed class CombianFish : Fish
{
    public readonly string special;
    public readonly bool vertical;

    public CombianFish(int x, int y, string color, string special, bool isVertical) : base(x, y, color)
    {
        this.special = special;
        vertical = isVertical;
        specialScore = 0;
        if (special == "striped")
        {
            effectName = isVertical ? "E_huojian_s" : "E_huojian_h";
            // The id is the colour's type plus an offset: type 3 gives 53 here and 63 for a
            // wrapped load.
            id = m_type + 50;
        }
        if (special == "wrapped")
        {
            effectName = "E_huojian_b";
            id = m_type + 60;
        }
        // Only now it knows what it carries.
        refreshPiece();
    }

    /// <summary>
    /// The base constructor runs before special is set, so a read from there gets the plain
    /// picture.
    /// </summary>
    protected override string Picture => special is "striped" or "wrapped" ? $"{pieceColor}_{special}_fish" : base.Picture;

    public override void hitTarget()
    {
        var target = targetGrid;
        // A stream value of -1 means there is none to lay, and an obstacle gets none.
        if (haveStream != -1 && !target.isObstacle()) target.createStream(haveStream);
        switch (special)
        {
            case "xshape":
                XShape.fire(target.x, target.y, pieceColor!);
                break;
            case "wrapped":
                SendEvent.sendEventToRound(target.x, target.y, 1, "Wrapped", pieceColor!, haveStream);
                EffectManager.playWrappedEffect(Common.getPiecePosition(target.x, target.y));
                break;
            case "striped":
                Striped.fire(target.x, target.y, vertical, m_type);
                break;
        }
    }
}

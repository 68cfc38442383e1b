/*
 * A crush shrinks the piece and tells the neighbours at once, while the crush effect gets leave as
 * its callback, which frees the piece, reports to the cell and lays the jam.
 */
namespace ClientCore;

/// <summary>Matches its own kind; where it breaks it leaves jam.</summary>
public sealed class Chess : BaseObstacle
{
    public Chess(int x, int y) : base(x, y, 1)
    {
        name = "chess";
        layer = "middle";
        moveable = true;
        id = m_type = 111;
        showPicture("chess");
    }

    public override bool canMatch => true;

    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        if (isCrushing) return;
        isCrushing = true;
        if (m_piece != null) Tween.Scale(m_piece, new(0, 0, 1), Constants.pieceDisappearTime);
        EffectManager.playChessCrushEffect(Place, leave);
        // The origin picks the neighbours' event: "Special" becomes "SpecialAffect".
        SendEvent.sendEventToNeighbors(x, y, origin + "Affect");
    }

    private void leave()
    {
        onDisappear();
        getGrid().onPieceCrush("middle");
        createJam();
    }

    public void createJam() => getGrid().createJam();
}

namespace ClientCore;

/// <summary>Clears both diagonals.</summary>
public sealed class XShape : SpecialFruit
{
    public XShape(int x, int y, string color) : base(x, y, color)
    {
        name = "xshape";
        specialScore = Constants.score_special_xshape;
        showGlow();
    }

    private void showGlow()
    {
        addGlow("E_saoguangtishi_" + colorWord);
        addGlow("E_Xxiao_tishi", new(0, 0, -0.1f));
        addGlow("E_xiaochutishi_yuansudi_" + colorWord, new(0, 0, 0.1f));
    }

    public override void refreshPiece()
    {
        removeGlows();
        base.refreshPiece();
        showGlow();
    }

    public override void onCrush(string origin)
    {
        if (isCrushing) return;
        base.onCrush(origin);
        if (noEffect) return;
        SendEvent.sendEventToX(x, y, "Xshape", pieceColor!);
        EffectManager.playXshapeEffect(Common.getPiecePosition(x, y), true);
        EffectManager.playXshapeEffect(Common.getPiecePosition(x, y), false);
    }
}

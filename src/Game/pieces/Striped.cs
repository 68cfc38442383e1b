namespace ClientCore;

/// <summary>Clears its row or its column.</summary>
public sealed class Striped : SpecialFruit
{
    /// <summary>Clears the column.</summary>
    public readonly bool m_vertical;
    public readonly int fixed_type;

    public Striped(int x, int y, string color, bool isVertical) : base(x, y, color)
    {
        m_vertical = isVertical;
        name = "striped";
        specialScore = Constants.score_special_striped;
        id = fixed_type = m_type + (isVertical ? 10 : 20);
        showGlow();
    }

    private void showGlow()
    {
        addGlow(PieceCreater.checkPieceEffectNeedChange(fixed_type, 0), new(0, 0, 0.1f));
        addGlow(PieceCreater.checkPieceEffectNeedChange(fixed_type, 1), new(0, 0.4f, -0.1f));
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
        if (!noEffect) fire(x, y, m_vertical, m_type);
        removeGlows();
    }

    /// <summary>Sends a beam through a row or column, with its effect.</summary>
    public static void fire(int x, int y, bool vertical, int colorType)
    {
        Node? beam = null;
        beam = EffectManager.playStripedEffect(Common.getPiecePosition(x, y), vertical, colorType, () => EffectClipping.resetEffect(beam));
        // Its name says where the beam starts, so that a shield can cut it off.
        beam.Name = $"{x},{y}";
        if (vertical) SendEvent.sendEventToColumn(x, y, "Striped", beam);
        else SendEvent.sendEventToRow(x, y, "Striped", beam);
    }
}

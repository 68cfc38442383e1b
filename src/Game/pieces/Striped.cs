namespace ClientCore;

/// <summary>Clears its row or its column.</summary>
public sealed class Striped : SpecialFruit
{
    /// <summary>Clears the column.</summary>
    public bool m_vertical;

    public Striped(int x, int y, string color, bool isVertical) : base(x, y, color, isVertical ? "*_striped_v" : "*_striped_h")
    {
        m_vertical = isVertical;
        name = "striped";
        specialScore = Constants.score_special_striped;
        id = fixed_type;
        showGlow();
    }

    public override int fixed_type => Common.getPieceTypeByColor(pieceColor) + (m_vertical ? 10 : 20);

    public override void onCrush(string origin)
    {
        if (isCrushing) return;
        base.onCrush(origin);
        if (!noEffect) fire(x, y, m_vertical, m_type);
        removeGlow();
    }

    /// <summary>Sends a beam through a row or column, with its effect.</summary>
    public static void fire(int x, int y, bool vertical, int colorType)
    {
        Node? beam = null;
        beam = EffectManager.playStripedEffect(Common.getPiecePosition(x, y), vertical, colorType,
            () => EffectClipping.resetEffect(beam));
        // Its name says where the beam starts, so that a shield can cut it off.
        beam.Name = $"{x},{y}";
        if (vertical) SendEvent.sendEventToColumn(x, y, "Striped", beam);
        else SendEvent.sendEventToRow(x, y, "Striped", beam);
    }

    /// <summary>Sends beams through the row and the column of a cell.</summary>
    public static void fireCross(int x, int y)
    {
        Node? beams = null;
        beams = EffectManager.playTwoStripedEffect(Common.getPiecePosition(x, y), () => EffectClipping.resetEffect(beams));
        beams.Name = $"{x},{y}";
        SendEvent.sendEventToColumn(x, y, "Striped", beams);
        SendEvent.sendEventToRow(x, y, "Striped", beams);
    }
}

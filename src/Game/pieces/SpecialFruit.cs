namespace ClientCore;

/// <summary>A fruit with an effect of its own. Its picture is named by the look, in which * stands for its colour.</summary>
public abstract class SpecialFruit(int x, int y, string color, string look) : NormalPiece(x, y, color)
{
    private Node? _glow;

    /// <summary>The row of the piece table with its effects; 0 for none.</summary>
    public virtual int fixed_type => 0;

    protected virtual string Picture => look.Replace("*", pieceColor);

    public override void createPiece()
    {
        m_piece = makeObject(Picture);
        setPosition(x, y);
    }

    /// <summary>Its effects take its new colour, too.</summary>
    public override void refreshPiece()
    {
        removeGlow();
        base.refreshPiece();
        showGlow();
    }

    /// <summary>Hangs one of its effects behind the piece, in place of the one before.</summary>
    protected void showGlow(int index = 0)
    {
        removeGlow();
        if (m_piece != null && fixed_type != 0)
            _glow = EffectManager.playEffectByName(PieceCreater.checkPieceEffectNeedChange(fixed_type, index), new(0, 0, 0.1f),
                Vector3.Zero, m_piece);
    }

    protected void removeGlow()
    {
        if (_glow != null) PrefabPoolManager.Singleton.DespawnObject(_glow, PREFAB_TYPE.EFFECT);
        _glow = null;
    }

    public override void setEffectActive(bool active)
    {
        if (_glow != null) _glow.Active = active;
    }
}

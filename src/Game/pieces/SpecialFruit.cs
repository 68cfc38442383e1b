namespace ClientCore;

/// <summary>A fruit with an effect of its own, which it shows by a glow in place of the plain picture.</summary>
public abstract class SpecialFruit(int x, int y, string color) : NormalPiece(x, y, color)
{
    private readonly List<Node> glows = [];

    public override void createPiece()
    {
        m_piece = RPrefab.Instantiate("Prefabs/Objects", pieceColor!, null) ?? new(pieceColor!);
        setPosition(x, y);
    }

    /// <summary>Hangs an effect on the piece; the first one takes the place of its picture.</summary>
    protected Node addGlow(string effect, Vector3 offset = default)
    {
        if (m_piece?.Get<Sprite>() is { } picture) picture.Enabled = false;
        var glow = EffectManager.playEffectByName(effect, offset, Vector3.Zero, m_piece!);
        glows.Add(glow);
        return glow;
    }

    protected void removeGlows()
    {
        foreach (var glow in glows) PrefabPoolManager.Singleton.DespawnObject(glow, PREFAB_TYPE.EFFECT);
        glows.Clear();
    }

    public override void setEffectActive(bool active) => glows.ForEach(glow => glow.Active = active);

    protected string colorWord => Constants.normal_colors_in_effects[m_type - 1];
}

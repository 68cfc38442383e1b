namespace ClientCore;

/// <summary>Jumps to the place where it helps most, and crushes what it lands on.</summary>
public partial class Fish : NormalPiece
{
    public string effectName = "E_huojian";
    /// <summary>What shows when it lands.</summary>
    public PIECE_EFFCT_TYPE hitEffect = PIECE_EFFCT_TYPE.FISH_HIT;

    /// <summary>The glow of a fish that waits.</summary>
    private Node? _effect;

    public Fish(int x, int y, string color) : base(x, y, color)
    {
        name = "fish";
        id = PieceIds.Fish;
        specialScore = Constants.score_special_fish;
        showGlow();
        if (GridManager.Instance().weeklyMatch is not WeeklyMatchRocket rocket) return;
        rocket.addEnergy(1);
        GridManager.Instance().targetManager.onPieceCrush(this);
    }

    protected virtual string Picture => pieceColor + "_fish";

    public override void createPiece()
    {
        m_piece = spawnObject(Picture);
        setPosition(x, y);
    }

    private void showGlow()
    {
        _effect = EffectManager.playEffectByName("E_huojian_hengshu", new(0, 0, 0.1f), Vector3.Zero, m_piece!);
        wear(_effect, "blue_fish");
    }

    /// <summary>Gives a part of an effect the picture of this fish.</summary>
    private void wear(Node effect, string part)
    {
        if (m_piece!.Get<Sprite>() is not { } own || effect.Find(part)?.Get<Sprite>() is not { } worn) return;
        worn.Frame = own.Frame;
        own.Enabled = false;
    }

    public override void refreshPiece()
    {
        removeEffect();
        base.refreshPiece();
        showGlow();
    }

    public void removeEffect()
    {
        if (_effect != null) PrefabPoolManager.Singleton.DespawnObject(_effect, PREFAB_TYPE.EFFECT);
        _effect = null;
    }

    public override void onCrush(string origin)
    {
        if (isCrushing) return;
        isCrushing = true;
        haveStream = getGrid().haveStream();
        if (noEffect)
        {
            onDisappear();
            return;
        }
        var board = GridManager.Instance();
        targetGrid = chooseTarget();
        flyToTarget(targetGrid);
        board.targetManager.onPieceCrush(this);
        SendEvent.sendEventToNeighbors(x, y, origin + "Affect");
    }

    /// <summary>
    /// An obstacle lets a fish of any colour go: it starts from that cell or place, but the cell keeps what it holds.
    /// </summary>
    public static void release(int x, int y, Vector3? place = null)
    {
        string color = GridManager.Instance().pieceControl.getRandomType();
        if (PieceCreater.createPieceByConfigName(color + "_fish", x, y) is not Fish fish) return;
        fish.hitEffect = PIECE_EFFCT_TYPE.FISH_HIT_COLOR;
        fish.isHoldGrid = true;
        // Before what it comes out of.
        if (place is { } start) fish.m_piece!.Position = start with { Z = fish.m_piece.Position.Z - 0.1f };
        fish.onCrush("Special");
    }

    /// <summary>What happens where it lands.</summary>
    public virtual void hitTarget()
    {
        if (targetGrid.getHighestPiece() is not { } target) return;
        if (!target.isObstacle && haveStream != -1) targetGrid.createStream(haveStream);
        target.onCrush("Special");
    }
}

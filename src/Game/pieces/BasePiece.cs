namespace ClientCore;

/// <summary>
/// Anything that stands in a cell of the board. The board knows pieces by these fields and by the events it sends them.
/// </summary>
public abstract partial class BasePiece
{
    public const int NoPortal = -999;

    /// <summary>What matches with what: 1 to 6 the colours, 7 a bomb, 100 obstacles, -1 nothing any more.</summary>
    public int m_type;
    public int id;
    public string name = "";
    /// <summary>The colour of a fruit or special; "bomb" for a bomb that has not gone off.</summary>
    public string? pieceColor;
    /// <summary>The slot of the cell: "top", "middle", "bottom", "jam" or "conveyor".</summary>
    public string layer = "middle";
    public int x, y;
    /// <summary>Hits until the piece is gone.</summary>
    public int hp;
    public Node? m_piece;

    /// <summary>May be swapped and falls.</summary>
    public bool moveable;
    public bool isObstacle;
    /// <summary>On its way out: it no longer matches, and further hits do nothing.</summary>
    public bool isCrushing;
    /// <summary>Its own effect stays out when it is crushed.</summary>
    public bool noEffect;
    /// <summary>A wrapped piece still owes its second blast.</summary>
    public bool needSecondEffect;
    /// <summary>Flies to the animal that wants it.</summary>
    public bool isCollectPiece;
    /// <summary>Seconds until that flight begins.</summary>
    public float delayCrushTime;
    /// <summary>A helper that starts from the cell of another piece: when it goes, the cell keeps that piece.</summary>
    public bool isHoldGrid;
    /// <summary>"Striped" when a beam has hit it.</summary>
    public string specialCrush = "";
    /// <summary>The honey that its blast spreads, or -1.</summary>
    public int haveStream = -1;
    public int crushScore, specialScore;

    public int Type => m_type;

    public Grid getGrid() => GridManager.Instance().m_grids[x, y];

    /// <summary>Does an animation move it?</summary>
    public bool isTweening() => m_piece != null && Tween.IsMoving(m_piece);

    /// <summary>Puts its object into a cell, at the depth of its layer. Its own column and row stay as they are.</summary>
    public void setPosition(int x, int y)
    {
        float depth = layer switch { "top" => -0.5f, "conveyor" => 0.3f, "jam" => 0.4f, "bottom" => 0.5f, _ => 0 };
        BoardScene.Place(m_piece, BoardScene.Pieces, Common.getPiecePosition(x, y) + new Vector3(0, 0, depth));
    }

    /// <summary>Tells its object in which cell it stands: touches are read from there.</summary>
    public virtual void refreshComponent()
    {
        if (m_piece == null || layer is not ("middle" or "top")) return;
        var place = m_piece.Get<Piece>() ?? makeTouchable(m_piece);
        place.x = x;
        place.y = y;
        m_piece.Get<Area>()?.Touchable = true;
        PieceCreater.checkEdgeBoxCollider(this);
    }

    private static Piece makeTouchable(Node node)
    {
        node.Add<Area>().IsSteady = true;
        node.Add<PieceTouch>();
        return node.Add<Piece>();
    }

    /// <summary>Makes its object.</summary>
    public virtual void createPiece() { }

    /// <summary>One hit: "Normal" from a match, "Special" from a special, "Item" from a tool.</summary>
    public virtual void onCrush(string origin)
    {
        if (--hp == 0) GridManager.Instance().targetManager.onPieceCrush(this);
    }

    /// <summary>Shows or hides the glow of a special.</summary>
    public virtual void setEffectActive(bool active) { }

    /// <summary>Replaces it by the piece of that configuration name, without a crush.</summary>
    public virtual void ToSpecial(string name)
    {
        releaseObject();
        getGrid().middlePiece = PieceCreater.createPieceByConfigName(name, x, y);
    }

    /// <summary>An object from the pool; a picture that is missing leaves an empty one, so that the piece still falls.</summary>
    protected static Node spawnObject(string name) =>
        PrefabPoolManager.Singleton.SpawnObject(name, PREFAB_TYPE.PIECE, 1) ?? new(name);

    /// <summary>An object that no other piece will use again; an empty one where the picture is missing.</summary>
    protected static Node makeObject(string name, Node? parent = null) =>
        RPrefab.Instantiate(RPrefab.kPreFabObjectPath, name, parent) ?? new(name, parent);

    /// <summary>Gives its object back: plain fruits use theirs again, all others are unique.</summary>
    protected void releaseObject()
    {
        if (name == "normal" && m_piece != null) PrefabPoolManager.Singleton.DespawnObject(m_piece, PREFAB_TYPE.PIECE);
        else m_piece?.Destroy();
        m_piece = null;
    }
}

namespace ClientCore;

/// <summary>A cell of the board with what stands in its slots, one above the other.</summary>
/// <remarks>The highest piece, the top one or else the middle one, is what matches, falls and gets hit.</remarks>
public sealed partial class Grid
{
    public readonly Node? m_grid;
    public readonly int x, y;
    public bool enabled;

    /// <summary>Covers the middle piece.</summary>
    public BasePiece? topPiece;
    /// <summary>The piece that falls and matches, or an obstacle in its place.</summary>
    public BasePiece? middlePiece;
    /// <summary>The floor: ice, biscuits or honey.</summary>
    public BasePiece? bottomPiece;
    public BasePiece? jamPiece;
    public BasePiece? conveyorPiece;

    /// <summary>A piece is on its way into this cell.</summary>
    public bool isDroping;
    public bool isTargetByStrawberry, isTargetByTree;
    /// <summary>How many fish fly to this cell.</summary>
    public int fishCount;

    public Grid(int x, int y, bool enabled)
    {
        this.x = x;
        this.y = y;
        this.enabled = enabled;
        int shade = (x + y + GridManager.Instance().moved) % 2 == 0 ? 1 : 2;
        m_grid = PrefabPoolManager.Singleton.SpawnObject($"game_elementgrid_0{shade}", PREFAB_TYPE.PIECE, 1);
        if (m_grid == null) return;
        m_grid.Active = enabled;
        setPosition();
    }

    /// <summary>Puts the tile where the cell is.</summary>
    public void setPosition() => BoardScene.Place(m_grid, BoardScene.Grids, Common.getGridPosition(x, y));

    public Node? getGameObject() => m_grid;

    public BasePiece? getHighestPiece() => topPiece ?? middlePiece;

    /// <summary>The colour of the middle piece; "random" when it has none.</summary>
    public string getMiddlePieceColor() => middlePiece is NormalPiece piece ? piece.pieceColor! : "random";

    public bool isObstacle() => getHighestPiece() is { isObstacle: true };

    /// <summary>True when the search for matches can pass by: an obstacle, or a piece that is on its way out.</summary>
    public bool isNoNeedToCompute() => getHighestPiece() is { } piece
        && (piece.isCrushing || !piece.canMatch);

    public bool haveIce() => bottomPiece is { name: "ice", hp: > 0 };

    /// <summary>A crush in this cell reaches what lies below the piece: "middle" or "top" says which one went.</summary>
    public void onPieceCrush(string origin)
    {
        if (origin == "top") middlePiece?.setEffectActive(true);
        if (origin != "middle") return;
        bottomPiece?.onCrush("Normal");
        jamPiece?.onCrush("Normal");
        jamPiece = null;
    }

    public void createJam()
    {
        if (jamPiece == null) jamPiece = PieceCreater.createPieceByConfigName("jam", x, y);
    }
}

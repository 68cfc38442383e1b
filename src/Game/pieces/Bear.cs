namespace ClientCore;

public enum BEAR_TYPE { BEAR1, BEAR2, BEAR3 }

/// <summary>An ice lolly buried under a rectangle of cells; it comes out when none of them has ice any more.</summary>
public class Bear : BasePiece
{
    private readonly Point _from, _to;

    /// <summary>Which of the three pictures it shows.</summary>
    public BEAR_TYPE m_BearType;

    public Bear(Point from, Point to)
    {
        (_from, _to) = (from, to);
        (x, y) = (from.x, from.y);
        name = layer = pieceColor = "bear";
        hp = 1;
        id = PieceIds.Buried;
        createPiece();
    }

    private int width => Math.Abs(_from.x - _to.x) + 1;
    private int height => Math.Abs(_from.y - _to.y) + 1;

    /// <summary>The picture of what a hamster gets for it.</summary>
    public string lolly => m_BearType switch { BEAR_TYPE.BEAR1 => "bear", BEAR_TYPE.BEAR2 => "bear2", _ => "bear3" };

    /// <summary>The cells above it.</summary>
    private IEnumerable<Grid> cells => GridManager.Instance().Columns().Where(grid =>
        grid.x >= Math.Min(_from.x, _to.x) && grid.x <= Math.Max(_from.x, _to.x) && grid.y >= Math.Min(_from.y, _to.y)
            && grid.y <= Math.Max(_from.y, _to.y));

    public Point getFrom() => _from;
    public Point getTo() => _to;

    public override void createPiece()
    {
        // The pictures cover 3 x 3, 3 x 1 and 3 x 2 cells, and lie between the tiles and the ice.
        (int across, int down) = (Math.Max(width, height), Math.Min(width, height));
        m_BearType = across == down ? BEAR_TYPE.BEAR1
            : across % 3 == 0 && down % 2 == 0 || across % 2 == 0 && down % 3 == 0 ? BEAR_TYPE.BEAR3
            : BEAR_TYPE.BEAR2;
        int rows = m_BearType switch { BEAR_TYPE.BEAR1 => 3, BEAR_TYPE.BEAR2 => 1, _ => 2 };
        m_piece = makePicture();
        m_piece.Scale = new(across / 3f, (float)down / rows, 1);
        m_piece.Angle = height > width ? 90 : 0;
        var middle = (Common.getPiecePosition(_from.x, _from.y) + Common.getPiecePosition(_to.x, _to.y)) / 2;
        BoardScene.Place(m_piece, BoardScene.Pieces, middle + new Vector3(0, 0, 0.7f));
    }

    protected virtual Node makePicture() => spawnObject(lolly);

    /// <summary>No cell above it has ice any more.</summary>
    public bool canCrush() => !cells.Any(grid => grid.haveIce());

    /// <summary>It is found: what lies on it is crushed, and the panel takes it.</summary>
    public override void onCrush(string origin)
    {
        base.onCrush(origin);
        if (isCrushing) return;
        isCrushing = true;
        foreach (var grid in cells) grid.getHighestPiece()?.onCrush("Special");
        releaseObject();
        GridManager.Instance().targetManager.addScore(Constants.score_bear_per_piece, name, "1", $"{x}", $"{y}");
    }
}

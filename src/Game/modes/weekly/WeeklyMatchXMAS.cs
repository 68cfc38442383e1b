namespace ClientCore;

/// <summary>
/// The winter road: whenever the board rests, a reindeer walks on until something lies in its way. It opens the presents
/// that it comes to, and the board follows it from map to map.
/// </summary>
public sealed partial class WeeklyMatchXMAS() : WeeklyMatch(5000, WEEK_MATCH_UPDATE_TYPE.PLAY_XMAS_ANIM)
{
    private const int CreditSound = 262;

    /// <summary>A coin and two digits.</summary>
    private static readonly Vector2 CreditSize = new(1.2f, 0.52f);

    private readonly WeekScore _score = new((int)E_WEEKGAME_TYPE.CHRISTMAS);

    private WinterLandscape _landscape = null!;

    /// <summary>The column of the landscape with which the board begins.</summary>
    private int _mapIndex;

    private int _credits;

    public override void afterGameInit()
    {
        _landscape = new(Level);
        refreshRoadPic();
        initDeer();
    }

    public override void onIdleState()
    {
        if (!Board.dropLock && !b_deerMoving) moveDeer();
    }

    /// <summary>Is the reindeer at home?</summary>
    public override bool isLevelFinish() => _deerPos == _landscape.Roads.Count - 1;

    public override int getScore() => _credits;

    /// <summary>Whatever scores is light for the lantern.</summary>
    public void addEnergy(int value) => charge(value);

    /// <summary>Points out of a present or a bag; they rise over its cell.</summary>
    public static void earn(int credit, int x, int y)
    {
        if (Board.weeklyMatch is not WeeklyMatchXMAS match) return;
        match._credits += credit;
        tell(WEEK_MATCH_UPDATE_TYPE.UPDATE_CREDIT);
        AudioMain.Singleton.eventInit(CreditSound);
        if (PrefabPoolManager.Singleton.SpawnObject("Text_Zs_Credit", PREFAB_TYPE.TEXTURE, 1) is not { } text) return;
        if (text.Find("credits")?.Get<Label>() is { } label) label.Text = credit.ToString();
        ScoreText.Rise(text, Common.getPiecePosition(x, y) + new Vector3(0, 0.6f * Constants.gap, -1), CreditSize);
    }

    /// <summary>The reindeer's column becomes the first one, or the last map comes into view as a whole.</summary>
    private void moveMap(Action arrived)
    {
        int columns = Math.Min(_mapIndex + DeerCell.x, _landscape.LastView) - _mapIndex;
        if (columns < 1)
        {
            arrived();
            return;
        }
        _mapIndex += columns;
        new MapScroll(new(columns, 0)).Go(_landscape.View(_mapIndex), () => fill(columns), arrived);
    }

    /// <summary>What stays in view keeps its place in the landscape; the new columns are filled.</summary>
    private void fill(int columns)
    {
        var before = Board.m_grids;
        Board.initCells();
        // Backwards: a fish tank stands in several cells, and counts from the first of them.
        foreach (var grid in Board.Columns().Reverse().Where(grid => grid.x + columns < before.GetLength(0)))
        {
            var old = before[grid.x + columns, grid.y];
            (grid.topPiece, grid.middlePiece, grid.bottomPiece) = (old.topPiece, old.middlePiece, old.bottomPiece);
            old.topPiece = old.middlePiece = old.bottomPiece = null;
            foreach (var piece in new[] { grid.topPiece, grid.middlePiece, grid.bottomPiece })
            {
                if (piece == null) continue;
                piece.x = grid.x;
                piece.setPosition(piece.x, piece.y);
                piece.refreshComponent();
            }
        }
        Board.initPieces(before.GetLength(0) - columns);
        refreshRoadPic();
        placeDeer();
    }

    /// <summary>Each piece of the road shows how it turns there.</summary>
    private void refreshRoadPic()
    {
        for (int i = 0; i < _landscape.Roads.Count; i++)
        {
            Cell cell = view(_landscape.Roads[i]);
            if (Board.getGrid(cell.x, cell.y)?.bottomPiece is not ZsRoad road) continue;
            Cell from = i > 0 ? view(_landscape.Roads[i - 1]) : new(cell.x - 1, cell.y);
            Cell to = i + 1 < _landscape.Roads.Count ? view(_landscape.Roads[i + 1]) : new(cell.x + 1, cell.y);
            road.pic = turn(from.x + to.x - 2 * cell.x, from.y + to.y - 2 * cell.y, from.y == to.y);
            road.refreshPiece();
        }
    }

    private static string turn(int x, int y, bool isLevel) => (x, y) switch
    {
        (1, 1) => "zs_iceroad_04",
        (-1, 1) => "zs_iceroad_03",
        (-1, -1) => "zs_iceroad_02",
        (1, -1) => "zs_iceroad_01",
        _ => isLevel ? "zs_iceroad_05" : "zs_iceroad_06",
    };

    /// <summary>Where a place in the landscape lies on the board.</summary>
    private Cell view(Cell cell) => cell with { x = cell.x - _mapIndex };
}

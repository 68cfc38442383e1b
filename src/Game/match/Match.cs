namespace ClientCore;

/// <summary>What matches on the board: the groups to crush, the honey each carries, and the specials they make.</summary>
public sealed partial class Match
{
    private static readonly Cell None = new(-1, -1);

    private readonly List<List<Cell>> _elimList = [];
    private readonly List<MatchSpecialType> _specialList = [];
    private readonly List<int> _streamList = [];
    private bool[,] _computeMap = new bool[0, 0];

    /// <summary>The cells of the last swap that matched; they stay known for the rest of the level.</summary>
    private Cell _pieceFrom = None, _pieceTo = None;

    /// <summary>What is found now comes from the swap itself, not from what falls afterwards.</summary>
    private bool _isFirst;

    private static GridManager Board => GridManager.Instance();

    /// <summary>Searches the whole board. After a swap it is given the two pieces that now stand in the swapped cells.</summary>
    public void getNewResult(BasePiece? from, BasePiece? to)
    {
        _isFirst = from != null && to != null;
        var before = (_pieceFrom, _pieceTo);
        if (from != null && to != null)
        {
            _pieceFrom = new(from.x, from.y);
            _pieceTo = new(to.x, to.y);
        }
        clearVars();
        for (int x = 0; x < Board.m_grids.GetLength(0); x++)
            for (int y = 0; y < Board.m_grids.GetLength(1); y++)
                if (!_computeMap[x, y]) findConnectedGraph(x, y, false);
        // A swap that goes back leaves nothing behind: no record knows of it.
        if (_elimList.Count == 0) (_pieceFrom, _pieceTo) = before;
    }

    /// <summary>Searches for the group through one piece.</summary>
    public void getSinglePieceResult(BasePiece piece)
    {
        _isFirst = false;
        clearVars();
        findConnectedGraph(piece.x, piece.y, true);
    }

    public List<List<Cell>> getElemList() => _elimList;
    public List<MatchSpecialType> getSpecialList() => _specialList;

    /// <summary>For each group 0 the player's honey, 1 the rival's, -1 none.</summary>
    public List<int> getStreamList() => _streamList;

    public bool isManualCrush() => _pieceTo != None;

    private void clearVars()
    {
        _elimList.Clear();
        _specialList.Clear();
        _streamList.Clear();
        _computeMap = new bool[Board.m_grids.GetLength(0), Board.m_grids.GetLength(1)];
    }

    private void findConnectedGraph(int x, int y, bool single)
    {
        var grid = Board.m_grids[x, y];
        if (grid.getHighestPiece() == null || grid.isNoNeedToCompute())
        {
            _computeMap[x, y] = true;
            return;
        }
        var graph = new ConnectedGraphs(x, y, single);
        var group = graph.getGraph();
        if (group.Count < 3) return;

        createSpecialPiece(group, graph);
        var middle = group[group.Count / 2];
        if (Board.m_grids[middle.x, middle.y].middlePiece is { } scoring)
            scoring.crushScore = Constants.score_normal_piece * group.Count;
        foreach (var cell in group) _computeMap[cell.x, cell.y] = true;
        _elimList.Add(group);
        _streamList.Add(Grid.spreadingStream(group.Select(cell => Board.m_grids[cell.x, cell.y])));
    }
}

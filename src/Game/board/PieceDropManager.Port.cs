namespace ClientCore;

/// <summary>New pieces at the entries.</summary>
public static partial class PieceDropManager
{
    private const int Queue = 2, Tap = 3;

    /// <summary>Makes the next piece of an empty entry; it comes in from the cell above.</summary>
    public static void createPieceFromPort(Grid grid)
    {
        grid.isDroping = true;
        if (grid.portType.type < 1) return;
        if (PieceCreater.createPieceByConfigName(getDropPieceType(grid), grid.x, grid.y) is not { } piece) return;
        piece.setPosition(grid.x, grid.y + 1);
        piece.enterPosY = Common.getPiecePosition(grid.x, grid.y).Y;
        if (piece.m_piece is { } node) node.Alpha = 0;
        grid.middlePiece = piece;
        piece.dropSpeed = grid.portSpeed + Constants.pieceDropSpeed;
        NormalDropPieceAnimation(piece, grid);
    }

    /// <summary>What the entry gives next: its queue, its tap, or what the level draws.</summary>
    public static string getDropPieceType(Grid grid)
    {
        var board = GridManager.Instance();
        string name = board.pieceControl.getFullRandomType();
        var port = grid.portType;
        if (port.type == Queue && port.pieces.Count > 0)
        {
            name = Common.getPiecePrefabNameByID(port.pieces[0]);
            port.pieces.RemoveAt(0);
            port.counts.RemoveAt(0);
        }
        else if (port.type == Tap && !board.targetManager.isEnd)
        {
            name = Common.getPiecePrefabNameByID(grid.tapList[ToolsFunctions.GetRandom(0, grid.tapList.Count)]);
            grid.playTapEffect();
        }
        else if (board.level.getType() == "collect")
        {
            if (board.collectManager.getCollectType() >= 1) name = Common.getPieceNameByID(PieceIds.Collect);
        }
        else name = dampRepeats(grid, name);

        DifficultyControl.Singleton.onPieceDrop(name);
        return name;
    }

    /// <summary>From the fourth piece of a kind in a row on, an entry gives another one more and more likely.</summary>
    private static string dampRepeats(Grid grid, string name)
    {
        if (name != grid.lastPiece) grid.lastPieceSameCount = 0;
        else if (++grid.lastPieceSameCount >= 3 && ToolsFunctions.GetRandom(1, 100) < 20 * grid.lastPieceSameCount + 20)
            name = drawOther(name);
        return grid.lastPiece = name;
    }

    private static string drawOther(string name)
    {
        var pieces = GridManager.Instance().pieceControl;
        if (pieces.m_colorsFull.TrueForAll(other => other == name)) return name;
        string drawn = name;
        while (drawn == name) drawn = pieces.getFullRandomType();
        return drawn;
    }
}

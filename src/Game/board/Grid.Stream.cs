namespace ClientCore;

/// <summary>Honey under a cell: kind 0 is the player's, 1 the rival's.</summary>
public sealed partial class Grid
{
    /// <summary>The kind of honey under the cell, or -1.</summary>
    public int haveStream() => bottomPiece is { name: "stream" } stream ? stream.id - PieceIds.Stream : -1;

    /// <summary>
    /// What spreads from these cells: the honey of the side that moves, where any of them has it, else the other; -1 for none.
    /// </summary>
    public static int spreadingStream(IEnumerable<Grid> grids)
    {
        int own = GridManager.Instance().default_stream, found = -1;
        foreach (var grid in grids)
        {
            int stream = grid.haveStream();
            if (stream == own) return own;
            if (stream != -1) found = stream;
        }
        return found;
    }

    /// <summary>Can honey of this kind spread here? An obstacle, a fish tank or another floor is in its way.</summary>
    public bool takesStream(int type) => type != -1 && type != haveStream() && !isObstacle() && middlePiece is not ZsGrid
        && (bottomPiece == null || haveStream() != -1);

    /// <summary>Spreads honey under the cell, if it can.</summary>
    public void createStream(int type)
    {
        if (!takesStream(type)) return;

        int before = haveStream();

        var board = GridManager.Instance();
        var rival = board.ai_battle;
        int id = PieceIds.Stream + type;
        bool battle = board.getLevelConfig().m_TargetType == TARGET_TYPE.BATTLE;
        if (battle) rival.plusStreamCount(id);
        if (before != board.default_stream && type == board.default_stream) rival.playHappy();
        rival.playStreamCollectEffect(type == 0, Common.getPiecePosition(x, y));
        if (before != -1)
        {
            bottomPiece!.onCrush("stream");
            if (battle) rival.minusStreamCount(PieceIds.Stream + before);
        }
        bottomPiece = PieceCreater.createPieceByConfigName(Common.getPiecePrefabNameByID(id), x, y);
        // Only honey that has spread counts: what lies there from the start is not asked for.
        if (board.level.m_TargetType == TARGET_TYPE.STREAM) board.targetManager.onPieceCrush(bottomPiece!);
    }
}

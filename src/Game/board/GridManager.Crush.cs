namespace ClientCore;

/// <summary>Finds what matches and crushes it.</summary>
public sealed partial class GridManager
{
    private const int MatchSound = 1, CollectMatchSound = 104;

    /// <summary>Searches the whole board; a swapped pair of specials goes before any match.</summary>
    public void getMatchResult()
    {
        var (from, to) = getSwappedPieces();
        if (m_selectedPiece != null && m_targetPiece != null) specialCombian.getSpecialTypes(from, to);
        else specialCombian.resetVars();

        if (specialCombian.haveSpecialInExchange()) m_match.getElemList().Clear();
        else m_match.getNewResult(from, to);
    }

    public bool checkNeedToCrush() => m_match.getElemList().Count > 0 || specialCombian.haveSpecialInExchange();

    public void goCrush()
    {
        forgetSwap();
        if (specialCombian.haveSpecialInExchange())
        {
            specialCombian.goSpecialCrush();
            comboManager.addCombo(1);
        }
        else
        {
            // A crush may search for matches itself: walk over what is known now.
            var groups = m_match.getElemList().ToArray();
            var streams = m_match.getStreamList().ToArray();
            for (int i = 0; i < groups.Length; i++) crushGroup(groups[i], streams[i]);
            m_match.getElemList().Clear();
        }
        hiddenManager.crushHiddens();
    }

    private void crushGroup(List<Cell> group, int haveStream)
    {
        bool collecting = false;
        for (int i = 0; i < group.Count; i++)
        {
            var piece = m_grids[group[i].x, group[i].y].middlePiece;
            delayedCrushPiece(i, group[i], haveStream);
            collecting |= piece is { isCollectPiece: true };
        }
        if (group.Count <= 3) AudioMain.Singleton.eventInit(collecting ? CollectMatchSound : MatchSound);
        comboManager.addCombo(1);
        if (targetManager.isEnd) pieceControl.onEndCrush();
    }

    /// <summary>
    /// Crushes a cell at once; wanted pieces fly to the animals one after the other, by their place in the group.
    /// </summary>
    public void delayedCrushPiece(int delay, Cell cell, int haveStream)
    {
        var grid = m_grids[cell.x, cell.y];
        if (grid.getHighestPiece() is not { } piece) return;
        if (delay != 0) piece.delayCrushTime = delay * 0.1f;
        if (haveStream != -1) grid.createStream(haveStream);
        piece.onCrush("Normal");
    }

    /// <summary>A piece has come to rest or was just made: what it completes is crushed at once.</summary>
    public void pieceLandedCheck(BasePiece piece)
    {
        m_match.getSinglePieceResult(piece);
        if (checkNeedToCrush()) goCrush();
    }

    /// <summary>No middle piece falls or is moved by an animation.</summary>
    public bool isAllPieceStopTweening()
    {
        foreach (var grid in m_grids)
            if (grid.middlePiece is { } piece && (piece.isDroping || piece.dropSpeed > 0 || piece.isTweening())) return false;
        return true;
    }

    /// <summary>Every middle piece has landed, nothing is on its way out, and no fish is in the air.</summary>
    public bool isAllPieceLanded()
    {
        foreach (var grid in m_grids)
            if (grid.middlePiece is { isLanded: false } or { isCrushing: true } || grid.topPiece is { isCrushing: true }
                || grid.fishCount > 0)
                return false;
        return true;
    }

    /// <summary>
    /// Each kind on the board whose moment it is acts once; how many ticks they need, none when nothing happened.
    /// </summary>
    public int? actAfterTurn(TurnMoment moment) =>
        Columns().SelectMany(grid => new[] { grid.topPiece, grid.middlePiece, grid.bottomPiece })
            .Select(piece => piece?.afterTurn).OfType<TurnRule>().Where(rule => rule.Moment == moment).Distinct().ToArray()
            .Max(rule => rule.Act());

    /// <summary>Asks every jumping piece to jump; true when there is one.</summary>
    public bool checkCooms()
    {
        var cooms = Columns().Select(grid => grid.topPiece).OfType<Coom>().ToList();
        cooms.ForEach(coom => coom.jump());
        return cooms.Count > 0;
    }

    /// <summary>Asks every bush to dye; true when there is one.</summary>
    public bool checkTrees()
    {
        var trees = Columns().Select(grid => grid.middlePiece).OfType<Tree>().ToList();
        trees.ForEach(tree => tree.dye());
        return trees.Count > 0;
    }
}

namespace ClientCore;

/// <summary>Crushes what matches, waits until the board is still, and looks again, until nothing matches any more.</summary>
public sealed class MainState_CheckAndCrush : MainState<MainState_CheckAndCrush>
{
    private const int StillTicks = 4;

    private bool m_needToCrush = true;
    private int idleCount;

    /// <summary>Something was crushed since the last swap.</summary>
    public bool haveCrushed;

    public override void Enter(LogicMain main)
    {
        m_needToCrush = Board.checkNeedToCrush();
        if (m_needToCrush)
        {
            Board.goCrush();
            Board.logOperation();
            Board.collectManager.checkPieceSwitchedDrop();
        }
        idleCount = 0;
    }

    public override void Execute(LogicMain main)
    {
        if (Board.dropLock || !Board.isAllPieceStopTweening() || !Board.isAllPieceLanded()) return;
        if (m_needToCrush || SpecialPiece.haveDelayedPiece())
        {
            SpecialPiece.crushDelayedPieces();
            change(main, this);
            haveCrushed = true;
            return;
        }
        if (++idleCount < StillTicks) return;

        // A buried rocket that is found now lets fish go.
        Board.hiddenManager.crushHiddens();
        if (!Board.isAllPieceLanded())
        {
            idleCount = 0;
            return;
        }

        Board.getMatchResult();
        if (Board.checkNeedToCrush())
        {
            change(main, this);
            return;
        }
        change(main, MainState_CheckConveyor.Instance());
        Board.comboManager.commitCombo();
    }

    /// <summary>A swap that matched nothing goes back.</summary>
    public override void Exit(LogicMain main)
    {
        if (!m_needToCrush) Board.changebackPiece();
        Board.cleanSavedSwitchPiece();
        Board.hiddenManager.crushHiddens();
    }
}

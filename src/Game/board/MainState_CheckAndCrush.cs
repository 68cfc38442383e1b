namespace ClientCore;

/// <summary>Crushes what matches, waits until the board is still, and looks again, until nothing matches any more.</summary>
public sealed class MainState_CheckAndCrush : MainState<MainState_CheckAndCrush>
{
    private const int StillTicks = 4;

    private bool _needToCrush = true;
    private int _idleCount;

    /// <summary>Something was crushed since the last swap.</summary>
    public bool haveCrushed;

    public override void Enter(LogicMain main)
    {
        _needToCrush = Board.checkNeedToCrush();
        if (_needToCrush)
        {
            Board.goCrush();
            Board.logOperation();
            Board.collectManager.checkPieceSwitchedDrop();
        }
        _idleCount = 0;
    }

    public override void Execute(LogicMain main)
    {
        if (Board.dropLock || !Board.isAllPieceStopTweening() || !Board.isAllPieceLanded()) return;
        if (_needToCrush || SpecialPiece.haveDelayedPiece())
        {
            SpecialPiece.crushDelayedPieces();
            change(main, this);
            haveCrushed = true;
            return;
        }
        if (++_idleCount < StillTicks) return;

        // A buried rocket that is found now lets fish go.
        Board.hiddenManager.crushHiddens();
        if (!Board.isAllPieceLanded())
        {
            _idleCount = 0;
            return;
        }

        Board.getMatchResult();
        if (Board.checkNeedToCrush())
        {
            change(main, this);
            return;
        }
        // A beam on its way may still hit something.
        if (Board.runningSpecialCount > 0)
        {
            _idleCount = 0;
            return;
        }
        change(main, MainState_CheckConveyor.Instance());
        Board.comboManager.commitCombo();
    }

    /// <summary>A swap that matched nothing goes back.</summary>
    public override void Exit(LogicMain main)
    {
        if (!_needToCrush) Board.changebackPiece();
        Board.cleanSavedSwitchPiece();
        Board.hiddenManager.crushHiddens();
    }
}

namespace ClientCore;

/// <summary>The board waits for the player: here a level ends, a hint shows, a dead board is shuffled.</summary>
public sealed class MainState_Idle : MainState<MainState_Idle>
{
    private const int ReplayTick = 60, HintTick = 150;

    public int idleCount = 1;
    /// <summary>The steps that were left when the board came to rest the last time.</summary>
    public int lastStep;

    public override void Enter(LogicMain main)
    {
        var target = Board.targetManager;
        if (target.getStep() != lastStep)
        {
            target.addBossRoundNum();
            lastStep = target.getStep();
            DifficultyControl.Singleton.onIdleState();
        }
        target.checkWeeklyFinished();
        if (!target.isEnd) Board.weeklyMatch.onIdleState();
        // A level that ends here needs no further move.
        if (!target.isEnd && !target.isLevelEnd()) MoveHelper.onIdleStateEnter();
        if (!target.isEnd && target.isLevelEnd()) target.endLevel();
        if (!target.isEnd) Board.ai_battle.onIdleState();
        if (target.isBonusEnd) target.showGameOver();
        else if (Bonus.needPreBoom)
        {
            Bonus.needPreBoom = false;
            Bonus.showBonusAnimation();
        }
        idleCount = 1;
        if (TutorialMain.StartHintCount > 0) TutorialMain.PieveMoveFlag = true;
    }

    public override void Execute(LogicMain main)
    {
        bool still = !Board.dropLock && Board.isAllPieceStopTweening();
        bool ended = Board.targetManager.isEnd;
        if (still && !ended && Board.runningSpecialCount == 0)
        {
            Board.touchLock = false;
            Board.doAsked();
        }
        // Nobody who has a finger on something waits for a hint.
        if (!still || Pointer.Fingers > 0) return;

        if (idleCount == HintTick && !ended && Board.level.m_TargetType != TARGET_TYPE.BATTLE) MoveHelper.showMoveHint();
        // From there on it steps over the tick of the hint, which shows once.
        idleCount += idleCount < HintTick ? 1 : 2;
        if (idleCount == ReplayTick) OperationLogger.Singleton.PlayOperation();
    }

    public override void Exit(LogicMain main)
    {
        Board.touchLock = true;
        idleCount = 1;
    }
}

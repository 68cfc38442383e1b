namespace ClientCore;

/// <summary>The state of a level in play: steps, score, stars, and whether it is over.</summary>
public sealed partial class TargetManager
{
    /// <summary>The rules of the level: what counts, and when it is won.</summary>
    public readonly LevelGoals goals = LevelGoals.Of(level);

    private static Level level => GridManager.Instance().getLevelConfig();

    private int _step;
    public readonly string levelType;
    /// <summary>Steps used, those of the feast included.</summary>
    public int stepUsed;
    /// <summary>How often the player bought steps at the end.</summary>
    public int lifeBuyed;
    public int addedStep;

    /// <summary>Names of what is still wanted; fish swim there.</summary>
    private readonly List<string> _fishTargets;

    public TargetManager()
    {
        _step = level.getStep();
        levelType = level.getType();
        _fishTargets =
            [.. level.getTargetCopy().Select(target => Common.getPieceNameByID(target.piece))
                .Where(name => name is not ("" or "collect"))];
    }

    public int getStep() => _step;

    /// <summary>Takes steps off; the number of uses grows even when none was left.</summary>
    public void useStep(int count)
    {
        _step = Math.Max(0, _step - count);
        stepUsed++;
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.STEP, _step);
    }

    public void addStep(int count) => _step += count;

    /// <summary>The answer to an offer of more steps: play goes on, or without any the level ends for good.</summary>
    public void addStepCallback(int count)
    {
        if (count < 1)
        {
            showGameOver();
            return;
        }
        var board = GridManager.Instance();
        bool seemedOver = isEnd;
        addStep(count);
        isEnd = _isAccounted = false;
        addedStep += count;
        MainState_Idle.Instance().lastStep = _step;
        board.touchLock = false;
        // Nobody has looked for moves when the level seemed to be over, and a rival has not had his turn.
        MoveHelper.onIdleStateEnter();
        if (seemedOver) board.ai_battle.onIdleState();
    }

    /// <summary>A piece counts as finished: the level may want it, and the tasks count it.</summary>
    public void onPieceCrush(BasePiece piece)
    {
        bool wasMet = goals.IsMet;
        goals.Count(piece);
        if (goals.IsMet && !wasMet) GameWindow.Tell(GAME_UI_UPDATE_TYPE.TARGET_FINISH);
        Task.Singleton.onPieceCrush(piece.id);
    }

    /// <summary>Enough of a piece: fish look for something else.</summary>
    public void finishFishTarget(int piece) => _fishTargets.Remove(Common.getPieceNameByID(piece));

    public List<string> getFishTargets() => _fishTargets;

    /// <summary>A step was played: the animals get hungrier.</summary>
    public void addBossRoundNum()
    {
        if (isFinished()) return;
        goals.Step();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ROUND);
    }

    public void checkWeeklyFinished()
    {
        var weekly = GridManager.Instance().weeklyMatch;
        if (levelType == "weekly" && weekly.isWeeklyFinish()) weekly.onTargetFinished();
    }
}

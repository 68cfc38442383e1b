namespace ClientCore;

/// <summary>How a level ends.</summary>
public sealed partial class TargetManager
{
    /// <summary>Won; decided when play ends.</summary>
    public bool isFinish;
    /// <summary>Play is over: the goals are met or no step is left.</summary>
    public bool isEnd;
    /// <summary>The feast after a win is over.</summary>
    public bool isBonusEnd;
    /// <summary>No shuffle brings a move any more: nobody has lost, and no further step would help.</summary>
    public bool isStuck;
    private bool _isAccounted;

    /// <summary>Is there nothing left to do? A won level then has one star at least, whatever its score was.</summary>
    public bool isFinished()
    {
        if (!goals.IsMet || !goals.IsWon) return goals.IsMet;
        if (star < 1) addScore(level.getStar()[0] - _score);
        return star > 0;
    }

    public bool isLevelEnd() => _step == 0 || isFinished();

    public void endLevel()
    {
        var board = GridManager.Instance();
        // The reindeer may still find steps on its way.
        if (board.weeklyMatch is WeeklyMatchXMAS { b_deerMoving: true }) return;
        isFinish = isFinished() && goals.IsWon;
        isEnd = true;
        board.forgetAsked();
        if (isFinish) win();
        else showGameOver();
    }

    /// <summary>The board is dead for good.</summary>
    public void endStuck()
    {
        if (isStuck) return;
        isEnd = isStuck = true;
        showGameOver();
    }

    private void win()
    {
        GameStats.setInGameStatDicByKV("step", _step.ToString());
        var difficulty = DifficultyControl.Singleton;
        if (difficulty.enable) difficulty.S1Rule();
        difficulty.enable = false;
        // A duel can turn until the board rests.
        if (level.m_TargetType == TARGET_TYPE.BATTLE) GameWindow.Tell(GAME_UI_UPDATE_TYPE.TARGET_FINISH);
        int left = _step;
        Bonus.startBonus();
        if (left == 0)
            Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.WIN_WITH_NO_STEP_LEFT, 0, 1, true);
        if (left > 9)
            Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.WIN_WITH_TEN_STEP_LEFT, 0, 1, true);
        Task.Singleton.onLevelFinish();
        if (left >= level.getStep() / 2) GameStats.finishLevelWithHalfStep(level.levelname);
    }

    /// <summary>The feast is over: the board settles once more, and at rest the result shows.</summary>
    public void bonusEndCallback()
    {
        isBonusEnd = true;
        GridManager.Instance().getMain().GetFSM().ChangeState(MainState_CheckAndCrush.Instance());
    }

    /// <summary>Hands the result to the level's window; a won level does so once.</summary>
    public void showGameOver()
    {
        if (isFinish && _isAccounted) return;
        _isAccounted = true;
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, isFinish, star, _score);
        if (!isFinish) return;
        endStat();
        customStat();
    }

    /// <summary>Reports the result to statistics and tasks; the lose window calls it once the loss is final.</summary>
    public void endStat()
    {
        string name = level.levelname;
        GameStats.levelfinish(name, isFinish, _score, isFinish ? [] : [.. level.getTargetCopy().Select(reason)]);
        if (isFinish)
        {
            ReportWin(level.getIntLevelName(), star);
            if (lifeBuyed > 0) GameStats.finishLevelWithBuyLife(name);
        }
        Task.Singleton.onLevelFinish();
    }

    /// <summary>The deeds that a won level is.</summary>
    public static void ReportWin(int number, int stars)
    {
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.LEVLE_COMPLETE, number, 1, false);
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.LEVEL_STAR, number, stars, false);
        if (stars > 2) Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.WIN_WITH_3STAR, 0, 1, true);
    }

    private string reason(EditorModelPieceItem target)
    {
        bool counted = level.m_TargetType is TARGET_TYPE.HIDDEN or TARGET_TYPE.COLLECT or TARGET_TYPE.COOKY;
        return Common.getPieceNameByID(target.piece) + (counted ? goals.Left : "");
    }

    public void customStat()
    {
        if (!isFinish)
        {
            GameStats.setInGameStatDicByKV("step", _step.ToString());
            GameStats.setInGameStatDicByKV("reason", string.Concat(_fishTargets.Select(name => name + ",")));
        }
        GameStats.setInGameStatDicByKV("levelname", level.levelname);
        GameStats.setInGameStatDicByKV("score", _score.ToString());
        GameStats.setInGameStatDicByKV("star", star.ToString());
        if (GridManager.Instance().isBuyAddStepItem) GameStats.addInGameStatDicForItem(1);
        if (GridManager.Instance().isBuyRefreshItem) GameStats.addInGameStatDicForItem(2);
        GameStats.onCustomEvent("Level" + level.levelname, GameStats.ingameStatDic, false);
        ToolsFunctions.Log("onCustomEvent level:" + level.levelname
            + string.Concat(GameStats.ingameStatDic.Select(entry => $" {entry.Key} {entry.Value}")));
    }
}

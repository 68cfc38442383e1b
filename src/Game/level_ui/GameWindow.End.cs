namespace ClientCore;

// Pause, and the end of a level.
public sealed partial class GameWindow
{
    public void onPauseClick()
    {
        setPaused(true);
        UIManager.Singleton.ShowWindow("UIPause");
    }

    /// <summary>Holds the board with all that moves on it, or lets it go on.</summary>
    public void setPaused(bool paused)
    {
        if (Board.getMain().Paused == paused) return;
        Board.getMain().Paused = paused;
        if (paused) Board.dropLock.Hold(this);
        else Board.dropLock.Release(this);
        Tween.PauseAll(paused);
    }

    // From here on the level plays by itself: the window of its result gives the input back.
    private void onTargetFinish()
    {
        WindowRoot.current?.SetEventSystemEnabled(false);
        IsTargetFinish = true;
        stopPulse();
    }

    private void showGameOver(bool isFinish, int star, int score)
    {
        if (Level.m_TargetType == TARGET_TYPE.WEEKLY) showWeeklyOver();
        else if (Board.targetManager.isStuck) StuckLevel.Tell(Level);
        else if (isFinish)
        {
            hideBackAnimOnGameOver();
            UIManager.Singleton.ShowWindow("UIGameOverWin", star, score);
            LevelManager.Singleton.OnLevelSucessed();
        }
        else
        {
            panel?.loseHeart();
            UIManager.Singleton.ShowWindow("UIGameOverLose");
        }
        OperationLogger.Singleton.SaveOperation();
    }

    private void showWeeklyOver()
    {
        if (Board.weeklyMatch.isLevelFinish() || Board.targetManager.isStuck)
        {
            hideBackAnimOnGameOver();
            UIManager.Singleton.ShowWindow("UIWeekMatchOver", Board.targetManager.getScore());
        }
        else UIManager.Singleton.ShowWindow("UIGameOverLose");
    }

    /// <summary>Those who wait on the panel make room for the result.</summary>
    public void hideBackAnimOnGameOver() => panel?.hideRoles();
}

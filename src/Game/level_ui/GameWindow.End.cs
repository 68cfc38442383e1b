using vorlat.messages;

namespace ClientCore;

// Pause, and the end of a level.
public sealed partial class GameWindow
{
    public void onPauseClick()
    {
        setPaused(true);
        GamePause.Open();
    }

    /// <summary>Offers to give up a duel.</summary>
    public void onResumeClick()
    {
        setPaused(true);
        WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_DUEL_GIVE_UP, (button, _) =>
        {
            setPaused(false);
            if (button == MSG_BOTTON_TYPE.CONFIRM) GamePause.Quit();
        });
    }

    /// <summary>Holds the board with all that moves on it, or lets it go on.</summary>
    public void setPaused(bool paused)
    {
        if (Board.getMain().Paused == paused) return;
        Board.getMain().Paused = paused;
        if (paused) Board.dropLock.Hold(this);
        else Board.dropLock.Release(this);
        Tween.PauseAll(paused);
        holdInput();
    }

    // From here on the level plays by itself: the window of its result gives the input back.
    private void onTargetFinish()
    {
        IsTargetFinish = true;
        noteWin();
        holdInput();
        stopPulse();
        panel?.cheer();
    }

    private void noteWin()
    {
        if (IsTargetFinish && !IsOver) WinAward.Note(Level, Board.targetManager.SureScore);
    }

    // The pause is for the player, whatever the level does.
    private void holdInput()
    {
        if (IsTargetFinish && !Board.getMain().Paused) Pointer.Lock(this);
        else Pointer.Unlock(this);
    }

    private void showGameOver(bool isFinish, int star, int score)
    {
        Pointer.Unlock(this);
        IsOver = isFinish;
        // The strip above the board stays bright behind the result.
        showButtons(false);
        if (Board.targetManager.isStuck) TryCost.GiveBack();
        if (Level.m_TargetType == TARGET_TYPE.WEEKLY) showWeeklyOver();
        else if (Board.targetManager.isStuck) StuckLevel.Tell(Level);
        else if (isFinish)
        {
            hideBackAnimOnGameOver();
            GameOverWin.Open(star, score);
            LevelManager.Singleton.OnLevelSucessed();
            reportScore(score);
        }
        else showLoss();
        OperationLogger.Singleton.SaveOperation();
    }

    // The test level of the editor has no number for a ranking.
    private static void reportScore(int score)
    {
        int level = Level.getIntLevelName();
        if (level < 1) ToolsFunctions.LogError($"GameOver Level Error! level is[{level}]");
        else
            NetworkInterface.Singleton.GetConnection().SendMessage(new CSRankOperator
            { type = E_RANK_OPERATOR_TYPE.UPDATE, level = level, score = score });
    }

    // Praise for the last step comes to its end before anybody speaks of the loss.
    private void showLoss()
    {
        Pointer.Lock(this);
        float praise = Board.comboManager.isComboTween ? ComboManager.PraiseTime : 0;
        FrameScheduler.Instance().add(Common.getFrames(praise), () =>
        {
            Pointer.Unlock(this);
            panel?.loseHeart();
            GameOverLose.Open();
        });
    }

    /// <summary>The pause, and what stands beside it.</summary>
    private void showButtons(bool on)
    {
        m_Pause.Active = on;
        m_Resume.Active = on && Level.m_TargetType == TARGET_TYPE.BATTLE && Level.getIntLevelName() != LevelStart.BattleTutorial;
        if (on) showReplay();
        else m_TutorialReplay.Active = false;
    }

    private void showWeeklyOver()
    {
        if (Board.weeklyMatch.isLevelFinish() || Board.targetManager.isStuck)
        {
            hideBackAnimOnGameOver();
            UIWeekMatchOver.Open();
        }
        else showLoss();
    }

    /// <summary>Those who wait on the panel make room for the result.</summary>
    public void hideBackAnimOnGameOver() => panel?.hideRoles();
}

namespace ClientCore;

// The level is lost: that counts once, and it can be tried again.
public sealed partial class GameOverLose
{
    private const int LostSound = 97, ClockBreaksSound = 203;

    /// <summary>What the end of the level shows in place of the offer.</summary>
    [Layout] public Node m_LoseTip = null!;
    [Layout] public Node m_RetryBtn = null!;
    [Layout] public BoosterRow boosters = null!;

    private LevelStart attempt = null!;

    /// <summary>The offer is over: the level is lost for good.</summary>
    private bool isFinal;

    private PlayButton retry => m_RetryBtn.Get<PlayButton>()!;

    /// <summary>Tries the level again.</summary>
    public void onRetryClick()
    {
        if (!attempt.IsAffordable)
        {
            Shop.OfferHearts(this, attempt.IsBattle);
            return;
        }
        m_LionAnim?.Play("shizi_shibai_kaixin_1");
        m_LionAnim?.Queue("shizi_shibai_kaixin_zhanli", true);
        retry.Fly(attempt, () =>
        {
            if (attempt.Retry()) Scene.Singleton.EnterLevel(Number);
            else Show();
        });
    }

    private void endOffer()
    {
        runClock(false);
        if (Level.m_TargetType == TARGET_TYPE.WEEKLY) showWeeklyResult();
        else showLost();
    }

    private void showLost()
    {
        if (isFinal) return;
        isFinal = true;
        record();
        AudioMain.Singleton.eventInit(LostSound);
        AudioMain.Singleton.eventInit(ClockBreaksSound);
        boosters.Fill(attempt.Boosters);
        retry.Show(attempt);
        m_TargetInfo.Node.Parent!.Active = m_CountDownText.Node.Active = false;
        boosters.Node.Active = m_LoseTip.Active = true;
        changeButtons();
        m_LionAnim?.Play("shizi_shibai_2");
        m_LionAnim?.Queue("shizi_shibai_3", true);
        m_ClockAnim?.Play("naozhong_huaidiao");
    }

    // The button of the offer dives away, the one for another try comes up in its place.
    private void changeButtons()
    {
        Tween.Scale(m_BuyStepBtn, new(0.8f, 0.8f, 1), 0.2f, Ease.InBack).Then(() => m_BuyStepBtn.Active = false);
        m_RetryBtn.Active = true;
        m_RetryBtn.Scale = new(0.6f, 0.6f, 1);
        Tween.Scale(m_RetryBtn, Vector3.One, 0.3f, Ease.OutBack, 0.15f);
    }

    // A loss counts once, whatever is bought or looked at afterwards.
    private static void record()
    {
        LevelSetting levels = GameRecord.Levels;
        if (levels.getStar(Number) == 0 && levels.getFailedCount(Number) == 0) GameRecord.User.continuousFirstFailCount++;
        levels.updateLevelData(Number, 0, 0, levels.getIsUnlocked(Number), levels.getFailedCount(Number) + 1);
        GameRecord.Singleton.SaveUser(true);
        GiftManager.Singleton.GiftItemsCheck();
        Board.targetManager.endStat();
        Board.targetManager.customStat();
    }

    private void showWeeklyResult()
    {
        GameWindow.Current?.hideBackAnimOnGameOver();
        UIWeekMatchOver.Open();
        base.ToBack();
    }
}

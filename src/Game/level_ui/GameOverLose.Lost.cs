namespace ClientCore;

// The level is lost: that counts once, and it can be tried again.
public sealed partial class GameOverLose
{
    private const int LostSound = 97, ClockBreaksSound = 203;

    // Where the others stand when the level is lost.
    private static readonly Vector3 LionPlace = new(-100, -48, 0), ClockPlace = new(108, 46, 0), ClosePlace = new(260, -50, 0);

    /// <summary>What the end of the level shows in place of the offer.</summary>
    [Layout] public Node m_Lost = null!;
    [Layout] public Node m_RetryBtn = null!;
    [Layout] public BoosterRow boosters = null!;

    private LevelStart _attempt = null!;

    /// <summary>The offer is over: the level is lost for good.</summary>
    private bool _isFinal;

    private PlayButton retry => m_RetryBtn.Get<PlayButton>()!;

    /// <summary>Tries the level again.</summary>
    public void onRetryClick()
    {
        if (!_attempt.IsAffordable)
        {
            Shop.OfferHearts(this, _attempt.IsBattle);
            return;
        }
        _lionAnim?.Play("shizi_shibai_kaixin_1");
        _lionAnim?.Queue("shizi_shibai_kaixin_zhanli", true);
        retry.Fly(_attempt, () =>
        {
            if (_attempt.Retry()) Scene.Singleton.EnterLevel(Number);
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
        if (_isFinal) return;
        _isFinal = true;
        record();
        AudioMain.Singleton.eventInit(LostSound);
        AudioMain.Singleton.eventInit(ClockBreaksSound);
        boosters.Fill(_attempt.Boosters);
        retry.Show(_attempt);
        changeStage();
        _lionAnim?.Play("shizi_shibai_2");
        _lionAnim?.Queue("shizi_shibai_3", true);
        _clockAnim?.Play("naozhong_huaidiao");
    }

    // The offer dives away, and a window comes up in its place.
    private void changeStage()
    {
        m_Offer.Active = m_CountDownText.Node.Active = false;
        m_Lost.Active = m_RetryBtn.Active = true;
        (m_Lion.LocalPosition, m_Clock.LocalPosition, m_Close.LocalPosition) = (LionPlace, ClockPlace, ClosePlace);
        if (!m_Lion.Active) m_Clock.LocalPosition = ClockPlace with { X = 0 };
        m_Lion.Scale = m_Clock.Scale = m_Close.Scale = Vector3.One;
        Node stage = m_Lost.Parent!;
        stage.LocalPosition = new(0, -900, 0);
        Tween.MoveLocal(stage, Vector3.Zero, 0.4f, Ease.OutBack);
        Tween.Fade(m_Frost.Node, 1, 0.3f);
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

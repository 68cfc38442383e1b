using System.Collections;

namespace ClientCore;

/// <summary>No step is left: the clock runs down while five more are offered; after that the level can be tried again.</summary>
public sealed partial class GameOverLose : WWindow, IUpdate, IRecordListener
{
    private const int Seconds = 10, Ringing = 5;
    private const float LateTap = 0.8f;
    private const int OfferSound = 111, TickSound = 112, LostSound = 97, ClockBreaksSound = 203;

    [Layout] public Label m_CountDownText = null!;
    [Layout] public Label m_TargetInfo = null!;

    /// <summary>The board behind the window.</summary>
    [Layout] public Frost m_Frost = null!;

    /// <summary>Where the lion and the clock stand.</summary>
    [Layout] public Node m_Lion = null!;
    [Layout] public Node m_Clock = null!;

    /// <summary>What the end of the level shows in place of the offer.</summary>
    [Layout] public Node m_LoseTip = null!;
    [Layout] public Node m_RetryBtn = null!;
    [Layout] public BoosterRow boosters = null!;

    private FigurePicture? m_LionAnim, m_ClockAnim;
    private LevelStart attempt = null!;
    private int m_CountDown = Seconds;
    private float m_Time;
    private bool isNeedShow;

    /// <summary>The offer is over: the level is lost for good.</summary>
    private bool isFinal;

    private static GridManager Board => GridManager.Instance();
    private static Level Level => Board.getLevelConfig();
    private static int Number => Level.getIntLevelName();

    /// <summary>The rival has taken everything: further steps would not help.</summary>
    private static bool IsBeaten => Board.targetManager.goals is BattleGoals { Player: 0 };

    private PlayButton retry => m_RetryBtn.Get<PlayButton>()!;

    public static void Open() => UIManager.Singleton.Open<GameOverLose>(UIWindowType.UI_GAMEOVER_LOSE);

    [InLevel(5)]
    public static void Sample() => Open();

    protected override void Init()
    {
        m_LionAnim = RPrefab.Instantiate(RPrefab.kPreFabUIPath, "shizi_shibai", m_Lion)?.Get<FigurePicture>();
        m_ClockAnim = RPrefab.Instantiate(RPrefab.kPreFabUIPath, "naozhong", m_Clock)?.Get<FigurePicture>();
        attempt = new LevelStart(Number, Level.levelname, GamePrepare.IsBattle(Level));
        base.Init();
    }

    public override void Show()
    {
        if (!activeInHierarchy) m_Frost.Take();
        base.Show();
    }

    protected override void Fill()
    {
        retry.Show(attempt);
        if (isFinal) return;
        m_LionAnim?.Play("shizi_shibai_1", true);
        if (IsBeaten)
        {
            showLost();
            return;
        }
        if (Level.m_TargetType == TARGET_TYPE.WEEKLY) m_TargetInfo.Text = TDictionary.SGetString(TEXTINFO_TYPE.WEEKLY_OVER_HINT);
        countDown();
        showOffer();
    }

    protected override void OnShow()
    {
        if (!isFinal)
        {
            AudioMain.Singleton.eventInit(OfferSound);
            runClock(true);
        }
        base.OnShow();
    }

    public void Update()
    {
        if (!isNeedShow || Clock.Time - m_Time <= 1) return;
        m_Time = (float)Clock.Time;
        countDown();
    }

    public void OnRecordChange() => retry.Show(attempt);

    /// <summary>Declines the offer, or leaves the level that is lost.</summary>
    public void onCloseClick()
    {
        if (!isFinal)
        {
            endOffer();
            return;
        }
        Scene.Singleton.EnterScene(GamePrepare.MapOf(Level), -1);
    }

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
            if (attempt.Retry()) Scene.Singleton.EnterScene(3, Number);
            else Show();
        });
    }

    private void runClock(bool on)
    {
        isNeedShow = on;
        m_Time = (float)Clock.Time;
    }

    private void countDown()
    {
        if (m_CountDown < 1)
        {
            Pointer.Lock(StartRoutine(passOver()));
            endOffer();
            return;
        }
        if (m_CountDown < Seconds) AudioMain.Singleton.eventInit(TickSound);
        m_CountDownText.Text = m_CountDown.ToString();
        if (m_CountDown <= Ringing)
        {
            m_ClockAnim?.Play("naozhong_doudong");
            m_ClockAnim?.Queue("naozhong_huxi", true);
            Tween.Scale(m_CountDownText.Node, new(1.5f, 1.5f, 1), 0.1f).Loop(1, thereAndBack: true);
        }
        m_CountDown--;
    }

    // A tap that comes too late was meant for the offer, not for the button in its place.
    private static IEnumerator passOver()
    {
        yield return Wait.Seconds(LateTap);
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

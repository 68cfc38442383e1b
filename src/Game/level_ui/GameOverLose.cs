namespace ClientCore;

/// <summary>No step is left: the clock runs down while five more are offered; after that the level can be tried again.</summary>
public sealed partial class GameOverLose : WWindow, IUpdate, IRecordListener
{
    private const int Seconds = 10, Ringing = 5;
    private const int OfferSound = 111, TickSound = 112;

    [Layout] public Label m_CountDownText = null!;
    [Layout] public Label m_TargetInfo = null!;

    /// <summary>The board behind the window: as long as more steps are offered it stays clear.</summary>
    [Layout] public Frost m_Frost = null!;

    /// <summary>Where the lion and the clock stand.</summary>
    [Layout] public Node m_Lion = null!;
    [Layout] public Node m_Clock = null!;
    [Layout] public Node m_Close = null!;

    private FigurePicture? _lionAnim, _clockAnim;
    private int _countDown = Seconds;
    private float _time;
    private bool _isNeedShow;
    private Snapshot? _behind;

    private static GridManager Board => GridManager.Instance();
    private static Level Level => Board.getLevelConfig();
    private static int Number => Level.getIntLevelName();

    /// <summary>The rival has taken everything: further steps would not help.</summary>
    private static bool IsBeaten => Board.targetManager.goals is BattleGoals { Player: 0 };

    /// <summary>The lion, or in a race a beast like him, stands above the board already: as a guest until he has eaten.</summary>
    private static bool IsLionThere => Level.m_TargetType is TARGET_TYPE.WEEKLY or TARGET_TYPE.COLLECT
        || Level.m_TargetType == TARGET_TYPE.COMMON
            && Board.targetManager.goals.Wishes.Any(wish => wish is { Piece: (int)PET_TYPE.shizi_game, Left: > 0 });

    protected override bool SellsAtOnce => true;

    public static void Open() => UIManager.Singleton.Open<GameOverLose>(UIWindowType.UI_GAMEOVER_LOSE);

    [InLevel(5)]
    public static void Sample() => Open();

    protected override void Init()
    {
        _lionAnim = RPrefab.Instantiate(RPrefab.kPreFabUIPath, "shizi_shibai", m_Lion)?.Get<FigurePicture>();
        _clockAnim = RPrefab.Instantiate(RPrefab.kPreFabUIPath, "naozhong", m_Clock)?.Get<FigurePicture>();
        m_Frost.Node.Alpha = 0;
        _attempt = new LevelStart(Number, Level.levelname, GamePrepare.IsBattle(Level));
        base.Init();
    }

    public override void Show(WPanel? _panel)
    {
        // Not when it comes back: it stays in sight behind the window about hearts, and would be in its own picture.
        _behind = Passing.Without(static () => Snapshot.Take(Camera.Active));
        base.Show(_panel);
    }

    protected override void Fill()
    {
        m_Frost.Show(_behind);
        retry.Show(_attempt);
        if (_isFinal)
        {
            boosters.OnRecordChange();
            return;
        }
        _lionAnim?.Play("shizi_shibai_1", true);
        if (IsBeaten)
        {
            showLost();
            return;
        }
        placeWords();
        countDown();
        showOffer();
    }

    // The words stand beside the lion, or in his place.
    private void placeWords()
    {
        m_Lion.Active = !IsLionThere;
        if (Level.m_TargetType == TARGET_TYPE.WEEKLY) m_TargetInfo.Text = TDictionary.SGetString(TEXTINFO_TYPE.WEEKLY_OVER_HINT);
        var (x, width) = m_Lion.Active ? (-113, 178) : (-166, 270);
        m_TargetInfo.Node.LocalPosition = m_TargetInfo.Node.LocalPosition with { X = x };
        m_TargetInfo.Rect.Size = new(width, 74);
    }

    protected override void OnShow()
    {
        if (!_isFinal)
        {
            AudioMain.Singleton.eventInit(OfferSound);
            runClock(true);
        }
        base.OnShow();
    }

    public void Update()
    {
        // The button lies over the tools: whoever taps it until it goes means none of them.
        if (!Pointer.On && Pointer.WentDown) Hurry.Calm();
        if (!_isNeedShow || Clock.Time - _time <= 1) return;
        _time = (float)Clock.Time;
        countDown();
    }

    public void OnRecordChange() => retry.Show(_attempt);

    /// <summary>Declines the offer, or leaves the level that is lost.</summary>
    public void onCloseClick()
    {
        if (!_isFinal)
        {
            endOffer();
            return;
        }
        Scene.Singleton.EnterMapOf(Level);
    }

    private void runClock(bool on)
    {
        _isNeedShow = on;
        _time = (float)Clock.Time;
    }

    private void countDown()
    {
        if (_countDown < 1)
        {
            // A tap that comes too late was meant for the offer, not for the button in its place.
            Pointer.Lock(this, Hurry.FirstLook);
            endOffer();
            return;
        }
        if (_countDown < Seconds) AudioMain.Singleton.eventInit(TickSound);
        m_CountDownText.Text = _countDown.ToString();
        if (_countDown <= Ringing)
        {
            _clockAnim?.Play("naozhong_doudong");
            _clockAnim?.Queue("naozhong_huxi", true);
            Tween.Scale(m_CountDownText.Node, new(1.5f, 1.5f, 1), 0.1f).Loop(1, thereAndBack: true);
        }
        _countDown--;
    }
}

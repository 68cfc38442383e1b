namespace ClientCore;

/// <summary>The window of every level: steps, score, tools, and the panel of what the level asks for.</summary>
public sealed partial class GameWindow : WWindow, DateDirtyInterface, IAwardPlace
{
    private const string GamePath = "Prefabs/UI/Game";
    private const int Music = 89, BossMusic = 92, DuelMusic = 401, WeeklyMusic = 402;

    [Layout] public Label m_levelName = null!;
    [Layout] public Picture m_TopImage = null!;
    [Layout] public GameStarLIne m_starLine = null!;
    [Layout] public GameItemManager m_itemManager = null!;

    /// <summary>The parent of the panel.</summary>
    [Layout] public Node bgTop = null!;

    /// <summary>Covers the board while the level opens.</summary>
    [Layout] public Node m_Black = null!;

    [Layout] public Node m_Pause = null!;

    /// <summary>Battle levels offer to give up here.</summary>
    [Layout] public Node m_Resume = null!;

    private int _musicEventID;
    private Action? _inLight;

    /// <summary>What the level asks for; none for a kind that is not known.</summary>
    public TargetPanel? panel { get; private set; }

    public GameTargetCommon? m_targetCommon => panel as GameTargetCommon;

    /// <summary>The last goal is met, and the level ends by itself.</summary>
    public bool IsTargetFinish { get; set; }

    /// <summary>The window of the level that is played, even while a window hides it.</summary>
    public static GameWindow? Current => UIManager.Singleton.GetWindow<GameWindow>(UIWindowType.UI_GAME_MAIN, true);

    /// <summary>Tells the window what has happened on the board, if it is in sight.</summary>
    public static void Tell(GAME_UI_UPDATE_TYPE what, params object[] values) =>
        UIManager.Singleton.OnDateChange(UIWindowType.UI_GAME_MAIN, [(int)what, .. values]);

    private static GridManager Board => GridManager.Instance();
    private static Level Level => Board.getLevelConfig();

    protected override void Init()
    {
        initStepAinm();
        initBase();
        initPanel();
        LevelManager.Singleton.fixCurMapID();
        m_Black.SetLast();
        base.Init();
    }

    /// <summary>A tool that was bought flies to its place below the board.</summary>
    public Node? PlaceOf(int item) => m_itemManager.PlaceOf(item);

    protected override void Fill() => m_itemManager.onBuyItemOver();

    private void initBase()
    {
        // However the player came here: the next level is the one after this.
        if (Level.m_TargetType == TARGET_TYPE.BATTLE) LevelManager.Singleton.m_CurBattleLevel = Level.getIntLevelName();
        else if (!GamePrepare.IsBattle(Level) && BigMap.HasButton(Level.getIntLevelName()))
            LevelManager.Singleton.m_CurLevel = Level.getIntLevelName();
        LevelManager.Singleton.m_CurLevelStar = GameRecord.Levels.getStar(Level.getIntLevelName());
        // Whoever tries again after a win has seen its hearts, and may have paid with them.
        LevelManager.Singleton.m_AwardStamina = 0;
        // The name stands on a plate.
        m_levelName.Node.Parent!.Active = m_levelName.Node.Active = Level.m_TargetType != TARGET_TYPE.WEEKLY;
        m_levelName.Text = LevelCaption.Of(Level);
        int bought = Board.isBuyAddStepItem ? AddedAtStart : 0;
        updateStep(Board.targetManager.getStep() - bought, false);
    }

    private void initPanel()
    {
        string template = Level.m_TargetType switch
        {
            TARGET_TYPE.COMMON => "TargetCommon",
            TARGET_TYPE.HIDDEN => "TargetHidden",
            TARGET_TYPE.COLLECT => "TargetCollect",
            TARGET_TYPE.COOKY => "TargetCooky",
            TARGET_TYPE.BOSS => "TargetBoss",
            TARGET_TYPE.WEEKLY => "TargetWeekMatch",
            TARGET_TYPE.STREAM => "TargetStream",
            TARGET_TYPE.BATTLE => "TargetBattle",
            TARGET_TYPE.CHEST => "TargetChest",
            _ => "",
        };
        m_TopImage.Frame = RTexture.LoadSprite(Scenery.Above(Level));
        if (template == "") return;

        _musicEventID = Level.m_TargetType switch
        {
            TARGET_TYPE.BOSS or TARGET_TYPE.CHEST => BossMusic,
            TARGET_TYPE.BATTLE => DuelMusic,
            TARGET_TYPE.WEEKLY => WeeklyMusic + Level.getWeeklyType(),
            _ => Music,
        };
        AudioMain.Singleton.eventInit(_musicEventID);
        m_starLine.Node.Active = Level.m_TargetType != TARGET_TYPE.WEEKLY;
        showButtons(true);
        panel = RPrefab.Instantiate(GamePath, template, bgTop)?.Get<TargetPanel>();
        panel?.Show();
        // Only a level that is entered through its scene has a start hint.
        HasBegun = Scene.Singleton.level < 0;
        if (HasBegun) panel?.skipOpening();
    }

    /// <summary>The board can be touched at once; only its dark goes softly.</summary>
    public void showBoard()
    {
        if (!m_Black.ActiveInHierarchy) return;
        var dark = m_Black.Copy(m_Black.Parent);
        dark.Get<Picture>()!.Touch = false;
        // A lesson darkens the board anew as soon as that rests: light between the two would be a flash.
        Tween.Fade(dark, 0, 0.25f, delay: IsTeaching ? 0.2f : 0).Then(() =>
        {
            dark.Destroy();
            _inLight?.Invoke();
            _inLight = null;
        });
        m_Black.Active = false;
    }

    /// <summary>Shows something on the board: while that is dark for guests who walk in, nobody would see it.</summary>
    public void whenLight(Action show)
    {
        if (m_Black.ActiveInHierarchy) _inLight += show;
        else show();
    }

    /// <summary>The board says what has happened; the first value is a <see cref="GAME_UI_UPDATE_TYPE"/>.</summary>
    public void OnDateChange(object[] os)
    {
        if (os is not [var code, .. var values]) return;
        switch ((GAME_UI_UPDATE_TYPE)Convert.ToInt32(code), values)
        {
            case (GAME_UI_UPDATE_TYPE.STEP, [int step, ..]): updateStep(step, false); break;
            case (GAME_UI_UPDATE_TYPE.SCORE, [int score, int, ..]):
                m_starLine.updateScore(score);
                noteWin();
                break;
            case (GAME_UI_UPDATE_TYPE.ACCOUNT, [bool isFinish, int star, int score, ..]):
                showGameOver(isFinish, star, score);
                break;
            case (GAME_UI_UPDATE_TYPE.ITEM_ENABLE, [bool enabled, ..]): m_itemManager.setItemEnable(enabled); break;
            case (GAME_UI_UPDATE_TYPE.ROUND, _): panel?.updateRoleStep(); break;
            case (GAME_UI_UPDATE_TYPE.TARGET_FINISH, _): onTargetFinish(); break;
            case (GAME_UI_UPDATE_TYPE.WEEK_MATCH or GAME_UI_UPDATE_TYPE.BATTLE_MATCH, _):
                (panel as DateDirtyInterface)?.OnDateChange(values);
                break;
            case (GAME_UI_UPDATE_TYPE.ITEM_USE, [Item_Type tool, int x, int y, ..]):
                m_itemManager.showItemUseAnim(tool, x, y);
                break;
            default: Faults.Unheard(this, os); break;
        }
    }
}

using System.Collections;

namespace ClientCore;

/// <summary>
/// The map of the duels: honey country on the left, grape country on the right, and the road of the duels between them.
/// </summary>
public sealed partial class BattleMap : WWindow, IRecordListener
{
    private const int Music = 285;

    [Layout] public Label m_GoldCount = null!;
    [Layout] public Label m_DiamondCount = null!;
    [Layout] public Label m_TicketCount = null!;

    /// <summary>The first duel, while it still waits.</summary>
    [Layout] public Node tutorial1 = null!;

    private static LevelManager Levels => LevelManager.Singleton;
    private static Table<TableBattleBtn> Duels => TableDB.Singleton.BattleBtnTable;
    private static int Reached => GameRecord.User.battleLevel;

    // Whoever has closed its window, or has left it, has not won it yet.
    private static bool IsFirstToCome => Reached == Duels.GetRowByIndex(0)!.m_ID
        && GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.LEVLE_COMPLETE, LevelStart.BattleTutorial) == 0;

    public static void Enter()
    {
        TutorialMain.EndStep(LessonSteps.OpenDuels);
        Scene.Singleton.EnterBattleMap();
    }

    protected override void Init()
    {
        reachLevel();
        buildRoad();
        GameRecord.System.IsEnterBattleMap = true;
        AudioMain.Singleton.eventInit(Music);
        base.Init();
    }

    protected override void Fill()
    {
        Counter.Put(m_GoldCount, (int)Item_Type.SILVER_COIN);
        Counter.Put(m_DiamondCount, (int)Item_Type.DIAMOND_COIN);
        Counter.Put(m_TicketCount, (int)Item_Type.BATTLE_TICKET);
        OnRecordChange();
        // Each day brings duel tickets.
        NewDay.Watch(Node, Fill);
    }

    public void OnRecordChange() => tutorial1.Active = !TutorialMain.IsDone(LessonSteps.OpenFirstDuel) || IsFirstToCome;

    protected override void OnDisPlay()
    {
        if (Levels.m_IsBattleMap) Hurry.Through(Node, StartRoutine(showProgress()));
        Levels.m_IsBattleMap = true;
        if (tutorial1.Active) TutorialMain.Tutorial(LessonSteps.OpenFirstDuel);
        GameStats.pageShow(GameStatsPage.WeekMatch_WeekMatch);
    }

    public void onBtnBuyCoinClick() => Shop.OpenSilver(this);
    public void onBtnBuyDiamondClick() => Shop.Open(this, SHOP_UI_SELECT_TYPE.DIAMOND, TEXTINFO_TYPE.NOT_ENOUGH_DIAMOND);
    public void onBtnBuyTicketClick() => Shop.OpenDuelTickets(this);

    public void OnTutorialClick()
    {
        TutorialMain.EndStep(LessonSteps.OpenFirstDuel);
        openLevel(LevelStart.BattleTutorial);
    }

    public override void ToBack() => Scene.Singleton.EnterMap();

    private static void openLevel(int level)
    {
        Levels.m_CurBattleLevel = level;
        GamePrepare.Open(level);
    }

    /// <summary>The duel after the last one that was won without a gap is open: a damaged record is mended.</summary>
    private static void reachLevel()
    {
        if (!Device.IsDebug)
            foreach (TableBattleBtn duel in Duels.Rows.TakeWhile(duel => GameRecord.Levels.getStar(duel.m_ID) > 0))
                GameRecord.User.battleLevel = Math.Min(duel.m_ID + 1, Levels.getMaxBattleLevel());
        // The marker is one duel behind only on the way back from the one that has just opened the next.
        if (!Levels.m_IsBattleMap || Levels.m_CurBattleTipLevel != Reached - 1) Levels.m_CurBattleTipLevel = Reached;
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>Back from a duel: new stars, the way to the next one, and its window if the player wants to go on.</summary>
    private IEnumerator showProgress()
    {
        yield return Wait.Until(() => !Scene.IsLoading());
        yield return Wait.Seconds(0.5f);
        if (_newStars is var (button, old, stars)) yield return Wait.Seconds(button.WinStars(old, stars) + 0.5f);
        if (!Levels.isOpenNextLevel) PAchievementPop.ShowWaiting();
        Levels.m_CurLevelStar = 3;
        if (Levels.m_CurBattleTipLevel != Reached)
        {
            LevelBtnEffectCtrl? before = getLevelBtn(Levels.m_CurBattleTipLevel);
            Levels.m_CurBattleTipLevel = Reached;
            yield return getLevelBtn(Reached)!.Open(Duels[Reached].m_Type, before, m_LevelTip, getLevelTipPos(Reached));
        }
        if (!Levels.isOpenNextLevel) yield break;
        Levels.isOpenNextLevel = false;
        openLevel(Levels.m_CurBattleLevel);
        // At the lower edge: above they would hang on its title.
        PAchievementPop.ShowWaiting();
    }
}

using System.Collections;

namespace ClientCore;

// What a visit shows, in its order. The input stays off until all of it has been seen.
public sealed partial class BigMap
{
    private const float MeetingTime = 3;

    private Routine _visit = null!;

    /// <summary>The level that was just played, while its new stars still have to come.</summary>
    private int _starLevel;
    private LevelBtnEffectCtrl? _starAnimBtn;

    /// <summary>The player has come only to go on to a level that he has chosen elsewhere.</summary>
    private bool _isOnHisWay;

    /// <summary>The button of the level that opens.</summary>
    private LevelBtnEffectCtrl? _levelBtnCtrl;

    private static int Reached => GameRecord.User.level;

    /// <summary>Opens a level that may be played, or the window of its gate.</summary>
    public void openLevel(int level)
    {
        Levels.m_IsBattleMap = false;
        Levels.m_CurLevel = level;
        if (LevelUnlockManager.Singleton.UnlockCheck(level))
        {
            if (getLevelBtn(level) is { } button)
                LevelUnlockMain.Open(level, button, this);
        }
        else GamePrepare.Open(level);
        IsShowHintBoard = false;
    }

    // The button looks as before the level until the new stars arrive.
    private void prepareStars()
    {
        _starAnimBtn = null;
        if (Levels.m_CurLevelStar < 0 || GridManager.Instance().getLevelConfig() is not { } played) return;
        if (played.m_TargetType is TARGET_TYPE.WEEKLY or TARGET_TYPE.BATTLE) return;
        _starLevel = played.getIntLevelName();
        if (GameRecord.Levels.getStar(_starLevel) <= Levels.m_CurLevelStar) return;
        _starAnimBtn = getLevelBtn(_starLevel);
        _starAnimBtn?.ShowStars(Levels.m_CurLevelStar);
    }

    // A new level looks closed until the marker has come to it.
    private void prepareLevelTip()
    {
        if (!OpensLevel) return;
        _levelBtnCtrl = getLevelBtn(Reached);
        if (_levelBtnCtrl?.m_Effect2 == null) return;
        _levelBtnCtrl.m_Effect2.Active = _levelBtnCtrl.m_StarParent.Active = false;
        _levelBtnCtrl.ShowFace(typeOf(Reached), false);
    }

    /// <summary>A new level opens in this visit: the marker has not come to it yet, and no gate keeps it away.</summary>
    private static bool OpensLevel => Levels.m_CurTipLevel != Reached && !LevelUnlockManager.Singleton.UnlockCheck(Reached);

    /// <summary>The marker stands where it belongs: no way to a new level, or land, comes first.</summary>
    private static bool IsMarkerThere =>
        Levels.m_CurTipLevel == LevelUnlockManager.Singleton.GetPlace(Reached) && !Levels.isOpenNextMap;

    // The window of the race, or of the next level, is about to open: above they would lie on its title.
    private static void tellDeeds()
    {
        if (!WeekMatch.IsBack && !(Levels.isOpenNextLevel && IsMarkerThere)) PAchievementPop.ShowWaiting();
    }

    private IEnumerator welcome()
    {
        _isOnHisWay = false;
        TutorialMain.StartHintCount = 0;
        Scene.Singleton.FriendsData.AskFriendData();
        yield return Wait.Until(() => !Scene.IsLoading());
        yield return Wait.Seconds(0.5f);
        // A new friend comes before all deeds.
        if (Levels.m_ObtainAinmId == -1) tellDeeds();
        yield return Wait.Seconds(showGetStarAnim());
        if (Levels.m_ObtainAinmId != -1) yield return showObtained();
        tellDeeds();
        if (OpensLevel) yield return showLevelTipAnim(Reached, _levelBtnCtrl);
        if (Levels.isOpenNextMap) yield return showOpenNewMapAnim();
        if (Levels.isOpenNextLevel)
        {
            Levels.isOpenNextLevel = false;
            TutorialMain.TutorialBigMapCheck();
        }
        else if (Levels.isRoadDone)
        {
            Levels.isRoadDone = false;
            yield return showArrival();
            // No notice covers it.
            IsShowHintBoard = false;
        }
        // A lesson would point at what the window of that level, or of the race, covers: it comes with the next visit.
        if (!_isOnHisWay && !WeekMatch.IsBack) TutorialMain.TutorialBigMap();
        SDK.Singleton.getIssueOrder();
        GiftManager.Singleton.OfferToAll();
        yield return null;
        // One at most, and none beside what was paid for and arrives only now: with a new friend, a visit opens two windows by
        // itself and never more.
        if (IsShowHintBoard && !UIManager.Singleton.GetWindowActive(UIWindowType.UI_GET_AWARD) && VisitNotices.ShowOne())
            IsShowHintBoard = false;
        PAchievementPop.ShowWaiting();
    }

    /// <summary>A new friend, or what a chest held.</summary>
    private IEnumerator showObtained()
    {
        bool done = false;
        int obtained = Levels.m_ObtainAinmId;
        // The window gives what belongs to it as it opens: both are saved in one step.
        Levels.m_ObtainAinmId = -1;
        ObtainAnim? window = ObtainAnim.Open(null, obtained, () => done = true);
        Pointer.Unlock(_visit);
        yield return Wait.Until(() => done || !window.Exists());
        Pointer.Lock(_visit);
    }

    /// <summary>
    /// Shows the new stars on the button that was played and sends its stamina to the top bar; gives the seconds to wait.
    /// </summary>
    private float showGetStarAnim()
    {
        float delay = 0;
        if (_starAnimBtn != null)
        {
            delay = _starAnimBtn.WinStars(Levels.m_CurLevelStar, GameRecord.Levels.getStar(_starLevel));
            Levels.m_CurLevelStar = 3;
        }
        if (Levels.m_AwardStamina >= 1)
        {
            UIManager.Singleton.OnDateChange(UIWindowType.UI_MAIN_TOP, true,
                [MAIN_UI_UPDATE_TYPE.STAMINA, -1, -1, getLevelBtn(_starLevel)?.Node!]);
            // Else the way to a new level or land takes longer.
            if (IsMarkerThere || Levels.m_ObtainAinmId != -1) delay = 2;
        }
        _starAnimBtn = null;
        return delay;
    }

    /// <summary>A level opens: its button takes colour, the marker walks to it, and the glow comes up round it.</summary>
    public IEnumerator showLevelTipAnim(int level, LevelBtnEffectCtrl? button)
    {
        LevelBtnEffectCtrl? old = getLevelBtn(Levels.m_CurTipLevel);
        Levels.m_CurTipLevel = level;
        if (button == null)
        {
            m_LevelTip.LocalPosition = getLevelTipPos(level);
            yield break;
        }
        yield return button.Open(typeOf(level), old, m_LevelTip, getLevelTipPos(level));
    }

    /// <summary>A new land opens: the map travels to the animal that waits there, and back.</summary>
    private IEnumerator showOpenNewMapAnim()
    {
        Levels.isOpenNextMap = false;
        TableEasyLevel area = TableDB.Singleton.EasyLevelTable[Levels.m_CurMapID];
        if (!HasButton(area.m_BossShowLevel)) yield break;
        float way = getLevelDeltaPos(area.m_BossShowLevel) - Scrolled;
        yield return travel(way, 1);
        if (guestOf(area) is { } guest)
        {
            guest.Node.Active = true;
            guest.showOpenNewMap();
            yield return Wait.Seconds(3);
        }
        yield return travel(-way, 1);
    }

    /// <summary>The map travels to the animal of the first land, which appears there.</summary>
    public IEnumerator meetFirstGuest()
    {
        TableEasyLevel area = TableDB.Singleton.EasyLevelTable[1];
        if (guestOf(area) is not { } guest) yield break;
        Pointer.Lock(guest.Node.Parent!, MeetingTime);
        guest.Node.Active = false;
        yield return Wait.Seconds(MeetingTime - 1);
        yield return travel(getLevelDeltaPos(area.m_BossShowLevel) - Scrolled, 1);
        guest.Node.Active = true;
        guest.showOpenNewMap();
    }

    // The animal that waits in a land.
    private BigmapRoleItem? guestOf(TableEasyLevel area)
    {
        int pet = Levels.GetLevel(area.m_BossLevel).getBoss(),
            land = LandOf(TableDB.Singleton.LevelBtnTable[area.m_BossShowLevel]);
        return TableDB.Singleton.PetTable.Find(pet) is { } row
            && GetAnim(land)!.GetValueOrDefault(row.m_PrefabName) is { Alive: true } guest
                ? guest.Get<BigmapRoleItem>() : null;
    }

    internal static Node? Attach(MAP_PREFAB_POOL_TYPE type, Node parent)
    {
        Node? node = MapPrefabPoolManager.Singleton.Spawn(type);
        node?.SetParent(parent, keepWorld: false);
        return node;
    }

    private static int typeOf(int level) => TableDB.Singleton.LevelBtnTable[level].m_Type;
}

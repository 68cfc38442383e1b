namespace ClientCore;

/// <summary>One land: its name, its stars, and a chest for whoever has them all.</summary>
public sealed class MapOverviewItem : Component
{
    private const float FullLength = 300;

    private static readonly Vector2 Chest = new(118);
    private static readonly Color Ink = Color.Parse("552100"), Faded = new(0, 0, 0, 100 / 255f);

    [Layout] public Picture m_ItemBg = null!;

    /// <summary>The view of the land; the other one is seen until the player gets there.</summary>
    [Layout] public Picture m_UnlockAnim = null!, m_LockedAnim = null!;
    [Layout] public Picture m_ProcessBg = null!, m_LevelStar = null!, m_AwardBox = null!;
    [Layout] public Rect m_StarProcess = null!;
    [Layout] public Label m_EasyLevelName = null!, m_LevelRange = null!, m_StarNum = null!;
    [Layout] public Button m_BoxBtnComp = null!;
    [Layout] public PressScale m_BoxBtnScaleComp = null!;

    private GameEasyLevelPanel _panel = null!;
    private TableEasyLevel _land = null!;

    private static LevelManager Levels => LevelManager.Singleton;

    /// <summary>Whether the map shows this land.</summary>
    public static bool IsCurrent(TableEasyLevel land) =>
        Levels.m_CurLevel >= land.m_InitLevel && Levels.m_CurLevel <= land.LastLevel;

    public bool checkIsLock() => GameRecord.User.level < _land.m_InitLevel;

    public int getStarNum() =>
        checkIsLock() ? 0 : Enumerable.Range(_land.m_InitLevel, _land.m_LevelCount).Sum(GameRecord.Levels.getStar);

    public void Show(GameEasyLevelPanel panel, TableEasyLevel land)
    {
        (_panel, _land) = (panel, land);
        bool isLocked = checkIsLock();
        int stars = getStarNum(), most = 3 * land.m_LevelCount;
        m_ItemBg.Frame =
            RTexture.LoadSprite(isLocked ? "easylevel_aniboard_01" : IsCurrent(land) ? "illus_aniboard_02" : "task_aniboard_01");
        m_LockedAnim.Node.Active = isLocked;
        m_LockedAnim.Frame = RTexture.LoadSprite(land.m_LockedImage);
        m_UnlockAnim.Node.Parent!.Active = !isLocked;
        m_UnlockAnim.Frame = RTexture.LoadSprite(land.m_UnLockImage);

        m_EasyLevelName.Text = land.m_Desc;
        m_EasyLevelName.Color = isLocked ? Faded : Ink;
        m_LevelRange.Text = $"{TDictionary.SGetString(TEXTINFO_TYPE.LEVEL_COUNT)} {land.m_InitLevel} - {land.LastLevel}";

        m_ProcessBg.Frame = RTexture.LoadSprite(isLocked ? "eastline_line_0" : "eastline_line_bg");
        m_LevelStar.Frame = RTexture.LoadSprite(isLocked ? "eastline_star_02_0" : "eastline_star_02");
        m_StarProcess.Size = m_StarProcess.Size with { X = FullLength * stars / most };
        m_StarNum.Node.Active = !isLocked;
        m_StarNum.Text = $"{stars}/{most}";
        // Once it has been opened it stays so, also when the land gets another level.
        showChest(stars == most || GameRecord.User.mapFullStarAward.Contains(land.m_ID));
    }

    /// <summary>Leads to the land on the map.</summary>
    public void onItemClick()
    {
        // Whoever has just opened the chest taps on for what was in it.
        if (Hurry.StillTaps) return;
        UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP, true)
            ?.locateLevel(IsCurrent(_land) ? Levels.m_CurLevel : _land.m_InitLevel);
        UIManager.Singleton.GetWindow<GameReward>(UIWindowType.UI_GAME_REWARD, true)?.ToBack();
    }

    public void onAwardBoxClick()
    {
        if (!GameReward.IsChestReady(_land)) return;
        if (!Claim.Take(GIVE_AWARD_ORIGIN_TYPE.FULL_STAR, _land.m_AwardID, () => GameRecord.User.mapFullStarAward.Add(_land.m_ID),
            _panel, m_AwardBox.Node, () => PMessagePop.ShowWith($"LAND_{_land.m_ID}_DONE"))) return;
        GameStats.buttonClick(GameStatsButton.StarCollect_Preview_Receive, "");
        showChest(true);
        _panel.showRule();
    }

    private void showChest(bool isFull)
    {
        bool isReady = GameReward.IsChestReady(_land);
        // A tap on a chest that has nothing to give means its land.
        m_BoxBtnComp.Enabled = m_BoxBtnScaleComp.Enabled = m_AwardBox.Touch = isReady;
        m_AwardBox.Frame = isFull && !isReady
            ? RTexture.LoadSprite("7task_tip_get")
            : ChestPicture.Of(ChestPicture.Golden, isReady, isEmpty: false);
        if (isFull && !isReady) m_AwardBox.SetNativeSize();
        else m_AwardBox.Rect.Size = Chest;
        RTexture.SetSpriteGray(m_AwardBox, checkIsLock());
    }
}

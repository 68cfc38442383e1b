using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>What playing has earned: the chests of lands full of stars, and the deeds.</summary>
public sealed class GameReward : WWindow
{
    public const string RewardPath = "Prefabs/UI/Reward";

    private const string LandsDot = "lands", DeedsDot = "deeds";

    private enum REWARD_UI_SELECT { MAP, ACHIEVEMENT }

    [Layout] public Node m_childParent = null!;

    /// <summary>For each tab its caption and its switch.</summary>
    [Layout] public Label[] m_text = [];
    [Layout] public Toggle[] m_toggle = [];

    private Pages _pages = null!;
    private bool _isOpening;

    [ModuleInitializer]
    internal static void Add()
    {
        RedDots.Add(LandsDot, () => TableDB.Singleton.EasyLevelTable.Rows.Count(IsChestReady));
        RedDots.Add(DeedsDot, () => GameRecord.User.canShowAchieveNum);
        RedDots.Add("rewards", () => RedDots.Count(LandsDot) + RedDots.Count(DeedsDot));
    }

    public static void Open(WPanelInterface? from)
    {
        UIManager.Singleton.Open<GameReward>(UIWindowType.UI_GAME_REWARD, from, window => window._isOpening = true,
            hideFrom: false);
        TutorialMain.EndStep(LessonSteps.OpenRewards);
    }

    /// <summary>The first land is full of stars.</summary>
    public static void Sample()
    {
        foreach (int level in Enumerable.Range(1, 15)) GameRecord.Levels.updateLevelData(level, 3, 9000, 1, 0);
        Open(null);
    }

    /// <summary>Whether the player has three stars in every level of a land.</summary>
    public static bool hasFullStar(TableEasyLevel land) =>
        GameRecord.User.level >= land.m_InitLevel &&
        Enumerable.Range(land.m_InitLevel, land.m_LevelCount).All(level => GameRecord.Levels.getStar(level) > 2);

    /// <summary>A land may do without a chest.</summary>
    public static bool IsChestClosed(TableEasyLevel land) =>
        TableDB.Singleton.AwardTable.ContainsRow(land.m_AwardID) && !GameRecord.User.mapFullStarAward.Contains(land.m_ID);

    public static bool IsChestReady(TableEasyLevel land) => IsChestClosed(land) && hasFullStar(land);

    public void selectShowMapReward() => select(REWARD_UI_SELECT.MAP);
    public void selectShowAchieveReward() => select(REWARD_UI_SELECT.ACHIEVEMENT);

    protected override void Init()
    {
        _pages = new(this, m_childParent, RewardPath);
        m_text[(int)REWARD_UI_SELECT.MAP].Text = TDictionary.SGetString(TEXTINFO_TYPE.REWARD_TOGGLE_MAP);
        m_text[(int)REWARD_UI_SELECT.ACHIEVEMENT].Text = TDictionary.SGetString(TEXTINFO_TYPE.REWARD_TOGGLE_ACHIEVE);
        base.Init();
    }

    protected override void Fill()
    {
        if (!_isOpening) return;
        _isOpening = false;
        // It always opens with the lands; the cup of the deeds calls when they have news.
        if (m_toggle[(int)REWARD_UI_SELECT.MAP].On) select(REWARD_UI_SELECT.MAP);
        m_toggle[(int)REWARD_UI_SELECT.MAP].On = true;
    }

    private void select(REWARD_UI_SELECT tab)
    {
        // The tab that is left tells so as well.
        if (!m_toggle[(int)tab].On) return;
        GameGetAward.Finish();
        TabCaptions.Choose(m_text, (int)tab);
        if (tab == REWARD_UI_SELECT.MAP) _pages.Show<GameEasyLevelPanel>(UIWindowType.UI_GAME_REWARD_MAP);
        else
        {
            _pages.Show<GameAchievementPanel>(UIWindowType.UI_GAME_REWARD_ACHIEVE);
            TutorialMain.EndStep(LessonSteps.ShowAchievements);
        }
    }
}

namespace ClientCore;

// What was won, and the ways on.
public sealed partial class GameOverWin
{
    private const string Chest = "game_tasktip_03";
    private const float WithoutExtras = -44;

    [Layout] public Label gold = null!;
    [Layout] public Label m_StaminaAward = null!;
    [Layout] public Picture m_StaminaImage = null!;
    [Layout] public Node[] m_AwardObj = [];

    /// <summary>Silver, and hearts or tickets.</summary>
    [Layout] public Node m_Coins = null!;

    /// <summary>Holds the extra awards; the first child of their parent is copied for each.</summary>
    [Layout] public Node m_FoodAwardSmallPanel = null!;
    [Layout] public Node m_FoodAwardSmallItem = null!;

    /// <summary>Tells others; the sign on it says that this earns something today.</summary>
    [Layout] public Node m_ShareBtnObj = null!;
    [Layout] public Node m_ShareAwardObject = null!;

    private readonly List<Node> _foods = [];

    /// <summary>Behind it the road ends.</summary>
    private static int LastLevel =>
        GamePrepare.IsBattle(Level) ? LevelManager.Singleton.getMaxBattleLevel() : LevelManager.Singleton.getMaxLevel();

    /// <summary>To the next level on the map.</summary>
    public void onNextClick()
    {
        LevelManager.Singleton.isOpenNextLevel |= Level.getIntLevelName() != LastLevel;
        onCloseClick();
    }

    /// <summary>To the map. Where a lesson there leads to a level, that is the next one, too.</summary>
    public void onCloseClick()
    {
        // What is seen last is what was reached, not how far the counting had come.
        showAll();
        var levels = LevelManager.Singleton;
        int level = Level.getIntLevelName(), next = Math.Min(LastLevel, level + 1);
        if (!GamePrepare.IsBattle(Level)) levels.m_CurLevel = next;
        else levels.m_CurBattleLevel = level == LevelStart.BattleTutorial ? GameRecord.User.battleLevel : next;
        Scene.Singleton.EnterMapOf(Level);
    }

    public void onRetryClick() => GamePrepare.Open(this, Level.getIntLevelName());

    /// <summary>Others hear that the level is won.</summary>
    public void onShardClick()
    {
        if (!SDK.IsOnline()) return;
        m_ShareBtnObj.Active = false;
        SDK.Singleton.shareCallback = () => ShareAwardUtils.GiveShareAward((int)DAY_SHARE_TYPE.LEVEL, this);
        SDK.Singleton.getShareLevel($"{GameRecord.User.userID}", Level.levelname, LevelCaption.Of(Level));
    }

    private void initShare()
    {
        m_ShareBtnObj.Active = SDK.Singleton.canShare;
        m_ShareAwardObject.Active = ShareAwardUtils.CanShare((int)DAY_SHARE_TYPE.LEVEL);
    }

    private void initAward(WinAward award)
    {
        gold.Text = "+" + award.Silver;
        bool isDuel = Level.m_TargetType == TARGET_TYPE.BATTLE;
        if (isDuel)
            ItemManager.Singleton.getItemSprite(m_StaminaImage, (int)Item_Type.TICKETS, AVATAR_IMAGE_TYPE.SMALL);
        m_StaminaAward.Text = "+" + (isDuel ? award.Tickets : award.Stamina);
        if (!isDuel && GameRecord.User.isStaminaUnlimited)
        {
            // Alone it stands in the middle.
            (m_StaminaImage.Frame, m_StaminaAward.Text) = (RTexture.LoadSprite("result_hesrt_1"), "");
            m_StaminaImage.Node.LocalPosition = m_StaminaImage.Node.LocalPosition with { X = 0 };
        }
        foreach (int item in award.Food) addExtra(TableDB.Singleton.ItemTable[item].m_ItemImage);
        if (award.HasChest) addExtra(Chest);
        m_FoodAwardSmallPanel.Active = _foods.Count > 0;
        if (_foods.Count == 0) m_Coins.LocalPosition += new Vector3(0, WithoutExtras, 0);
        foreach (var row in m_AwardObj) row.Active = false;
        // The duel that is a lesson gives nothing.
        m_Coins.Active = award.Silver > 0;
    }

    private void addExtra(string picture)
    {
        if (RPrefab.Instantiate(m_FoodAwardSmallItem, m_FoodAwardSmallItem.Parent) is not { } extra) return;
        if (extra.GetBelow<Picture>() is { } image) image.Frame = RTexture.LoadSprite(picture);
        _foods.Add(extra);
    }
}

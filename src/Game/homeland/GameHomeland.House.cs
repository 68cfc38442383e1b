namespace ClientCore;

// The house, and what its size allows: so many pets in the garden, so many presents a day.
public sealed partial class GameHomeland
{
    private const int FirstOldFruit = 51, LastOldFruit = 56, Basket = 59, BasketsForFruit = 10;
    private const int GrowSound = 201;
    private const float DustTime = 0.5f;

    private static readonly Vector3 Low = new(0.94f, 0.6f, 1);

    [Layout] public Picture m_HouseImage = null!;
    [Layout] public Label t_HomeLevel = null!;
    [Layout] public Label t_PlayAnimCount = null!;
    [Layout] public Label t_LeftCollectTime = null!;
    [Layout] public Button btnUpGrade = null!;
    [Layout] public Node m_BtnUpgrade = null!;

    /// <summary>Dust, and behind it the new house; at its end that is shown large.</summary>
    [Layout] public Node m_UpdateEffect = null!;
    [Layout] public GameHomelandUpgrade m_HomelandUpgrade = null!;

    private int _shownDay;

    private static Table<TableHomeland> Houses => TableDB.Singleton.HomelandTable;

    private static TableHomeland House => Houses[Math.Clamp(User.homelandLevel, 1, Houses.RowCount())];

    /// <summary>How many presents the player may still get from the pets today.</summary>
    public static int PresentsToday =>
        House.m_CollectTime - (User.lastCollectTime >= SystemTime.Singleton.CurrentDataInt ? User.collectTimes : 0);

    public int LeftCollectTime => PresentsToday;

    /// <summary>There is a larger house.</summary>
    public static bool CanGrow => User.homelandLevel < Houses.RowCount();

    public bool IsFull => m_AnimDict.Count >= House.m_MaxAnimCount;

    public void onUpdateClick()
    {
        resetInfoPanel();
        m_HomelandUpgrade.onShowUpdate();
        TutorialMain.EndStep(LessonSteps.EnlargeGarden);
    }

    /// <summary>The next size has been paid for.</summary>
    public void onUpdateCallback()
    {
        User.homelandLevel++;
        showCounts();
        Tween.Delay(Node, DustTime, () =>
        {
            if (!isInSelfHome) return;
            showHouse();
            // It rises as the dust thins.
            m_HouseImage.Node.Scale = Low;
            Tween.Scale(m_HouseImage.Node, Vector3.One, 0.45f, Ease.OutBack, 0.35f);
        });
        m_UpdateEffect.Active = false;
        m_UpdateEffect.Active = true;
        AudioMain.Singleton.eventInit(GrowSound);
        if (m_UpdateTalkTime >= 0) updateAnimTalk();
    }

    public void showCounts()
    {
        t_HomeLevel.Text = $"{User.homelandLevel}";
        t_PlayAnimCount.Text = $"{m_AnimDict.Count}/{House.m_MaxAnimCount}";
        t_LeftCollectTime.Text = $"{Math.Max(0, LeftCollectTime)}";
        t_TopFeedPetCount.Text = $"{FeedsLeft}";
        m_BtnUpgrade.Active = CanGrow;
    }

    private void showHouse() => showHouse(User.homelandLevel);

    private void showHouse(int level)
    {
        m_HouseImage.Frame = RTexture.LoadSprite(Houses[Math.Clamp(level, 1, Houses.RowCount())].m_HouseImage);
        m_HouseImage.SetNativeSize();
    }

    private void rollDay()
    {
        int today = SystemTime.Singleton.CurrentDataInt;
        if (_shownDay != today) newLikes();
        _shownDay = today;
        if (User.lastCollectTime >= today) return;
        (User.collectTimes, User.lastCollectTime) = (0, today);
        showCounts();
    }

    // Fruit from the first versions becomes baskets, which every pet understands.
    private static void transFruitToBasket()
    {
        bool hadFruit = false;
        for (int fruit = FirstOldFruit; fruit <= LastOldFruit; fruit++)
            if (GameRecord.Items.getItemCount(fruit) is > 0 and var count)
                hadFruit |= ItemManager.Singleton.useItem(fruit, count);
        if (hadFruit) ItemManager.Singleton.addItem(ITEM_ADD_ORIGIN_TYPE.PET_FOOD_TRANS, Basket, BasketsForFruit);
    }
}

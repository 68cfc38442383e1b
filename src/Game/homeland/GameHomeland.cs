namespace ClientCore;

/// <summary>
/// The garden round the player's house, or a neighbour's. Pets live in it; the drawer below holds those that are inside,
/// and their food.
/// </summary>
public sealed partial class GameHomeland : WWindow, IUpdate, DateDirtyInterface
{
    private const int OpenSound = 91;

    [Layout] public Button btnReturn = null!;
    [Layout] public Button btnShop = null!;
    [Layout] public Button btnManual = null!;
    [Layout] public Node m_ManualRedDot = null!;

    /// <summary>What is only there at home, and only at a neighbour's.</summary>
    [Layout] public Node m_SelfHomeShowObj = null!;
    [Layout] public Node m_OtherHomeShowObj = null!;

    /// <summary>What lessons point at, in their order.</summary>
    [Layout]
    public Node Tutorial0 = null!, Tutorial1 = null!, Tutorial2 = null!, Tutorial3 = null!, Tutorial4 = null!,
        Tutorial5 = null!;
    [Layout]
    public Node Tutorial6 = null!, Tutorial7 = null!, Tutorial8 = null!, Tutorial9 = null!, Tutorial10 = null!,
        Tutorial11 = null!;

    private static UserSetting User => GameRecord.User;

    /// <summary>Opens the garden; the map below it rests as soon as it is covered.</summary>
    public static void Open(WPanelInterface? from)
    {
        TutorialMain.EndStep(LessonSteps.OpenGarden);
        AskRanking();
        UIManager.Singleton.Open<GameHomeland>(UIWindowType.UI_HOMELAND, from);
    }

    public static void Sample()
    {
        User.homelandLevel = Math.Max(User.homelandLevel, 3);
        foreach (int pet in GameRecord.Pets.petDict.Keys.Take(House.m_MaxAnimCount)) GameRecord.Pets.setPetOn(pet);
        foreach (int food in (int[])[59, 61, 62, 65]) ItemManager.Singleton.addItem(ITEM_ADD_ORIGIN_TYPE.ITEM_MANAGER, food, 3);
        Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP));
    }

    public void Update()
    {
        rollDay();
        liveOn();
        talkOn();
        sortPets();
        placeInfoPanel();
        waitForNeighbour();
    }

    public void OnDateChange(object[] os)
    {
        switch (os)
        {
            case [HOMELAND_UPDATE_TYPE.OBTAIN_ANIM, ..]: fillPets(); break;
            case [HOMELAND_UPDATE_TYPE.TOTAL_PET_RANK, vorlat.messages.SCPetLikeRankData ranking, ..]: onRanking(ranking); break;
            case [HOMELAND_UPDATE_TYPE.FRIEND_PET_RANK, ..]: m_FriendHomePanel.updateFriendRankList(); break;
            case [HOMELAND_UPDATE_TYPE.GOTO_OTHER_HOME, vorlat.messages.SCOtherPlayerPetData home, ..]: onNeighbour(home); break;
            default: Faults.Unheard(this, os); break;
        }
    }

    public void onManualClick() => leaveFor(() =>
    {
        GameManual.Open(this);
        TutorialMain.EndStep(LessonSteps.OpenAlbum);
    });

    public void onShopClick() => leaveFor(() => Shop.Open(this, SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_ITEM));

    /// <summary>From a neighbour's garden the way leads home first, and a double click no further.</summary>
    public void onCloseClick()
    {
        if (!Pointer.TakeTap()) return;
        if (isInSelfHome) leaveFor(ToBack);
        else backToSelfHome();
    }

    public override void ToBack()
    {
        base.ToBack();
        BigMap.Return();
    }

    /// <summary>Whoever comes back from the shop with food finds the food, unless a lesson needs the pets.</summary>
    public override void ToFore()
    {
        bool hadFood = m_FoodToggle.On;
        base.ToFore();
        if (hadFood && isInSelfHome && TutorialMain.Shown is null && Lessons.DueAtHome is null) showDrawer(pets: false);
    }

    protected override void Init()
    {
        transFruitToBasket();
        RedDot.Put(m_ManualRedDot, "album");
        RedDot.Put(m_FriendRedDot, "visit");
        base.Init();
    }

    protected override void Fill()
    {
        (m_SelfHomeShowObj.Active, m_OtherHomeShowObj.Active) = (isInSelfHome, !isInSelfHome);
        if (isInSelfHome)
        {
            rollDay();
            showHouse();
            letOutPets();
            fillPets();
        }
        showDrawer(isInSelfHome);
        m_FoodWrapContent.SetCurPositionByIndex(0);
        updateLikeCount();
        resetInfoPanel();
        resetAnim();
    }

    protected override void OnShow()
    {
        base.OnShow();
        AudioMain.Singleton.eventInit(OpenSound);
        GameStats.pageShow(GameStatsPage.Homeland_Homeland);
        if (isInSelfHome) TutorialMain.TutorialHomeland();
    }

    // Nobody is left hanging in the air or with a full mouth, and the dust of a new house does not rise again.
    protected override void OnDisable()
    {
        if (Node.Alive)
        {
            m_UpdateEffect.Active = false;
            foreach (HomelandAnimCtrl pet in m_AnimDict.Values) pet.rest();
        }
        base.OnDisable();
    }

    private void leaveFor(Action next)
    {
        slideNeighbours(open: false);
        m_LastPickAnim?.putDownAnim();
        // Whoever still eats hands over its present now: nobody would see it later.
        foreach (HomelandAnimCtrl pet in m_AnimDict.Values)
            if (pet.m_IsEating) pet.rest();
        next();
    }
}

namespace ClientCore;

// Food that is held out, and the present that follows a meal.
public sealed partial class HomelandAnimCtrl
{
    private const int BiteSound = 215;
    private const float HeartsTime = 1.5f;

    private List<AwardData> _present = [];

    /// <summary>Where it holds what it eats.</summary>
    public Vector3 Paws => m_role.Node.ToWorld(new(m_role.Where(DecorUtil.Bite), 0));

    /// <summary>Food is held out. The pet opens its mouth, or says why not.</summary>
    public void offer(int food)
    {
        if (m_IsEating) return;
        if (wants(food))
        {
            beg();
            return;
        }
        if (!m_Homeland.isInSelfHome) PMessagePop.ShowWith(TEXTINFO_TYPE.TODAY_HAVE_FEED_ENOUGH_PET);
        else m_Homeland.updateAnimTalk(this, HOME_ANIM_TALK_TYPE.HINT,
            User.lastLikeFoodPet == m_PetID ? HOME_TALK_HINT_TYPE.NOT_LIKE_FOOD : HOME_TALK_HINT_TYPE.ALREADY_FULL);
    }

    /// <summary>Waits with an open mouth for what comes.</summary>
    public void beg()
    {
        begin(Deed.Beg);
        m_Homeland.m_CurAnimCtrl = this;
        play("boss_zhengchang_weidongxi_1");
        m_role.Queue("boss_zhengchang_weidongxi_2", true);
    }

    /// <summary>At home a pet wants what it dreams of; neighbours' pets eat everything, three times a day.</summary>
    public bool wants(int food) => m_Homeland.isInSelfHome
        ? User.lastLikeFoodPet == m_PetID && User.lastLikeFoodItem == food
        : GameHomeland.FeedsLeft > 0 && !m_IsEating;

    /// <summary>
    /// Eats what was taken from the player's bag, and gives its present at the end. The player owns it from now on.
    /// </summary>
    public void eatFood(TableItem food)
    {
        TutorialMain.EndStep(LessonSteps.FeedPet);
        m_Homeland.resetInfoPanel();
        begin(Deed.Eat);
        _present = m_Homeland.isInSelfHome ? eatAtHome(food) : eatAway();
        m_Homeland.updateAnimTalk(this, HOME_ANIM_TALK_TYPE.NONE);
        AudioMain.Singleton.eventInit(BiteSound);
        DecorUtil.Serve(m_role, RTexture.LoadSprite(food.m_ItemImage));
        play("boss_zhengchang_weidongxi_3", done: () =>
        {
            begin(Deed.Play);
            play(Joy, done: rest);
        });
    }

    private List<AwardData> eatAtHome(TableItem food)
    {
        (User.lastLikeFoodItem, User.lastLikeFoodPet) = (0, 0);
        GameStats.useAnimFood(m_PetID, food.m_ID);
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.USE_PET_FOOD, 0, 1, true);
        if (m_Homeland.LeftCollectTime < 1) return [];
        bool isLucky = ToolsFunctions.GetRandom(0, 100) < m_Table.m_CriticalChance * 100;
        List<AwardData> given = ItemManager.Singleton.GiveAward(
            GIVE_AWARD_ORIGIN_TYPE.HOMELAND_ANIM_CTRL, isLucky ? m_Table.m_CriticalID : m_Table.m_AwardID);
        User.collectTimes++;
        User.lastCollectTime = Math.Max(User.lastCollectTime, SystemTime.Singleton.CurrentDataInt);
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.GET_PET_AWARD, 0, 1, true);
        return given;
    }

    private List<AwardData> eatAway()
    {
        User.havaFeedOtherPetCount = GameHomeland.FeedsPerDay - GameHomeland.FeedsLeft + 1;
        if (SystemTime.Singleton.IsDayOver(User.lastfeedOtherPetTime))
            User.lastfeedOtherPetTime = SystemTime.Singleton.ServerTime;
        m_Homeland.showCounts();
        return ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.FEED_OTHER_PET, GameConfig.Singleton.HomeLandLikeAwardID);
    }

    // Also when the meal is cut short. Once the garden is closed there is nobody to show it to.
    private void endMeal()
    {
        m_role.Puppet.TakeOff(DecorUtil.Bite);
        if (!m_Homeland.activeInHierarchy) return;
        if (RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_pet_fed", Node) is { } hearts)
            Tween.Delay(hearts, HeartsTime, hearts.Destroy);
        if (_present.Count > 0) GetAwardUtil.showGiven(GIVE_AWARD_ORIGIN_TYPE.HOMELAND_ANIM_CTRL, _present, m_Homeland, Node);
        else PMessagePop.ShowWith(TEXTINFO_TYPE.NOT_ENOUGH_COLLECT_TIME);
        m_Homeland.showCounts();
        say(Line.Fed);
        TutorialMain.EndStep(LessonSteps.WatchMeal);
    }
}

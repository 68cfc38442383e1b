using System.Numerics;

namespace GameTests.homeland;

/// <summary>The garden, touched as a player touches it.</summary>
public class GardenTests : WindowStage
{
    private const int Bao = 9, Digby = 10, Clover = 11, Soup = 62, Cake = 61;

    private readonly GameHomeland _garden;

    public GardenTests()
    {
        foreach (int pet in (int[])[Bao, Digby, Clover]) GameRecord.Pets.obtainPet(pet);
        GameRecord.Pets.setPetOn(Bao);
        GameRecord.Pets.setPetOn(Digby);
        foreach (int food in (int[])[59, 61, 62, 63, 64, 65]) GameRecord.Items.addItem(food, 5);
        User.homelandLevel = 2;
        (User.silver, User.diamond) = (50000, 1000);
        TutorialMain.TutorialFlag = false;
        _garden = Open();
        Pet(Bao).Node.LocalPosition = new Vector3(-150, -150, 0);
        Pet(Digby).Node.LocalPosition = new Vector3(0, -150, 0);
    }

    private static UserSetting User => GameRecord.User;

    private HomelandAnimCtrl Pet(int id) => _garden.m_AnimDict[id];

    private static GameHomeland Open()
    {
        GameHomeland.Open(null);
        Steps(60);
        return Windows.GetWindow<GameHomeland>("UIHomeland")!;
    }

    private static Vector2 On(Node node, float x = 0, float y = 0) => Camera.Active[^1].ToScreen(node.ToWorld(new(x, y, 0)));

    private static void Press(Vector2 place, int steps = 1)
    {
        Pointer.Down(place);
        Steps(steps);
        Pointer.Up(place);
        Steps(1);
    }

    private static void Drag(Vector2 from, Vector2 to)
    {
        Pointer.Down(from);
        Steps(1);
        for (int i = 1; i <= 5; i++)
        {
            Pointer.Move(Vector2.Lerp(from, to, i / 5f));
            Steps(1);
        }
        Pointer.Up(to);
        Steps(1);
    }

    private void TapPet(int id) => Press(On(Pet(id).Node, 0, 60));

    private Node Card(UIWarpContent list, int place) => list.GetItemList().Find(item => item.Name == $"{place}")!;

    private static void Wish(int pet, int food) => (User.lastLikeFoodPet, User.lastLikeFoodItem) = (pet, food);

    private void DragFood(int place, int pet)
    {
        _garden.onFoodToogleClick();
        _garden.m_FoodToggle.On = true;
        Steps(1);
        Drag(On(Card(_garden.m_FoodWrapContent, place), 63, -90), On(Pet(pet).Node, 0, 60));
    }

    [Fact]
    public void A_pet_gets_what_it_dreams_of_and_gives_a_present_once()
    {
        Wish(Bao, Soup);
        int silver = User.silver;
        DragFood(1, Bao);
        Assert.Equal((5, 0, silver), (GameRecord.Items.getItemCount(Cake), User.collectTimes, User.silver));
        DragFood(2, Digby);
        Assert.Equal(5, GameRecord.Items.getItemCount(Soup));
        DragFood(2, Bao);
        Assert.Equal((4, 1), (GameRecord.Items.getItemCount(Soup), User.collectTimes));
        Assert.True(Pet(Bao).m_IsEating);
        Steps(300);
        Assert.False(Pet(Bao).m_IsEating);
        Assert.Equal(1, User.collectTimes);
        Assert.Equal(1, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.GET_PET_AWARD, 0));
    }

    [Fact]
    public void Food_finds_the_hungry_one_behind_somebody_else()
    {
        Wish(Digby, Soup);
        Pet(Bao).Node.LocalPosition = new Vector3(0, -170, 0);
        DragFood(2, Digby);
        Assert.Equal((4, true), (GameRecord.Items.getItemCount(Soup), Pet(Digby).m_IsEating));
    }

    [Theory]
    [InlineData(90, true)]
    [InlineData(-90, false)]
    public void Nobody_speaks_over_the_face_of_a_neighbour(float x, bool isLeft)
    {
        Pet(Bao).Node.LocalPosition = new Vector3(0, -100, 0);
        Pet(Digby).Node.LocalPosition = new Vector3(x, -60, 0);
        _garden.updateAnimTalk(Pet(Bao), HOME_ANIM_TALK_TYPE.NORMAL);
        Assert.Equal((!isLeft, isLeft), (Pet(Bao).m_TalkInfo.Node.Parent!.Active, Pet(Bao).m_TalkInfoLeft.Node.Parent!.Active));
    }

    [Fact]
    public void The_panda_rolls_over_nobody()
    {
        Pet(Bao).rest();
        Pet(Digby).rest();
        Pet(Bao).Node.LocalPosition = new Vector3(180, -150, 0);
        Pet(Digby).Node.LocalPosition = new Vector3(-10, -150, 0);
        for (int i = 0; i < 5; i++)
        {
            Pet(Bao).wander();
            Steps(300);
            Assert.Equal(180, Pet(Bao).Node.LocalPosition.X);
        }
    }

    [Theory]
    [InlineData("lifted")]
    [InlineData("taken inside")]
    [InlineData("garden closed")]
    public void A_meal_that_is_cut_short_was_eaten(string how)
    {
        Wish(Bao, Soup);
        DragFood(2, Bao);
        Steps(20);
        switch (how)
        {
            case "lifted": Pet(Bao).pickUpAnim(); break;
            case "taken inside": (_garden.m_CurIndex, _) = (Bao, 0); _garden.onAnimDeleteClick(); break;
            default: _garden.onCloseClick(); break;
        }
        Steps(60);
        Assert.Equal((4, 1, 0), (GameRecord.Items.getItemCount(Soup), User.collectTimes, User.lastLikeFoodItem));
        if (how == "garden closed") Open();
        Assert.Equal(how != "taken inside", _garden.m_AnimDict.ContainsKey(Bao));
        if (how == "lifted") Pet(Bao).putDownAnim();
        Steps(200);
        Assert.All(_garden.m_AnimDict.Values, pet => Assert.False(pet.m_IsEating));
    }

    [Fact]
    public void A_pet_that_is_pulled_comes_along_at_once()
    {
        Vector2 bao = On(Pet(Bao).Node, 0, 60);
        Pointer.Down(bao);
        Steps(2);
        Pointer.Move(bao + new Vector2(40, 20));
        Steps(2);
        Pointer.Move(bao + new Vector2(160, 60));
        Steps(2);
        Assert.True(Vector2.Distance(On(Pet(Bao).Node, 0, 60), bao) > 150);
        Pointer.Up(bao + new Vector2(160, 60));
        Steps(60);
        Assert.True(Vector2.Distance(On(Pet(Bao).Node, 0, 60), bao) > 100);
    }

    [Fact]
    public void A_pet_comes_out_of_the_drawer_is_carried_about_and_goes_inside_again()
    {
        Drag(On(Card(_garden.m_FriendWrapContent, 2), 63, -90), new Vector2(600, 900));
        Assert.Equal([Bao, Digby, Clover], GameRecord.Pets.curPlayList);
        Assert.Equal(_garden.m_UpperRightPos.LocalPosition, Pet(Clover).Node.LocalPosition);
        Steps(100);

        Vector2 clover = On(Pet(Clover).Node, 0, 60);
        Pointer.Down(clover);
        Steps(70);
        Assert.Same(Pet(Clover), _garden.m_LastPickAnim);
        Pointer.Move(clover + new Vector2(-200, -100));
        Steps(1);
        Pointer.Up(clover + new Vector2(-200, -100));
        Steps(1);
        Assert.Null(_garden.m_LastPickAnim);
        Assert.InRange(Pet(Clover).Node.LocalPosition.X, 30, 50);

        Steps(100);
        TapPet(Clover);
        Assert.Equal(Clover, _garden.m_CurIndex);
        Press(On(_garden.m_InfoPanel.Find("Node/board")!, 98, 8));
        Assert.Equal([Bao, Digby], GameRecord.Pets.curPlayList);
        Assert.Equal([Bao, Digby], _garden.m_AnimDict.Keys);

        Press(On(Card(_garden.m_FriendWrapContent, 2), 63, -90));
        Assert.Equal([Bao, Digby, Clover], GameRecord.Pets.curPlayList);
        Assert.Equal([Bao, Digby, Clover], _garden.m_AnimDict.Keys);
    }

    [Fact]
    public void A_garden_without_pets_shows_how_many_find_room()
    {
        _garden.onCloseClick();
        Steps(60);
        GameRecord.Pets.curPlayList.Clear();
        User.lastCollectTime = SystemTime.Singleton.CurrentDataInt;
        _garden.t_PlayAnimCount.Text = "";
        Assert.Equal("0/3", Open().t_PlayAnimCount.Text);
    }

    [Fact]
    public void Two_that_stand_side_by_side_turn_to_each_other_and_cheer()
    {
        Pet(Bao).rest();
        Pet(Digby).rest();
        Pet(Bao).Node.LocalPosition = new Vector3(0, -100, 0);
        Pet(Digby).Node.LocalPosition = new Vector3(90, -90, 0);
        _garden.meet(Pet(Bao));
        Assert.Equal(("greetR", "greetL"), (Pet(Bao).m_role.Playing, Pet(Digby).m_role.Playing));
        Steps(100);
        Assert.True(Pet(Bao).IsResting);
    }

    [Fact]
    public void The_house_costs_what_it_says_and_gives_room()
    {
        Assert.Equal("2/3", _garden.t_PlayAnimCount.Text);
        _garden.onUpdateClick();
        Assert.Equal("15 000", _garden.m_HomelandUpgrade.m_Num.Text);
        _garden.m_HomelandUpgrade.onUpgradeClick();
        Assert.Equal((3, 35000), (User.homelandLevel, User.silver));
        Assert.Equal("2/4", _garden.t_PlayAnimCount.Text);
        Steps(200);
        _garden.m_HomelandUpgrade.onBlankClick();
        User.diamond = 199;
        _garden.onUpdateClick();
        _garden.m_HomelandUpgrade.onUpgradeClick();
        Assert.Equal((3, 199), (User.homelandLevel, User.diamond));
    }

    [Fact]
    public void A_new_house_is_celebrated_once()
    {
        _garden.onUpdateClick();
        _garden.m_HomelandUpgrade.onUpgradeClick();
        Steps(200);
        Assert.True(_garden.m_HomelandUpgrade.m_FlashPanel.ActiveInHierarchy);
        _garden.m_HomelandUpgrade.onBlankClick();
        _garden.onCloseClick();
        Steps(60);
        Open();
        Steps(200);
        Assert.False(_garden.m_HomelandUpgrade.m_FlashPanel.ActiveInHierarchy);
    }

    [Fact]
    public void Presents_come_again_with_the_next_day()
    {
        (User.collectTimes, User.lastCollectTime) = (4, SystemTime.Singleton.CurrentDataInt);
        _garden.showCounts();
        Assert.Equal("0", _garden.t_LeftCollectTime.Text);
        Clock.Date = Clock.Date!.Value.AddDays(1);
        Steps(1);
        Assert.Equal("4", _garden.t_LeftCollectTime.Text);
    }

    [Fact]
    public void A_wish_lasts_for_half_an_hour()
    {
        int hungry = User.lastLikeFoodPet;
        Assert.Contains(hungry, _garden.m_AnimDict.Keys);
        _garden.ToBack();
        Clock.Date = Clock.Date!.Value.AddMinutes(29);
        Open();
        Assert.Equal((hungry, HOME_ANIM_TALK_TYPE.FOOD), (_garden.m_LastTalkAnim!.m_PetID, _garden.m_LastTalkAnim.m_LastTalkType));
        long made = User.lastLikeFoodTime;
        Clock.Date = Clock.Date.Value.AddMinutes(2);
        Steps(2);
        Assert.True(User.lastLikeFoodTime > made);
    }

    /// <summary>Whatever is done in whatever order: pets stand in the garden or in the list, and each meal costs one piece of food.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_that_a_hasty_player_does_confuses_a_pet(int seed)
    {
        var random = new Random(seed);
        int food = Foods(), meals = 0;
        for (int deed = 0; deed < 400; deed++)
        {
            if (User.collectTimes > 2) User.collectTimes = 0;
            HomelandAnimCtrl[] pets = [.. _garden.m_AnimDict.Values];
            HomelandAnimCtrl? pet = pets.Length > 0 ? pets[random.Next(pets.Length)] : null;
            switch (random.Next(10))
            {
                case 0 when pet != null: TapPet(pet.m_PetID); break;
                case 1 when pet != null: pet.pickUpAnim(); break;
                case 2: _garden.onAnimDeleteClick(); break;
                case 3: _garden.onFeedHintClick(); break;
                case 4 when pet != null && _garden.activeInHierarchy:
                    Wish(pet.m_PetID, Soup);
                    DragFood(2, pet.m_PetID);
                    break;
                case 5: Press(new Vector2(random.Next(640), random.Next(280, 900)), random.Next(1, 90)); break;
                case 6: Drag(new Vector2(random.Next(640), random.Next(40, 700)), new Vector2(random.Next(640), random.Next(40, 900))); break;
                case 7 when Pointer.On: _garden.onMoveClick(); break;
                case 8 when random.Next(4) == 0 && _garden.activeInHierarchy: _garden.onCloseClick(); break;
                default: Steps(random.Next(40)); break;
            }
            if (!_garden.activeInHierarchy) Open();
            meals = GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.USE_PET_FOOD, 0);
            Assert.Equal(food - meals, Foods());
        }
        Press(new Vector2(320, 300));
        Steps(400);
        Assert.InRange(meals, 1, 400);
        Assert.Equal(GameRecord.Pets.curPlayList.Order(), _garden.m_AnimDict.Keys.Order());
        Assert.Null(_garden.m_LastPickAnim);
        Assert.All(_garden.m_AnimDict.Values, pet => Assert.True(_garden.isInYard(pet.Node.LocalPosition)));
        Assert.True(Pointer.On);

        static int Foods() => new[] { 59, 61, 62, 63, 64, 65 }.Sum(GameRecord.Items.getItemCount);
    }
}

/*
 * Plays visits to other players' gardens without a real server. A visit has two halves:
 * onGoToOtherHomeClick asks for an id, and Answer hands the window the reply. Visit does both and
 * runs two steps; tests about waiting call the halves apart. The constructor switches the network
 * on and gives the record one pet with a straw hat and nine soups before the window opens. Daily
 * limits and timeouts are reached by moving Clock.
 */
using System.Numerics;
using vorlat.messages;

namespace GameTests;

/// <summary>Neighbours' gardens, with a server that answers as the test wishes.</summary>
public class VisitTests : WindowStage
{
    private const int Bao = 9, Clover = 11, StrawHat = 3001, PartyHat = 3002, Soup = 62;

    private readonly GameHomeland _garden;

    public VisitTests()
    {
        GameConfig.Singleton.IsNetEnable = true;
        User.userID = 7;
        GameRecord.Pets.obtainPet(Bao);
        GameRecord.Pets.setPetOn(Bao);
        GameRecord.Items.addItem(StrawHat, 1);
        GameRecord.Items.addItem(Soup, 9);
        GameRecord.Pets.equipItem(Bao, StrawHat);
        TutorialMain.TutorialFlag = false;
        GameHomeland.Open(null);
        Steps(60);
        _garden = Windows.GetWindow<GameHomeland>("UIHomeland")!;
    }

    private static UserSetting User => GameRecord.User;

    /// <summary>
    /// The list holds more than a garden may show: a second Bao without a hat, the id 4711, and pet
    /// 12, who is not out. Only the first Bao and Clover are expected to appear, Bao in the party
    /// hat, so that he differs from the player's own Bao.
    /// </summary>
    private static SCOtherPlayerPetData Home(long id) => new()
    {
        id = id,
        name = "Nora",
        homeLandLevel = 99,
        likeCount = 41,
        petList =
        {
            new Pet { id = Bao, isPlay = 1, hatItemID = PartyHat },
            new Pet { id = Bao, isPlay = 1 },
            new Pet { id = 4711, isPlay = 1 },
            new Pet { id = Clover, isPlay = 1 },
            new Pet { id = 12 },
        },
    };

    /// <summary>
    /// The window takes this whether it has asked or not, which lets a test send an unasked, wrong
    /// or late answer.
    /// </summary>
    private void Answer(SCOtherPlayerPetData home) =>
        Windows.OnDateChange("UIHomeland", HOMELAND_UPDATE_TYPE.GOTO_OTHER_HOME, home);

    private void Visit(long id)
    {
        _garden.onGoToOtherHomeClick(id);
        Answer(Home(id));
        Steps(2);
    }

    /// <summary>
    /// Joins the file names of all dress pictures on the pet, so "party" also proves that no second
    /// hat is worn: two would give two words, none an empty text.
    /// </summary>
    private string Hat(int pet) => string.Join(' ', _garden.m_AnimDict[pet].m_role.Puppet.Parts.ToArray()
        .Select(part => part.Picture.Name).Where(name => name.StartsWith("figures/dress/")).Select(Path.GetFileName));

    [Fact]
    public void Pets_wear_what_is_theirs_at_a_neighbours_and_at_home()
    {
        Visit(-1);
        Assert.False(_garden.isInSelfHome);
        Assert.Equal([Bao, Clover], _garden.m_AnimDict.Keys);
        Assert.Equal(("party", "Home of Nora", "41"), (Hat(Bao), _garden.t_OtherHomeName.Text, _garden.t_TopPetLikeCount.Text));
        // A double click leads no further than home.
        for (int click = 0; click < 2; click++)
        {
            Pointer.Down(Camera.Active[^1].ToScreen(_garden.btnReturn.Node.Position));
            Steps(2);
            Pointer.Up(Pointer.Screen);
            Steps(2);
        }
        Steps(60);
        Assert.True(_garden.isInSelfHome && _garden.activeInHierarchy);
        // Both gardens have a Bao with the same id. At home the straw hat must be back, with
        // nothing kept from the neighbour's.
        Assert.Equal([Bao], _garden.m_AnimDict.Keys);
        Assert.Equal("straw", Hat(Bao));
    }

    /// <summary>There it would point at nothing, and count as told.</summary>
    [Fact]
    public void A_lesson_of_the_own_garden_waits_while_the_player_is_at_a_neighbours()
    {
        TutorialMain.TutorialFlag = true;
        // With these two entered as told, OpenAlbum is the lesson that comes next.
        User.tutorial.AddRange([(int)TUTORIAL_ORDER_TYPE.HOMELAND_1, (int)LessonSteps.LeaveHeart]);
        Visit(20);
        Shop.Open(_garden, SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_ITEM);
        Steps(60);
        Windows.GetWindow<GameShop>(UIWindowType.UI_GAME_SHOP)!.ToBack();
        // Long enough for a lesson to appear after the return from the shop; none may, as this is
        // still the neighbour's garden.
        Steps(400);
        Assert.Null(TutorialMain.Shown);
        // The first close leads home from the neighbour, the second leaves the own garden, which
        // is then opened again.
        _garden.onCloseClick();
        Steps(2);
        _garden.onCloseClick();
        Steps(60);
        GameHomeland.Open(null);
        Steps(60);
        Assert.Equal((int)LessonSteps.OpenAlbum, TutorialMain.Shown?.m_TutorialID);
    }

    /// <summary>
    /// Four answers or moments in turn: an answer without a question is ignored; one for 21 while
    /// 20 is awaited is ignored too, and the loading panel stays; after five seconds the waiting
    /// ends; and then even the right answer comes too late.
    /// </summary>
    [Fact]
    public void Only_the_answer_that_is_waited_for_opens_a_garden()
    {
        Answer(Home(20));
        Assert.True(_garden.isInSelfHome);
        _garden.onGoToOtherHomeClick(20);
        Answer(Home(21));
        Assert.True(_garden.isInSelfHome && _garden.m_LoadingPanelCanvas.Active);
        Clock.Date = Clock.Date!.Value.AddSeconds(5);
        Steps(1);
        Assert.False(_garden.m_LoadingPanelCanvas.Active);
        Answer(Home(20));
        Assert.True(_garden.isInSelfHome);
    }

    [Fact]
    public void Five_hearts_a_day_open_a_chest_once_a_day()
    {
        int likes = TableDB.Singleton.GameCofnigTable[1].m_MaxPetLikeTime;
        // Two more neighbours than the limit are visited, and each is given two clicks. With a
        // limit of 5 these are the ids 20 to 26, and the count must stop at 5/5.
        for (int id = 20; id < 20 + likes + 2; id++)
        {
            Visit(id);
            _garden.onLikeBtnClick();
            _garden.onLikeBtnClick();
            Steps(2);
        }
        Assert.Equal($"{likes}/{likes}", _garden.t_TopAddLikeCount.Text);
        Assert.False(_garden.m_AddPetLikeBtnObj.Active || _garden.m_HaveAddPetLikeObj.Active);
        Assert.True(_garden.m_AddLikeTopBoxEffect.Active);
        _garden.onBoxClick();
        Assert.Equal(SystemTime.Singleton.ServerTime, User.lastPetLikeAwardTime);
        Assert.False(_garden.m_AddLikeTopBoxEffect.Active);
        // The neighbours have not said so yet.
        Clock.Date += TimeSpan.FromDays(1);
        Steps(1);
        Assert.Equal($"0/{likes}", _garden.t_TopAddLikeCount.Text);
    }

    /// <summary>
    /// The friend's count is kept in the list as well as in the answer, 41 in both. After the heart
    /// the row in the list must show the same number as the garden.
    /// </summary>
    [Fact]
    public void A_heart_for_a_friend_still_counts_when_the_list_of_the_friends_is_opened_again()
    {
        Scene.Singleton.FriendsData.FriendsData = [new() { userId = 20, userName = "Nora", likeCount = 41 }];
        Visit(20);
        _garden.onLikeBtnClick();
        _garden.onSwitchClick();
        Steps(30);
        Assert.Equal(_garden.t_TopPetLikeCount.Text, _garden.m_FriendHomePanel.Node.GetAll<FriendHomeItem>()
            .Single(home => home.m_HomeNameText.Text == "Nora").m_LikeCountText.Text);
    }

    [Fact]
    public void Neighbours_pets_eat_anything_three_times_a_day()
    {
        Visit(20);
        // Five meals are offered and three are taken: 9 soups become 6 and no feeding is left. The
        // wait of 300 steps lets a meal end before the next begins.
        for (int meal = 0; meal < 5; meal++)
        {
            HomelandAnimCtrl pet = _garden.m_AnimDict[Clover];
            // These calls do what a drag does: choose the food, hold it over Clover, let the card
            // feed her, then take the offer back.
            _garden.m_CurSelectFood = Soup;
            _garden.offerFood(pet.Node.ToWorld(new(0, 60, 0)));
            _garden.m_FoodWrapContent.GetItemList().Find(item => item.Name == "2")!.Get<GameHomelandFoodItem>()!.eatFood();
            _garden.withdrawFood();
            Steps(300);
        }
        Assert.Equal((6, 3, "0"),
            (GameRecord.Items.getItemCount(Soup), User.havaFeedOtherPetCount, _garden.t_TopFeedPetCount.Text));
        Clock.Date = Clock.Date!.Value.AddDays(1);
        Assert.Equal(3, GameHomeland.FeedsLeft);
    }

    /// <summary>
    /// The second soup is served 45 steps after the first, while that meal still lasts. It must go
    /// to the other pet, so both eat at the end and 3 feedings less 2 leave 1.
    /// </summary>
    [Fact]
    public void Each_tap_on_food_feeds_another_of_a_neighbours_pets()
    {
        Visit(20);
        var soup = _garden.m_FoodWrapContent.GetItemList().Find(item => item.Name == "2")!.Get<GameHomelandFoodItem>()!;
        for (int meal = 0; meal < 2; meal++)
        {
            _garden.serve(soup, Soup);
            Steps(45);
        }
        Assert.All(_garden.m_AnimDict.Values, pet => Assert.True(pet.m_IsEating));
        Assert.Equal("1", _garden.t_TopFeedPetCount.Text);
    }

    /// <summary>
    /// The visit begins while the celebration at home is still running. The picture of the
    /// neighbour's house is noted and must be the same 120 steps later, so the end of the
    /// celebration may not touch it.
    /// </summary>
    [Fact]
    public void A_house_that_has_just_grown_is_not_seen_at_a_neighbours()
    {
        User.silver = 50000;
        _garden.onUpdateClick();
        _garden.m_HomelandUpgrade.onUpgradeClick();
        Visit(20);
        string house = _garden.m_HouseImage.Frame!.Name;
        Steps(120);
        Assert.Equal((house, false), (_garden.m_HouseImage.Frame!.Name, _garden.m_HomelandUpgrade.m_FlashPanel.ActiveInHierarchy));
    }

    [Fact]
    public void Nobody_stays_marked_after_a_visit_that_came_to_nothing()
    {
        Scene.Singleton.FriendsData.FriendsData = [new() { userId = 20, userName = "Nora" }];
        _garden.onSwitchClick();
        Steps(30);
        FriendHomeItem row = _garden.m_FriendHomePanel.Node.GetAll<FriendHomeItem>().Single(home => home.m_HomeNameText.Text == "Nora");
        // The picture of the unmarked row, noted before the click changes it. No answer is sent,
        // so after five seconds the mark and the loading panel must both be gone.
        string rest = row.m_BgImage.Frame!.Name;
        row.m_BgImage.Node.Get<Button>()!.Clicked!();
        Assert.NotEqual(rest, row.m_BgImage.Frame!.Name);
        Clock.Date += TimeSpan.FromSeconds(5);
        Steps(1);
        Assert.Equal((rest, false), (row.m_BgImage.Frame!.Name, _garden.m_LoadingPanelCanvas.Active));
    }

    /// <summary>The list has not slid away yet when the second click comes.</summary>
    [Fact]
    public void Whoever_double_clicks_a_neighbour_does_not_hear_that_he_is_there_already()
    {
        Scene.Singleton.FriendsData.FriendsData = [new() { userId = 20, userName = "Nora" }];
        _garden.onSwitchClick();
        Steps(30);
        Node row = _garden.m_FriendHomePanel.Node.GetAll<FriendHomeItem>()
            .Single(home => home.m_HomeNameText.Text == "Nora").m_BgImage.Node;
        // Worked out once, before the list begins to slide, so both clicks fall on the same point
        // of the screen.
        Vector2 arrow = Camera.Active[^1].ToScreen(row.ToWorld(new(156, 0, 0)));
        for (int click = 0; click < 2; click++)
        {
            Pointer.Down(arrow);
            Pointer.Up(arrow);
            Steps(1);
            Answer(Home(20));
            Steps(4);
        }
        Assert.False(_garden.isInSelfHome);
        Assert.Empty(PMessagePop.Singleton!.Messages);
    }

    [Fact]
    public void The_list_puts_the_famous_host_first_then_hearts_then_pets()
    {
        var ranking = new SCPetLikeRankData { selfLikedCount = 5, likedUser = new TodayLikedUserList { userId = { 20 } } };
        // Halving the id gives ties: 158 and 159 both have 79 hearts but 0 and 1 pets. The host
        // with a robotTableID is added last with no hearts and must still stand first, followed by
        // 79, 79 and 78.
        for (int id = 100; id < 160; id++)
            ranking.rankData.Add(new PetLikeRankData { id = id, score = id / 2, petCount = id % 2 });
        ranking.rankData.Add(new PetLikeRankData { id = 1, score = 0, robotTableID = 1 });
        Windows.OnDateChange("UIHomeland", true, [HOMELAND_UPDATE_TYPE.TOTAL_PET_RANK, ranking]);
        _garden.m_FriendHomePanel.m_TotalToggle.On = true;
        _garden.onSwitchClick();
        Steps(30);
        List<Node> items = _garden.m_FriendHomePanel.m_UIWarpContent.GetItemList();
        Assert.Equal(["0", "79", "79", "78"],
            Enumerable.Range(0, 4)
                .Select(row => items.Find(item => item.Name == $"{row}")!.Get<FriendHomeItem>()!.m_LikeCountText.Text));
        Assert.False(_garden.m_FriendHomePanel.m_RankBgImage.Node.Active);
        Assert.Contains("/5", _garden.t_BottomAddLikeCount.Text);
    }
}

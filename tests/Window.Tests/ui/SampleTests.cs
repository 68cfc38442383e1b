using System.Numerics;

namespace GameTests;

/// <summary>Every window that can show itself, over the map or a level as players have them.</summary>
public class SampleTests(WindowSheet sheet) : SampleStage, IClassFixture<WindowSheet>
{
    public static TheoryData<string> Names => [.. Samples.Names];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_window_opens_with_example_data_and_can_be_closed(string name)
    {
        (Action open, int level) = Samples.Find(name)!.Value;
        Enter(level);
        string before = ReadLog(LogLevel.Error);
        open();
        GameRecord.Singleton.ForceSave();
        Steps(60);
        Assert.True(Find(name) is not null, $"{name} is not open");
        sheet.Take(name);
        Until(() => Pointer.On, "the input stays off");
        // Some go by themselves, others have more to show by now.
        Steps(180);
        if (Find(name) is not null) sheet.Take(name);

        // Some ask once more, or have a second page.
        for (int i = 0; i < 4 && Find(name) is { } window; i++)
        {
            // What it has opened above itself goes first.
            Leave(World.TopNodes.SelectMany(node => node.GetAll<WWindow>())
                .LastOrDefault(above => above.activeInHierarchy && above.Node.Layer > window.Node.Layer) ?? window);
            Steps(90);
        }
        Until(() => Pointer.On && Find(name) is null, $"{name} can't be closed");
        Assert.Equal(before, ReadLog(LogLevel.Error));
    }

    [Theory]
    [InlineData(nameof(GamePrepare))]
    // These two have no cross.
    [InlineData(nameof(WMessageBox))]
    [InlineData(nameof(EventRouletteHintMain))]
    public void The_back_key_closes_the_window_in_sight(string name)
    {
        Enter(0);
        Samples.Find(name)!.Value.Open();
        Steps(90);
        Assert.NotNull(Find(name));
        Keys.Down(Key.Escape);
        Steps(90);
        Assert.Null(Find(name));
    }

    /// <summary>He came with a pack that has gone since, or with a newer version of the game.</summary>
    [Fact]
    public void A_friend_who_is_unknown_here_stands_in_nobodys_way()
    {
        const int unknown = 99;
        Enter(0);
        int known = GameRecord.Pets.petDict.Count;
        GameRecord.Pets.obtainPet(unknown);
        GameRecord.Pets.setPetOn(unknown);
        GameRecord.User.battleHeadID = unknown;

        GamePrepare.Open(20001);
        Steps(90);
        Assert.Equal(TableDB.Singleton.PetTable[9].m_Name, Shown<GamePrepare>("UIGamePrepare").m_PetName.Text);
        UIPointShop.Open(null);
        Steps(90);
        Shown<UIPointShop>("UIPointShop").showFittingRoomPanel(TableDB.Singleton.PointGoodsTable[4]);
        Steps(90);
        GameHomeland.Open(null);
        Steps(90);
        var garden = Shown<GameHomeland>("UIHomeland");
        Assert.Equal(known, garden.m_AnimList.Length);
        Assert.NotEmpty(garden.m_FoodWrapContent.GetItemList());
        Assert.True(GameRecord.Pets.petDict.ContainsKey(unknown));
        Assert.Equal("", ReadLog(LogLevel.Exception));
    }

    [Theory]
    [InlineData(nameof(EventRouletteHintMain))]
    [InlineData(nameof(UIAffichePanel))]
    [InlineData(nameof(SettingUser))]
    [InlineData(nameof(SettingHeadSelectPanel))]
    [InlineData(nameof(SettingAbout))]
    [InlineData(nameof(SettingProtocol))]
    [InlineData(nameof(SettingService))]
    public void A_tap_beside_it_closes_a_window_that_only_shows_something(string name)
    {
        Enter(0);
        Samples.Find(name)!.Value.Open();
        // So soon it was meant for what was there before.
        Steps(40);
        tap();
        Assert.NotNull(Find(name));
        tap();
        Assert.Null(Find(name));

        static void tap()
        {
            Pointer.Down(new(10, 568));
            Pointer.Up(new(10, 568));
            Steps(90);
        }
    }

    [Fact]
    public void The_back_key_leads_from_the_duels_to_the_map()
    {
        Enter(0);
        BattleMap.Enter();
        Until(() => Find(nameof(BattleMap)) is not null && !Scene.IsLoading() && Pointer.On, "the duels do not open");
        Keys.Down(Key.Escape);
        Until(() => Find(nameof(BigMap)) is not null, "the back key does nothing");
    }

    /// <summary>The scenes themselves open these; every other window shows itself with example data.</summary>
    [Fact]
    public void Every_window_has_a_sample()
    {
        Type[] scenes = [typeof(BeginGame), typeof(SplashImagePelro), typeof(WLoader), typeof(BigMap), typeof(BattleMap),
            typeof(GameMainTop), typeof(GameWindow), typeof(LevelUnlockAnimation)];
        IEnumerable<string> windows = typeof(WWindow).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(WWindow)) && !type.IsAbstract).Except(scenes).Select(type => type.Name);
        Assert.Empty(windows.Except(Samples.Names));
    }

    // By its cross where it has one, touched as a player does.
    private static void Leave(WPanel window)
    {
        if (window.Node.GetAll<Button>()
            .Find(button => button.Running && button.Node.Get<Picture>()?.Frame?.Name.EndsWith("/close") == true) is { } cross)
        {
            Vector2 place = Camera.Active[^1].ToScreen(cross.Node.Position);
            Pointer.Down(place);
            Pointer.Up(place);
        }
        else window.ToBack();
    }

    private static WPanel? Find(string name) =>
        World.TopNodes.SelectMany(node => node.GetAll<WPanel>())
            .FirstOrDefault(panel => panel.GetType().Name == name && panel.activeInHierarchy);
}

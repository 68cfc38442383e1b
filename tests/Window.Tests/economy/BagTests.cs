/*
 * Checks which stacks the bag window lists, in which order, and what using, reading about or
 * outliving a thing does to them. Each test fills the new player's record, moves Clock.Date to let
 * things run out, opens the bag and reads its cells by their place. The counts differ from stack
 * to stack where order matters, so that a number alone tells which stack stands where. The order
 * of adding and moving the clock is essential, since a stack's time runs from the moment it was
 * added.
 */
namespace GameTests;

/// <summary>What the bag lists, and for how long.</summary>
public class BagTests : MapStage
{
    /// <summary>
    /// HammerForADay runs out a day after it was added and is used under the id of Hammer. The Hat
    /// is never expected in the bag, and a BigHeart holds 25 hearts.
    /// </summary>
    private const int Hammer = 6, HammerForADay = 206, Hat = 3001, BigHeart = 32;

    public BagTests()
    {
        // The tickets are read before they are set to zero. Otherwise the free ones would come
        // with a later look and add a cell that the tests don't expect.
        ItemManager.Singleton.Init();
        _ = User.battleTicket; // The free ones of the day come with the first look.
        User.battleTicket = 0;
    }

    private static GameBag Open()
    {
        GameBag.Open(null);
        Steps(40);
        return Windows.GetWindow<GameBag>("UIGameBag")!;
    }

    /// <summary>
    /// The page keeps its empty places as children with a hidden item; these are left out. The
    /// index is the place in the bag.
    /// </summary>
    private static Node[] Cells(GameBag bag) =>
        [.. bag.Node.GetBelow<GameBagContent>()!.Node.Children.Where(cell => cell.Find("item")!.Active)];

    private static string[] Counts(GameBag bag) => [.. Cells(bag).Select(cell => cell.Find("num")!.Get<Label>()!.Text)];

    [Fact]
    public void Things_for_a_while_come_first_and_leave_in_their_time()
    {
        GameRecord.Items.addItem(Hammer, 3);
        GameRecord.Items.addItem(Hat, 1);
        GameRecord.Items.addItem(HammerForADay, 1);
        Clock.Date += TimeSpan.FromHours(1);
        GameRecord.Items.addItem(HammerForADay, 2);
        User.battleTicket = 4;
        GameBag bag = Open();
        // The two stacks for a day stand first, the older one leading, then the hammers and the
        // tickets. The hat is missing, or there would be a fifth cell.
        Assert.Equal(["1", "2", "3", "4"], Counts(bag));
        bag.ToBack();
        Steps(60);
        Clock.Date += TimeSpan.FromHours(23);
        User.battleTicket = 0;
        // A day after the first stack was added it is gone, while the second has an hour left.
        // Only two cells are compared, since a new day may bring free tickets behind them.
        Assert.Equal(["2", "3"], Counts(Open())[..2]);
    }

    [Fact]
    public void Midnight_brings_duel_tickets_and_ends_what_is_said_about_a_thing_that_goes()
    {
        GameRecord.Items.addItem(Hammer, 3);
        GameRecord.Items.addItem(HammerForADay, 1);
        GameBag bag = Open();
        Tap(Cells(bag)[0].Find("item")!);
        Assert.Equal((true, 2), (bag.m_InfoObj.Active, Counts(bag).Length));
        Clock.Date += TimeSpan.FromDays(1);
        Steps(2);
        // The bag was not reopened: the hammer for a day has left, the three hammers moved up, and
        // the day's two free tickets joined.
        Assert.Equal(["3", "2"], Counts(bag));
        Assert.False(bag.m_InfoObj.Active);
    }

    [Fact]
    public void A_thing_that_runs_out_while_somebody_reads_about_it_leaves_the_bag()
    {
        GameRecord.Items.addItem(HammerForADay, 1);
        Clock.Date += TimeSpan.FromMinutes(1);
        GameRecord.Items.addItem(HammerForADay, 2);
        Clock.Date += TimeSpan.FromDays(1) - TimeSpan.FromMinutes(2);
        // A new day has begun, so reading brings the two free tickets and adding one makes 3, a
        // number that neither stack has. The first stack now has one minute left, the second two.
        User.battleTicket++;
        GameBag bag = Open();
        foreach (string[] left in (string[][])[["2", "3"], ["3"]])
        {
            Tap(Cells(bag)[0].Find("item")!);
            Assert.True(bag.m_InfoObj.Active);
            Clock.Date += TimeSpan.FromMinutes(1);
            Steps(30);
            Assert.Equal(left, Counts(bag));
            Assert.False(bag.m_InfoObj.Active);
        }
    }

    [Fact]
    public void What_is_said_about_a_thing_goes_with_its_page()
    {
        // Stacks added a minute apart end at different times and so stay separate, which fills
        // more than one page.
        for (int stack = 0; stack < 21; stack++)
        {
            GameRecord.Items.addItem(HammerForADay, 1);
            Clock.Date += TimeSpan.FromMinutes(1);
        }
        GameBag bag = Open();
        Tap(bag.m_WrapContent.GetItemList()[0].Children[9].Find("item")!);
        Assert.True(bag.m_InfoObj.Active);
        Pointer.Scroll(Camera.Active[^1].ToScreen(bag.m_WrapContent.scrollRect!.Node.Position), -1);
        Steps(90);
        Assert.Equal((2, false), (bag.m_WrapContent.getCurPage(), bag.m_InfoObj.Active));
    }

    [Fact]
    public void The_back_key_closes_the_bag_though_what_is_said_about_a_thing_covers_the_cross()
    {
        for (int tool = Hammer; tool < Hammer + 4; tool++) GameRecord.Items.addItem(tool, 1);
        GameBag bag = Open();
        Tap(Cells(bag)[3].Find("item")!);
        Assert.True(bag.m_InfoObj.Active);
        // One call has to close the whole bag, not just the text about the thing.
        UIManager.Back();
        Steps(60);
        Assert.False(bag.activeInHierarchy);
    }

    [Fact]
    public void What_is_new_is_marked_until_somebody_looks()
    {
        GameRecord.Items.addItem(Hat, 1);
        Assert.Equal(0, RedDots.Count("bag"));
        GameRecord.Items.addItem(Hammer, 1);
        Assert.NotEqual(0, RedDots.Count("bag"));
        GameRecord.Items.addItem(BigHeart, 1);
        GameBag bag = Open();
        // Opening the bag clears the red dot, but the mark on the cell stays until that cell is
        // tapped.
        Assert.Equal(0, RedDots.Count("bag"));
        Node hammer = Cells(bag)[0];
        Assert.True(hammer.Find("isCheck")!.Active);
        Tap(hammer.Find("item")!);
        Assert.True(bag.m_InfoObj.Active);
        Assert.False(hammer.Find("isCheck")!.Active);
        // Long enough to be no double click.
        Steps(30);
        Tap(hammer.Find("item")!);
        Assert.False(bag.m_InfoObj.Active);
    }

    /// <summary>It may lie on the next thing that the player wants to know about.</summary>
    [Fact]
    public void What_is_said_about_a_thing_goes_with_a_tap_on_it_or_on_an_empty_place()
    {
        GameRecord.Items.addItem(Hammer, 1);
        GameBag bag = Open();
        Node hammer = Cells(bag)[0];
        // With a single hammer in the bag the last cell of the page is empty. The other place is
        // the text itself.
        foreach (Node beside in new[] { hammer.Parent!.Children[^1], bag.m_Info.Node })
        {
            Tap(hammer.Find("item")!);
            Assert.True(bag.m_InfoObj.Active);
            Steps(30);
            Tap(beside);
            Assert.False(bag.m_InfoObj.Active);
        }
    }

    [Theory]
    [InlineData(Hammer, Hammer)]
    [InlineData(HammerForADay, Hammer)]
    public void What_was_used_or_has_run_out_before_anybody_looked_is_not_new_in_the_bag(int thing, int used)
    {
        User.level = 20;
        GameRecord.Items.addItem(HammerForADay, 1);
        Assert.NotEqual(0, RedDots.Count("bag"));
        Clock.Date += TimeSpan.FromDays(2);
        Assert.Equal(0, RedDots.Count("bag"));
        Assert.Equal(0, GameRecord.Items.getItemCount(Hammer));
        GameRecord.Items.addItem(thing, 2);
        // One of the two is left after this, so the dot must stay; it goes with the second. Things
        // for a day are used under the hammer's id as well.
        Assert.True(ItemManager.Singleton.useItem(used, 1));
        Assert.NotEqual(0, RedDots.Count("bag"));
        Assert.True(ItemManager.Singleton.useItem(used, 1));
        Assert.Equal(0, RedDots.Count("bag"));
    }

    [Theory]
    [InlineData(1, 26, 0)]
    [InlineData(50, 50, 1)]     // nothing is missing: the bottle stays full
    public void Hearts_are_taken_out_of_their_bottle(int hearts, int then, int bottles)
    {
        User.stamina = hearts;
        GameRecord.Items.addItem(BigHeart, 1);
        GameBag bag = Open();
        Tap(Cells(bag)[0].Find("item")!);
        bag.onUseItemClick();
        Assert.Equal((then, bottles), (User.stamina, GameRecord.Items.getItemCount(BigHeart)));
        Assert.Equal(bottles == 0, bag.m_Empty.Active);
        // No second bottle may be opened and no hearts added: in the first case none is left, in
        // the second the hearts are still full.
        bag.onUseItemClick();
        Assert.Equal(then, User.stamina);
    }

    [Fact]
    public void A_double_click_opens_one_bottle()
    {
        User.stamina = 0;
        GameRecord.Items.addItem(BigHeart, 2);
        GameBag bag = Open();
        Tap(Cells(bag)[0].Find("item")!);
        // The first tap comes after a calm pause and is the one that counts. Those after 10 and 0
        // frames must do nothing, so 0 + 25 = 25 hearts and one bottle remain.
        foreach (int pause in (int[])[30, 10, 0])
        {
            Steps(pause);
            Tap(bag.m_UseItem);
        }
        Assert.Equal((25, 1), (User.stamina, GameRecord.Items.getItemCount(BigHeart)));
    }

    /// <summary>A hammer for a day runs out while the bottle beside it is open, and everything moves up by a place.</summary>
    [Fact]
    public void Only_the_bottle_that_was_tapped_is_used()
    {
        const int bottle = 30, next = BigHeart;
        GameRecord.Items.addItem(HammerForADay, 1);
        Clock.Date += TimeSpan.FromSeconds(86400 - 5);
        GameRecord.Items.addItem(bottle, 2);
        GameRecord.Items.addItem(next, 2);
        (User.stamina, User.battleTicket) = (0, 0);
        GameBag bag = Open();
        Tap(Cells(bag)[1].Find("item")!);
        // The hammer had five seconds left and is now gone. The bottle moves from the second place
        // to the first, and the big heart takes the second, so a choice remembered by its place
        // would open the wrong one.
        Clock.Date += TimeSpan.FromSeconds(10);
        for (int i = 0; i < 3; i++)
        {
            bag.onUseItemClick();
            Steps(30);
        }
        Assert.Equal((1, 2), (GameRecord.Items.getItemCount(bottle), GameRecord.Items.getItemCount(next)));
    }

    [Fact]
    public void Only_bottles_hold_hearts()
    {
        GameRecord.Items.addItem(59, 1);
        User.stamina = 1;
        // This item is food. Its use has to be refused without taking it or adding hearts.
        Assert.False(StaminaRechargeMain.Use(59));
        Assert.Equal((1, 1), (User.stamina, GameRecord.Items.getItemCount(59)));
    }

    [Fact]
    public void What_has_run_out_leaves_the_record_when_the_bag_opens()
    {
        GameRecord.Items.addItem(HammerForADay, 1);
        Clock.Date += TimeSpan.FromDays(2);
        Open();
        // Looks into the map itself, because a count of zero would not tell whether the old stack
        // is still stored.
        Assert.Empty(GameRecord.Items.itemMap.Keys.Where(stack => stack.id == HammerForADay));
    }
}

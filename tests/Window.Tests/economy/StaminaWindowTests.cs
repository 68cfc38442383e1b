/*
 * Drives the window that refills hearts, and the bottle shop it leads to, by simulated frames,
 * taps and clock jumps. The constructor sets 3 hearts and 100 diamonds and opens the window; xUnit
 * builds a new instance for every test case, so the tests start from there. They call the window's
 * handlers directly, or send Tap to a button's node where the time between two taps matters.
 * Results are read from the static User, GameRecord and Windows, and from labels once Steps has
 * let the window catch up.
 */
using System.Text.RegularExpressions;

namespace GameTests;

public class StaminaWindowTests : MapStage
{
    private const int Bottle = 31, Hearts = 5;

    private readonly StaminaRechargeMain _window;

    public StaminaWindowTests()
    {
        (User.stamina, User.diamond) = (3, 100);
        StaminaRechargeMain.Open(null);
        _window = Windows.GetWindow<StaminaRechargeMain>("StaminaRecharge")!;
        Steps(30);
    }

    private static int Bottles => GameRecord.Items.getItemCount(Bottle);

    [Fact]
    public void A_bottle_gives_its_hearts_once()
    {
        GameRecord.Items.addItem(Bottle, 1);
        _window.OnMiddleSwitch();
        Assert.Equal((3 + Hearts, 0), (User.stamina, Bottles));
        _window.OnMiddleSwitch();
        Assert.Equal(3 + Hearts, User.stamina);
        Assert.NotNull(Windows.GetWindow<StaminaItemBuy>("StaminaBuy"));
    }

    [Fact]
    public void The_hearts_of_a_bottle_do_not_burst_again_when_the_window_is_opened_next()
    {
        GameRecord.Items.addItem(Bottle, 1);
        _window.OnMiddleSwitch();
        Steps(35);
        // Proves that a burst was running when the window is left; without it the empty list at
        // the end would say nothing.
        Assert.NotEmpty(_window.m_Heart.Node.GetAll<Effect>());
        _window.ToBack();
        Steps(120);
        StaminaRechargeMain.Open(null);
        Assert.Empty(_window.m_Heart.Node.GetAll<Effect>());
    }

    [Fact]
    public void A_double_click_opens_one_bottle_and_after_the_last_one_leads_nowhere()
    {
        GameRecord.Items.addItem(Bottle, 2);
        Node use = _window.rows[1].caption.Node.GetAbove<Button>()!.Node;
        Steps(30);
        // Two taps 10 steps apart must cost one bottle: 3 + 1 * 5 = 8 hearts with 1 left, then 3 +
        // 2 * 5 = 13 with 0 left. The 60 steps after a pair keep it apart from the next tap.
        foreach (int left in (int[])[1, 0])
        {
            Tap(use);
            Steps(10);
            Tap(use);
            Steps(60);
            Assert.Equal((3 + (2 - left) * Hearts, left), (User.stamina, Bottles));
        }
        Assert.False(Windows.GetWindowActive("StaminaBuy"));
        Tap(use);
        Assert.True(Windows.GetWindowActive("StaminaBuy"));
    }

    [Fact]
    public void A_bottle_is_kept_while_hearts_are_without_end()
    {
        GameRecord.Items.addItem(Bottle, 1);
        User.unlimitedStamina = SystemTime.Singleton.ServerTimeSecond + 60;
        _window.OnMiddleSwitch();
        Assert.Contains(PMessagePop.Singleton!.Messages,
            message => message.m_sText == TDictionary.SGetString(TEXTINFO_TYPE.STAMINA_KEEPS));
        _window.OnStaminaRecharge();
        Assert.Equal((1, 100), (Bottles, User.diamond));
    }

    [Fact]
    public void Hearts_without_end_say_how_long_they_last_and_offer_no_refill()
    {
        User.stamina = 0;
        User.unlimitedStamina = SystemTime.Singleton.ServerTimeSecond + 3600;
        Steps(1);
        Assert.Equal("", _window.textStaminaCurrent.Text);
        // A full hour is turned into 59:59, so the check passes whether or not the first second
        // has gone by.
        Assert.Contains("59:5", _window.textStaminaStatus.Text.Replace("1:00:00", "59:59"));
        Assert.False(_window.gameObjectTextBackToGame2.Active);
    }

    /// <summary>
    /// From 3 hearts to the full 50 there are 47 to pay for. With 46 diamonds nothing is bought,
    /// not even a part.
    /// </summary>
    [Theory]
    [InlineData(47, 50, 0)]
    [InlineData(46, 3, 46)]
    public void A_refill_costs_a_diamond_a_heart(int diamonds, int hearts, int left)
    {
        User.diamond = diamonds;
        _window.OnStaminaRecharge();
        Assert.Equal((hearts, left), (User.stamina, User.diamond));
    }

    [Fact]
    public void A_double_click_on_the_refill_does_not_close_the_window_that_shows_it()
    {
        Node refill = _window.textBackToGame2.Node.GetAbove<Button>()!.Node;
        Steps(60);
        Tap(refill);
        Steps(10);
        Tap(refill);
        Steps(60);
        Assert.Equal((50, true), (User.stamina, Windows.GetWindowActive("StaminaRecharge")));
        // With full hearts this button closes the window, so the second tap above, 10 steps after
        // the first, had to be without effect.
        Tap(refill);
        Steps(60);
        Assert.False(Windows.GetWindowActive("StaminaRecharge"));
    }

    [Fact]
    public void The_way_to_the_next_try_and_to_all_hearts_is_counted_down()
    {
        // The local function folds the parts from the left: 4:09:05 becomes (4 * 60 + 9) * 60 + 5
        // = 14945 seconds. A label without a time makes int.Parse throw, so it can not pass as
        // zero.
        TimeSpan[] before = left();
        Clock.Date += TimeSpan.FromSeconds(70);
        Steps(1);
        Assert.Equal(before.Select(time => time - TimeSpan.FromSeconds(70)), left());

        // Written as 9:05 or 4:09:05.
        TimeSpan[] left() => [.. new[] { _window.textHelpContent, _window.textStaminaStatus }
            .Select(label => Regex.Match(label.Text, @"\d+(:\d\d)+").Value.Split(':')
                .Aggregate(TimeSpan.Zero, (sum, part) => 60 * sum + TimeSpan.FromSeconds(int.Parse(part))))];
    }

    [Fact]
    public void Bottles_are_bought_in_any_number()
    {
        _window.OnMiddleSwitch();
        var shop = Windows.GetWindow<StaminaItemBuy>("StaminaBuy")!;
        // The count begins at one, so two up and one down make 2. The second OnBuy must not charge
        // again.
        shop.OnAdd();
        shop.OnAdd();
        shop.OnMinus();
        shop.OnBuy();
        shop.OnBuy();
        int price = TableDB.Singleton.GoodsTable[14].m_Price;
        Assert.Equal((2, 100 - 2 * price), (Bottles, User.diamond));
        Steps(60);
        Assert.False(Windows.GetWindowActive("StaminaBuy"));
        Assert.True(Windows.GetWindowActive("StaminaRecharge"));
    }

    [Fact]
    public void When_hearts_without_end_run_out_before_a_level_its_button_says_what_a_try_takes()
    {
        _window.ToBack();
        Steps(30);
        (User.level, User.stamina) = (12, 20);
        User.unlimitedStamina = SystemTime.Singleton.ServerTimeSecond + 60;
        GamePrepare.Open(12);
        Steps(40);
        PlayButton button = Windows.GetWindow<GamePrepare>("UIGamePrepare")!.Node.GetBelow<PlayButton>()!;
        Assert.False(button.cost.Active);
        // One second past the 60 granted, the open window must show the cost by itself.
        Clock.Date += TimeSpan.FromSeconds(61);
        Steps(2);
        Assert.Equal((true, "-5", "20"), (button.cost.Active, button.m_Cost.Text, button.m_StaminaText.Text));
    }
}

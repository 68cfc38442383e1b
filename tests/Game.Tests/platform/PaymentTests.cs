/*
 * Plays purchases through SDK against a cashier whose answer the test chooses. Buying leaves an
 * order with the platform, Tick lets the game hear of the answer and save, and getIssueOrder asks
 * for orders still open. Restart drops what lives in memory and reloads the store, so that only
 * saved state carries over. The tests then count diamonds, bag items and recharge points to see
 * that nothing is lost or given twice.
 */
namespace GameTests;

/// <summary>Purchases for real money: what is accepted is delivered once, whenever the program ends.</summary>
public class PaymentTests : GameTest
{
    /// <summary>
    /// Basket and PlayOn are product numbers, whereas Diamonds is the amount that one Basket
    /// brings: 760.
    /// </summary>
    private const int Basket = 53, Diamonds = 680 + 80, PlayOn = 200;

    private PAYMENT_ANSWER _answer = PAYMENT_ANSWER.ACCEPTED;

    public PaymentTests() => Begin();

    private static UserSetting User => GameRecord.User;

    /// <summary>
    /// Runs for the first start and again after each Restart, since resetting the singletons takes
    /// their tables, settings and records away.
    /// </summary>
    private void Begin()
    {
        TableDB.Singleton.LoadTables();
        GameConfig.Singleton.ChannelID = 2;
        World.LoadScene("MainScene");
        World.Step();
        GameRecord.Singleton.Init();
        SDK.Singleton.initBeforeDownload();
        // Answers within the call, and reads the field only then, so a test must choose its answer
        // before it buys.
        Platform.Cashier = (_, answer) => answer(_answer);
        Tick();
    }

    private static void Tick(int frames = 3)
    {
        for (int i = 0; i < frames; i++)
        {
            // The game's own record is saved after the purchases were handled, within the same
            // frame.
            SDK.Singleton.tickLoop(null);
            GameRecord.Singleton.TickSaveRecord();
        }
    }

    /// <summary>The program is killed, starts again, and comes to the map.</summary>
    private void Restart()
    {
        Singletons.Reset();
        Store.Player.Reload();
        Begin();
        SDK.Singleton.getIssueOrder();
        Tick();
    }

    [Theory]
    [InlineData(PAYMENT_ANSWER.ACCEPTED, 0, 1)]     // killed before the game heard of it
    [InlineData(PAYMENT_ANSWER.ACCEPTED, 3, 1)]     // and after it had delivered
    [InlineData(PAYMENT_ANSWER.LOST, 3, 1)]
    [InlineData(PAYMENT_ANSWER.DECLINED, 3, 0)]
    public void An_accepted_order_is_delivered_once_whenever_the_program_is_killed(PAYMENT_ANSWER answer, int frames,
        int delivered)
    {
        _answer = answer;
        SDK.Singleton.buy(Basket);
        Tick(frames);
        // Three restarts, because a delivery that was not remembered would be repeated at the next
        // one. A delivered Basket also adds 10 to rechargeCount.
        for (int i = 0; i < 3; i++) Restart();
        Assert.Equal((delivered * Diamonds, delivered * 10), (User.diamond, User.rechargeCount));
    }

    [Fact]
    public void Two_purchases_that_wait_arrive_both_and_once()
    {
        _answer = PAYMENT_ANSWER.LOST;
        foreach (int product in (int[])[Basket, PlayOn])
        {
            SDK.Singleton.buy(product);
            Tick();
            for (int i = 0; i < 3 * Clock.Rate; i++) World.Step();
        }
        // The first round shows that neither waiting order pushed out the other, the second that
        // both were settled.
        for (int i = 0; i < 2; i++)
        {
            Restart();
            Assert.Equal((Diamonds, 1), (User.diamond, GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP)));
        }
    }

    [Fact]
    public void Two_taps_in_one_frame_buy_one_thing()
    {
        SDK.Singleton.buy(Basket);
        // No tick has passed, so the first purchase is still under way and this one is ignored.
        // Once the ticks have settled it, the same product can be bought again: 760, then 1520.
        SDK.Singleton.buy(Basket);
        Tick();
        Assert.Equal(Diamonds, User.diamond);
        SDK.Singleton.buy(Basket);
        Tick();
        Assert.Equal(2 * Diamonds, User.diamond);
    }

    [Fact]
    public void Steps_whose_payment_was_told_after_the_level_was_left_are_in_the_bag()
    {
        _answer = PAYMENT_ANSWER.LOST;
        int steps = 0;
        // The callback hands the steps over in the running level. After EnterMap it must not run
        // any more, and the purchase becomes an item in the bag instead.
        SDK.Singleton.buy(PlayOn, () => steps++);
        Tick();
        Scene.Singleton.EnterMap();
        SDK.Singleton.getIssueOrder();
        Tick();
        Assert.Equal((0, 1), (steps, GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP)));
    }

    [Fact]
    public void An_order_that_the_platform_tells_of_again_is_not_delivered_again()
    {
        SDK.Singleton.buy(Basket);
        // Copied while the order is still open. Putting this text back after delivery makes the
        // platform report a settled order once more, so the game's own saved record has to
        // recognise it, and the platform's list must end up empty again.
        string waiting = PlayerPrefsSystem.Singleton.GetString("platformOrders", "");
        Tick();
        Assert.Equal("[]", PlayerPrefsSystem.Singleton.GetString("platformOrders", ""));
        // Killed before the platform knew that it was done.
        PlayerPrefsSystem.Singleton.SetString("platformOrders", waiting, true);
        Restart();
        Assert.Equal(Diamonds, User.diamond);
        Assert.Equal("[]", PlayerPrefsSystem.Singleton.GetString("platformOrders", ""));
    }

    [Theory]
    [InlineData(PAYMENT_ANSWER.ACCEPTED, 1, 0)]
    [InlineData(PAYMENT_ANSWER.LOST, 0, 1)]         // the level is gone: the steps wait in the bag
    public void What_is_bought_for_here_and_now_is_handed_over_there_or_kept(PAYMENT_ANSWER answer, int here, int inBag)
    {
        _answer = answer;
        int steps = 0;
        SDK.Singleton.buy(PlayOn, () => steps++);
        Tick();
        Restart();
        // Exactly one of the two counts is 1. The counter belongs to the test and outlives the
        // restart, unlike the callback's place in the game.
        Assert.Equal((here, inBag), (steps, GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP)));
        Assert.False(GiftManager.Singleton.GiftCheck(Goods_Type.GIFT_ITEM_FIVE_STEP));
    }

    /// <summary>
    /// What is wrong, row by row: no errornu, an errornu that is no number, the product 999, an
    /// empty list of orders with no orderid, and text that is not JSON. None may throw or leave an
    /// order in the record.
    /// </summary>
    [Theory]
    [InlineData("{\"ProductId\":\"53\"}")]
    [InlineData("{\"errornu\":\"abc\",\"ProductId\":\"53\"}")]
    [InlineData("{\"errornu\":\"0\",\"ProductId\":\"999\",\"orderid\":\"a\"}")]
    [InlineData("{\"errornu\":\"0\",\"issueDJOrders\":\"[]\",\"ProductId\":\"53\"}")]
    [InlineData("nonsense")]
    public void An_answer_that_does_not_say_paid_gives_nothing(string answer)
    {
        SDK.onCallBack((int)CallBackType.kPay, answer);
        Assert.Equal((0, 0, 0), (User.diamond, User.rechargeCount, User.orders.Count));
    }

    [Fact]
    public void Without_offers_for_money_nobody_is_asked()
    {
        Assert.True(GiftManager.IsForSale(TableDB.Singleton.GoodsTable[Basket]));
        GameConfig.Singleton.IsRealMoneyOpen = false;
        Assert.False(GiftManager.IsForSale(TableDB.Singleton.GoodsTable[Basket]));
        GiftManager.Singleton.GiftResetAll();
        Assert.False(GiftManager.Singleton.GiftCheck(Goods_Type.GIFT_ITEM_NEW_PLAYER));
        // The cashier would accept, so the purchase has to be stopped by the switch itself and not
        // merely hidden from the shop.
        SDK.Singleton.buy(Basket);
        Tick();
        Assert.Equal(0, User.diamond);
    }
}

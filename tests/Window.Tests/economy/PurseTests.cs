/*
 * Measures, for many rhythms of tapping, whether a shop takes money only for a price that was in
 * sight long enough, and whether it does hear a patient tap. Stage sets up the map and finds the
 * buttons of a shop, Finger taps and keeps a record of what could be touched when, and play joins
 * the two for one series of taps. Each series has its own Stage, disposed of at its end, so
 * purchases do not carry over. Finger judges every tap on a price itself, and the theory only adds
 * up the sales.
 */
using System.Numerics;

namespace GameTests;

/// <summary>Who pays has seen the price before his finger came down: that amount, on that button, in that place.</summary>
[Collection("Game")]
public class PurseTests
{
    /// <summary>Seconds for what his own tap has brought, for all else, and after which a first tap always buys.</summary>
    private const double Asked = 0.4, Unasked = 0.7, Enough = 0.8;

    /// <summary>
    /// Its height lies below the band from 60 to 1000 in which Open looks for buttons, so it is
    /// none of the places that Open returns.
    /// </summary>
    private static readonly Vector2 Beside = new(5, 1130);

    private sealed class Stage : MapStage
    {
        public Stage()
        {
            Clock.Date = new DateTime(2026, 3, 2, 13, 0, 0, DateTimeKind.Utc);
            GameConfig.Singleton.IsNetEnable = GameConfig.Singleton.IsShopGiftOpen = true;
            (User.level, User.diamond, User.ticket) = (30, 5000, 5000);
        }

        /// <summary>
        /// Both currencies stand in one text, so a single comparison notices a payment in either.
        /// </summary>
        public static string Purse => $"{User.diamond} {User.ticket}";

        /// <summary>Opens a shop. Where its prices stand.</summary>
        public static Vector2[] Open(string shop)
        {
            // A name that is no tab of the shop is read as a page of the event window; one that is
            // unknown there too makes Enum.Parse throw.
            if (shop == "tickets") UIPointShop.Open(null);
            else if (Enum.TryParse(shop, out SHOP_UI_SELECT_TYPE page)) Shop.Open(null, page, TEXTINFO_TYPE.NOT_ENOUGH_ITEM);
            else
            {
                EventMain.OpenFromMap(null);
                Steps(60);
                Windows.GetWindow<EventMain>("Event")!.Select(Enum.Parse<E_EVENT_UI_SELECT_TYPE>(shop));
            }
            Steps(120);
            // Only active buttons with a handler count, and at most two are taken. With just one,
            // the caller's first and last place are the same button.
            return [.. WindowRoot.current!.Node.GetAll<Button>()
                .Where(button => button is { Hears: not null, Node.ActiveInHierarchy: true })
                .Select(button => Camera.Active[^1].ToScreen(button.Node.Position))
                .Where(place => place.Y is > 60 and < 1000).Take(2)];
        }

        /// <summary>A moment of the player, in which the game may hurry.</summary>
        public static void Frame()
        {
            // One frame holds as many steps as Clock.Haste says, yet Finger counts it as a
            // sixtieth of a second, which is what the player would feel.
            Steps((int)Clock.Haste);
            GameRecord.Singleton.TickSaveRecord();
        }
    }

    /// <summary>Taps, and sees all the while what can be touched in the places that it means.</summary>
    private sealed class Finger(params Vector2[] places)
    {
        private readonly (string Price, double Since, bool IsAsked)[] _seen = new (string, double, bool)[places.Length];
        /// <summary>
        /// The last tap is set nine seconds before the start, so the pause before the first one is
        /// longer than Enough.
        /// </summary>
        private double _time, _last = -9;
        private bool _isShown;

        public int Bought { get; private set; }

        public void Tap(double at, int place)
        {
            while (_time < at) Look();
            (string price, double since, bool isAsked) = _seen[place];
            (double sight, double pause, string purse) = (_time - since, _time - _last, Stage.Purse);
            // Set before the finger goes down, because Look compares new prices with the time of
            // this tap.
            _last = _time;
            Pointer.Down(places[place]);
            for (int i = 0; i < 4; i++) Look();
            Pointer.Up(places[place]);
            Look();
            // Only what costs nothing says so in words.
            if (!int.TryParse(price, out _)) return;
            bool isSold = Stage.Purse != purse;
            string when = $"at {at:0.00}, after a pause of {pause:0.00}, {price} in sight for {sight:0.00}";
            // Between the limits both outcomes are allowed: a price that came unasked 0.75 seconds
            // ago may be sold or not. At 0.6 a sale fails the test, and at 0.9 after an equally
            // long pause a refusal does.
            if (isSold) Assert.True(sight > (isAsked ? Asked : Unasked), $"Paid {when}");
            else Assert.False(sight > Enough && pause > Enough, $"Not heard {when}");
            if (isSold) Bought++;
        }

        private void Look()
        {
            Stage.Frame();
            _time += 1 / 60.0;
            for (int i = 0; i < places.Length; i++)
            {
                // While the pointer is off nothing counts as in sight, so a price that comes back
                // afterwards starts its time again.
                Node? button = Pointer.On ? (Pointer.Hit(places[i])?.GetAbove<Button>())?.Node : null;
                string price = button?.GetAll<Label>().FindLast(label => label.Node.ActiveInHierarchy)?.Text ?? "";
                // A new price counts as asked for if it comes within half a second of a tap and no
                // award window was up at the last look. One that appears 0.3 seconds after a tap
                // must then be seen for more than 0.4.
                if (price != _seen[i].Price) _seen[i] = (price, _time, _time - _last < 0.5 && !_isShown);
            }
            _isShown = UIManager.Singleton.GetWindowActive("UIGetAward");
        }
    }

    [Theory]
    [InlineData(nameof(SHOP_UI_SELECT_TYPE.GIFT))]
    [InlineData(nameof(SHOP_UI_SELECT_TYPE.ITEM))]
    [InlineData(nameof(E_EVENT_UI_SELECT_TYPE.X9))]
    [InlineData(nameof(E_EVENT_UI_SELECT_TYPE.ROULETTE))]
    [InlineData("tickets")]
    public void However_somebody_taps_he_pays_only_for_what_he_could_read(string shop)
    {
        int bought = 0;
        // The pauses run from 0.3 to 3.9 seconds. The series without end is played for the first
        // four only; at 0.7 it has eight taps.
        for (double pause = 0.3; pause < 4; pause += 0.4)
        {
            // Again, or elsewhere after a tap that hurries the thanks, or on and on.
            play((0, 0), (pause, 0));
            play((0, 0), (Math.Min(1.2, pause / 2), 2), (pause, 1));
            if (pause < 1.6) play([.. Enumerable.Range(0, (int)(6 / pause)).Select(tap => (tap * pause, 0))]);
        }
        // Without a single sale the limits for paying would have been tested on nothing.
        Assert.True(bought > 0);

        void play(params (double At, int Place)[] taps)
        {
            using Stage stage = new();
            Vector2[] prices = Stage.Open(shop);
            Finger finger = new(prices[0], prices[^1], Beside);
            // The extra second puts the first price in sight for longer than Enough, so that tap
            // has to buy.
            foreach ((double at, int place) in taps) finger.Tap(at + 1, place);
            bought += finger.Bought;
        }
    }

    [Fact]
    public void A_thumb_that_rests_on_the_screen_keeps_nobody_from_buying()
    {
        using Stage stage = new();
        // This finger is not lifted; the purchase is made with a second one.
        Pointer.Down(Beside);
        Stage.Frame();
        Vector2 price = Stage.Open(nameof(SHOP_UI_SELECT_TYPE.GIFT))[0];
        string before = Stage.Purse;
        Pointer.Down(price, finger: 1);
        Pointer.Up(price, finger: 1);
        Stage.Frame();
        Assert.NotEqual(before, Stage.Purse);
    }
}

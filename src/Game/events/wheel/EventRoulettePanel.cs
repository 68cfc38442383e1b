/*
 * Turns a tap or a flick into one turn of the wheel. Both ways meet in spin, which has
 * Roulette.Turn settle the field and the prize before the disc moves; show then only plays out a
 * result that is already fixed. The routine kept in _turn serves as the lock: until it is done,
 * neither button nor finger starts another turn.
 */
using System.Collections;

namespace ClientCore;

/// <summary>The tab of the wheel: it is set going by its button or by a flick.</summary>
public sealed class EventRoulettePanel : WPanel
{
    private const int StartSound = 229;
    private const float BurstTime = 1.5f;
    private const string Cheers = "boss_zhengchang_kaixin", Rests = "stand";

    [Layout] public EventRouletteRotaiton roulette = null!;
    [Layout] public RouletteField[] fields = [];

    /// <summary>Switched off while the wheel turns.</summary>
    [Layout] public Button button = null!;

    /// <summary>The button says "free" or the price; its content hops when it is pressed.</summary>
    [Layout] public Node m_ButtonAnim = null!, m_Price = null!;
    [Layout] public Label textClick = null!, priceText = null!;
    [Layout] public FigurePicture[] friends = [];

    private Routine? _turn;

    private EventMain? Fair => toForePanel as EventMain;

    /// <summary>The button.</summary>
    public void OnClick()
    {
        m_ButtonAnim.Active = false;
        m_ButtonAnim.Active = true;
        spin(0);
    }

    protected override void Init()
    {
        // Also true while _turn is still null, before the first turn.
        roulette.IsFree = () => _turn is not { Done: false } && Roulette.CanPay;
        roulette.Flicked = speed =>
        {
            // A flick doesn't pass through the button, so it asks for the tap itself; if that is
            // refused, spin isn't reached.
            if (priceText.Node.Get<Price>()!.TakeTap()) spin(speed);
        };
        base.Init();
    }

    protected override void Fill()
    {
        Roulette.Renew();
        // One index serves for all: the award shown here, the field that Roulette.Turn returns and
        // the place where the disc stops must count alike.
        for (int i = 0; i < fields.Length; i++) fields[i].Show(Roulette.AwardOf(i));
        showPrice();
    }

    protected override void OnShow()
    {
        base.OnShow();
        GameStats.pageShow(GameStatsPage.Activity_Lottery);
    }

    // It stands at its beginning when its tab is shown again.
    protected override void OnDisable()
    {
        // The disc may already be destroyed when the panel goes.
        if (roulette.Node.Alive) roulette.Node.Angle = 0;
        base.OnDisable();
    }

    private void showPrice()
    {
        bool isFree = Roulette.IsFree;
        (textClick.Node.Active, m_Price.Active) = (isFree, !isFree);
        textClick.Text = TDictionary.SGetString(TEXTINFO_TYPE.FREE);
        Price.Show(priceText, (int)Item_Type.DIAMOND_COIN, Roulette.Price);
    }

    private void spin(float speed)
    {
        if (_turn is { Done: false }) return;
        // Both are read before Roulette.Turn, which can change the purse and whether a turn is
        // free; a free one counts as price 0.
        GameStats.buttonClick(GameStatsButton.Activity_Lottery_Click, "");
        (int diamonds, int price) = (GameRecord.User.diamond, Roulette.IsFree ? 0 : Roulette.Price);
        if (Roulette.Turn() is not var (field, given))
        {
            Shop.OfferMore(Fair, CURRENCY_TYPE.DIAMOND);
            return;
        }
        Fair?.BeginShow(diamonds, price);
        button.Enabled = false;
        _turn = Hurry.Through(Node, StartRoutine(show(field, given, speed)));
    }

    private IEnumerator show(int field, List<AwardData> given, float speed)
    {
        AudioMain.Singleton.eventInit(StartSound);
        bool stands = false;
        // The disc reports its end through this flag, and the routine waits for it before anything
        // tells of the prize.
        roulette.Turn(field, speed).Then(() => stands = true);
        yield return Wait.Until(() => stands);
        // Not on the prize itself, which can't be seen while it flies.
        if (RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_chest_burst", fields[field].Node) is { } burst)
            Tween.Delay(burst, BurstTime, burst.Destroy);
        foreach (FigurePicture friend in friends)
        {
            friend.Play(Cheers);
            friend.Queue(Rests, true);
        }
        showPrice();
        button.Enabled = true;
        // The callback closes what BeginShow opened in spin.
        GetAwardUtil.showGiven(GIVE_AWARD_ORIGIN_TYPE.EVENT_ROULETTE, given, Fair, fields[field].item.Node,
            () => Fair?.EndShow());
    }
}

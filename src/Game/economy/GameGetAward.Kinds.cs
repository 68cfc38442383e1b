/*
 * Runs the routines that show silver, diamonds and items at a place and then send them to a
 * counter, a keeper button or their home on the window below. Where placeOf finds no home for a
 * currency, showCounter must run before count, because count takes the amount back out of _coming.
 * Flights end in fly, which calls leave once its icons are off; a routine that skips fly has to
 * call leave itself, or _grounded does not reach zero and the panel stays.
 */
using System.Collections;

namespace ClientCore;

// How silver, diamonds and items come in.
public sealed partial class GameGetAward
{
    private const int SilverOffSound = 200, SilverLandsSound = 196, DiamondLandsSound = 197;
    private const int MostDiamonds = 5, Hop = 150;
    private const float Step = 0.1f, UpTime = 0.2f;

    private static readonly Vector3 Near = new(1.5f, 1.5f, 1);

    /// <summary>Coins, and last the text with their number.</summary>
    [Layout] public Node m_GlodTemplate = null!;

    /// <summary>A picture and its number.</summary>
    [Layout] public Node m_OtherAwardTemplate = null!;

    /// <summary>Copies of the buttons behind which items are kept.</summary>
    [Layout] public Node m_Bag = null!;
    [Layout] public Node m_Manual = null!;
    [Layout] public Node m_Player = null!;

    private IEnumerator showGetGold(int num, Vector3 place, float delay)
    {
        AudioMain.Singleton.eventInit(Sounds.Silver);
        Node group = add(m_GlodTemplate, place);
        Tween.Scale(group, Vector3.One, 0.2f, Ease.OutBack);
        group.Scale = new(0, 0, 1);
        // The template's last child must be the text; the children before it are the coins.
        Label number = group.Children[^1].Get<Label>()!;
        number.Text = _isUnpacked ? "" : $"x{num}";
        Node? home = placeOf((int)Item_Type.SILVER_COIN);
        // User.silver already holds the award: with 500 owned and 100 won, a counter that was
        // hidden starts at 400.
        Label? gain = home == null ? showCounter(m_GoldCount, m_GoldAddCount, User.silver, num) : null;
        yield return Wait.Seconds(delay + 0.5f);
        AudioMain.Singleton.eventInit(SilverOffSound);
        Node[] coins = [.. group.Children.SkipLast(1).Reverse()];
        // The last coin takes it along.
        number.Node.SetParent(coins[^1], keepWorld: true);
        // Counting starts when the first coin lands and lasts as long as the coins keep landing,
        // one each Step: 8 coins take 0.8 seconds.
        yield return fly(coins, home ?? m_Gold,
            () => count(m_GoldCount, gain, num, User.silver, SilverLandsSound, Step * coins.Length));
    }

    private IEnumerator showGetDiamond(int num, Vector3 place, float delay)
    {
        Node? home = placeOf((int)Item_Type.DIAMOND_COIN);
        Label? gain = home == null ? showCounter(m_DiamondCount, m_DiamondAddCount, User.diamond, num) : null;
        // A gain of 3 sends three icons, one of 200 sends five. They are made without a number,
        // and the last one carries the whole amount, so num must be at least 1 when the number is
        // shown.
        Node[] diamonds =
            [.. Enumerable.Range(0, Math.Min(MostDiamonds, num)).Select(_ => addIcon((int)Item_Type.DIAMOND_COIN, 0, place))];
        if (!_isUnpacked) setNumber(diamonds[^1], num);
        yield return Wait.Seconds(delay);
        yield return fly(diamonds, home ?? m_Diamond,
            () => count(m_DiamondCount, gain, num, User.diamond, DiamondLandsSound, 0.3f));
    }

    private IEnumerator showGetItem(int id, int num, Vector3 place, float delay, bool isInPanel)
    {
        Node? home = placeOf(id);
        bool isAtHome = home is not null && home == _origin;
        // The icon may have been lifted to Lowest by add; at home its exact place is set again
        // below.
        Node icon = addIcon(id, isAtHome ? 0 : num, place);
        // What was bought on its own card hops there, out of its picture and back into it; the card says how many there are.
        if (isAtHome) (icon.Position, icon.Rect!.Size) = (place, home!.Rect!.Extent);
        bool isTicket = isInPanel && id == (int)Item_Type.BATTLE_TICKET;
        Label? gain = isTicket ? showCounter(m_TicketCount, m_TicketAddCount, User.battleTicket, num) : null;
        Node target = isTicket ? m_Ticket : home ?? keeperOf(id);
        // Keepers need showKeeper, which also places and sizes them for the shop; other targets
        // are only switched on.
        if (target == m_Bag || target == m_Manual || target == m_Player) showKeeper(target);
        else target.Active = true;
        if (isInPanel) squash(icon);
        else
        {
            AudioMain.Singleton.eventInit(Sounds.Thing);
            if (!isAtHome && !_isUnpacked) present(icon, delay);
            // Up and back takes twice UpTime, which is the wait of the branch at home.
            Tween.MoveLocalY(icon, icon.LocalPosition.Y + 100, UpTime, Ease.OutQuad).Loop(1, thereAndBack: true);
        }
        if (isAtHome)
        {
            // Whoever has bought it means to use it now.
            yield return Wait.Seconds(2 * UpTime);
            AudioMain.Singleton.eventInit(Sounds.ThingLands);
            icon.Active = false;
            // No flight follows here, so this stands for the call that fly would make.
            leave();
        }
        else
        {
            yield return Wait.Seconds(delay);
            yield return bring(icon, target);
        }
        // The sound is 0 because bring has already played the landing.
        if (gain != null) count(m_TicketCount, gain, num, User.battleTicket, 0, 0.3f);
        else squash(target);
        yield return Wait.Seconds(0.3f);
    }

    // Nobody has seen it yet: it comes forward, with a light behind it, until it flies.
    private void present(Node icon, float seconds)
    {
        Tween.Scale(icon, Near, 2 * UpTime, Ease.OutBack);
        if (RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_gift", Node) is not { } light) return;
        light.SetFirst();
        light.Position = icon.Position;
        // The light lasts as long as the icon waits before its flight.
        Tween.Fade(light, 0, UpTime, delay: seconds);
        _icons.Add(light);
    }

    /// <summary>A pet throws them up, one by one.</summary>
    private IEnumerator throwItems(int id, int num, Vector3 place, int before)
    {
        // Things thrown before these each took a Step: after 3 of them this waits 0.3 seconds.
        yield return Wait.Seconds(before * Step);
        showKeeper(m_Bag);
        for (int i = 0; i < num; i++)
        {
            // Runs on its own, so the next throw does not wait for this one to land. Every thing
            // reaches leave through bring, so each counts as a flight of its own in _grounded.
            _kinds.Add(StartRoutine(one()));
            yield return Wait.Seconds(Step);
        }

        IEnumerator one()
        {
            AudioMain.Singleton.eventInit(Sounds.Thing);
            Node icon = addIcon(id, 0, place);
            // The peak lies 50 to 149 above the start and the fall is always Hop: a rise of 60
            // ends 90 below the start. Rise and fall together take the 0.4 seconds of the sideways
            // move.
            float y = icon.LocalPosition.Y + Global.Decor.Next(50, Hop);
            Tween.MoveLocalY(icon, y, 0.2f, Ease.OutQuad).Then(() => Tween.MoveLocalY(icon, y - Hop, 0.2f, Ease.InQuad));
            Tween.MoveLocalX(icon, icon.LocalPosition.X + Global.Decor.Next(-100, 100), 0.4f);
            yield return Wait.Seconds(1.5f);
            yield return bring(icon, m_Bag);
            squash(m_Bag);
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>
    /// Shrinks an icon that present enlarged back to normal size on its way. With a single icon fly
    /// does not beat the target, so the callers squash it or count afterwards.
    /// </summary>
    private IEnumerator bring(Node icon, Node target)
    {
        AudioMain.Singleton.eventInit(Sounds.ThingFlies);
        Tween.Scale(icon, Vector3.One, ITEM_FLY_TIME, Ease.InQuad);
        yield return fly([icon], target, () => AudioMain.Singleton.eventInit(Sounds.ThingLands));
    }

    /// <summary>
    /// The id must have a row in the item table; types not named here go to the bag.
    /// </summary>
    private Node keeperOf(int id) => (Item_Use_Type)TableDB.Singleton.ItemTable[id].m_ItemType switch
    {
        Item_Use_Type.PET_DECOT => m_Manual,
        Item_Use_Type.PET_AVATOR => m_Player,
        _ => m_Bag,
    };
}

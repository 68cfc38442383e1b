using System.Collections;

namespace ClientCore;

// Icons, the counters to which they fly, and how both move.
public sealed partial class GameGetAward
{
    /// <summary>How long an icon flies.</summary>
    public const float ITEM_FLY_TIME = 0.5f;

    // The counters lie exactly on those of the map, and what is added below them. Above a window there is no room below, but
    // beside them.
    private const float SilverAside = -209, DiamondsAside = 95, AtTheEdge = 538;

    // The bar of the garden counts other things.
    private const float BelowBar = 76;

    /// <summary>What was bought or taken at the lower edge of the screen rises this far above it: it comes forward.</summary>
    private const float Lowest = -445;

    // Goods lie in the shop where the bag stands elsewhere: there it hangs small from the awning, the album between it and the
    // tickets that are paid.
    private const float Hung = 0.75f;
    private static readonly Vector3 Awning = new(284, 450, 0), AlbumOnAwning = new(214, 450, 0);
    private static readonly Vector3 Below = new(-46, -58, 0), Beside = new(156, 0, 0);

    private static readonly Vector2[] Squash =
        [new(0.8f, 1.2f), new(1.2f, 0.8f), new(0.9f, 1.1f), new(1.1f, 0.9f), new(0.95f, 1.05f), Vector2.One];

    private readonly Dictionary<Node, Vector3> _homes = [];

    // What a counter must not tell yet: it is still in the air.
    private readonly Dictionary<Label, int> _coming = [];

    // So many flights have not taken off yet: with the last one the panel is empty, and goes.
    private int _grounded;

    /// <summary>The counters; each stands in a group with its icon.</summary>
    [Layout] public Label m_GoldCount = null!;
    [Layout] public Label m_DiamondCount = null!;
    [Layout] public Label m_TicketCount = null!;
    [Layout] public Node m_Gold = null!;
    [Layout] public Node m_Diamond = null!;
    [Layout] public Node m_Ticket = null!;

    /// <summary>What is added, copied for each display.</summary>
    [Layout] public Label m_GoldAddCount = null!;
    [Layout] public Label m_DiamondAddCount = null!;
    [Layout] public Label m_TicketAddCount = null!;

    private static Node groupOf(Label counter) => counter.Node.Parent!;

    private Node add(Node template, Vector3 place)
    {
        Node icon = RPrefab.Instantiate(template, Node)!;
        icon.Position = place;
        // Its number hangs below it.
        icon.LocalPosition = icon.LocalPosition with { Y = Math.Max(icon.LocalPosition.Y, Lowest) };
        icon.Active = true;
        _icons.Add(icon);
        return icon;
    }

    private Node addIcon(int item, int num, Vector3 place)
    {
        Node icon = add(m_OtherAwardTemplate, place);
        ItemManager.Singleton.getItemSprite(icon.Get<Picture>()!, item, AVATAR_IMAGE_TYPE.SMALL);
        if (num > 0) setNumber(icon, num);
        return icon;
    }

    private static void setNumber(Node icon, int num)
    {
        Label label = icon.GetBelow<Label>()!;
        label.Text = $"x{num}";
        label.Node.Active = true;
    }

    /// <summary>Shows the bag or the album where it covers nothing that can be bought.</summary>
    private void showKeeper(Node keeper)
    {
        _homes.TryAdd(keeper, keeper.LocalPosition);
        bool isInShop = toForePanel is GameShop;
        keeper.LocalPosition = !isInShop ? _homes[keeper] : keeper == m_Bag ? Awning : AlbumOnAwning;
        keeper.Scale = isInShop ? new(Hung, Hung, 1) : Vector3.One;
        keeper.GetBelow<Label>()!.Node.Active = !isInShop;
        keeper.Active = true;
    }

    /// <summary>Shows a counter as it was before the award, with the amount that comes.</summary>
    private Label showCounter(Label counter, Label template, int owned, int num)
    {
        Node group = groupOf(counter);
        // One that is in sight counts on from what it shows.
        if (!group.Active) counter.Text = ToolsFunctions.SilverOrDiamondText(owned - num);
        group.Active = true;
        _coming[counter] = _coming.GetValueOrDefault(counter) + num;
        _homes.TryAdd(group, group.LocalPosition);
        group.LocalPosition = _homes[group];
        if (toForePanel is GameHomeland) group.LocalPosition -= new Vector3(0, BelowBar, 0);
        // The duels' map has them in another order.
        else if (toForePanel is BattleMap map)
            group.Position = groupOf(counter == m_GoldCount ? map.m_GoldCount
                : counter == m_DiamondCount ? map.m_DiamondCount : map.m_TicketCount).Position;
        else if (_isAboveWindow)
            group.LocalPosition = new(counter == m_GoldCount ? SilverAside : DiamondsAside, AtTheEdge, 0);
        Node gain = RPrefab.Instantiate(template.Node, template.Node.Parent)!;
        (gain.Active, gain.LocalPosition) = (true, _isAboveWindow ? Beside : Below);
        _icons.Add(gain);
        var label = gain.Get<Label>()!;
        label.Text = $"+{ToolsFunctions.SilverOrDiamondText(num)}";
        return label;
    }

    // Where the window below, or the card from which all starts, is in sight and shows the amount itself.
    private Node? placeOf(int item) =>
        showBlur ? null : (toForePanel as IAwardPlace ?? _origin?.GetAbove<IAwardPlace>())?.PlaceOf(item);

    private void count(Label counter, Label? gain, int num, int owned, int sound, float seconds)
    {
        if (sound > 0) AudioMain.Singleton.eventInit(sound);
        if (gain is null) return;
        owned -= _coming[counter] -= num;
        if (owned < ToolsFunctions.Shortened) UITweenNumber.Begin(counter, seconds, owned, "");
        else counter.Text = ToolsFunctions.SilverOrDiamondText(owned);
        Tween.MoveLocalY(gain.Node, gain.Node.LocalPosition.Y + 40, 0.3f);
        Tween.Fade(gain.Node, 0, 0.3f);
    }

    /// <summary>Sends icons off one after the other and waits until the last has landed.</summary>
    private IEnumerator fly(Node[] flying, Node target, Action firstLands)
    {
        foreach (Node icon in flying)
        {
            Action? lands = icon == flying[0] ? firstLands : null;
            Tween.Move(icon, target.Position, ITEM_FLY_TIME, Ease.InQuad).Then(() =>
            {
                icon.Active = false;
                lands?.Invoke();
                if (flying.Length > 1) beat(target);
            });
            yield return Wait.Seconds(Step);
        }
        leave();
        yield return Wait.Seconds(ITEM_FLY_TIME);
    }

    private void leave()
    {
        if (--_grounded != 0) return;
        Tween.Fade(m_ObjNeedHide, 0, 0.2f);
        Tween.Fade(m_BoxAwardPanel, 0, 0.3f);
        if (!showBlur) return;
        UICameraEffect.Singleton?.LeaveEarly(Node, ITEM_FLY_TIME + FadeTime);
        // Their names would lie on those of the buttons, which can be read again.
        foreach (Node keeper in (ReadOnlySpan<Node>)[m_Bag, m_Manual, m_Player]) keeper.GetBelow<Label>()!.Node.Active = false;
    }

    // Under a shower of coins a counter only grows: it hides the same one of the map.
    private static void beat(Node node)
    {
        if (!Tween.IsMoving(node))
            Tween.Scale(node, node.Scale * new Vector3(1.25f, 1.25f, 1), Step / 3, Ease.OutQuad).Loop(1, thereAndBack: true);
    }

    private static void squash(Node node)
    {
        if (Tween.IsMoving(node)) return;
        Vector3 size = node.Scale;
        for (int i = 0; i < Squash.Length; i++)
            Tween.Scale(node, size * new Vector3(Squash[i], 1), 0.05f, i == 0 ? Ease.OutQuad : Ease.InQuad, 0.05f * i);
    }
}

using System.Collections;

namespace ClientCore;

/// <summary>
/// Shows what the player has just gained, and flies each gain to the place that holds it. Everything is the player's
/// already. The window closes by itself when all has arrived.
/// </summary>
public sealed partial class GameGetAward : WWindow
{
    private const int LowestOrder = 20, MostInPanel = 5;
    private const float PetMiddle = 45, FadeTime = 0.25f;

    /// <summary>The panel in whose middle the icons stand, and what is left out when they need more room.</summary>
    [Layout] public Node m_BoxAwardPanel = null!;
    [Layout] public Node m_BoxDecoration = null!;

    /// <summary>Light behind the panel; both go when the last icon has taken off.</summary>
    [Layout] public Node m_ObjNeedHide = null!;

    /// <summary>Darkens a window behind the panel.</summary>
    [Layout] public Node m_Shade = null!;

    /// <summary>Catches every touch while the panel is open.</summary>
    [Layout] public Picture m_RaycastImage = null!;

    private readonly List<Routine> _kinds = [];
    private readonly List<Node> _icons = [];
    private readonly List<IAwardSource> _sources = [];
    private Action? _callback;
    private AwardData _award = null!;
    private Node? _origin;
    private bool _isFromPet, _isUnpacked, _isAboveWindow;

    /// <summary>Counters stand above an open window, at the upper edge of the screen.</summary>
    public static bool CountsAboveWindow =>
        UIManager.Singleton.GetWindow<GameGetAward>(UIWindowType.UI_GET_AWARD) is { _isAboveWindow: true } window
            && (groupOf(window.m_GoldCount).Active || groupOf(window.m_DiamondCount).Active);

    private static UserSetting User => GameRecord.User;

    /// <summary>Shows an award that the player already has.</summary>
    /// <param name="start">Where the icons start; none: in the panel.</param>
    /// <param name="then">Follows when all has arrived.</param>
    /// <param name="isFromPet">Everything bursts out of the pet that gives it.</param>
    /// <param name="isUnpacked">The player has just seen what there is: it flies off without a panel.</param>
    public static void Open(WPanelInterface? from, Node? start, AwardData award, Action? then = null, bool isFromPet = false,
        bool isUnpacked = false) =>
        UIManager.Singleton.Open<GameGetAward>(UIWindowType.UI_GET_AWARD, from, hideFrom: false, prepare: window =>
        {
            (window._origin, window._award, window._isFromPet, window._isUnpacked) = (start, award, isFromPet, isUnpacked);
            window._callback += then;
        });

    /// <summary>
    /// Whatever is still in the air has arrived: it does not fly across the next tab. What follows it, follows at once.
    /// </summary>
    public static void Finish()
    {
        if (UIManager.Singleton.GetWindow<GameGetAward>(UIWindowType.UI_GET_AWARD) is not { } window) return;
        foreach (Routine kind in window._kinds) kind.Stop();
        window.clear();
    }

    public static void Sample()
    {
        AwardData award = new() { silver = 500, diamond = 20 };
        award.AddItem((int)Item_Type.HAMMER, 2);
        Open(null, null, award);
    }

    public override void Show()
    {
        (int diamonds, int silver) = (_award.diamond, _award.silver);
        int[] items = [.. _award.itemData.Keys], counts = [.. _award.itemData.Values];
        int groups = (silver > 0 ? 1 : 0) + (diamonds > 0 ? 1 : 0) + items.Length;
        bool hasPanel = !_isFromPet && !_isUnpacked && groups > 0 && (_origin == null || groups > 1);
        if (hasPanel) openPanel(groups);
        else if (_isUnpacked) m_RaycastImage.Enabled = true;
        // Behind another blur a window would be gone until the last icon has landed: it stays, and is darkened.
        bool isBlurred = activeInHierarchy && showBlur;
        m_Shade.Active = !isBlurred && UICameraEffect.Singleton is { IsLeaving: false };
        showBlur = m_BoxAwardPanel.Active && !m_Shade.Active;
        _isAboveWindow = m_Shade.Active && !_isUnpacked && (!hasPanel || m_BoxAwardPanel.Active);
        // What takes off is there at once, and so are counters: those of the map below them have begun to roll.
        showTweeners[0].Duration = hasPanel ? FadeTime : 0;
        // Where nothing covers the screen the player is busy with the next thing: no tap of his is lost as this comes and goes.
        playTweenStopEvent = m_RaycastImage.Enabled;
        base.Show();
        if (Node.Order is not { Number: >= LowestOrder }) Node.Order = DrawOrder.UI(LowestOrder);

        Vector3 place = hasPanel || _origin == null ? m_BoxAwardPanel.Position
            : _isFromPet ? _origin.ToWorld(new(0, PetMiddle, 0)) : _origin.Position;
        if (_kinds.TrueForAll(kind => kind.Done)) _kinds.Clear();
        int before = _kinds.Count;
        bool isOpening = before == 0;
        // A pet throws each thing by itself.
        int flights = groups + (_isFromPet ? counts.Sum() - items.Length : 0);
        _grounded = flights + (isOpening ? 0 : _grounded);
        float slot = -(groups - 1) / 2f, delay = 0.5f;
        if (silver > 0) begin(showGetGold(silver, next(), wait()));
        if (diamonds > 0) begin(showGetDiamond(diamonds, next(), wait()));
        for (int i = 0; i < items.Length; i++)
            begin(_isFromPet
                ? throwItems(items[i], counts[i], place, counts[..i].Sum())
                : showGetItem(items[i], counts[i], next(), delay + 1 + 0.1f * i, hasPanel));
        if (_origin?.GetAbove<IAwardSource>() is { } source) StartRoutine(empty(source, _kinds[before..]));
        if (isOpening) Hurry.Through(Node, StartRoutine(closeAtEnd()), () => m_RaycastImage.Enabled);

        void begin(IEnumerator kind) => _kinds.Add(StartRoutine(kind));
        Vector3 next() => place + new Vector3(slot++, 0, 0);
        float wait() => (delay += 0.2f) - 0.2f;
    }

    // Nothing is seen where it came from until it has landed, whatever else still flies.
    private IEnumerator empty(IAwardSource source, List<Routine> flights)
    {
        _sources.Add(source);
        source.ShowAward(false);
        yield return Wait.Until(() => flights.TrueForAll(flight => flight.Done));
        if (_sources.Remove(source) && !_sources.Contains(source)) source.ShowAward(true);
    }

    // Also when another window hides this one.
    protected override void OnDisable()
    {
        base.OnDisable();
        clear();
    }

    private void clear()
    {
        foreach (IAwardSource source in _sources) source.ShowAward(true);
        _sources.Clear();
        foreach (Node icon in _icons) icon.Destroy();
        _icons.Clear();
        _coming.Clear();
        foreach (Node part in (ReadOnlySpan<Node>)[m_BoxAwardPanel, m_ObjNeedHide, m_Bag, m_Manual, m_Player,
            groupOf(m_GoldCount), groupOf(m_DiamondCount), groupOf(m_TicketCount)])
            part.Active = false;
        m_RaycastImage.Enabled = false;
    }

    private void openPanel(int groups)
    {
        // A new friend, or the chest from which all this comes, stays in sight.
        m_BoxAwardPanel.Active = m_ObjNeedHide.Active = !UIManager.Singleton.GetWindowActive(UIWindowType.UI_OBTAIN_ANIM);
        // Its burst begins anew, also where the panel before is still leaving.
        m_BoxDecoration.Active = false;
        m_BoxDecoration.Active = groups <= MostInPanel;
        // What flew before has just sent them away.
        Tween.Cancel(m_ObjNeedHide);
        Tween.Cancel(m_BoxAwardPanel);
        m_ObjNeedHide.Alpha = m_BoxAwardPanel.Alpha = 1;
        m_RaycastImage.Enabled = true;
        AudioMain.Singleton.eventInit(Sounds.Award);
    }

    private IEnumerator closeAtEnd()
    {
        yield return Wait.Until(() => _kinds.TrueForAll(kind => kind.Done));
        toForePanel = null;
        showTweeners[0].Duration = FadeTime;
        (Action? after, _callback) = (_callback, null);
        ToBack();
        after?.Invoke();
    }
}

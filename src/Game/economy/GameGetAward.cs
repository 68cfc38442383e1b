using System.Collections;

namespace ClientCore;

/// <summary>
/// Shows what the player has just gained, and flies each gain to the place that holds it. Everything is the player's
/// already. The window closes by itself when all has arrived.
/// </summary>
public sealed partial class GameGetAward : WWindow
{
    private const int LowestOrder = 20;
    private const float PetMiddle = 45;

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
        int groups = (_award.silver > 0 ? 1 : 0) + (_award.diamond > 0 ? 1 : 0) + _award.itemData.Count;
        bool hasPanel = !_isFromPet && !_isUnpacked && groups > 0 && (_origin == null || groups > 1);
        if (hasPanel) openPanel(groups);
        else if (_isUnpacked) m_RaycastImage.Enabled = true;
        prepareScreen(hasPanel);
        base.Show();
        if (Node.Order is not { Number: >= LowestOrder }) Node.Order = DrawOrder.UI(LowestOrder);
        sendOff(groups, hasPanel);
    }

    // What an award before has brought may still be on its way.
    private void sendOff(int groups, bool hasPanel)
    {
        int[] items = [.. _award.itemData.Keys], counts = [.. _award.itemData.Values];
        Vector3 place = hasPanel || _origin == null ? m_BoxAwardPanel.Position
            : _isFromPet ? _origin.ToWorld(new(0, PetMiddle, 0)) : _origin.Position;
        if (_kinds.TrueForAll(kind => kind.Done))
        {
            _kinds.Clear();
            _grounded = 0;
        }
        int before = _kinds.Count;
        // A pet throws each thing by itself.
        _grounded += groups + (_isFromPet ? counts.Sum() - items.Length : 0);
        float slot = -(groups - 1) / 2f, delay = 0.5f;
        if (_award.silver > 0)
        {
            begin(showGetGold(_award.silver, next(), delay));
            delay += 0.2f;
        }
        if (_award.diamond > 0)
        {
            begin(showGetDiamond(_award.diamond, next(), delay));
            delay += 0.2f;
        }
        for (int i = 0; i < items.Length; i++)
            begin(_isFromPet
                ? throwItems(items[i], counts[i], place, counts[..i].Sum())
                : showGetItem(items[i], counts[i], next(), delay + 1 + 0.1f * i, hasPanel));
        if (_origin?.GetAbove<IAwardSource>() is { } source) StartRoutine(empty(source, _kinds[before..]));
        if (before == 0) Hurry.Through(Node, StartRoutine(closeAtEnd()), () => m_RaycastImage.Enabled);

        void begin(IEnumerator kind) => _kinds.Add(StartRoutine(kind));
        Vector3 next() => place + new Vector3(slot++, 0, 0);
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

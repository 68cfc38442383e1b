namespace ClientCore;

/// <summary>Good news at weekends and feasts: the wheel turns several times for nothing.</summary>
public sealed class EventRouletteHintMain : WWindow
{
    /// <summary>The day on which it was last told, and to whom.</summary>
    private static (int Day, long Player) _told;

    private EventMain? _fair;

    static EventRouletteHintMain() => Singletons.OnReset(() => _told = default);

    /// <summary>Opens over the fair, once a day, before the first of the free turns.</summary>
    public static void OpenIfDue(EventMain fair)
    {
        var now = (SystemTime.Singleton.CurrentDataInt, GameRecord.User.userID);
        if (GameRecord.User.rouletteFreeCount < Roulette.FeastTurns || !Roulette.IsFree || _told == now
            || !EventTabs.Shown.Any(tab => tab.Type == E_EVENT_UI_SELECT_TYPE.ROULETTE)) return;
        _told = now;
        Open(fair);
    }

    public static void Sample() => Open(null);

    /// <summary>Leads to the wheel and sets it going.</summary>
    public void OnClick()
    {
        _fair?.Select(E_EVENT_UI_SELECT_TYPE.ROULETTE);
        if (Roulette.IsFree && _fair?.Node.GetBelow<EventRoulettePanel>() is { } wheel) onHideFinished.Add(wheel.OnClick);
        ToBack();
    }

    private static void Open(EventMain? fair) =>
        UIManager.Singleton.Open<EventRouletteHintMain>(UIWindowType.UI_ROULETTE_HINT, null, window => window._fair = fair,
            hideFrom: false);
}

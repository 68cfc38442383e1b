namespace ClientCore;

/// <summary>Good news at weekends and feasts: the wheel turns several times for nothing.</summary>
public sealed class EventRouletteHintMain : WWindow
{
    private EventMain? fair;

    /// <summary>Opens over the fair while more than the usual free turn is left.</summary>
    public static void OpenIfDue(EventMain fair)
    {
        if (GameRecord.User.rouletteFreeCount > 1 && Roulette.IsFree) Open(fair);
    }

    public static void Sample() => Open(null);

    /// <summary>Leads to the wheel.</summary>
    public void OnClick()
    {
        fair?.Select(E_EVENT_UI_SELECT_TYPE.ROULETTE);
        ToBack();
    }

    private static void Open(EventMain? fair) =>
        UIManager.Singleton.Open<EventRouletteHintMain>(UIWindowType.UI_ROULETTE_HINT, null, window => window.fair = fair, hideFrom: false);
}

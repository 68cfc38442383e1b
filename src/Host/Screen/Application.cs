namespace Host;

/// <summary>What happens to the program as a whole.</summary>
public static class Application
{
    /// <summary>True when the game goes to the background, false when it comes back. No update runs between.</summary>
    public static event Action<bool>? Paused;

    /// <summary>The last call before the program ends.</summary>
    public static event Action? Quitting;

    /// <summary>Asked when the player closes the window: false keeps it open.</summary>
    public static event Func<bool>? Closing;

    /// <summary>Asked while the program closes: is there still something to send or to wait for?</summary>
    public static event Func<bool>? Busy;

    /// <summary>Ends the program as if the player had closed the window.</summary>
    public static void Quit() => Ending = true;

    /// <summary>Ends the program unless somebody still has a question, like the cross of the window. Any thread may ask.</summary>
    /// <param name="stays">Told when it goes on.</param>
    public static void AskToQuit(Action stays) => _asked = stays;

    internal static void Answer()
    {
        if (Interlocked.Exchange(ref _asked, null) is not { } stays) return;
        if (MayClose) Ending = true;
        else stays();
    }

    private static Action? _asked;

    internal static bool Ending { get; set; }

    internal static bool MayClose =>
        Closing is not { } closing || closing.GetInvocationList().All(static one => ((Func<bool>)one)());

    internal static bool IsBusy =>
        Web.AnyRuns || Busy is { } busy && busy.GetInvocationList().Any(static one => ((Func<bool>)one)());

    /// <summary>Sends the game to the background or back; the window does so, and a stepped run may.</summary>
    public static void Pause(bool paused) => Guarded(() => Paused?.Invoke(paused));

    /// <summary>The program ends now; the window says so, and a stepped run may.</summary>
    public static void End() => Guarded(() => Quitting?.Invoke());

    private static void Guarded(Action call)
    {
        try { call(); }
        catch (Exception e) { Log.Exception(e); }
    }
}

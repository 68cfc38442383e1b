namespace ClientCore;

/// <summary>
/// What plays by itself, while nothing else can be touched, is there to be watched: a tap hurries it to its end.
/// </summary>
public sealed class Hurry : Component, IUpdate
{
    private const int Haste = 4;

    private Routine shown = null!;
    private Func<bool> isWatched = null!;

    /// <param name="isWatched">Can the player do nothing else now?</param>
    public static Routine Through(Node stage, Routine shown, Func<bool> isWatched)
    {
        var hurry = stage.Add<Hurry>();
        (hurry.shown, hurry.isWatched) = (shown, isWatched);
        return shown;
    }

    /// <summary>Keeps the input off while something is shown.</summary>
    public static Routine Through(Node stage, Routine shown)
    {
        Pointer.Lock(shown);
        return Through(stage, shown, static () => !Pointer.On);
    }

    public void Update()
    {
        if (shown.Done) Remove();
        else if (!isWatched()) Clock.Haste = 1;
        else if (Pointer.WentDown) Clock.Haste = Haste;
    }

    protected override void OnDisable() => Clock.Haste = 1;
}

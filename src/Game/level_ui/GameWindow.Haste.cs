namespace ClientCore;

// The opening of a level and the feast at its end are there to be watched: a tap hurries them to their end, and a feast
// that will not end gathers speed by itself.
public sealed partial class GameWindow : IUpdate
{
    private const int Haste = 8;

    /// <summary>After so many updates a feast begins to hurry.</summary>
    private const float LongFeast = 900;

    // Has the player had his turn?
    private bool hasBegun, wasWatched;
    private int feast;

    /// <summary>The level is won, and its result is shown.</summary>
    public bool IsOver { get; private set; }

    private bool IsWatched =>
        !IsOver && !Scene.IsLoading() && !Board.getMain().Paused && (IsTargetFinish || !hasBegun || m_Black.Active);

    public void Update()
    {
        // What is shown above the level has its own haste.
        if (wasWatched && !IsWatched) Clock.Haste = 1;
        wasWatched = IsWatched;
        if (!wasWatched) return;
        if (Pointer.WentDown && !IsOnButton) Clock.Haste = Haste;
        else if (IsTargetFinish) Clock.Haste = Math.Clamp(++feast / LongFeast, Clock.Haste, Haste);
    }

    // While guests walk in the player can pause the level.
    private static bool IsOnButton => Pointer.On && Pointer.Hit(Pointer.Screen)?.GetAbove<Button>() != null;

    protected override void OnDestroy()
    {
        Clock.Haste = 1;
        base.OnDestroy();
    }
}

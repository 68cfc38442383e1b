namespace ClientCore;

// The opening of a level and the feast at its end are there to be watched: a tap hurries them to their end.
public sealed partial class GameWindow : IUpdate
{
    private const int Haste = 8;

    // Has the player had his turn, and is the result shown?
    private bool hasBegun, isOver;

    private bool IsWatched => !isOver && !Scene.IsLoading() && !Board.getMain().Paused && (IsTargetFinish || !hasBegun || m_Black.Active);

    public void Update()
    {
        if (!IsWatched) Clock.Haste = 1;
        else if (Pointer.WentDown && !IsOnButton) Clock.Haste = Haste;
    }

    // While guests walk in the player can pause the level.
    private static bool IsOnButton => Pointer.On && Pointer.Hit(Pointer.Screen)?.GetAbove<Button>() != null;

    protected override void OnDestroy()
    {
        Clock.Haste = 1;
        base.OnDestroy();
    }
}

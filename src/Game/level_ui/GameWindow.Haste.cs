namespace ClientCore;

// The opening of a level and the feast at its end are there to be watched: a tap hurries them to their end, and a feast
// that will not end gathers speed by itself. In a duel a tap hurries a rival who thinks, never his move.
public sealed partial class GameWindow : IUpdate
{
    private const int Haste = 8;

    /// <summary>After so many updates a feast begins to hurry.</summary>
    private const float LongFeast = 420;

    private bool _wasWatched;

    // Does he not want to wait?
    private bool _isEager;
    private float _watched;
    private int _feast;

    /// <summary>The player has had his turn.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>The level is won, and its result is shown.</summary>
    public bool IsOver { get; private set; }

    private bool IsWatched =>
        !IsOver && !Scene.IsLoading() && !Board.getMain().Paused
            && (IsTargetFinish || !HasBegun || m_Black.Active || AiBattlePetSkill.IsShown || Board.ai_battle.IsThinking);

    public void Update()
    {
        _isEager |= WLoader.current is { IsTapped: true };
        // What is shown above the level has its own haste.
        if (_wasWatched && !IsWatched) (Clock.Haste, _watched, _isEager) = (1, 0, false);
        _wasWatched = IsWatched;
        if (!_wasWatched) return;
        _watched += Clock.RealDelta;
        // Before the opening there was nothing else that a tap could mean; before the feast there was the board.
        if (Pointer.WentDown && !IsOnButton && (!HasBegun || _watched > Hurry.FirstLook))
        {
            _isEager = true;
            // He may tap on where a tool lies.
            Hurry.Calm();
        }
        if (_isEager && _watched > Hurry.FirstLook) Clock.Haste = Haste;
        else if (IsTargetFinish) Clock.Haste = Math.Clamp(++_feast / LongFeast, Clock.Haste, Haste);
    }

    // While guests walk in the player can pause the level.
    private static bool IsOnButton => Pointer.On && Pointer.Hit(Pointer.Screen)?.GetAbove<Button>() != null;

    protected override void OnDestroy()
    {
        Clock.Haste = 1;
        base.OnDestroy();
    }
}

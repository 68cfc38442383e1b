using System.Runtime.ExceptionServices;

namespace Bot;

/// <summary>One try of a level, tick by tick, for as long as somebody plays it.</summary>
public sealed class Try
{
    /// <summary>A board that takes longer than this to come to rest never will.</summary>
    private const int Patience = 5 * 60 * 60;

    private readonly LogicMain _main;
    private readonly Pulse _pulse;

    public Try(Level level, int seed)
    {
        Stage.Clear();
        LevelManager.Singleton.PutLevel(level);
        OperationLogger.Seed = seed;
        _main = new LogicMain(level.getIntLevelName());
        _pulse = new Node("pulse").Add<Pulse>();
        _pulse.Board = _main;
        UIManager.Singleton.Open<Goals>(UIWindowType.UI_GAME_MAIN);
        GridManager.Instance().isHintClose = true;
    }

    /// <summary>After each tick.</summary>
    public event Action? Ticked;

    public int Ticks { get; private set; }

    /// <summary>What the board is doing.</summary>
    public string State => _main.GetFSM().CurrentState()?.GetType().Name ?? "";

    /// <summary>Steps that were left when the goals were met.</summary>
    public int StepsLeft { get; private set; }

    /// <summary>Nobody can move any more: the level is won or lost, and its result is known.</summary>
    public bool IsOver => Goals.Current.Result != null;

    public bool IsWon => Goals.Current.Result == true;

    /// <summary>There came a board without a move, and the game shuffled it.</summary>
    public bool WasShuffled { get; private set; }

    /// <summary>No shuffle brought a move any more: the level ended there.</summary>
    public static bool IsDead => GridManager.Instance().targetManager.isStuck;

    public void Tick()
    {
        var targets = GridManager.Instance().targetManager;
        bool played = !targets.isEnd;
        World.Step();
        if (_pulse.Fault is { } fault) ExceptionDispatchInfo.Throw(fault);
        Ticks++;
        if (played) StepsLeft = targets.getStep();
        WasShuffled |= _main.GetFSM().CurrentState() is MainState_Refresh;
        Ticked?.Invoke();
    }

    /// <summary>Goes on until the board waits for a move or the level is over; false when it never comes to rest.</summary>
    public bool Settle()
    {
        for (int ticks = 0; ticks < Patience; ticks++)
        {
            Tick();
            if (IsOver || IsWaiting) return true;
        }
        return false;
    }

    private bool IsWaiting => _main.GetFSM().CurrentState() is MainState_Idle
        && !GridManager.Instance().touchLock && !GridManager.Instance().itemLock && !GridManager.Instance().targetManager.isEnd;

    /// <summary>Ticks the board within the update, as a window does: only so do its delays last as long as there.</summary>
    private sealed class Pulse : Component, IUpdate
    {
        public LogicMain Board { get; set; } = null!;
        public Exception? Fault { get; private set; }

        public void Update()
        {
            try { Board.Tick(0); }
            catch (Exception error) { Fault = error; }
        }
    }
}

namespace ClientCore;

/// <summary>A state of the board's turn. Each has one object, which serves every level.</summary>
public abstract class MainState<T> : State<LogicMain> where T : MainState<T>, new()
{
    private static T? _instance;

    static MainState() => Singletons.OnReset(() => _instance = null);

    public static T Instance() => _instance ??= new();

    protected static GridManager Board => GridManager.Instance();

    protected static void change(LogicMain main, State<LogicMain> next) => main.GetFSM().ChangeState(next);
}

/// <summary>Builds the board, then lets the first turn begin.</summary>
public sealed class MainState_Ready : MainState<MainState_Ready>
{
    public bool isReady;

    public override void Enter(LogicMain main)
    {
        Board.initGrid();
        Board.conveyorManager.initConveyors();
        Board.weeklyMatch.afterGameInit();
        isReady = true;
    }

    public override void Execute(LogicMain main) => change(main, MainState_CheckAndCrush.Instance());
}

/// <summary>Runs before every other state: delayed work, new pieces, falls.</summary>
public sealed class MainState_Global : MainState<MainState_Global>
{
    public override void Execute(LogicMain main)
    {
        FrameScheduler.Instance().update();
        GridUpdate.update();
        PieceUpdate.update();
    }
}

/// <summary>The feast after a win: waits until the last special has done its work.</summary>
public sealed class MainState_Bonus : MainState<MainState_Bonus>
{
    public override void Execute(LogicMain main)
    {
        if (Board.runningSpecialCount == 0) Board.targetManager.bonusEndCallback();
    }

    public override void Exit(LogicMain main) => Bonus.crushPieceInList();
}

/// <summary>Parked while a dead board is shuffled; <see cref="MoveHelper"/> goes on from here.</summary>
public sealed class MainState_Refresh : MainState<MainState_Refresh>;

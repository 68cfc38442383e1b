namespace ClientCore;

/// <summary>
/// A check at the end of a turn: acts once a turn and sends the board back to settle, else hands on to the next.
/// </summary>
public abstract class EndOfTurnCheck<T> : MainState<T> where T : EndOfTurnCheck<T>, new()
{
    private bool _hold;

    /// <summary>Nothing is left to do in this turn.</summary>
    protected abstract bool IsDone { get; }

    /// <summary>Acts, and says how many ticks the board needs for it; none when there was nothing to do.</summary>
    protected abstract int? Act();

    protected abstract State<LogicMain> Next { get; }

    public override void Enter(LogicMain main) => _hold = false;

    public override void Execute(LogicMain main)
    {
        if (_hold) return;
        if (IsDone || Act() is not { } wait)
        {
            change(main, Next);
            return;
        }
        _hold = true;
        // So many whole ticks pass, then the board goes on at the start of the next one.
        FrameScheduler.Instance().add(wait + 1, () => change(main, MainState_CheckAndCrush.Instance()));
    }
}

public sealed class MainState_CheckConveyor : EndOfTurnCheck<MainState_CheckConveyor>
{
    protected override bool IsDone =>
        Board.conveyorManager.noConveyor || Board.conveyorManager.haveMovedThisTurn || Board.targetManager.isEnd;

    protected override int? Act()
    {
        Board.conveyorManager.moveConveyor();
        return 2;
    }

    protected override State<LogicMain> Next => MainState_CheckCoom.Instance();
}

/// <summary>A check that a turn with a used step opens: the pieces whose moment it is act by themselves.</summary>
public abstract class OpenedCheck<T>(TurnMoment moment) : EndOfTurnCheck<T> where T : OpenedCheck<T>, new()
{
    public bool haveChecked = true;

    protected override bool IsDone => haveChecked;

    protected override int? Act()
    {
        haveChecked = true;
        return Board.actAfterTurn(moment);
    }
}

public sealed class MainState_CheckCoom() : OpenedCheck<MainState_CheckCoom>(TurnMoment.Jump)
{
    protected override State<LogicMain> Next => MainState_CheckChocolate.Instance();
}

public sealed class MainState_CheckChocolate() : OpenedCheck<MainState_CheckChocolate>(TurnMoment.Grow)
{
    protected override State<LogicMain> Next => MainState_CheckDye.Instance();
}

public sealed class MainState_CheckDye() : OpenedCheck<MainState_CheckDye>(TurnMoment.Dye)
{
    protected override State<LogicMain> Next => MainState_Idle.Instance();
}

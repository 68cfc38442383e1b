namespace ClientCore;

/// <summary>Drives one try of a level: builds its board and takes it through its turns, one tick a frame.</summary>
public sealed class LogicMain : ILife
{
    private readonly StateMachine<LogicMain> _stateMachine;

    public LogicMain(int level)
    {
        OperationLogger.Singleton.init(level);
        var config = LevelManager.Singleton.GetLevel(level);
        if (config.IsStandIn) throw new InvalidDataException($"level {level} cannot be read");
        checkBoardOffset(config);
        GridManager.Instance().setGame(this, config);

        MainState_Ready.Instance().isReady = false;
        _stateMachine = new(this);
        _stateMachine.SetCurrentState(MainState_Ready.Instance());
        _stateMachine.SetGlobalStateState(MainState_Global.Instance());
        MainState_Idle.Instance().lastStep = GridManager.Instance().targetManager.getStep();
        GameStats.levelStart(config.levelname);
    }

    /// <summary>The board belongs to this try until the next one begins; so does delayed work.</summary>
    public bool Alive => GridManager.Instance().getMain() == this;

    /// <summary>No tick passes on the board while the pause window is up.</summary>
    public bool Paused { get; set; }

    public StateMachine<LogicMain> GetFSM() => _stateMachine;

    public void Tick(ulong deltaTimeInMillisecond)
    {
        if (!Paused) _stateMachine.SMUpdate();
    }

    /// <summary>Moves a board that lacks columns at one side into the middle of the screen.</summary>
    public static void checkBoardOffset(Level level)
    {
        const float down = -0.181f;
        if (level.m_TargetType == TARGET_TYPE.WEEKLY && level.getWeeklyType() == 1)
        {
            Constants.boardOffset = new(0.16f, down, 0);
            return;
        }

        int last = level.getColumn() - 1;
        bool isEmpty(int x) => !Enumerable.Range(0, level.getRow()).Any(y => level.isValid(x, y));
        bool odd = Enumerable.Range(0, level.getColumn()).Count(isEmpty) % 2 == 1;
        var offset = new Vector3(0, down, 0);
        if (odd && isEmpty(0)) offset = new(-0.5f * Constants.gap, down, -0.3f);
        else if (odd && isEmpty(last))
            offset = new(0.5f * Constants.gap, level.m_TargetType == TARGET_TYPE.COLLECT ? down - 0.3f : down, -0.3f);
        Constants.boardOffset = checkTap(level) ? offset - new Vector3(0, 0.8f * Constants.gap, 0) : offset;
    }

    /// <summary>A level with a tap stands lower, so that the tap has room above it.</summary>
    public static bool checkTap(Level level) => level.getPortType().Exists(port => port.type == 3);
}

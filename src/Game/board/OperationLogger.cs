namespace ClientCore;

/// <summary>Writes down the seed and every move of a level, and can play such a log again.</summary>
public sealed partial class OperationLogger : TSingleton<OperationLogger>
{
    public int random_seed;
    public List<OperationItem> operation_list = [];

    private OperationLogger() { }

    /// <summary>The seed of the next levels, set by launch options and tests; none takes the time.</summary>
    public static int? Seed { get; set; }

    /// <summary>A new log for a level.</summary>
    public void init(int level)
    {
        (_replay, Next, _tried) = (Next, null, 0);
        operation_list = [];
        setRandomSeed(level);
    }

    /// <summary>Seeds the board's random generator: same level, seed and moves give the same board.</summary>
    public void setRandomSeed(int level)
    {
        random_seed = _replay?[0].position.x ?? Seed ?? (int)Math.Round((Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds);
        Global.Seed(random_seed);
        var now = Clock.Now;
        operation_list.Add(new(GAME_RECORD_ITEM_TYPE.SEED, new(random_seed, 0), new(0, 0)));
        operation_list.Add(new(GAME_RECORD_ITEM_TYPE.LEVEL, new(int.Parse($"{now:yyyyMMdd}"), int.Parse($"{now:HHmmss}")),
            new(level, 0)));
    }

    public void LogOperation(Point position, Point direction) =>
        operation_list.Add(new(GAME_RECORD_ITEM_TYPE.MOVE, position, direction));

    /// <summary>Writes the log to the record log, one line an item.</summary>
    public void SaveOperation() => ToolsFunctions.LogRecord(string.Concat(operation_list.Select(item => item + "\r\n")));
}

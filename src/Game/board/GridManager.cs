namespace ClientCore;

/// <summary>
/// The board: its cells, the level that is played on it, the rules of that level and the locks on touches and falls.
/// </summary>
/// <remarks>One object serves the whole run; <see cref="setGame"/> makes it new for each level.</remarks>
public sealed partial class GridManager
{
    private static GridManager? _instance;

    static GridManager() => Singletons.OnReset(() => _instance = null);

    private GridManager() { }

    public static GridManager Instance() => _instance ??= new() { touchLock = true };

    public LogicMain main = null!;
    public Level level = null!;
    public Grid[,] m_grids = new Grid[0, 0];

    /// <summary>A turn runs: touches are ignored until the board is at rest again.</summary>
    public bool touchLock;
    /// <summary>Nothing falls and no turn goes on while anyone holds it.</summary>
    public readonly BoardLock dropLock = new();
    /// <summary>Drags are ignored: a tool is being aimed, or the rival has his turn.</summary>
    public readonly BoardLock itemLock = new();
    /// <summary>Specials whose effect still runs over the board.</summary>
    public int runningSpecialCount;

    // What the player bought for this try.
    public bool isBuyAddStepItem, isBuyBombStartItem, isBuyRefreshItem;
    /// <summary>Free tools given inside the level: item id and count.</summary>
    public Dictionary<int, int> temp_item = [];
    /// <summary>The tool that is being aimed; taps on pieces go to it.</summary>
    public BaseItem? gameItem;

    public PieceControl pieceControl = null!;
    public SpecialCombian specialCombian = null!;
    public Match m_match = null!;
    public ConveyorManager conveyorManager = null!;
    public TargetManager targetManager = null!;
    public ComboManager comboManager = null!;
    public HiddenManager hiddenManager = null!;
    public GridBorder gridBorder = null!;
    public CollectManager collectManager = null!;
    public ChocManager chocManager = null!;
    public WeeklyMatchBase weeklyMatch = new();
    public AiBattle ai_battle = null!;

    /// <summary>By how many cells a weekly match has moved the board on: the pattern of its tiles runs through.</summary>
    public int moved;
    /// <summary>The honey of the side that moves: 0 the player, 1 the rival.</summary>
    public int default_stream;
    /// <summary>The opening is over; some obstacles are silent before.</summary>
    public bool isHintClose;

    public Level getLevelConfig() => level;

    /// <summary>Replaces the level; the weekly modes do so when they go on to their next map.</summary>
    public void setLevelConfig(Level level) => this.level = level;

    public LogicMain getMain() => main;

    /// <summary>The cell at a place, or none where the level has no cell.</summary>
    public Grid? getGrid(int x, int y) => level.isValid(x, y) ? m_grids[x, y] : null;

    /// <summary>All cells, column by column from the left, each from the bottom up.</summary>
    public IEnumerable<Grid> Columns()
    {
        foreach (var grid in m_grids) yield return grid;
    }
}

namespace Bot;

/// <summary>Stands in for the window of a level: counts what the level asks for as its panel does, and takes the result.</summary>
public sealed class Goals : WPanel, DateDirtyInterface
{
    // Three animals eat at a time; while one goes and the next one comes, the player thinks.
    private const int Places = 3;
    private const float Change = 2;

    private readonly List<EditorModelPieceItem> waiting = [];
    private readonly List<EditorModelPieceItem> served = [];
    private int left, rounds;
    private bool isFight;

    /// <summary>The goals of the level that is played.</summary>
    public static Goals Current => UIManager.Singleton.GetWindow<Goals>("UIGame", true)!;

    /// <summary>Won or lost; none while the level goes on.</summary>
    public bool? Result { get; private set; }

    /// <summary>What is still to do: pieces, or the hunger or strength of an opponent.</summary>
    public int Left => Math.Max(0, left);

    /// <summary>All that there was to do at the beginning.</summary>
    public int All { get; private set; }

    protected override void Init()
    {
        base.Init();
        var level = GridManager.Instance().getLevelConfig();
        isFight = level.m_TargetType is TARGET_TYPE.BOSS or TARGET_TYPE.CHEST;
        waiting.AddRange(level.getTargetCopy());
        left = All = isFight ? (level.getBossHp() < 1 ? 100 : level.getBossHp()) : waiting.Sum(goal => goal.count);
        for (int place = 0; place < (isFight ? waiting.Count : Places); place++) Serve();
        if (isFight) served.AddRange(waiting);

        var targets = GridManager.Instance().targetManager;
        targets.IsOrderFinish = () => All > 0 && left <= 0;
        targets.GetOrderLeft = () => isFight ? 100 * left / All : left;
    }

    /// <summary>How badly a piece of a kind is needed: 1 for the wish of which most is left, or for what hurts an opponent most; 0 when nobody wants it.</summary>
    public double Need(string kind) => served.Find(goal => Common.getPieceNameByID(goal.piece) == kind) is not { } goal ? 0
        : (isFight ? 0 : 0.4) + (isFight ? 1 : 0.6) * goal.count / served.Max(other => other.count);

    public void OnDateChange(object[] os)
    {
        switch ((GAME_UI_UPDATE_TYPE)(int)os[0])
        {
            case GAME_UI_UPDATE_TYPE.ORDER: Count((BasePiece)os[1]); break;
            case GAME_UI_UPDATE_TYPE.ACCOUNT: Result = (bool)os[1]; break;
            case GAME_UI_UPDATE_TYPE.ROUND when ++rounds % 6 == 4: Throw(); break;
        }
    }

    /// <summary>The player has bought steps, and a lost level goes on.</summary>
    public void GoOn(int steps)
    {
        Result = null;
        GridManager.Instance().targetManager.addStepCallback(steps);
    }

    /// <summary>By which name goals know a piece: a fruit by its colour.</summary>
    public static string KindOf(BasePiece piece) => Common.isStringAObstacle(piece.name) ? piece.name : piece.pieceColor ?? "";

    private void Count(BasePiece piece)
    {
        string kind = KindOf(piece);
        if (served.Find(goal => Common.getPieceNameByID(goal.piece) == kind) is not { } goal) return;
        piece.isCollectPiece = true;
        left -= isFight ? goal.count : 1;
        if (isFight || --goal.count > 0) return;
        served.Remove(goal);
        GridManager.Instance().targetManager.finishFishTarget(goal.piece);
        if (waiting.Count > 0) Tween.Delay(this, Change, Serve);
    }

    /// <summary>Every sixth step the squirrel throws what its boss likes among the fruits.</summary>
    private static void Throw()
    {
        var board = GridManager.Instance();
        var pets = TableDB.Singleton.PetTable;
        if (board.level.m_TargetType != TARGET_TYPE.BOSS || !pets.ContainsRow(board.level.getBoss())) return;
        var boss = pets[board.level.getBoss()];
        if (boss.m_InGameSkill.Trim() == "") return;
        var fruits = Common.ShuffleGrid([.. board.Columns().Where(grid => grid is { topPiece: null, middlePiece.name: "normal" })]);
        foreach (var grid in fruits.Take(boss.m_SkillNum)) grid.middlePiece!.ToSpecial(boss.m_InGameSkill.Trim());
    }

    private void Serve()
    {
        if (isFight || waiting.Count == 0) return;
        served.Add(waiting[0]);
        waiting.RemoveAt(0);
    }
}

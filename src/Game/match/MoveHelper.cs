namespace ClientCore;

/// <summary>Knows every move that the player can make now, and hints the best of them.</summary>
public static partial class MoveHelper
{
    private const int PulseForEver = 65535;

    // Behind the fruits and what hangs behind them, which is all that is seen of a fish; in front of what they stand on.
    private const float LightDepth = 0.2f;

    // What to look for first.
    private static readonly string[][] Ranks = [["5"], ["4Q"], ["4H", "4V", "5L", "5T"], ["3"]];

    private static readonly List<Point> Pieces = [];
    private static readonly List<Node> Effects = [], Lights = [];
    private static readonly List<ConnectedGraphs> Graphs = [];
    private static readonly List<List<Cell>> SpecialCombians = [];

    static MoveHelper() => Singletons.OnReset(forget);

    private static GridManager Board => GridManager.Instance();

    /// <summary>
    /// The moves that match: the target cell, the other cells of the group, and last the cell of the piece to move.
    /// </summary>
    public static List<ConnectedGraphs> getGrpahs() => Graphs;

    /// <summary>The moves that join two specials: the piece's cell, then twice that of its neighbour.</summary>
    public static List<List<Cell>> getSpecialCombians() => SpecialCombians;

    /// <summary>The board has come to rest: finds the moves, and shuffles when there are none.</summary>
    public static void onIdleStateEnter()
    {
        resetPiece();
        if (!Board.dropLock && checkNoMoves()) refreshAllPiece();
    }

    /// <summary>Lets the pieces of the best move pulse.</summary>
    public static void showMoveHint()
    {
        if (Pieces.Count < 2) return;
        foreach (var cell in Pieces)
        {
            if (Board.getGrid(cell.x, cell.y)?.middlePiece?.m_piece is not { } node) continue;
            Common.scaleGameObjectMoveHelper(node, new(1.2f, 1.2f, 1), 0.4f, 0, PulseForEver);
            Effects.Add(node);
            shine(cell);
        }
    }

    /// <summary>A soft light behind a piece that pulses: it is seen from the corner of the eye.</summary>
    private static void shine(Point cell)
    {
        if (PrefabPoolManager.Singleton.SpawnObject("hint_light", PREFAB_TYPE.TEXTURE, 4) is not { } light) return;
        light.Position = Common.getPiecePosition(cell.x, cell.y) with { Z = LightDepth };
        light.Alpha = 0;
        Tween.Fade(light, 1, 0.4f);
        Lights.Add(light);
    }

    /// <summary>Makes a move of the caller's choice the hint, and shows it at once; the tutorial does so.</summary>
    public static void setCustomPieces(List<Point> list)
    {
        Pieces.Clear();
        Pieces.AddRange(list);
        showMoveHint();
    }

    /// <summary>Ends the hint and forgets the moves.</summary>
    public static void resetPiece()
    {
        endHint();
        forget();
    }

    /// <summary>Ends the hint; it comes back when the player waits again.</summary>
    public static void endHint()
    {
        foreach (var node in Effects)
        {
            if (!node.Alive) continue;
            Tween.Cancel(node);
            Tween.Scale(node, Vector3.One, 0.1f);
        }
        Effects.Clear();
        foreach (var light in Lights) PrefabPoolManager.Singleton.DespawnObject(light, PREFAB_TYPE.TEXTURE);
        Lights.Clear();
        MainState_Idle.Instance().idleCount = 1;
    }

    private static void forget()
    {
        Effects.Clear();
        Lights.Clear();
        Pieces.Clear();
        Graphs.Clear();
        SpecialCombians.Clear();
    }

    /// <summary>
    /// Chooses the hint: a random move of the best rank there is; a pair of specials stays when no move matches.
    /// </summary>
    private static void chooseHighPropertityMoves()
    {
        foreach (string[] rank in Ranks)
        {
            var best = Graphs.FindAll(graph => rank.Contains(graph.shape));
            if (best.Count == 0) continue;
            Pieces.Clear();
            var group = best[Global.Decor.Next(best.Count)].getGraph();
            Pieces.AddRange(group.Skip(1).Select(cell => new Point(cell.x, cell.y)));
            return;
        }
    }
}

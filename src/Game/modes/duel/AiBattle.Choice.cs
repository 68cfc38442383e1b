namespace ClientCore;

// How a rival chooses: he looks at the best kind of move that there is, and takes it if his character lets him.
public sealed partial class AiBattle
{
    /// <summary>All kinds of moves, the best first.</summary>
    private AiBattleScore[] lists = [];

    /// <summary>The move that the side whose turn it is would make, by the rules of the rival; none when there is no move.</summary>
    /// <remarks>The cell where its piece lands stands first, the one from which it comes last.</remarks>
    public ConnectedGraphs? chooseMove()
    {
        classifyGraphs();
        return aiGoAllConditions() ?? draw(MoveHelper.getGrpahs()) ?? draw([.. lists.SelectMany(kind => kind.graphs)]);
    }

    private void initLists(List<EditorWeeklyParams> chances)
    {
        AI_BATTLE_CONDITIONS[] streams = [.. Enum.GetValues<AI_BATTLE_CONDITIONS>().Where(row => row is >= AI_BATTLE_CONDITIONS.STREAM_BOTH and <= AI_BATTLE_CONDITIONS.STREAM_BLANK)];
        AI_BATTLE_CONDITIONS[] shapes = [.. Enum.GetValues<AI_BATTLE_CONDITIONS>().Where(row => row >= AI_BATTLE_CONDITIONS.SHAPE_3)];
        lists = [.. from stream in streams from shape in shapes select new AiBattleScore(stream, shape)];
        foreach (var range in chances)
            foreach (var kind in lists)
                if (kind.score > StringUtils.StringToInt(range.param1) && kind.score <= StringUtils.StringToInt(range.param2))
                    kind.property = StringUtils.StringToInt(range.param3);
        lists = [.. lists.OrderByDescending(kind => kind.score)];
    }

    private void classifyGraphs()
    {
        foreach (var kind in lists) kind.graphs.Clear();
        foreach (var graph in MoveHelper.getGrpahs()) classify(graph, graph.shape switch
        {
            "3" => AI_BATTLE_CONDITIONS.SHAPE_3,
            "4H" or "4V" => AI_BATTLE_CONDITIONS.SHAPE_4HV,
            "4Q" => AI_BATTLE_CONDITIONS.SHAPE_4Q,
            "5L" => AI_BATTLE_CONDITIONS.SHAPE_5L,
            "5" => AI_BATTLE_CONDITIONS.SHAPE_5B,
            _ => AI_BATTLE_CONDITIONS.OFF,
        });
        foreach (var pair in MoveHelper.getSpecialCombians())
        {
            var graph = new ConnectedGraphs(pair[0].x, pair[0].y, true);
            graph.getGraph().Add(pair[1]);
            classify(graph, AI_BATTLE_CONDITIONS.SHAPE_SC);
        }
    }

    private void classify(ConnectedGraphs graph, AI_BATTLE_CONDITIONS shape)
    {
        var stream = getGraphType(graph.getGraph(), shape == AI_BATTLE_CONDITIONS.SHAPE_SC);
        Array.Find(lists, kind => kind.stream == stream && kind.shape == shape)?.graphs.Add(graph);
    }

    /// <summary>Whose honey a move touches. What a match leaves behind is not a part of it; both cells of a pair are.</summary>
    private AI_BATTLE_CONDITIONS getGraphType(List<Cell> cells, bool isPair)
    {
        bool own = false, others = false;
        foreach (var cell in isPair ? cells : cells[..^1])
        {
            int stream = Board.m_grids[cell.x, cell.y].haveStream();
            own |= stream == (int)m_turn;
            others |= stream == 1 - (int)m_turn;
        }
        return own && others ? AI_BATTLE_CONDITIONS.STREAM_BOTH
            : own ? AI_BATTLE_CONDITIONS.STREAM_AI
            : others ? AI_BATTLE_CONDITIONS.STREAM_PLAYER : AI_BATTLE_CONDITIONS.STREAM_BLANK;
    }

    private ConnectedGraphs? aiGoAllConditions()
    {
        var best = Array.Find(lists, kind => kind.graphs.Count > 0);
        return best != null && ToolsFunctions.GetRandom(0, 100) <= best.property ? draw(best.graphs) : null;
    }

    // The last of several is never drawn: it was found at the far end of the board.
    private static ConnectedGraphs? draw(List<ConnectedGraphs> graphs) =>
        graphs.Count == 0 ? null : graphs[ToolsFunctions.GetRandom(0, graphs.Count - 1)];
}

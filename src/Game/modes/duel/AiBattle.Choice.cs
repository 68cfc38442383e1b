using static ClientCore.AI_BATTLE_CONDITIONS;

namespace ClientCore;

// How a rival chooses: he looks at the best kind of move that there is, and takes it if his character lets him.
public sealed partial class AiBattle
{
    private static readonly AI_BATTLE_CONDITIONS[] Streams = [STREAM_BOTH, STREAM_AI, STREAM_PLAYER, STREAM_BLANK];
    private static readonly AI_BATTLE_CONDITIONS[] Shapes = [SHAPE_3, SHAPE_4HV, SHAPE_5L, SHAPE_4Q, SHAPE_5B, SHAPE_SC];

    /// <summary>All kinds of moves, the best first.</summary>
    private AiBattleScore[] _lists = [];

    /// <summary>
    /// The move that the side whose turn it is would make, by the rules of the rival; none when there is no move.
    /// </summary>
    /// <remarks>The cell where its piece lands stands first, the one from which it comes last.</remarks>
    public ConnectedGraphs? chooseMove()
    {
        classifyGraphs();
        return aiGoAllConditions() ?? draw(MoveHelper.getGrpahs()) ?? draw([.. _lists.SelectMany(kind => kind.graphs)]);
    }

    private void initLists(List<EditorWeeklyParams> chances)
    {
        _lists = [.. from stream in Streams from shape in Shapes select new AiBattleScore(stream, shape)];
        foreach (var range in chances)
            foreach (var kind in _lists)
                if (kind.score > StringUtils.StringToInt(range.param1) && kind.score <= StringUtils.StringToInt(range.param2))
                    kind.property = StringUtils.StringToInt(range.param3);
        _lists = [.. _lists.OrderByDescending(kind => kind.score)];
    }

    private void classifyGraphs()
    {
        foreach (var kind in _lists) kind.graphs.Clear();
        foreach (var graph in MoveHelper.getGrpahs()) classify(graph, graph.shape switch
        {
            "3" => SHAPE_3,
            "4H" or "4V" => SHAPE_4HV,
            "4Q" => SHAPE_4Q,
            "5L" => SHAPE_5L,
            "5" => SHAPE_5B,
            _ => OFF,
        });
        foreach (var pair in MoveHelper.getSpecialCombians())
        {
            var graph = new ConnectedGraphs(pair[0].x, pair[0].y, true);
            graph.getGraph().Add(pair[1]);
            classify(graph, SHAPE_SC);
        }
    }

    private void classify(ConnectedGraphs graph, AI_BATTLE_CONDITIONS shape)
    {
        var stream = getGraphType(graph.getGraph(), shape == SHAPE_SC);
        Array.Find(_lists, kind => kind.stream == stream && kind.shape == shape)?.graphs.Add(graph);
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
        return own && others ? STREAM_BOTH
            : own ? STREAM_AI
            : others ? STREAM_PLAYER : STREAM_BLANK;
    }

    private ConnectedGraphs? aiGoAllConditions()
    {
        var best = Array.Find(_lists, kind => kind.graphs.Count > 0);
        return best != null && ToolsFunctions.GetRandom(0, 100) <= best.property ? draw(best.graphs) : null;
    }

    // He overlooks the last of several, the one furthest to the right.
    private static ConnectedGraphs? draw(List<ConnectedGraphs> graphs) =>
        graphs.Count == 0 ? null : graphs[ToolsFunctions.GetRandom(0, graphs.Count - 1)];
}

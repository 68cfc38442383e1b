namespace ClientCore;

/// <summary>What makes a move good: whose honey it touches, and its shape. The values are rows of the table "AiBattle".</summary>
public enum AI_BATTLE_CONDITIONS
{
    OFF,
    STREAM_BOTH,
    /// <summary>The mover's own.</summary>
    STREAM_AI,
    /// <summary>The other one's.</summary>
    STREAM_PLAYER,
    STREAM_BLANK,
    SHAPE_3,
    SHAPE_4HV,
    SHAPE_5L,
    SHAPE_4Q,
    SHAPE_5B,
    /// <summary>Two specials that meet.</summary>
    SHAPE_SC,
}

/// <summary>A kind of move as a rival weighs it.</summary>
public sealed class AiBattleScore(AI_BATTLE_CONDITIONS stream, AI_BATTLE_CONDITIONS shape)
{
    public readonly AI_BATTLE_CONDITIONS stream = stream, shape = shape;
    public readonly int score = scoreOf(stream) * scoreOf(shape);

    /// <summary>How likely he takes such a move when it is the best there is, in percent.</summary>
    public int property;

    /// <summary>The moves of this kind that there are now.</summary>
    public readonly List<ConnectedGraphs> graphs = [];

    private static int scoreOf(AI_BATTLE_CONDITIONS row) =>
        TableDB.Singleton.AiBattleScoreTable.Find((int)row)?.score ?? 0;
}

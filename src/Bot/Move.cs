namespace Bot;

/// <summary>A swap that does something: what it matches, or the pair that it joins.</summary>
public readonly record struct Move(Cell From, Cell To, IReadOnlyList<Cell> Group, string Shape)
{
    /// <summary>Every move that the game itself knows, as it found them when the board came to rest.</summary>
    public static List<Move> All() =>
    [
        .. MoveHelper.getGrpahs()
            .Select(graph => new Move(graph.getGraph()[^1], graph.getGraph()[0], graph.getGraph()[..^1], graph.shape)),
        .. MoveHelper.getSpecialCombians().Select(pair => new Move(pair[0], pair[1], pair, "pair")),
    ];

    public void Play() => GridManager.Instance().exchangePiece(From.x, From.y, new(To.x - From.x, To.y - From.y), true);
}

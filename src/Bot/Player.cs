namespace Bot;

/// <summary>How a player looks at the board.</summary>
public enum Temper
{
    /// <summary>Weighs every move.</summary>
    Careful,
    /// <summary>Sees half of them.</summary>
    Hasty,
    /// <summary>Takes any move.</summary>
    Blind,
}

/// <summary>Chooses moves: what the level asks for first, then specials, then whatever breaks something.</summary>
public sealed class Player(Temper temper, int seed)
{
    private readonly Random _chance = new(seed);
    private readonly Eye _eye = new();

    /// <summary>Plays a try to its end; false when the board hangs.</summary>
    public bool Play(Try game)
    {
        while (game.Settle())
        {
            if (game.IsOver) return true;
            if (GridManager.Instance().weeklyMatch is WeeklyMatch { IsLanternFull: true } match)
            {
                match.onClickRocket();
                continue;
            }
            Choose(Move.All()).Play();
        }
        return false;
    }

    public Move Choose(List<Move> moves)
    {
        if (temper == Temper.Blind) return moves[_chance.Next(moves.Count)];
        if (temper == Temper.Hasty && moves.Count > 1)
        {
            var seen = moves.FindAll(_ => _chance.Next(2) == 0);
            if (seen.Count > 0) moves = seen;
        }
        return moves.MaxBy(move => _eye.Value(move) + _chance.NextDouble());
    }
}

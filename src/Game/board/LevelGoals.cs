namespace ClientCore;

/// <summary>
/// The rules of one kind of level: which pieces count, and when play is over and won. Whoever
/// shows or plays the level listens.
/// </summary>
/// <remarks>Lives as long as the level. Waits in ticks, with <see cref="FrameScheduler"/>, and knows no picture.</remarks>
public abstract class LevelGoals(Level level)
{
    /// <summary>What the level asks for, in its order.</summary>
    public IReadOnlyList<Wish> Wishes { get; } =
        level.getTargetCopy().ConvertAll(target => new Wish(target, level.getLook(target.piece)));

    /// <summary>A piece is finished; one that is wanted comes with the wish that it serves.</summary>
    public event Action<BasePiece, Wish?>? Counted;

    /// <summary>The wishes that a piece can serve now.</summary>
    public virtual IEnumerable<Wish> Open => Wishes.Where(wish => wish.Left > 0);

    /// <summary>
    /// All that there was to do at the beginning, and what is left of it: pieces, or the strength of an opponent.
    /// </summary>
    public abstract int All { get; }
    public abstract int Left { get; }

    /// <summary>Nothing is left to do, so play is over.</summary>
    public virtual bool IsMet => All > 0 && Left == 0;

    /// <summary>Has the player won, now that play is over? A rival may have been faster.</summary>
    public virtual bool IsWon => IsMet;

    public static LevelGoals Of(Level level) => level.m_TargetType switch
    {
        TARGET_TYPE.COMMON => new FeedingGoals(level),
        TARGET_TYPE.BOSS => new BossGoals(level),
        TARGET_TYPE.CHEST => new StrengthGoals(level),
        TARGET_TYPE.BATTLE => new BattleGoals(level),
        TARGET_TYPE.WEEKLY => new WeeklyGoals(level),
        _ => new PieceGoals(level),
    };

    /// <summary>A piece is finished: marks it when it was wanted, and tells those who listen.</summary>
    public void Count(BasePiece piece)
    {
        if (IsMet) return;
        // A bomb that goes off has the colour that it clears; where bombs are wanted it counts as one.
        var wish = (piece is Bomb ? wishFor(piece.name) : null) ?? wishFor(KindOf(piece));
        if (wish != null)
        {
            piece.isCollectPiece = true;
            Serve(wish);
        }
        Counted?.Invoke(piece, wish);
    }

    private Wish? wishFor(string kind) => Open.FirstOrDefault(wish => wish.Name == kind);

    protected abstract void Serve(Wish wish);

    /// <summary>A step was played, the board rests again, and there is still something to do.</summary>
    public virtual void Step() { }

    /// <summary>By which name wishes know a piece: a fruit by its colour.</summary>
    public static string KindOf(BasePiece piece) => Common.isStringAObstacle(piece.name) ? piece.name : piece.pieceColor ?? "";
}

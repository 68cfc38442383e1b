namespace ClientCore;

/// <summary>What a weekly match adds to the board; other levels have this plain one.</summary>
public class WeeklyMatchBase
{
    private const int FirstCrush = 30, EachCell = 4, WaveEnd = 60;

    protected static GridManager Board => GridManager.Instance();

    /// <summary>The board and its belts stand.</summary>
    public virtual void afterGameInit() { }

    /// <summary>The board rests after a turn.</summary>
    public virtual void onIdleState() { }

    /// <summary>Is the goal of this map reached?</summary>
    public virtual bool isWeeklyFinish() => false;

    /// <summary>It is: on to the next map.</summary>
    public virtual void onTargetFinished() { }

    /// <summary>Has the player come to the end of the last map?</summary>
    public virtual bool isLevelFinish() => false;

    /// <summary>The result of the match.</summary>
    public virtual int getScore() => 0;

    /// <summary>Beasts that have fled.</summary>
    public virtual int getKillCount() => 0;

    /// <summary>Crushes the whole board, from the middle outwards.</summary>
    public void fireBomb()
    {
        foreach (var grid in Board.Columns())
        {
            if (!grid.enabled || grid.getHighestPiece() is not { } piece) continue;
            FrameScheduler.Instance().add(FirstCrush + EachCell * (Math.Abs(piece.x - 4) + Math.Abs(piece.y - 4)), () =>
            {
                // It may have left the board by then.
                if (piece.getGrid().getHighestPiece() == piece) piece.onCrush("Special");
            });
        }
        FrameScheduler.Instance().add(WaveEnd, () =>
        {
            Board.dropLock.Release(this);
            // It counts as a turn: new crackers are made ready after it.
            MainState_CheckAndCrush.Instance().haveCrushed = true;
            Board.getMain().GetFSM().ChangeState(MainState_CheckAndCrush.Instance());
        });
        EffectManager.playDoubleBombEffect(Common.getPiecePosition(4, 4));
    }
}

namespace ClientCore;

/// <summary>Clears the square around it twice: when it is hit, and again when the board is still.</summary>
public sealed class Wrapped : SpecialFruit
{
    private const int BlastDelay = 3, ToolDelay = 40;

    /// <summary>It has gone off once: no further hit counts.</summary>
    public bool anti_crush_lock;

    public Wrapped(int x, int y, string color) : base(x, y, color, "*_wrapped")
    {
        name = "wrapped";
        needSecondEffect = true;
        specialScore = Constants.score_special_wrapped;
        id = fixed_type;
        showGlow();
    }

    public override int fixed_type => Common.getPieceTypeByColor(pieceColor) + 30;

    public override void onCrush(string origin)
    {
        if (isCrushing || anti_crush_lock) return;
        anti_crush_lock = true;
        if (needSecondEffect)
        {
            needSecondEffect = false;
            m_type = -1;
            // The special that its group makes does not wait for it.
            movePosition = Nowhere;
            // The turn goes on until then, even if nothing around it moves.
            GridManager.Instance().runningSpecialCount++;
            FrameScheduler.Instance().add(origin == "Item" ? ToolDelay : 0, prime);
            showGlow(1);
        }
        else
        {
            isCrushing = true;
            onDisappear();
        }
        boom();
    }

    /// <summary>Once it has gone off it matches nothing, whatever paints it.</summary>
    public override void onColoring(string color)
    {
        if (!anti_crush_lock) base.onColoring(color);
    }

    /// <summary>Shows that another blast is still to come.</summary>
    public void showWaiting() => showGlow(1);

    private void prime()
    {
        var board = GridManager.Instance();
        board.runningSpecialCount--;
        SpecialPiece.addDelayedSpecialPiece(this, secondBlast);
        // A board at rest has to look again.
        var turn = board.getMain().GetFSM();
        if (turn.CurrentState() is MainState_Idle) turn.ChangeState(MainState_CheckAndCrush.Instance());
    }

    private void secondBlast()
    {
        isCrushing = true;
        GridManager.Instance().targetManager.onPieceCrush(this);
        onDisappear();
        boom();
    }

    private void boom()
    {
        getGrid().onPieceCrush("middle");
        if (noEffect) return;
        haveStream = haveStreamNew();
        int column = x, row = y;
        FrameScheduler.Instance().add(BlastDelay,
            () => SendEvent.sendEventToRound(column, row, 1, "Wrapped", pieceColor!, haveStream));
        EffectManager.playWrappedEffect(Common.getPiecePosition(x, y));
    }

    /// <summary>The honey that the blast spreads: any that lies in its reach.</summary>
    private int haveStreamNew() => Grid.spreadingStream(GridManager.Instance().Columns()
        .Where(grid => Math.Abs(grid.x - x) <= 1 && Math.Abs(grid.y - y) <= 1));
}

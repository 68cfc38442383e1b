namespace ClientCore;

/// <summary>A special that reaches every fruit of one colour, and goes itself when its wave is over.</summary>
public abstract class ColorWave(int x, int y, string color, string look) : SpecialFruit(x, y, color, look)
{
    private const float Swelling = 0.3f;

    /// <summary>The event of the wave.</summary>
    protected abstract string Wave { get; }

    /// <summary>How many ticks pass until it is over.</summary>
    protected abstract int Duration(List<Cell> targets);

    /// <summary>The colour to look for and the colour that the event carries.</summary>
    protected abstract (string wanted, string carried) chooseColors();

    public override void onCrush(string origin)
    {
        if (isCrushing) return;
        if (noEffect)
        {
            base.onCrush(origin);
            return;
        }
        noEffect = true;
        // The special that its group makes does not wait for it.
        movePosition = Nowhere;
        var board = GridManager.Instance();
        var cell = getGrid();
        board.runningSpecialCount++;
        var (wanted, carried) = chooseColors();
        setEffectActive(false);
        var targets = SendEvent.sendEventToSameColor(x, y, Wave, cell.haveStream(), wanted, carried);
        int duration = Duration(targets);
        Common.resize(this, 1, 1.4f, Swelling, Ease.InQuad, duration * Clock.RealDelta - Swelling);
        FrameScheduler.Instance().add(duration, () =>
        {
            EffectManager.playBombGoneEffect(Common.getPiecePosition(x, y));
            board.dropLock.Release(cell);
            board.runningSpecialCount--;
            onCrush(origin);
        });
    }
}

namespace ClientCore;

/// <summary>A special that reaches every fruit of one colour, and goes itself when its wave is over.</summary>
public abstract class ColorWave(int x, int y, string color, string look) : SpecialFruit(x, y, color, look)
{
    /// <summary>The event of the wave.</summary>
    protected abstract string Wave { get; }

    /// <summary>How many ticks pass until it is over.</summary>
    protected abstract int Duration(List<Cell> targets);

    /// <summary>The colour to look for and the colour that the event carries.</summary>
    protected abstract string[] chooseColors();

    public override void onCrush(string origin)
    {
        if (isCrushing) return;
        if (noEffect)
        {
            base.onCrush(origin);
            return;
        }
        noEffect = true;
        var board = GridManager.Instance();
        var cell = getGrid();
        board.runningSpecialCount++;
        string[] colors = chooseColors();
        setEffectActive(false);
        var targets = SendEvent.sendEventToSameColor(x, y, Wave, cell.haveStream(), colors);
        FrameScheduler.Instance().add(Duration(targets), () =>
        {
            board.dropLock.Release(cell);
            board.runningSpecialCount--;
            onCrush(origin);
        });
    }
}

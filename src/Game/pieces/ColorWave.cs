namespace ClientCore;

/// <summary>A special that reaches every fruit of one colour, and goes itself when its wave is over.</summary>
public abstract class ColorWave(int x, int y, string color, string look) : SpecialFruit(x, y, color, look)
{
    /// <summary>The event of the wave, and the ticks for each target and after the last one.</summary>
    protected abstract (string name, int ticksPerTarget, int ticksAfter) Wave { get; }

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
        var targets = SendEvent.sendEventToSameColor(x, y, Wave.name, cell.haveStream(), colors);
        FrameScheduler.Instance().add(targets.Count * Wave.ticksPerTarget + Wave.ticksAfter, () =>
        {
            board.dropLock.Release(cell);
            board.runningSpecialCount--;
            onCrush(origin);
        });
    }
}

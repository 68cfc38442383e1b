namespace ClientCore;

/// <summary>The state of a level in play: steps, score, stars, and whether it is over. The panel of the level counts its goals.</summary>
public sealed partial class TargetManager
{
    public delegate bool OrderFinishDelegate();
    public delegate int OrderLeftDelegate();

    /// <summary>Are the goals met? The panel of the level answers.</summary>
    public OrderFinishDelegate? IsOrderFinish;
    /// <summary>How much is left of them, or how strong the boss still is in percent.</summary>
    public OrderLeftDelegate? GetOrderLeft;

    private static Level level => GridManager.Instance().getLevelConfig();

    private int step;
    public readonly string levelType;
    /// <summary>Steps used, those of the feast included.</summary>
    public int stepUsed;
    /// <summary>How often the player bought steps at the end.</summary>
    public int lifeBuyed;
    public int addedStep;

    /// <summary>Names of what is still wanted; fish swim there.</summary>
    private readonly List<string> fishTargets;

    public TargetManager()
    {
        step = level.getStep();
        levelType = level.getType();
        fishTargets = [.. level.getTargetCopy().Select(target => Common.getPieceNameByID(target.piece)).Where(name => name is not ("" or "collect"))];
    }

    public int getStep() => step;

    /// <summary>Takes steps off; the number of uses grows even when none was left.</summary>
    public void useStep(int count)
    {
        step = Math.Max(0, step - count);
        stepUsed++;
        tell(GAME_UI_UPDATE_TYPE.STEP, step);
    }

    public void addStep(int count) => step += count;

    /// <summary>The answer to an offer of more steps: play goes on, or without any the level ends for good.</summary>
    public void addStepCallback(int count)
    {
        if (count < 1)
        {
            showGameOver();
            return;
        }
        addStep(count);
        isEnd = isAccounted = false;
        addedStep += count;
        GridManager.Instance().touchLock = false;
    }

    /// <summary>A piece counts as finished: the panel may want it, and the tasks count it.</summary>
    public void onPieceCrush(BasePiece piece)
    {
        tell(GAME_UI_UPDATE_TYPE.ORDER, piece);
        Task.Singleton.onPieceCrush(piece.id);
    }

    /// <summary>Enough of a piece: fish look for something else.</summary>
    public void finishFishTarget(int piece) => fishTargets.Remove(Common.getPieceNameByID(piece));

    public List<string> getFishTargets() => fishTargets;

    /// <summary>A step was played: the animals get hungrier.</summary>
    public void addBossRoundNum()
    {
        if (!isFinished()) tell(GAME_UI_UPDATE_TYPE.ROUND);
    }

    public void checkWeeklyFinished()
    {
        var weekly = GridManager.Instance().weeklyMatch;
        if (levelType == "weekly" && weekly.isWeeklyFinish()) weekly.onTargetFinished();
    }

    private static void tell(GAME_UI_UPDATE_TYPE what, params object[] values) =>
        UIManager.Singleton.OnDateChange("UIGame", false, [(int)what, .. values]);
}

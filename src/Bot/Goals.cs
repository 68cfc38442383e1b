namespace Bot;

/// <summary>Stands in for the window of a level: knows what is wanted most, and takes the result.</summary>
public sealed class Goals : WPanel, DateDirtyInterface
{
    /// <summary>Seconds that the panel of a weekly match shows the great moment.</summary>
    private const float LanternTime = 1.5f;

    /// <summary>The window of the level that is played.</summary>
    public static Goals Current => UIManager.Singleton.GetWindow<Goals>(UIWindowType.UI_GAME_MAIN, true)!;

    private static TargetManager Targets => GridManager.Instance().targetManager;

    /// <summary>Won or lost; none while the level goes on.</summary>
    public bool? Result { get; private set; }

    /// <summary>
    /// How badly a piece of a kind is needed: 1 for the wish of which most is left, or for what hurts an
    /// opponent most; 0 when nobody wants it.
    /// </summary>
    public static double Need(string kind)
    {
        var open = Targets.goals.Open.ToList();
        double share = open.Find(wish => wish.Name == kind) is { } wish ? (double)wish.Left / open.Max(other => other.Left) : 0;
        return share == 0 || Targets.goals is StrengthGoals ? share : 0.4 + 0.6 * share;
    }

    public void OnDateChange(object[] os)
    {
        switch ((GAME_UI_UPDATE_TYPE)(int)os[0], os.ElementAtOrDefault(1))
        {
            case (GAME_UI_UPDATE_TYPE.ACCOUNT, bool won):
                Result = won || GridManager.Instance().weeklyMatch.isLevelFinish();
                break;
            case (GAME_UI_UPDATE_TYPE.WEEK_MATCH, WEEK_MATCH_UPDATE_TYPE.PLAY_ROCKET_ANIM or WEEK_MATCH_UPDATE_TYPE.PLAY_XMAS_ANIM
                or WEEK_MATCH_UPDATE_TYPE.PLAY_NEW_YEAR_ANIM):
                Tween.Delay(GridManager.Instance().getMain(), LanternTime, GridManager.Instance().weeklyMatch.fireBomb);
                break;
        }
    }

    /// <summary>The player has bought steps, and a lost level goes on.</summary>
    public void GoOn(int steps)
    {
        Result = null;
        Targets.addStepCallback(steps);
    }
}

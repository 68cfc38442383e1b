namespace ClientCore;

/// <summary>
/// What the three weekly matches share: a chain of maps without a stop between them, and a lantern that fills with light.
/// Once it is full a tap crushes the whole board.
/// </summary>
/// <param name="m_firebomb">The light that fills the lantern.</param>
/// <param name="moment">How the panel shows the great moment.</param>
public abstract class WeeklyMatch(int m_firebomb, WEEK_MATCH_UPDATE_TYPE moment) : WeeklyMatchBase
{
    private const int Steps = 5;

    private int _energy;

    protected static Level Level => Board.getLevelConfig();

    protected static bool IsLastMap => Level.getWeeklyNextMap() == -1;

    public bool IsLanternFull => _energy >= m_firebomb;

    /// <summary>The lantern was tapped.</summary>
    public void onClickRocket()
    {
        if (!IsLanternFull || Board.dropLock || Board.touchLock || Board.targetManager.isEnd) return;
        GameWindow.Current?.m_itemManager.cancelUseItem();
        Board.dropLock.Hold(this);
        Board.touchLock = true;
        Board.resizeTouchedPiece();
        MoveHelper.resetPiece();
        _energy = 0;
        tell(moment);
        tell(WEEK_MATCH_UPDATE_TYPE.UPDATE_NOTICE, false);
        tell(WEEK_MATCH_UPDATE_TYPE.MOVE_WATER, 0f);
    }

    protected void charge(int light)
    {
        _energy += light;
        tell(WEEK_MATCH_UPDATE_TYPE.MOVE_WATER, Math.Min(1, (float)_energy / m_firebomb));
        if (IsLanternFull) tell(WEEK_MATCH_UPDATE_TYPE.UPDATE_NOTICE, true);
    }

    /// <summary>The next map comes up from below, and brings five steps.</summary>
    protected void moveToNextMap(int map)
    {
        new MapScroll(new(0, -Level.getRow())).Go(new Level(map.ToString()), Board.initGrid, onNextMap);
        addSteps();
        // These steps are no turn.
        MainState_Idle.Instance().lastStep = Board.targetManager.getStep();
        tell(WEEK_MATCH_UPDATE_TYPE.MOVE_TO_NEXT_MAP);
    }

    /// <summary>The next map stands.</summary>
    protected virtual void onNextMap() { }

    /// <summary>Five more steps, with which a match goes on that seemed to be over.</summary>
    public static void addSteps()
    {
        Board.targetManager.addStep(Steps);
        GameWindow.Current?.showAddStepAnim();
    }

    protected static void tell(WEEK_MATCH_UPDATE_TYPE what, params object[] values) =>
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.WEEK_MATCH, [what, .. values]);
}

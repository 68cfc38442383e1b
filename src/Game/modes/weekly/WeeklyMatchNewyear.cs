namespace ClientCore;

/// <summary>
/// The last evening of the year: crackers chase the old beast from map to map. After each turn another half of them is
/// ready; so many hits as the map asks for, and the beast runs on.
/// </summary>
public sealed partial class WeeklyMatchNewyear() : WeeklyMatch(35, WEEK_MATCH_UPDATE_TYPE.PLAY_NEW_YEAR_ANIM)
{
    private readonly WeekScore _score = new((int)E_WEEKGAME_TYPE.NEWYEAR);

    private List<ZsFirework> _fireworks = [];

    /// <summary>Crackers of this map that may still bring steps.</summary>
    private int _steps;

    private int _fireCount, _bossKillCount;

    /// <summary>What is left of the beast's courage, from 1 to 0.</summary>
    public float BossStrength => 1 - Math.Min(1, (float)_fireCount / Hits);

    /// <summary>So many hits chase the beast away.</summary>
    private static int Hits => StringUtils.StringToInt(Level.getWeeklyParams()[0].param1);

    public override void afterGameInit() => onNextMap();

    public override void onIdleState()
    {
        if (_fireCount >= Hits) chaseAway();
        else if (MainState_CheckAndCrush.Instance().haveCrushed)
        {
            // It counts once, or a shuffle of the board would be one more turn.
            MainState_CheckAndCrush.Instance().haveCrushed = false;
            prefireFireworks();
            checkBoss();
        }
    }

    public override bool isLevelFinish() => IsLastMap && _fireCount >= Hits;

    public override int getScore() => _score.Of(_bossKillCount);

    public override int getKillCount() => _bossKillCount;

    /// <summary>A cracker has thrown something at the beast.</summary>
    public void addFireCount()
    {
        _fireCount++;
        charge(1);
        checkVertigo();
    }

    /// <summary>Does the next cracker bring steps?</summary>
    public bool takeSteps()
    {
        if (_steps < 1 || ToolsFunctions.GetRandom(0, 100) > _score.Chance) return false;
        _steps--;
        return true;
    }

    /// <summary>Nobody has taken them.</summary>
    public void returnSteps() => _steps++;

    protected override void onNextMap()
    {
        _fireworks = [.. Board.Columns().Select(grid => grid.getHighestPiece()).OfType<ZsFirework>()];
        _fireCount = 0;
        _steps = _score.Steps;
        _bossSkill = BossSkills[ToolsFunctions.GetRandom(0, BossSkills.Length)];
        prefireFireworks();
    }

    private void chaseAway()
    {
        _bossKillCount++;
        tell(WEEK_MATCH_UPDATE_TYPE.UPDATE_CREDIT);
        if (IsLastMap)
        {
            Board.targetManager.endLevel();
            return;
        }
        resetBossValue();
        moveToNextMap(getNextMap());
    }

    /// <summary>Any map of the next ten, up to the one that the level names.</summary>
    private static int getNextMap() =>
        ToolsFunctions.GetRandom(Level.getWeeklyNextMap() / 10 * 10 + 1, Level.getWeeklyNextMap() + 1);

    /// <summary>Every second mole comes out; those that are out may stay.</summary>
    private void prefireFireworks()
    {
        var drawn = _fireworks.OrderBy(_ => ToolsFunctions.GetRandom(0, int.MaxValue))
            .Take((_fireworks.Count + 2) / 2).ToHashSet();
        foreach (var firework in _fireworks)
            if (!drawn.Contains(firework)) firework.reset();
            else if (!firework.isPrefired) firework.setPrefire();
    }
}

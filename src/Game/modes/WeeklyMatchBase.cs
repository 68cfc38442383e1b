namespace ClientCore;

/// <summary>What a weekly mode adds to the board; other levels have this plain one.</summary>
public class WeeklyMatchBase
{
    public virtual void afterGameInit() { }
    public virtual void onIdleState() { }
    public virtual bool isWeeklyFinish() => false;
    public virtual bool isLevelFinish() => false;
    public virtual void onTargetFinished() { }
}

public sealed class WeeklyMatchRocket : WeeklyMatchBase
{
    public void addEnergy(int value) { }
}

public sealed class WeeklyMatchXMAS : WeeklyMatchBase
{
    public bool b_deerMoving, b_showEndOnDeerStop;

    public void addEnergy(int value) { }
}

public sealed class WeeklyMatchNewyear : WeeklyMatchBase;

namespace ClientCore;

/// <summary>
/// The rocket match: clouds and buried rockets let fish go, and each fish is light for the lantern. It counts them.
/// </summary>
public sealed class WeeklyMatchRocket() : WeeklyMatch(100, WEEK_MATCH_UPDATE_TYPE.PLAY_ROCKET_ANIM)
{
    private const int EnergyPerFish = 2;

    private int _fish;

    /// <summary>So many fish have come out, wherever they come from.</summary>
    public void addEnergy(int count)
    {
        _fish += count;
        charge(count * EnergyPerFish);
    }

    /// <summary>No cloud has a fish left, and nothing is buried any more.</summary>
    public override bool isWeeklyFinish() =>
        !Board.Columns().Any(grid => grid.middlePiece is Cloud { hp: > 1 }) && Board.hiddenManager.getCurrentHiddens().Count == 0;

    /// <summary>On the last map play goes on until no step is left.</summary>
    public override void onTargetFinished()
    {
        if (!IsLastMap) moveToNextMap(Level.getWeeklyNextMap());
    }

    public override bool isLevelFinish() => IsLastMap && isWeeklyFinish();

    public override int getScore() => _fish;
}

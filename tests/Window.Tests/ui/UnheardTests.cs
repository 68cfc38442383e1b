namespace GameTests;

/// <summary>Windows are told what has changed as a list of values; what none of them takes would be lost in silence.</summary>
public class UnheardTests : SampleStage
{
    // It hands on what it is told.
    private static readonly Type[] Any = [typeof(LevelUnlockMain)];

    public static TheoryData<string> Listeners =>
    [
        .. typeof(DateDirtyInterface).Assembly.GetTypes().Except(Any)
            .Where(type => type.IsSubclassOf(typeof(WWindow)) && !type.IsAbstract)
            .Where(type => type.IsAssignableTo(typeof(DateDirtyInterface)))
            .Select(type => type.Name),
    ];

    [Theory]
    [MemberData(nameof(Listeners))]
    public void What_a_window_does_not_take_is_found(string name)
    {
        if (name == nameof(BeginGame)) StartGame();
        else if (Samples.Find(name) is var (open, level))
        {
            Enter(level);
            open();
        }
        else Enter(name == nameof(GameWindow) ? 1 : 0);
        var window = (DateDirtyInterface)World.TopNodes.SelectMany(node => node.GetAll<WWindow>())
            .First(window => window.GetType().Name == name);
        window.OnDateChange([4711]);
        Assert.Contains("4711", Assert.Single(Faults.Found));
        Faults.Found.Clear();
    }
}

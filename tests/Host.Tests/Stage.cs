using Host;

namespace HostTests;

/// <summary>Tests that touch the world run one after another, each on an empty stage.</summary>
[CollectionDefinition("Stage", DisableParallelization = true)]
public class StageCollection;

[Collection("Stage")]
public abstract class StageTest : IDisposable
{
    protected StageTest()
    {
        World.Reset();
        Clock.Date = new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);
        new Node("Camera") { Tag = "MainCamera" }.Add<Camera>();
    }

    public virtual void Dispose() => World.Reset();

    protected static void Steps(int count)
    {
        for (int i = 0; i < count; i++) World.Step();
    }
}

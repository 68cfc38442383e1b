namespace GameTests;

/// <summary>Tests that touch the game run one after another, each in a game that has just begun.</summary>
[CollectionDefinition("Game", DisableParallelization = true)]
public class GameCollection;

/// <summary>An empty world, an empty player's folder, and noon of the first of March 2026.</summary>
[Collection("Game")]
public abstract class GameTest : IDisposable
{
    /// <summary>The data that the game is built with.</summary>
    protected static readonly string Built = Files.Shipped;

    /// <summary>Holds the player's data and whatever else this one test needs.</summary>
    protected string Folder { get; } = Directory.CreateTempSubdirectory("pipgrove-test-").FullName;

    protected GameTest()
    {
        World.Reset();
        Singletons.Reset();
        Files.UseProfile(Path.Combine(Folder, "player"));
        Files.Shipped = Built;
        Clock.Date = new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);
        Clock.Zone = TimeZoneInfo.Utc;
        Device.IsDebug = Log.Enabled = true;
        Global.Seed(1);
        OperationLogger.Seed = 2;
    }

    /// <summary>The scene that was entered last is there, and nothing covers it any more.</summary>
    protected static bool IsSceneOpen() => Scene.Singleton.IsLoadingEnd() && !Scene.IsLoading();

    /// <summary>What the game has written into the log file of a level.</summary>
    protected static string ReadLog(LogLevel level)
    {
        string file = Path.Combine(Files.Persistent, "log", $"{level}.log");
        return File.Exists(file) ? File.ReadAllText(file) : "";
    }

    public virtual void Dispose()
    {
        int rescues = InputGuard.Rescues;
        GameRecord.Singleton.FindForgotten();
        string[] faults = [.. Faults.Found];
        World.Reset();
        Singletons.Reset();
        Directory.Delete(Folder, true);
        GC.SuppressFinalize(this);
        Assert.True(rescues == 0, "The input stayed off");
        Assert.Empty(faults);
    }
}

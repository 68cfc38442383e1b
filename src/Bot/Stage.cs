namespace Bot;

/// <summary>
/// The game with nothing to see or hear: the board plays as in a window, its pictures and effects are empty nodes.
/// </summary>
public static class Stage
{
    /// <summary>Everything that went wrong since <see cref="Forget"/>, what the game caught and logged included.</summary>
    public static List<string> Faults { get; } = [];

    /// <summary>Call it once in a process, before the first level.</summary>
    public static void Open()
    {
        Files.UseProfile(Path.Combine(Path.GetTempPath(), $"pipgrove-bot-{Environment.ProcessId}"));
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            if (Directory.Exists(Files.Persistent)) Directory.Delete(Files.Persistent, true);
        };
        Clock.Date = new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);
        Console.SetError(TextWriter.Null);
        Log.Written += Listen;

        Template.Makers.Clear();
        Template.Makers.Add(static (_, _) => true);
        Template.Folder = "";
        Template.Make("Prefabs/UI/UIGame", static node => node.Add<Goals>());
        foreach (var table in TableDB.Singleton.All)
            if (!table.Name.StartsWith("Audio")) table.Load(PathUtils.CombinePath(PathUtils.ClientTableWWWPath, table.Name));
    }

    public static void Forget() => Faults.Clear();

    /// <summary>An empty board in a new scene: the last level is over with all that it left.</summary>
    public static void Clear()
    {
        UIManager.Singleton.DestroyWindows();
        MoveHelper.resetPiece();
        World.LoadScene(Global.GAME_SCENE_NAME);
        World.Step();
        var board = new Node("board");
        _ = new Node("grids", board);
        _ = new Node("pieces", board);
        _ = new Node("marks", board);
    }

    private static void Listen(string message, string trace, LogLevel level)
    {
        if (level is not (LogLevel.Log or LogLevel.Warning)) Faults.Add($"{message}\n{trace}");
    }
}

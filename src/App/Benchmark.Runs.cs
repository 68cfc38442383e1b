using System.Diagnostics;
using Host;

namespace App;

internal sealed partial class Benchmark
{
    private const int Starts = 30;

    /// <summary>Starts the game anew, as a player does, and hears from it when its first picture stood.</summary>
    private void MeasureStart()
    {
        double[] starts = [.. Enumerable.Range(0, Starts).Select(_ => Run("--after", "0.1").First)];
        Tell("start to first picture, s", Median(starts), 1);
        Tell($"the slowest of {Starts} starts, s", starts.Max(), 1.1);
        Tell("start to first picture of the board, s", Run("--level", "1").Board, 1.5);
        Tell("data of the game, MB",
            new DirectoryInfo(Files.Shipped).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length) / 1e6,
            200);
    }

    /// <summary>What a game costs that nobody touches, and how soon it answers the first touch.</summary>
    private void MeasureRest()
    {
        Tell("nothing changes: % of a core", Run("--show", "game_bgtop", "--after", "8").Rest, 10);
        MeasureRest("start window", 40, "--scene", "LoginScene");
        MeasureRest("map", 30, "--scene", "MainScene");
        Timing.Figures level = MeasureRest("level", 15, "--level", "20");
        Tell("minimised: % of a core", level.Hidden, 1);
        Tell("memory on a level, MB", level.Memory, 250);
        foreach (string window in (string[])["GamePrepare", "StaminaRechargeMain", "GameManual"])
            Tell($"memory on the map with {window}, MB", Run("--show", window, "--after", "14").Memory, 250);
    }

    private Timing.Figures MeasureRest(string name, double limit, params string[] options)
    {
        Timing.Figures figures = Run([.. options, "--after", "30"]);
        Tell($"resting {name}: % of a core", figures.Rest, limit);
        Tell($"resting {name}: touch to picture, ms", figures.Answer, 17);
        return figures;
    }

    /// <summary>A run of its own. Who begins on the map has played for some weeks, everybody else never.</summary>
    private static Timing.Figures Run(params string[] options)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "pipgrove.dll"),
            profile = Directory.CreateTempSubdirectory().FullName;
        using Process process =
            Process.Start(new ProcessStartInfo("dotnet", [program, "--profile", profile, "--timing", .. options])
            { RedirectStandardOutput = true })!;
        string answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Directory.Delete(profile, recursive: true);
        return Timing.Read(answer);
    }
}

using System.Diagnostics;
using ClientCore;
using Host;

namespace App;

/// <summary>F5 in a debug run or an editor builds the content anew and shows it where the game stands.</summary>
internal sealed class Reload : Component, IUpdate
{
    /// <summary>Shows again what "--show" has put on the stage; none reopens the scene.</summary>
    public Action? Again { get; set; }

    public void Update()
    {
        if (!Keys.WentDown(Key.F5) || !Build()) return;
        RBundleManager.ReadAnew();
        GameConfig.ReadAnew();
        TableDB.Singleton.LoadTables();
        TDictionary.Singleton.ReInit();
        MaskWord.Singleton.Init();
        UIManager.Singleton.Init();
        LevelManager.Singleton.Forget();
        AudioMain.Singleton.ReadAgain();
        if (Again is not null) Again();
        else if (World.SceneName is Global.MAIN_SCENE_NAME or Global.GAME_SCENE_NAME or Global.GAME_SCENE_BATTLESCENE)
            ClientCore.Scene.Singleton.EnterScene(ClientCore.Scene.Singleton.SceneTableID, ClientCore.Scene.Singleton.level);
        Log.Info("The content is new.");
    }

    /// <summary>Runs the builder of the checkout; a fault in the content is told and changes nothing.</summary>
    private static bool Build()
    {
        string root = Path.GetFullPath(Path.Combine(Files.Shipped, "..", ".."));
        string builder = Path.Combine(root, "src/ContentBuilder/bin/Release/net10.0/ContentBuilder.dll");
        if (!File.Exists(builder)) return true;
        // Waits for a build that a script has begun.
        string[] order = ["-o", "build/content.lock", "dotnet", builder, "content", "build/data"];
        using Process process = Process.Start(new ProcessStartInfo("flock", order) { WorkingDirectory = root })!;
        process.WaitForExit();
        return process.ExitCode == 0;
    }
}

using Host;

namespace App;

/// <summary>Sets up what is there before the first scene.</summary>
internal static class Start
{
    public static void Open(Options options)
    {
        var camera = new Node("Main Camera") { Tag = "MainCamera" };
        camera.Add<Camera>();
        World.Survive(camera);
        if (options.Show is { } name) Show(name);
        else if (options.Scene is { } scene) World.LoadScene(scene);
    }

    private static void Show(string name)
    {
        if (Pictures.Open(Files.Shipped).Find(name) is { } frame) new Node(name).Add<Sprite>().Frame = frame;
        else if (Template.Find(name) is { } template) template.Instantiate();
        else Log.Error($"There is no {name} to show");
    }
}

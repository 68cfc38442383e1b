using ClientCore;
using Host;

namespace App;

/// <summary>Sets up what is there before the first scene.</summary>
internal static class Start
{
    public static void Open(Options options)
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        if (options.Show is { } name)
        {
            TableDB.Singleton.LoadTables();
            new Node("Main Camera") { Tag = "MainCamera" }.Add<Camera>();
            Show(name);
            return;
        }
        OperationLogger.Seed = options.Seed;
        World.Begin("Scenes/Always");
        if (options.Level is { } level)
        {
            var entry = new Node("Level entry");
            entry.Add<LevelEntry>().Level = level;
            World.Survive(entry);
        }
        World.LoadScene(options.Scene ?? Global.LOGIN_SCENE_NAME);
    }

    /// <summary>Puts one thing on an empty stage: a widget in the middle of a canvas, everything else in the world.</summary>
    private static void Show(string name)
    {
        if (Template.Exists(name) && Template.Find(name) is { } template)
            template.Instantiate(template.Node.Rect is null ? null : Canvas());
        else if (Pictures.Named(name) is { } frame)
            new Node(name).Add<Sprite>().Frame = frame;
        else
            Log.Error($"There is no {name} to show");
    }

    private static Node Canvas()
    {
        var canvas = new Node("Canvas") { Layer = 5, Scale = new(1 / Camera.UnitsPerWorld) };
        canvas.AddRect().Size = Camera.Area;
        canvas.Add<Canvas>();
        return canvas;
    }
}

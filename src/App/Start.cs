using ClientCore;
using Host;

namespace App;

/// <summary>Sets up what is there before the first scene.</summary>
internal static class Start
{
    /// <summary>Reads what the first scene shows. It needs no window, so it may run while that opens.</summary>
    public static void Prepare(Options options)
    {
        Installation.Begin();
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        Template.Exists("Scenes/Always");
        Template.Exists($"Scenes/{FirstScene(options)}");
        if (options.Edit is null) Template.Exists("Prefabs/UI/BeginGame");
    }

    /// <summary>Reads the moves that are to be played again; says why it can't.</summary>
    public static string? Load(string record)
    {
        try
        {
            OperationLogger.Next = OperationLogger.LoadOperation(File.ReadAllText(record));
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException)
        {
            return $"{record} can't be replayed: {error.Message}";
        }
    }

    public static void Open(Options options)
    {
        Action? again = options.Show is not { } name ? Begin(options)
            : Samples.Find(name) is { } window ? Begin(options, window)
            : Exhibit(name);
        if (Device.IsDebug || options.Edit is not null) Help<Reload>().Again = again;
        if (Device.IsDebug) Help<Tomorrow>();
    }

    /// <summary>Starts the game as always; gives what opens a window once more, if one is to be seen.</summary>
    private static Action? Begin(Options options, (Action Open, int Level)? window = null)
    {
        OperationLogger.Seed = options.Seed;
        if (options.Link is var (kind, id)) Platform.Link = new() { errornu = "0", friend_type = $"{kind}", uid = $"{id}" };
        World.Begin("Scenes/Always");
        Action? again = null;
        if (window is var (open, level)) again = Perform(open, level);
        else Lead(options);
        if (options.Gifts.Count > 0) Help<Gifts>().Items = options.Gifts;
        if (options.Edit is { } edited and not "levels") EditorPieceConfig.lastLevel = edited;
        World.LoadScene(FirstScene(options));
        return again;
    }

    /// <summary>Leads to the record, the level or the scene that the options name, if they name one.</summary>
    private static void Lead(Options options)
    {
        if (OperationLogger.Next is { } moves)
            Enter(Global.GAME_SCENE_NAME, moves[1].direction.x).Before = () => TutorialMain.TutorialFlag = false;
        else if (options.Level is { } level) Enter(Global.GAME_SCENE_NAME, level);
        else if (options.Scene is { } scene && scene != Global.LOGIN_SCENE_NAME)
            Enter(scene, 1).Before = options.Timing ? Samples.Become : null;
    }

    /// <summary>Opens a window over the map or a level; gives what opens it once more.</summary>
    private static Action Perform(Action window, int level)
    {
        Enter(level > 0 ? Global.GAME_SCENE_NAME : Global.MAIN_SCENE_NAME, level).Before = Samples.Become;
        Help<Showcase>().Open = window;
        return () =>
        {
            Scene.Singleton.EnterScene(Scene.Singleton.SceneTableID, Scene.Singleton.level);
            Help<Showcase>().Open = window;
        };
    }

    /// <summary>Shows one thing on an empty stage; gives what shows it once more.</summary>
    private static Action Exhibit(string name)
    {
        TableDB.Singleton.LoadTables();
        new Node("Main Camera") { Tag = "MainCamera" }.Add<Camera>();
        Node? shown = Show(name);
        return () =>
        {
            shown?.Destroy();
            shown = Show(name);
        };
    }

    private static string FirstScene(Options options) => options.Edit switch
    {
        null => Global.LOGIN_SCENE_NAME,
        "sounds" => Global.EDITOR_AUDIO_NAME,
        "map" => Global.EDITOR_MAP_NAME,
        _ => Global.EDIROT_LEVEL_NAME,
    };

    private static Entry Enter(string scene, int level)
    {
        var entry = Help<Entry>();
        (entry.Scene, entry.Level) = (scene, level);
        return entry;
    }

    /// <summary>Adds something that works on beside the game, through all scenes.</summary>
    private static T Help<T>() where T : Component, new()
    {
        var node = new Node(typeof(T).Name);
        World.Survive(node);
        return node.Add<T>();
    }

    /// <summary>Puts one thing on an empty stage: a widget in the middle of a canvas, everything else in the world.</summary>
    private static Node? Show(string name)
    {
        if (Template.Exists(name) && Template.Find(name) is { } template)
        {
            Node? canvas = template.Node.Rect is null ? null : Canvas();
            Node copy = template.Instantiate(canvas);
            return canvas ?? copy;
        }
        if (Pictures.Named(name) is { } frame)
        {
            var node = new Node(name);
            node.Add<Sprite>().Frame = frame;
            return node;
        }
        Log.Error($"There is no {name} to show");
        return null;
    }

    private static Node Canvas()
    {
        var canvas = new Node("Canvas") { Layer = 5, Scale = new(1 / Camera.UnitsPerWorld) };
        canvas.AddRect().Size = Camera.Area;
        canvas.Add<Canvas>();
        return canvas;
    }
}

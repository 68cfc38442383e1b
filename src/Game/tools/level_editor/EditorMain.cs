namespace ClientCore;

/// <summary>The level editor: the level that is being made, and the modules that show and change it.</summary>
public sealed class EditorMain
{
    /// <summary>Holds every widget of the editor.</summary>
    public readonly Node canvasParent = World.Find("Canvas/Editor")!;
    public readonly EditorModuleManager moduleManager = new();
    public EditorModelLevel level = new();
    /// <summary>Also the name of its file.</summary>
    public string levelname = "";

    public EditorMain()
    {
        screen = World.Find("Canvas/EditorGame")!.Add<ToolScreen>();
        screen.Left = () => popup?.close();
        screen.Entered = () => popup?.enter();
        hints = new(this);
        initModules();
        module<EditorLayerManager>().selectLayer(EditorLayer.Middle);
        hints.refresh();
    }

    public ToolScreen screen { get; }

    /// <summary>The panel that opened last.</summary>
    public EditorPopup? popup;

    /// <summary>The line below the editor.</summary>
    public EditorHints hints { get; }

    /// <summary>A module that is registered before the one that asks.</summary>
    public T module<T>() where T : EditorModuleBase => moduleManager.GetModule<T>()!;

    /// <summary>What a save leaves out, since it is not finished.</summary>
    public string[] begun => [.. moduleManager.modules.Select(module => module.begun).Where(text => text != "")];

    private void initModules()
    {
        moduleManager.AddModule(new EditorFileManager(this));
        moduleManager.AddModule(new EditorPieceManager(this));
        moduleManager.AddModule(new EditorLayerManager(this));
        moduleManager.AddModule(new EditorGridManager(this));
        moduleManager.AddModule(new EditorSectionManager(this));
        moduleManager.AddModule(new EditorLinkableManager(this));
        moduleManager.AddModule(new EditorOneKeyManager(this));
        moduleManager.AddModule(new EditorTargetManager(this));
        moduleManager.AddModule(new EditorPieceControl(this));
        moduleManager.AddModule(new EditorPortalManager(this));
        moduleManager.AddModule(new EditorHiddenManager(this));
        moduleManager.AddModule(new EditorConveyorManager(this));
        moduleManager.AddModule(new EditorRungame(this));
        moduleManager.AddModule(new EditorPortManager(this));
        loadLastLevel();
    }

    /// <summary>The level that was asked for or tried last; without one, or without its file, a new one.</summary>
    private void loadLastLevel()
    {
        var files = module<EditorFileManager>();
        string name = EditorPieceConfig.lastLevel;
        if (name != "" && !EditorFileUtils.isName(name))
        {
            hints.warn($"No level can be called {name}");
            name = "";
        }
        if (name == "") files.createLevel(EditorFileUtils.freeName(EditorFileManager.Folder));
        else if (!File.Exists(EditorFileManager.pathOf(name))) files.createLevel(name);
        else if (!files.loadLevel(name)) files.createLevel(EditorFileUtils.freeName(EditorFileManager.Folder));
    }
}

namespace ClientCore;

/// <summary>Opens the level editor when its scene starts, and lets nobody close it with changes that are not saved.</summary>
public sealed class EditorEntry : Component
{
    public EditorMain Main { get; private set; } = null!;

    // The editor that went to try a level is still there, hidden: a new one takes its place.
    protected override void Awake()
    {
        var editors = World.Find("Canvas")!.Children.Where(node => node.Name is "Editor" or "EditorGame");
        foreach (Node old in editors.SkipLast(2).ToArray()) old.Destroy();
        // Nor does the level's music go on.
        AudioMain.Singleton.StopAllAudio();
        Application.Closing += MayClose;
    }

    protected override void Start() => Main = new EditorMain();

    protected override void OnDestroy() => Application.Closing -= MayClose;

    private bool MayClose()
    {
        var files = Main.module<EditorFileManager>();
        if (!files.isUnsaved) return true;
        files.askBefore(Application.Quit);
        return false;
    }
}

/*
 * Gives each test of the sound editor a project folder of its own and short ways to read and steer
 * the editor. The constructor runs before each test, fills Project with copies of the tables and
 * opens it. A test that writes a table by hand has to call Open afterwards for the editor to read
 * it.
 */
using AudioEditor;

namespace GameTests;

/// <summary>The sound editor, open on a copy of the game's own tables and on a few recipes.</summary>
public abstract class SoundEditorStage : ToolStage
{
    protected static readonly string[] Kinds = ["Event", "Action", "Define", "File", "Bus", "Global"];

    protected SoundEditorStage()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        // Copies are used, so a save in a test leaves the game's own tables alone.
        foreach (string file in Directory.GetFiles(Path.Combine(Built, "..", "..", "content", "tables"))
            .Where(file => Path.GetFileName(file).StartsWith("Audio") || file.EndsWith("event.txt")))
            Write($"content/tables/{Path.GetFileName(file)}", File.ReadAllText(file));
        World.Begin("Scenes/Always");
        Open(Project);
    }

    protected string Project => Path.Combine(Folder, "project");

    protected static UIMain Screen => World.Find("Canvas/AudioEditor")!.Get<UIMain>()!;
    protected static ConfigManager Store => ConfigManager.Singleton;

    /// <summary>What the bar tells; nothing while it is closed.</summary>
    protected static string Message =>
        Screen.m_Top_Panel.Node.Active ? Screen.m_Top_Panel.m_Hint_Panel.Find("Text")!.Get<Label>()!.Text : "";

    /// <summary>A save that went well.</summary>
    protected const string Saved = "文件保存成功\nSaved";

    protected static string Question => Screen.m_Ask.Node.Active ? $"{Screen.m_Ask.title.Text} {Screen.m_Ask.text.Text}" : "";

    protected static void Open(string project)
    {
        // The path has to be stored before the scene loads, because the editor takes its project
        // from there.
        Host.Store.Player.Set(UIMain.pathKey, project);
        World.LoadScene("AudioEditor");
        Steps(3);
    }

    protected static void Answer()
    {
        // Fails when nothing is asked, so that a missing question is noticed; then it presses the
        // main button, which agrees.
        Assert.NotEqual("", Question);
        Click(Screen.m_Ask.main.Node);
        Steps(2);
    }

    protected string Read(string file) => File.ReadAllText(Path.Combine(Project, file));

    protected string ReadTable(string kind) => Read($"content/tables/Audio{kind}.tab");

    protected void Write(string file, string text)
    {
        file = Path.Combine(Project, file);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    protected void Recipe(string name, string text = "loud -18\n") => Write($"content/sounds/{name}.txt", text);
}

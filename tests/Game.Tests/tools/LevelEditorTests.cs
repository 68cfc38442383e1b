namespace GameTests;

/// <summary>The level editor as a level maker uses it, with the content as it is shipped.</summary>
public class LevelEditorTests : GameTest
{
    private static readonly string Levels = Path.Combine(Built, "..", "..", "content", "levels");

    private EditorMain Main => World.Find("EditorEntry")!.Get<EditorEntry>()!.Main;

    private EditorFileManager Files => Main.module<EditorFileManager>();

    public LevelEditorTests()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
        World.LoadScene("LevelEditor");
        World.Step();
        // Reads the shipped data, but writes levels of its own.
        EditorFileManager.Folder = Path.Combine(Folder, "levels");
    }

    [Fact]
    public void Every_level_is_written_as_it_was_read()
    {
        List<string> changed = [];
        foreach (string file in Directory.GetFiles(Levels, "*.json"))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            Directory.CreateDirectory(EditorFileManager.Folder);
            File.Copy(file, EditorFileManager.pathOf(name), true);
            Assert.True(Files.loadLevel(name), name);
            if (Files.getText() != File.ReadAllText(file)) changed.Add(name + "\n" + Files.getText());
        }
        Assert.True(changed.Count == 0, $"{changed.Count} changed: " + string.Join("\n", changed.Take(3)));
    }
}

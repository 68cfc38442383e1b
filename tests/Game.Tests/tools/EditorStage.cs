namespace GameTests;

/// <summary>
/// The level editor with the content as it is shipped, worked with the mouse; its levels lie in a folder of the test.
/// </summary>
public abstract class EditorStage : ToolStage
{
    protected static readonly string Shipped = Path.Combine(Built, "..", "..", "content", "levels");

    protected EditorStage()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        EditorFileManager.Folder = Directory.CreateDirectory(Path.Combine(Folder, "levels")).FullName;
        World.Begin("Scenes/Always");
        World.LoadScene("LevelEditor");
        Steps(3);
    }

    protected static EditorMain Main => World.Find("EditorEntry")!.Get<EditorEntry>()!.Main;

    protected static EditorFileManager Levels => Main.module<EditorFileManager>();

    protected static EditorModelLevel Saved(string name) => LevelText.Read(File.ReadAllText(EditorFileManager.pathOf(name)));

    /// <summary>The line at the lower right: what was done or is wrong.</summary>
    protected static string Message => Main.canvasParent.Find("hints/line/message")!.Get<Label>()!.Text;

    protected static void Bring(string name)
    {
        File.Copy(Path.Combine(Shipped, name + ".json"), EditorFileManager.pathOf(name), true);
        Assert.True(Levels.loadLevel(name), Message);
    }

    /// <summary>Clicks what carries a caption; of several the one that stands in front.</summary>
    protected static void Click(string caption) => Click(World.Find("Canvas")!.GetAll<Label>()
        .Last(label => label.Text.Replace("\n", "") == caption && label.Node is { ActiveInHierarchy: true, Parent: { } node }
            && node.Get<Button>() != null).Node);

    protected static void ClickCell(int x, int y) =>
        Click(Main.module<EditorGridManager>().m_grids[x, y].blocks[^1].getTransform());

    protected static void Choose(string piece) =>
        Main.module<EditorPieceManager>().selectPiece(Main.module<EditorPieceManager>().pieceBtns[piece]);

    /// <summary>Turns a kind of goal on.</summary>
    protected static void Kind(string caption) =>
        Click(Main.canvasParent.GetAll<Toggle>().Single(toggle => toggle.Node.GetBelow<Label>()!.Text == caption).Node);

    /// <summary>Puts a text into the field with a title, in place of what stands there.</summary>
    protected static void Fill(string title, string text)
    {
        Click(Main.canvasParent.GetAll<TextField>()
            .Last(field => field.Node.ActiveInHierarchy && field.Node.Find("Title")!.Get<Label>()!.Text == title).Node);
        Type(text);
    }

    protected static void Type(string text)
    {
        Keys.Type(text);
        Steps(1);
    }
}

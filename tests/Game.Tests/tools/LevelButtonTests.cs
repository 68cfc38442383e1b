/*
 * Drags level buttons on the map editor and checks which cells of the table are written and when
 * closing is held back. The constructor puts a copy of the table in place and loads the scene, so
 * a test that rewrites the file afterwards acts as somebody else working beside the open editor.
 * Move sends the drag through the pointer, and onBtnClick writes the places.
 */
using System.Numerics;

namespace GameTests;

/// <summary>The places of the levels on the map, in a copy of their table.</summary>
public class LevelButtonTests : ToolStage
{
    private readonly EditorLevelBtn _editor;

    public LevelButtonTests()
    {
        string table = Path.Combine(Built, "..", "..", "content", "tables", "LevelBtn.tab");
        Files.Shipped = Path.Combine(Folder, "build", "data");
        Directory.CreateDirectory(Path.Combine(Folder, "build"));
        // The link offers the built data under the test's folder without copying it. It and the
        // table have to be there before the scene is loaded.
        Directory.CreateSymbolicLink(Files.Shipped, Path.GetFullPath(Built));
        Directory.CreateDirectory(Path.GetDirectoryName(LevelBtnText.File)!);
        File.Copy(table, LevelBtnText.File);
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
        World.LoadScene(Global.EDITOR_MAP_NAME);
        Steps(3);
        _editor = World.Find("Canvas")!.GetAll<EditorLevelBtn>().Single();
    }

    [Fact]
    public void A_moved_button_changes_its_place_alone_whatever_others_have_written()
    {
        string[] before = File.ReadAllLines(LevelBtnText.File);
        int row = Array.FindIndex(before, line => line.StartsWith("5\t"));
        string[] cells = before[row].Split('\t');
        cells[1] = "2";
        before[row] = string.Join('\t', cells);
        // One that nobody moves here.
        int other = Array.FindIndex(before, line => line.StartsWith("9\t"));
        before[other] = before[other].Replace("\t248\t", "\t249\t");
        // The editor has read the table already and knows neither change. The new type in row 5
        // and the 249 in row 9 must survive its writing.
        File.WriteAllLines(LevelBtnText.File, before);
        Move("5");
        _editor.onBtnClick();
        string[] after = File.ReadAllLines(LevelBtnText.File);
        Assert.Equal([row], Enumerable.Range(0, before.Length).Where(i => before[i] != after[i]));
        Assert.StartsWith("5\t2\t", after[row]);
        Assert.Contains("generate succeed", ReadLog(LogLevel.Log));
    }

    [Fact]
    public void A_level_that_has_changed_its_land_stands_on_the_new_one()
    {
        string[] lines = File.ReadAllLines(LevelBtnText.File);
        int row = Array.FindIndex(lines, line => line.StartsWith("16\t"));
        string right = lines[row];
        lines[row] = right.Replace("16\t9\t2\t", "16\t9\t1\t");
        File.WriteAllLines(LevelBtnText.File, lines);
        // File and loaded row both say land 1 now, so the 2 that is expected back cannot come from
        // either.
        TableDB.Singleton.LevelBtnTable[16].m_MapID = "1";
        _editor.onBtnClick();
        Assert.Equal(right, File.ReadAllLines(LevelBtnText.File)[row]);
    }

    [Fact]
    public void New_places_are_not_forgotten_unasked()
    {
        Assert.True(Closes);
        Move("5");
        // Asking is an attempt to close: the first after a move is refused with a message, the
        // next succeeds. Another move starts this over unless it is saved.
        Assert.False(Closes);
        Assert.Equal("The new places are not saved. Close again to forget them.", _editor.message.Text);
        Assert.True(Closes);
        Move("5");
        _editor.onBtnClick();
        Assert.True(Closes);
    }

    [Fact]
    public void A_level_stays_in_the_hand_while_the_wheel_moves_the_map()
    {
        Node button = World.Find("Canvas")!.GetAll<LevelBtnEffectCtrl>().Single(one => one.m_LevelName.Text == "5").Node;
        // The button is gripped off its middle, so hand minus grip is where the middle must stay
        // on the screen.
        Vector2 grip = new(-20, 30), hand = Camera.Active[^1].ToScreen(button.Position) + grip;
        Pointer.Down(hand);
        Steps(1);
        Pointer.Move(hand += new Vector2(40, 20));
        Steps(1);
        float height = button.LocalPosition.Y;
        Pointer.Scroll(hand, 1);
        Steps(60);
        // The button has moved along the map by more than 50 while its screen place stays within
        // 0.1 of the hand.
        Assert.True(button.LocalPosition.Y > height + 50);
        Assert.InRange(Vector2.Distance(hand - grip, Camera.Active[^1].ToScreen(button.Position)), 0, 0.1);
        Pointer.Up(hand);
        Steps(1);
    }

    [Fact]
    public void No_level_is_put_where_players_do_not_see_it()
    {
        Move("5", -2000);
        _editor.onBtnClick();
        float place = float.Parse(File.ReadAllLines(LevelBtnText.File).Single(line => line.StartsWith("5\t")).Split('\t')[3]);
        // The middle of a land is seen.
        Assert.InRange(_editor.m_Content.Rect!.Size.X / 2 - place, 100, Camera.Portrait.X / 2 - 30);
    }

    private static void Move(string level, float by = 30)
    {
        Node button = World.Find("Canvas")!.GetAll<LevelBtnEffectCtrl>().Single(one => one.m_LevelName.Text == level).Node;
        Vector2 place = Camera.Active[^1].ToScreen(button.Position);
        // A step after each pointer event lets the press, the drag and the release be handled one
        // by one.
        Pointer.Down(place);
        Steps(1);
        Pointer.Move(place + new Vector2(by, 20));
        Steps(1);
        Pointer.Up(place + new Vector2(by, 20));
        Steps(1);
    }
}

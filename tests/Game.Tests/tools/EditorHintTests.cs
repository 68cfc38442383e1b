/*
 * Checks that the level editor explains itself in English, though its captions are Chinese. The
 * tests drive the real editor: they choose layers and kinds, click buttons by caption, move the
 * mouse and read the hints on the controls or the line on the screen. After each step that brings
 * new controls, AssertClear requires that none but the cells of the board is without a hint.
 * Captions are used as keys, so a renamed button has to be renamed here too.
 */
using System.Numerics;
using RaradAved.MapEditor;

namespace GameTests;

public class EditorHintTests : EditorStage
{
    [Fact]
    public void Every_button_and_field_says_in_English_what_it_is_for()
    {
        Bring("20");
        // The layers offer different pieces and tools, so each has to be opened for its controls
        // to be checked.
        for (int layer = 0; layer < EditorLayer.Count; layer++)
        {
            Main.module<EditorLayerManager>().selectLayer(layer);
            AssertClear();
        }
        // Each pair is a kind of level and the button that adds an entry to it. The fields of an
        // entry exist only after that click.
        foreach (var (kind, add) in new[] { ("BOSS", "添加元素"), ("周赛", "添加一个参数"), ("对战", "添加一个参数"),
            ("收集下落", "添加一个收集物"), ("收集", "添加当前选择元素") })
        {
            Choose("red");
            Kind(kind);
            Click(add);
            AssertClear();
        }
        foreach (string tool in (string[])["自定义设置", "水龙头设置"])
        {
            Main.module<EditorLayerManager>().selectLayer(EditorLayer.Entry);
            Click(tool);
            Choose("red");
            Click("添加");
            AssertClear();
            // Leaves the tool again, so that the second one starts from the plain layer.
            Click("取消");
        }
        Main.module<EditorLayerManager>().selectLayer(EditorLayer.Hidden);
        Click("随机开始");
        AssertClear();
        Click("关闭");
        // First comes the question about the changes.
        Click("新建");
        AssertClear();
        Click("不保存");
        AssertClear();
        Click("关闭");
        // Closing the window for a new level has not settled the changes made above, so reading a
        // level brings the same question once more.
        Click("读取");
        AssertClear();
        Click("不保存");
        AssertClear();
    }

    /// <summary>Titles of panels, and the marks above the board with what stands beside them.</summary>
    [Theory]
    [InlineData("文件管理")]
    [InlineData("层级管理")]
    [InlineData("当前关卡:1")]
    [InlineData("当前:中层")]
    [InlineData("区域管理：首页")]
    [InlineData("一键清理")]
    [InlineData("过关判定")]
    [InlineData("棋子机率方差")]
    [InlineData("障碍备选区")]
    [InlineData("自定义")]
    [InlineData("传送带", "A belt: each turn moves what stands on it")]
    public void Titles_say_in_English_what_they_stand_for(string title, string line = "")
    {
        Label label = Main.canvasParent.GetAll<Label>().First(label => label.Text == title);
        // Points 10 units to the right of the label's left edge, where its text begins, as its
        // middle may be empty.
        Pointer.Move(Camera.Main!.ToScreen(label.Node.Position) + new Vector2(label.Rect.Min.X + 10, 0));
        Steps(5);
        // A capital first, then only characters from space to tilde, so a single Chinese character
        // in the hint fails the test.
        Assert.Matches("^[A-Z][ -~]+$", Main.screen.Hint);
        Assert.Contains(line, Main.screen.Hint);
    }

    [Fact]
    public void A_piece_is_called_what_players_call_it()
    {
        // The hints are read from the buttons of the chosen layer, so the layer has to be set
        // before HintOf.
        Main.module<EditorLayerManager>().selectLayer(EditorLayer.Upper);
        // The end of a name carries meaning that the hint must spell out: _2 gives the hits left,
        // _v the direction of the stripes, and the 4 of random_4 the group.
        Assert.Equal("Frog: sits on a fruit and jumps on after each step (2 hits)", HintOf("coom_2"));
        Assert.Equal("Cherry, striped: clears its column", HintOf("red_striped_v"));
        Assert.Equal("Any fruit of the level", HintOf("random"));
        Assert.Equal("组4: cells of one group get the same fruit, which is drawn when the level starts", HintOf("random_4"));
        Main.module<EditorLayerManager>().selectLayer(EditorLayer.Middle);
        string[] hints = [.. Main.canvasParent.GetAll<ToolHint>().Select(hint => hint.Text)];
        // Internal names such as red_striped_v contain underscores, so one in a hint shows that a
        // piece has no words of its own.
        Assert.DoesNotContain(hints, hint => hint.Contains('_'));
        Assert.Contains("Chocolate: grows after each step that leaves it alone", hints);
    }

    [Fact]
    public void Each_obstacle_has_its_line_in_PieceWords()
    {
        // Goes through the table and not a fixed list, so a new obstacle fails here until it has a
        // line.
        foreach (TableObstacle obstacle in TableDB.Singleton.ObstacleTable.Rows)
            Assert.True(PieceWords.Of(obstacle.m_ID, obstacle.m_ObstacleName).Length > 0,
                $"PieceWords.cs says nothing about \"{obstacle.m_ObstacleName}\".");
    }

    [Fact]
    public void The_line_below_follows_what_the_wheel_brings_under_the_mouse()
    {
        var first = Main.module<EditorPieceManager>().pieceBtns["chess"].getTransform();
        Vector2 place = Camera.Main!.ToScreen(first.Position);
        Pointer.Move(place);
        Steps(5);
        Assert.StartsWith("Chequered cake", Main.screen.Hint);
        Pointer.Scroll(place, -2);
        // Gives the list time to come to rest, as the next check compares the hint with what lies
        // under the mouse at that moment.
        Steps(60);
        Assert.Equal(Pointer.Hit(place)?.GetAbove<ToolHint>()?.Text ?? "", Main.screen.Hint);
        // Without this the check above would also pass if the wheel had moved nothing.
        Assert.DoesNotContain("Chequered cake", Main.screen.Hint);
    }

    /// <summary>
    /// Fails with an exception, not an empty text, if the piece has no button on the current layer
    /// or the button has no hint.
    /// </summary>
    private static string HintOf(string piece) =>
        Main.module<EditorPieceManager>().pieceBtns[piece].getTransform().Get<ToolHint>()!.Text;

    // Over the cells of the board stands what the chosen tool does.
    private static void AssertClear() =>
        Assert.Empty(Silent(Main.canvasParent).Where(thing => !thing.Contains(nameof(UIBoardBlock))));
}

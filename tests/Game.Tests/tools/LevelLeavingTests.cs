/*
 * Drives the level editor by clicks and typing and checks what becomes of unsaved work when
 * another level is loaded, a new one is made or the window is closed. A test brings in levels,
 * changes one, tries to leave and answers the question that comes up. The editor is shared static
 * state, so the order of the steps matters. Now gives the level in the editor, Saved the one on
 * the disk.
 */
namespace GameTests;

/// <summary>Whoever leaves a level for another one, or for good, keeps what he has made or says that it may go.</summary>
public class LevelLeavingTests : EditorStage
{
    [Fact]
    public void Work_on_a_level_of_the_list_outlives_the_next_name_and_the_way_back()
    {
        Bring("21");
        Bring("20");
        Click("读取");
        Click("21");
        Fill("步数", "44");
        Click("20");
        // The click on 20 only raises the question, so 21 is still open with its 44.
        Assert.Equal(("21", 44), Now);
        Click("保存");
        Assert.Equal(44, Saved("21").step);

        // The list is there again, and its way back leads to where it began.
        Assert.Equal("20", Main.levelname);
        Click("21");
        Fill("步数", "45");
        Click("关闭");
        // Closing the list keeps 21, as it was changed there; an unchanged one would give way to
        // the level from which the list was opened.
        Assert.Equal(("21", 45), Now);
        Assert.Null(Shown("关卡:"));
    }

    [Fact]
    public void A_typed_name_and_a_new_level_ask_about_what_was_done_since_the_panel_opened()
    {
        Bring("21");
        Bring("20");
        Click("读取");
        Fill("步数", "44");
        Fill("关卡:", "21");
        Click("读取");
        Click("取消");
        Assert.Equal(("20", 44), Now);

        Click("新建");
        Click("不保存");
        // That was the answer for what was done so far.
        Fill("关卡名", "300");
        // 不保存 covered the 44 alone, so this later change has to be asked about again.
        Fill("步数", "45");
        Fill("关卡名", "300");
        Keys.Down(Key.Return);
        Steps(2);
        Assert.Equal(("20", 45), Now);
        Click("保存");
        Assert.Equal((45, "300"), (Saved("20").step, Main.levelname));
    }

    [Fact]
    public void Changes_that_may_go_are_asked_about_once()
    {
        Bring("21");
        Bring("20");
        Fill("步数", "44");
        Click("读取");
        Click("不保存");
        Click("21");
        Assert.Equal("21", Main.levelname);
        Click("关闭");
        // The 44 was given up, so 20 comes back with the 25 it had before.
        Assert.Equal(("20", 25), Now);
    }

    [Theory]
    [InlineData("读取")]
    [InlineData("新建")]
    [InlineData("运行")]
    [InlineData("")]
    public void A_belt_that_is_only_begun_is_not_left_unasked(string button)
    {
        Bring("20");
        Assert.True(Closes);
        Click("传送带");
        Click("传送带开始");
        ClickCell(4, 3);
        // An empty button stands for closing the window.
        if (button == "") Assert.False(Closes);
        else Click(button);
        Assert.Contains(Main.popup!.node.GetAll<Label>(), label => label.Text.Contains("a belt is still open"));
        Click("取消");
        Assert.Equal("20", Main.levelname);
        Assert.NotEmpty(Main.begun);
    }

    [Fact]
    public void A_belt_that_is_only_begun_outlives_what_another_program_writes()
    {
        Bring("20");
        Click("传送带");
        Click("传送带开始");
        ClickCell(4, 3);
        // The file now differs from the open level in its steps alone. 保存 stops at a question, and
        // 读取 takes the 26.
        File.WriteAllText(EditorFileManager.pathOf("20"), Levels.getText().Replace("\"step\": 25", "\"step\": 26"));
        Click("保存");
        Assert.Equal(("20", 25), Now);
        Assert.NotEmpty(Main.begun);
        Click("读取");
        Assert.Equal(("20", 26), Now);
    }

    [Fact]
    public void The_window_stays_open_until_the_changes_are_decided()
    {
        Bring("20");
        Fill("步数", "44");
        // Reading Closes also raises the question that the next click answers.
        Assert.False(Closes);
        Click("取消");
        Assert.Equal(("20", 44), Now);
        Click("保存");
        Assert.True(Closes);
    }

    [Theory]
    [InlineData("读取")]
    [InlineData("新建")]
    public void What_cannot_be_saved_is_not_left(string button)
    {
        Bring("20");
        Fill("步数", "44");
        // Makes the save fail, after which neither panel may open.
        File.SetAttributes(EditorFileManager.pathOf("20"), FileAttributes.ReadOnly);
        Click(button);
        Click("保存");
        Assert.Equal(("20", 44), Now);
        Assert.Null(Shown("关卡:") ?? Shown("关卡名"));
    }

    [Fact]
    public void A_new_level_gets_a_name_that_a_file_can_have()
    {
        Bring("20");
        Click("新建");
        Type(new('a', 450));
        Click("新建");
        Click("保存");
        Assert.StartsWith($"Saved {Main.levelname}", Message);
        Assert.InRange(Main.levelname.Length, 1, 40);
        Assert.False(EditorFileUtils.isName(new('a', 450)));
        // No game takes a pack with such a file.
        Assert.False(EditorFileUtils.isName("boss: second try"));
    }

    /// <summary>
    /// Goes through getText and parses it again, so unsaved changes count.
    /// </summary>
    private static (string, int) Now => (Main.levelname, LevelText.Read(Levels.getText()).step);

    /// <summary>
    /// Null when no visible field has this title; fields of closed panels do not count.
    /// </summary>
    private static TextField? Shown(string title) => Main.canvasParent.GetAll<TextField>()
        .FirstOrDefault(field => field.Node.ActiveInHierarchy && field.Node.Find("Title")!.Get<Label>()!.Text == title);
}

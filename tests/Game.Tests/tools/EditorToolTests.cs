/*
 * Works the editor's tools by clicks, drags of choice and typed text, then checks what has come of
 * it in the level text, on the message line, in Main.begun or in a level that is tried. The
 * stage's constructor loads the editor scene anew for each test. Edits mostly end in a look at
 * Now, which reads the level back from the text the editor would write, so what is only begun does
 * not show there. Tests of a tried level go through Try and wait with Until, because scenes load
 * over many steps.
 */
namespace GameTests;

public class EditorToolTests : EditorStage
{
    [Theory]
    [InlineData(EditorLayer.Portal, "普通虫洞", "That cell has one already")]
    [InlineData(EditorLayer.Conveyor, "传送带开始", "That cell has one already")]
    [InlineData(EditorLayer.Hidden, "埋藏1", "The other corner is another free cell")]
    [InlineData(EditorLayer.Entry, "自定义编辑", "That cell has no such list")]
    [InlineData(EditorLayer.Entry, "水龙头设置", "A tap needs a piece")]
    [InlineData(EditorLayer.Floor, "清", "开关 takes the ground away")]
    [InlineData(EditorLayer.Hidden, "随机结束", "That tool needs no cell: choose another one")]
    public void A_click_that_does_nothing_says_why(int layer, string tool, string why)
    {
        // Both clicks go to the same cell, and the label is read after the second. With the
        // portal, belt and buried tools the first click begins something there, so it is the
        // second one that gets the answer.
        Main.module<EditorLayerManager>().selectLayer(layer);
        Click(tool);
        ClickCell(3, 3);
        ClickCell(3, 3);
        Assert.Equal(why, Message);
    }

    [Fact]
    public void The_right_button_leaves_a_cell_as_it_is()
    {
        Choose("red");
        EditorGrid cell = Main.module<EditorGridManager>().m_grids[3, 3];
        // ClickCell takes no button, so press and release are sent directly with button 1, at the
        // screen place of the cell's topmost block.
        var place = Camera.Active[^1].ToScreen(cell.blocks[^1].getTransform().Position);
        Pointer.Down(place, 1);
        Pointer.Up(place, 1);
        Steps(1);
        // Zero is an empty layer; a red piece would have left its number, 5.
        Assert.Equal(0, cell.getPieceForLayer(EditorLayer.Middle));
    }

    [Fact]
    public void A_piece_that_hurts_a_boss_already_is_not_added_again()
    {
        Kind("BOSS");
        Choose("red");
        Click("添加元素");
        // The empty message shows that the first addition went through, so the refusal below can
        // only come from the repetition.
        Assert.Equal("", Message);
        Click("添加元素");
        Assert.Equal("That piece is in the list already", Message);
    }

    [Fact]
    public void No_window_of_a_level_that_is_tried_covers_the_way_back()
    {
        Try();
        GamePause.Open();
        // The steps give the pause window time to open; a click sent earlier would not show
        // whether it covers the button.
        Steps(60);
        Click("编辑");
        Until(() => World.SceneName == "LevelEditor");
        Assert.Equal("LevelEditor", World.SceneName);
    }

    /// <summary>A won level plays itself out, and some never come to rest.</summary>
    [Fact]
    public void A_level_that_takes_no_touches_can_be_left_and_begun_anew()
    {
        Try();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.TARGET_FINISH);
        Assert.False(Pointer.On);
        // The window is kept to compare references: after 重置 there has to be another one, not the
        // won one used again.
        GameWindow? won = GameWindow.Current;
        Click("重置");
        Assert.True(Scene.IsLoading());
        Until(() => Scene.Singleton.IsLoadingEnd() && Pointer.On);
        Assert.NotSame(won, GameWindow.Current);

        GameWindow.Tell(GAME_UI_UPDATE_TYPE.TARGET_FINISH);
        DebugSetting panel = new Node("panel").Add<DebugSetting>();
        // The end of a level switches the pointer off, yet 重置 still worked above. A lock held by a
        // panel is different: the same kind of click starts no loading until the panel gives the
        // pointer back.
        Pointer.Lock(panel);
        Click("编辑");
        Assert.False(Scene.IsLoading());
        Pointer.Unlock(panel);
        Click("编辑");
        Until(() => World.SceneName == "LevelEditor");
        Assert.Equal("LevelEditor", World.SceneName);
    }

    [Fact]
    public void What_the_buttons_beside_a_tried_level_do_stands_below_them()
    {
        Try();
        Node button = World.Find("Canvas/EditorGame")!.GetAll<Label>().Single(label => label.Text == "编辑").Node;
        // The pointer is moved without a press, and the hint needs a few steps to follow it.
        Pointer.Move(Camera.Active[^1].ToScreen(button.Position));
        Steps(5);
        Assert.Equal("Back to the editor", World.Find("Canvas/EditorGame/sides/hint")!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData("kitchen", "GameOver Level Error! level is[-1]")]
    [InlineData("5", "")]
    public void Only_a_level_with_a_number_has_a_place_in_the_ranking(string name, string told)
    {
        Bring("5");
        // The board of level 5 stays and just its name changes, so the two cases differ in nothing
        // else. Try keeps this board because the name is not "1".
        Main.levelname = name;
        Try();
        GameWindow.Tell(GAME_UI_UPDATE_TYPE.ACCOUNT, true, 3, 1000);
        // An empty told turns the expectation round: "5" must log no such error, "kitchen" must.
        // The next check says something for "kitchen" alone, as every text contains the empty one.
        Assert.Equal(told != "", ReadLog(LogLevel.Error).Contains("GameOver Level Error!"));
        Assert.Contains(told, ReadLog(LogLevel.Error));
    }

    [Fact]
    public void Portals_join_two_cells_and_go_with_the_ground()
    {
        Click("虫洞");
        Click("普通虫洞");
        ClickCell(0, 8);
        ClickCell(3, 1);
        // This third click begins a portal without an exit. The hidden tool takes the same cell
        // over, so (5, 5) leads to (6, 6) as a hidden portal and no plain half stays in the text.
        ClickCell(5, 5);
        Click("隐藏虫洞");
        ClickCell(5, 5);
        ClickCell(6, 6);
        var portals = Now.portal.Select(portal => (portal.in_x, portal.in_y, portal.out_x, portal.out_y, portal.isHidden));
        Assert.Equal([(0, 8, 3, 1, false), (5, 5, 6, 6, true)], portals);

        Click("开关");
        // The cell is the exit of the first portal. Losing its ground removes the whole pair, so
        // the entrance at (0, 8) is cleared too, while the hidden portal remains.
        ClickCell(3, 1);
        Assert.Single(Now.portal);
        Assert.Equal("", Main.module<EditorGridManager>().m_grids[0, 8].getPortal());
    }

    [Fact]
    public void A_belt_that_the_game_cannot_play_stays_open()
    {
        Click("传送带");
        Click("传送带开始");
        ClickCell(1, 1);
        Click("传送带结束");
        Assert.Equal("A belt needs two cells", Message);
        // Choosing the start tool again does not drop the cells clicked so far: (1, 1) is still
        // the first point of the belt at the end.
        Click("传送带开始");
        ClickCell(5, 1);
        Click("传送带结束");
        // Two cells are enough in number, but (1, 1) and (5, 1) are not neighbours, and the belt
        // does not enter the level text yet.
        Assert.Empty(Now.conveyor);
        Click("传送带开始");
        ClickCell(5, 2);
        Click("传送带结束");
        Click("传送带结束");
        Assert.NotEqual("A belt needs two cells", Message);
        Keys.Down(Key.Return);
        Steps(1);
        Assert.DoesNotContain(Main.canvasParent.GetAll<Label>(), label => label.Text == "OK!");
        Assert.Equal([(1, 1), (5, 1), (5, 2)], Now.conveyor.Single().list.Select(point => (point.x, point.y)));

        Click("传送带删除");
        // A click on a middle point removes the belt as a whole, and the check below makes sure
        // that no cell keeps its belt mark.
        ClickCell(5, 1);
        Assert.Empty(Now.conveyor);
        Assert.DoesNotContain(Main.module<EditorGridManager>().grids, grid => grid.isConveyor);
    }

    [Fact]
    public void Buried_things_lie_in_one_place_or_are_drawn_from_several()
    {
        Click("埋藏");
        Click("埋藏火箭");
        // The two clicks are opposite corners, in falling order here: (2, 3) and (1, 2) span x 1
        // to 2 and y 2 to 3, which is four cells.
        ClickCell(2, 3);
        ClickCell(1, 2);
        // A corner that is only begun goes with its mark.
        ClickCell(5, 5);
        Click("随机开始");
        // The number typed is how many things are buried; the places they may be drawn from are
        // clicked afterwards.
        Type("2");
        Click("新建");
        ClickCell(5, 5);
        // In a random group the same cell may be both corners, which makes a place of one cell.
        // That is the one place the message below counts.
        ClickCell(5, 5);
        Click("随机结束");
        Assert.Equal("2 things need 2 places: there are 1", Message);
        // After the refusal the group is still open, and choosing the tool by its key goes on with
        // it. The place at (0, 7) is added and removed again, the one at (7, 7) stays, so two
        // places are there for two things.
        Choose("hidden_random_start");
        ClickCell(0, 7);
        ClickCell(0, 8);
        Click("随机移除");
        ClickCell(0, 7);
        Choose("hidden_random_start");
        ClickCell(7, 7);
        ClickCell(8, 8);
        Click("随机结束");
        Click("OK!");
        Click("随机开始");
        Type("3");
        Click("新建");
        Assert.NotEmpty(Main.begun);
        // A random group without any place is dropped when it is ended, so it adds nothing to the
        // two groups expected below.
        Click("随机结束");
        Assert.Empty(Main.begun);
        Assert.Equal([(2, 1, 1), (1, 2, 2)], Now.hidden.Select(group => (group.type, group.count, group.list.Count)));

        Click("清");
        // Clearing one cell of one place removes the whole random group, its other place at (5, 5)
        // included. The four marked cells left are those of the first buried thing.
        ClickCell(7, 8);
        Assert.Equal(2, Assert.Single(Now.hidden).type);
        Assert.Equal(4, Main.module<EditorGridManager>().grids.Count(grid => grid.isHidden));
    }

    [Theory]
    [InlineData("虫洞", "普通虫洞", "移除虫洞")]
    [InlineData("传送带", "传送带开始", "传送带删除")]
    [InlineData("埋藏", "埋藏1", "移除埋藏")]
    [InlineData("埋藏", "埋藏1", "清")]
    public void A_first_click_on_the_wrong_cell_is_taken_back(string layer, string tool, string remove)
    {
        Click(layer);
        Click(tool);
        ClickCell(3, 3);
        // Without this check the empty list at the end could also mean that the first click had
        // begun nothing.
        Assert.NotEmpty(Main.begun);
        Click(remove);
        ClickCell(3, 3);
        Assert.Empty(Main.begun);
    }

    /// <summary>What takes more than one click to make, and panels that are opened and confirmed again.</summary>
    [Fact]
    public void What_is_made_by_clicks_is_in_the_file_and_stays_there()
    {
        Click("埋藏");
        Click("随机开始");
        Type("2");
        Click("新建");
        // Six clicks are three pairs of corners, x 0 and 1, 2 and 3, 4 and 5, hence three places
        // for two things.
        for (int x = 0; x < 6; x++) ClickCell(x, 2);
        Click("随机结束");
        Click("OK!");

        Main.module<EditorLayerManager>().selectLayer(EditorLayer.Entry);
        Click("水龙头设置");
        foreach (string piece in (string[])["red", "blue"])
        {
            Choose(piece);
            Click("添加");
        }
        // The first field of the window belongs to red, which was added first: its count becomes 3
        // and blue keeps 1, so the tap holds (5, 3) and (1, 1).
        Click(Main.popup!.node.GetAll<TextField>().First().Node);
        Type("3");
        Click("确认");
        ClickCell(4, 4);
        Click("自定义设置");
        Choose("yellow");
        Click("添加");
        // A list keeps a repeated piece as a second item of count 1, whereas a tap adds it to the
        // count of the item it has.
        Click("添加");
        Click("确认");
        ClickCell(5, 5);
        // Each round saves, compares the file and then confirms both panels unchanged, so the next
        // save shows whether opening them altered anything. The second round also loads the file
        // again, so the third one checks a level that was read rather than made.
        for (int round = 0; round < 3; round++)
        {
            Click("保存");
            var level = Saved(Main.levelname);
            Assert.Equal((2, 3), (level.hidden.Single().count, level.hidden.Single().list.Count));
            Assert.Equal([(5, 3), (1, 1)], Pieces(level, 4));
            Assert.Equal([(6, 1), (6, 1)], Pieces(level, 5));

            if (round == 1) Assert.True(Levels.loadLevel(Main.levelname));
            Main.module<EditorLayerManager>().selectLayer(EditorLayer.Entry);
            foreach (var (tool, cell) in new[] { ("水龙头编辑", 4), ("自定义编辑", 5) })
            {
                Click(tool);
                ClickCell(cell, cell);
                Click("确认");
            }
        }

        // The first number of postion is the row. The clicked cells are (4, 4) and (5, 5), so row
        // and column agree here, and Single demands one entry in that row.
        static IEnumerable<(int, int)> Pieces(EditorModelLevel level, int cell) =>
            level.portType.Single(port => port.postion[0] == cell).pieces.Select(item => (item.piece, item.count));
    }

    [Fact]
    public void An_entry_gets_a_list_or_a_tap_once_it_is_free()
    {
        Main.module<EditorLayerManager>().selectLayer(EditorLayer.Entry);
        Click("水龙头设置");
        Choose("red");
        Click("添加");
        Click("添加");
        Click("确认");
        ClickCell(0, 8);
        // The plain entry at (0, 8) is not turned into a tap by a click; it has to be removed with
        // 入口开关 first.
        Assert.Equal(EditorGrid.Plain, Port(0).type);
        Click("入口开关");
        ClickCell(0, 8);
        // The tap tool still holds the list confirmed earlier, so nothing is entered again. Red,
        // added twice, is one item with count 2.
        Choose("entry_tap_set");
        ClickCell(0, 8);
        Assert.Equal((EditorGrid.Tap, 5, 2), (Port(0).type, Port(0).pieces.Single().piece, Port(0).pieces.Single().count));

        // An empty tap has nothing to give.
        Click("水龙头编辑");
        ClickCell(0, 8);
        Click("删除");
        Click("确认");
        Assert.Equal("A tap needs a piece", Message);
        Click("取消");
        // The window works on its own list: the deletion is gone after 取消, and the tap on the
        // board still has its item.
        Assert.Single(Port(0).pieces);

        static EditorModelPort Port(int x) => Now.portType.Single(port => port.postion[1] == x);
    }

    [Fact]
    public void Lists_of_entries_can_be_changed_one_after_the_other()
    {
        Main.module<EditorLayerManager>().selectLayer(EditorLayer.Entry);
        Click("自定义设置");
        // Unlike a tap, a list may be confirmed empty, so both cells start with no pieces.
        Click("确认");
        ClickCell(4, 4);
        ClickCell(5, 5);
        Click("自定义编辑");
        foreach (int cell in (int[])[4, 5])
        {
            ClickCell(cell, cell);
            // From here on red is the chosen piece, yet the next round's click on (5, 5) must open
            // that cell's list and not lay red on the board; the last check looks for exactly
            // that.
            Choose("red");
            Click("添加");
            Click("确认");
        }
        Assert.Equal([1, 1], Now.portType.Where(port => port.type == EditorGrid.Custom).Select(port => port.pieces.Count));
        Assert.Equal(0, Now.piece[EditorModelLevel.Middle].row[5].col[5]);
    }

    [Theory]
    [InlineData("自定义设置", "添加")]
    [InlineData("水龙头设置", "添加")]
    [InlineData("入口开关", "添加当前选择元素")]
    public void What_is_added_to_a_long_list_is_in_view(string tool, string add)
    {
        Main.module<EditorLayerManager>().selectLayer(EditorLayer.Entry);
        Click(tool);
        Choose("red");
        // There is no assertion: the click at the end is the check, since it fails unless the
        // newest row with its 删除 can be reached.
        for (int i = 0; i < 9; i++) Click(add);
        // A click finds only what can be seen.
        Click("删除");
    }

    /// <summary>The second click would bring back the ground alone, or a plain entry in place of a list.</summary>
    [Fact]
    public void A_double_click_turns_ground_and_entries_round_once()
    {
        Click("开关");
        ClickCell(3, 3);
        ClickCell(3, 3);
        Main.module<EditorLayerManager>().selectLayer(EditorLayer.Entry);
        Click("入口开关");
        ClickCell(4, 8);
        ClickCell(4, 8);
        Click("新建一页");
        Click("新建一页");
        // Cells lie row by row, so (3, 3) is index 30. One of the nine entries is gone, and two
        // quick clicks on 新建一页 made one page.
        Assert.Equal(('0', 8, 1), (Now.grid[3 * 9 + 3], Now.portType.Count, Now.extend_piece.Count));
    }

    [Fact]
    public void Fruit_comes_in_along_the_highest_ground()
    {
        Bring("26");
        // Index 72 is where row 8, the top one, begins. This level has no ground there, so the
        // entries belong in row 7.
        Assert.DoesNotContain('1', Now.grid[72..]);
        Click("入口");
        Click("清理");
        Assert.Equal(9, Now.portType.Count(port => port is { postion: [7, _], type: EditorGrid.Plain }));
        // Nine plain entries in row 7 and nine in total together mean that nothing else is left.
        Assert.Equal(9, Now.portType.Count);
    }

    [Fact]
    public void A_hole_on_another_page_leaves_what_leads_over_the_first()
    {
        Click("虫洞");
        Click("普通虫洞");
        ClickCell(3, 3);
        ClickCell(4, 4);
        Click("传送带");
        Click("传送带开始");
        ClickCell(3, 3);
        ClickCell(3, 4);
        Click("传送带结束");
        Click("OK!");
        // This portal stays half made on purpose, to see whether a begun thing survives the change
        // of page as well.
        Choose("portal_normal");
        ClickCell(5, 5);
        Click("新建一页");
        Click("开关");
        ClickCell(3, 3);
        // The column's entry on the first page sits at (3, 8), so a hole here would cost one of
        // the nine if pages were not kept apart.
        ClickCell(3, 8);
        ClickCell(5, 5);
        Click("上一页");
        Assert.Equal((1, 1, 9), (Now.portal.Count, Now.conveyor.Count, Now.portType.Count));
        foreach (int place in (int[])[3, 5])
            Assert.Equal("portal_in", Main.module<EditorGridManager>().m_grids[place, place].pieces_str[EditorLayer.Portal]);
    }

    [Fact]
    public void Only_the_honey_of_the_first_page_counts()
    {
        Kind("对战");
        Click("下层");
        Choose("stream");
        ClickCell(0, 0);
        Click("新建一页");
        // The new page is a copy of the first with one more piece, but the count stays at 1; it
        // rises to 2 when a piece is laid on the first page.
        ClickCell(1, 1);
        Assert.Equal([1, 0], Now.target_common.Select(item => item.count));
        Click("上一页");
        ClickCell(2, 2);
        Assert.Equal([2, 0], Now.target_common.Select(item => item.count));
    }

    [Fact]
    public void Pages_hold_boards_of_their_own()
    {
        Choose("bomb");
        ClickCell(1, 1);
        // A new page starts as a copy of the one in view: the bomb at (1, 1), number 7, is later
        // found on both pages, the one at (2, 2) on the second alone.
        Click("新建一页");
        ClickCell(2, 2);
        Click("开关");
        ClickCell(5, 5);
        Click("上一页");
        Assert.Equal((0, 7), (Now.piece[1].row[2].col[2], Now.piece[1].row[1].col[1]));
        Assert.DoesNotContain('0', Now.grid);
        Click("下一页");
        Click("保存");

        var level = Saved(Main.levelname);
        Assert.Equal((7, 7), (level.extend_piece.Single().piece[1].row[1].col[1], level.extend_piece[0].piece[1].row[2].col[2]));
        Assert.Equal((0, '0'), (level.piece[1].row[2].col[2], level.extend_piece[0].grid[5 * 9 + 5]));

        // The next day they can be worked on and saved as before.
        Assert.True(Levels.loadLevel(Main.levelname), Message);
        // A loaded level opens on its first page, so the second has to be chosen before the bomb
        // is laid.
        Click("下一页");
        Choose("bomb");
        ClickCell(3, 3);
        Click("保存");
        Assert.Equal((7, 7), (Saved(Main.levelname).extend_piece[0].piece[1].row[3].col[3],
            Saved(Main.levelname).extend_piece[0].piece[1].row[2].col[2]));
    }

    [Fact]
    public void Tools_are_no_pieces()
    {
        Click("虫洞");
        Click("普通虫洞");
        // A tool is chosen in the same way as a piece, so filling and adding a goal have to tell
        // them apart; otherwise its number would end up in the cells or goals checked below.
        Click("填充当前");
        Assert.Equal("Choose a piece of the palette first", Message);
        Click("添加当前选择元素");
        Assert.Empty(Now.target_common);
        Assert.All(Now.piece, layer => Assert.All(layer.row, row => Assert.All(row.col, id => Assert.Equal(0, id))));
    }

    private static void Try()
    {
        // Level 5 is brought only while the name is "1"; a test that has opened or renamed a level
        // before keeps it.
        if (Main.levelname == "1") Bring("5");
        Click("运行");
        // An open scene alone is not enough, as the pointer may still be off and clicks would be
        // lost.
        Until(() => IsSceneOpen() && Pointer.On);
    }

    private static void Until(Func<bool> done)
    {
        // After 3000 steps it gives up without failing, so the caller has to assert what it waited
        // for.
        for (int i = 0; i < 3000 && !done(); i++) Steps(1);
    }

    /// <summary>
    /// The text is parsed at each use, so a value read before a click does not change with it.
    /// </summary>
    private static EditorModelLevel Now => LevelText.Read(Levels.getText());
}

namespace GameTests;

public class EditorToolTests : EditorStage
{
    [Theory]
    [InlineData(EditorLayer.Portal, "普通虫洞", "That cell has one already")]
    [InlineData(EditorLayer.Conveyor, "传送带开始", "That cell has one already")]
    [InlineData(EditorLayer.Hidden, "埋藏1", "The other corner is another free cell")]
    [InlineData(EditorLayer.Entry, "自定义编辑", "That cell has no such list")]
    public void A_click_that_does_nothing_says_why(int layer, string tool, string why)
    {
        Main.module<EditorLayerManager>().selectLayer(layer);
        Click(tool);
        ClickCell(3, 3);
        ClickCell(3, 3);
        Assert.Equal(why, Message);
    }

    [Fact]
    public void No_window_of_a_level_that_is_tried_covers_the_way_back()
    {
        Bring("5");
        Click("运行");
        for (int i = 0; i < 3000 && !(Scene.Singleton.IsLoadingEnd() && !Scene.IsLoading() && Pointer.On); i++) Steps(1);
        GamePause.Open();
        Steps(60);
        Click("编辑");
        for (int i = 0; i < 3000 && World.SceneName != "LevelEditor"; i++) Steps(1);
        Assert.Equal("LevelEditor", World.SceneName);
    }

    [Fact]
    public void Portals_join_two_cells_and_go_with_the_ground()
    {
        Click("虫洞");
        Click("普通虫洞");
        ClickCell(0, 8);
        ClickCell(3, 1);
        ClickCell(5, 5);
        Click("隐藏虫洞");
        ClickCell(5, 5);
        ClickCell(6, 6);
        var portals = Now.portal.Select(portal => (portal.in_x, portal.in_y, portal.out_x, portal.out_y, portal.isHidden));
        Assert.Equal([(0, 8, 3, 1, false), (5, 5, 6, 6, true)], portals);

        Click("开关");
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
        Click("传送带开始");
        ClickCell(5, 1);
        Click("传送带结束");
        Assert.Empty(Now.conveyor);
        Click("传送带开始");
        ClickCell(5, 2);
        Click("传送带结束");
        Click("OK!");
        Assert.Equal([(1, 1), (5, 1), (5, 2)], Now.conveyor.Single().list.Select(point => (point.x, point.y)));

        Click("传送带删除");
        ClickCell(5, 1);
        Assert.Empty(Now.conveyor);
        Assert.DoesNotContain(Main.module<EditorGridManager>().grids, grid => grid.isConveyor);
    }

    [Fact]
    public void Buried_things_lie_in_one_place_or_are_drawn_from_several()
    {
        Click("埋藏");
        Click("埋藏火箭");
        ClickCell(2, 3);
        ClickCell(1, 2);
        Click("随机开始");
        Type("2");
        Click("新建");
        ClickCell(5, 5);
        ClickCell(5, 5);
        Click("随机结束");
        Assert.Equal("2 things need 2 places: there are 1", Message);
        Choose("hidden_random_start");
        ClickCell(7, 7);
        ClickCell(8, 8);
        Click("随机结束");
        Click("OK!");
        Assert.Equal([(2, 1, 1), (1, 2, 2)], Now.hidden.Select(group => (group.type, group.count, group.list.Count)));

        Click("清");
        ClickCell(7, 8);
        Assert.Equal(2, Assert.Single(Now.hidden).type);
        Assert.Equal(4, Main.module<EditorGridManager>().grids.Count(grid => grid.isHidden));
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
        Assert.Equal(EditorGrid.Plain, Port(0).type);
        Click("入口开关");
        ClickCell(0, 8);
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
        Assert.Single(Port(0).pieces);

        static EditorModelPort Port(int x) => Now.portType.Single(port => port.postion[1] == x);
    }

    [Fact]
    public void Pages_hold_boards_of_their_own()
    {
        Choose("bomb");
        ClickCell(1, 1);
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
    }

    [Fact]
    public void Tools_are_no_pieces()
    {
        Click("虫洞");
        Click("普通虫洞");
        Click("填充当前");
        Click("添加当前选择元素");
        Assert.Empty(Now.target_common);
        Assert.All(Now.piece, layer => Assert.All(layer.row, row => Assert.All(row.col, id => Assert.Equal(0, id))));
    }

    private static EditorModelLevel Now => LevelText.Read(Levels.getText());
}

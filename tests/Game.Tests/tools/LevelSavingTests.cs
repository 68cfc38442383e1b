/*
 * Checks what the level editor writes when a level is saved or run, what it refuses to write and
 * what it says about a level that is not finished. The tests build a level by clicks and typing,
 * press 保存 or 运行, and compare Message with the expected line and Saved with the file. Those
 * without Bring mostly work on level 1, with which the stage begins. "Saved 1" alone means that
 * nothing was found missing; a hint after it does not stop the save.
 */
namespace GameTests;

public class LevelSavingTests : EditorStage
{
    [Fact]
    public void What_another_program_has_written_is_not_written_over()
    {
        Bring("21");
        Outside(1234);
        // The editor has no change of its own here, so running takes over the version on the disk,
        // and 1234 ends up in the file and in memory.
        Click("运行");
        Assert.Equal(1234, Saved("21").star[0]);
        Assert.Equal(1234, Main.level.star[0]);
    }

    [Theory]
    [InlineData("取消", 1234, 19)]
    [InlineData("读取", 1234, 19)]
    [InlineData("保存", 14000, 25)]
    public void Where_both_have_changed_the_maker_chooses(string answer, int star, int steps)
    {
        Bring("21");
        Fill("步数", "25");
        Outside(1234);
        Click("保存");
        // The first 保存 only asks and leaves the file alone: 1234 from outside, 19 steps as before.
        // Answering 保存 writes the editor's version whole, so the score goes back to 14000 and the
        // steps become 25; the two versions are not merged.
        Assert.Equal((1234, 19), (Saved("21").star[0], Saved("21").step));
        Click(answer);
        Assert.Equal((star, steps), (Saved("21").star[0], Saved("21").step));
        // After 取消 the 25 steps are still unwritten, while the other two answers settle the
        // matter.
        Assert.Equal(answer == "取消", Levels.isChanged);
    }

    [Theory]
    [InlineData("步数", "abc", "步数 (steps): takes a whole number from 0 to 999")]
    [InlineData("1星", "99999999999999", "1星 (stars): takes a whole number from 0 to 99999999")]
    [InlineData("数量：", "-7", "数量 (number): takes a whole number from 0 to 9999")]
    [InlineData("数量：", "x", "数量 (number): takes a whole number from 0 to 9999")]
    [InlineData("权重", "1.5", "权重 (weight): takes a whole number")]
    public void A_mistyped_number_stays_where_it_is_and_out_of_the_file(string field, string text, string fault)
    {
        Bring("21");
        byte[] before = File.ReadAllBytes(EditorFileManager.pathOf("21"));
        Fill(field, text);
        Click("保存");
        Assert.Equal($"21 is not saved. {fault}", Message);
        // Neither a move in the list nor a run may carry the wrong text past the check: the editor
        // stays on the screen and the file stays the same byte for byte.
        Click("↓");
        Click("运行");
        Assert.True(Main.canvasParent.Active);
        Assert.Equal(before, File.ReadAllBytes(EditorFileManager.pathOf("21")));
        // An active Fault child marks a refused field. One field may have it, with the text still
        // as it was typed, so that it can be mended.
        var wrong = Assert.Single(Main.canvasParent.GetAll<TextField>(), item => item.Node.Find("Fault")!.Active);
        Assert.Equal(text, wrong.Text);

        // 12 suits each field of the cases above, so the mark goes without waiting for a save.
        Fill(field, "12");
        Assert.False(wrong.Node.Find("Fault")!.Active);
        Click("保存");
        Assert.Equal("Saved 21", Message);
    }

    [Fact]
    public void Goals_change_places_whatever_was_mistyped_elsewhere()
    {
        Bring("22");
        Fill("1星", "abc");
        Click("保存");
        // The goals have to swap although 1星 still holds abc. Once that is mended, the save writes
        // the new order 1, 6, 5.
        Click("↑");
        Fill("1星", "100");
        Click("保存");
        Assert.Equal([1, 6, 5], Saved("22").target_common.Select(goal => goal.piece));
    }

    [Theory]
    [InlineData("21", "周赛", "类型", "9", "收集")]
    [InlineData("49", "对战", "BOSS:", "bear", "BOSS")]
    public void A_mistyped_number_goes_with_the_kind_for_which_it_was_typed(string level, string kind, string field, string text,
        string other)
    {
        Bring(level);
        Kind(kind);
        Fill(field, text);
        Click("保存");
        Assert.StartsWith($"{level} is not saved. ", Message);
        // The wrong text belongs to a field of the kind chosen before. With 9 in 类型, level 21 is
        // refused as 周赛 but saved as 收集, where the field plays no part.
        Kind(other);
        Click("保存");
        Assert.StartsWith($"Saved {level}", Message);
    }

    [Fact]
    public void A_write_protected_level_stays_as_it_is()
    {
        Bring("21");
        string file = EditorFileManager.pathOf("21");
        File.SetAttributes(file, FileAttributes.ReadOnly);
        Fill("步数", "25");
        Click("保存");
        Assert.Equal(("21 is not saved. 21.json is write-protected", 19), (Message, Saved("21").step));
        // A failed save must not clear the mark of unsaved work, or the 25 could be lost without a
        // question.
        Assert.True(Levels.isChanged);
    }

    [Fact]
    public void A_level_that_does_not_reach_the_game_says_so()
    {
        Bring("21");
        // A folder that has the name of the game's copy of level 21 keeps that file from being
        // written, so the run has to stop in the editor and say so.
        Directory.CreateDirectory(PathUtils.GetArchivePathFromProjectPath("Assets/StreamingAssets/Levels/21.txt"));
        Click("运行");
        Assert.StartsWith("21 cannot be played yet. ", Message);
        Assert.True(Main.canvasParent.Active);
    }

    [Fact]
    public void A_save_tells_what_it_leaves_out()
    {
        Choose("cupcake_1");
        ClickCell(2, 2);
        ClickCell(3, 2);
        Click("添加当前选择元素");
        Click("传送带");
        Click("传送带开始");
        ClickCell(2, 5);
        Click("保存");
        Assert.Equal("Saved 1. 传送带: a belt is still open, 传送带结束 closes it", Message);
        // A second cell and 传送带结束 close the belt, after which the same save has nothing to tell.
        ClickCell(3, 5);
        Click("传送带结束");
        Click("保存");
        Assert.Equal("Saved 1", Message);
    }

    [Theory]
    [InlineData("cupcake_1", 2, "数量 (number): 3 are wanted, and the board has 2")]
    [InlineData("cupcake_1", 3, "")]
    [InlineData("yun_2", 2, "数量 (number): 3 are wanted, and the board has 2")]
    // More of it grows.
    [InlineData("blackchoc", 2, "")]
    // More of them fall in.
    [InlineData("cupcake_1", 2, "", 122)]
    public void No_level_wants_more_than_there_can_be(string piece, int there, string fault, int falls = 1)
    {
        Main.level.piece_setting.Add(new(0, falls, 1));
        // The level was changed directly and not through the panel, which has to take the new
        // entry over.
        Main.module<EditorPieceControl>().refreshFromJson();
        Choose(piece);
        for (int x = 0; x < there; x++) ClickCell(x, 2);
        Click("添加当前选择元素");
        // A goal of 3 is held against what can be there: 2 cupcakes are one short and draw the
        // hint, 3 are enough. With 2 on the board it passes for blackchoc, which grows, and when
        // 122 is set for what falls.
        Fill("数量：", "3");
        Click("保存");
        Assert.Equal(fault == "" ? "Saved 1" : $"Saved 1. {fault}", Message);
    }

    /// <summary>A honey level counts the cells that are done from the start; more may come when it is changed.</summary>
    [Theory]
    [InlineData("stream", "下层", "2 cells have honey already or never take any, not 1")]
    [InlineData("tree_blue_3", "中层", "2 cells have honey already or never take any, not 1")]
    [InlineData("cupcake_1", "中层", "")]
    public void Honey_can_cover_all_that_it_has_to(string piece, string layer, string fault)
    {
        Click("下层");
        Choose("stream");
        ClickCell(0, 0);
        Click("添加当前选择元素");
        Click("保存");
        // The goal now stands at 1, the one cell with honey. A second stream, or a tree that takes
        // none, raises the count to 2 while the goal still says 1. A cupcake can be covered, so it
        // changes nothing.
        Assert.Equal("Saved 1", Message);
        Click(layer);
        Choose(piece);
        ClickCell(1, 0);
        Click("保存");
        Assert.Equal(fault == "" ? "Saved 1" : $"Saved 1. 数量 (number): {fault}", Message);
    }

    [Fact]
    public void A_goal_without_a_number_wants_all_that_stand_there_when_it_is_saved()
    {
        Choose("cupcake_1");
        ClickCell(0, 2);
        Click("添加当前选择元素");
        Assert.True(Levels.isUnsaved);
        ClickCell(1, 2);
        Click("保存");
        // The goal was added with one cupcake on the board, but the save counts the 2 that stand
        // there by then and writes that number. From then on the goal has a number of its own, so
        // a third cupcake leaves it at 2.
        Assert.Equal(2, Saved("1").target_common.Single().count);
        ClickCell(2, 2);
        Click("保存");
        Assert.Equal(2, Saved("1").target_common.Single().count);
    }

    [Fact]
    public void A_boss_that_is_only_begun_is_one_the_next_day()
    {
        Kind("BOSS");
        Fill("HP:", "60");
        Click("保存");
        Assert.True(Levels.loadLevel("1"));
        // The result is thrown away: the kind and the 60 have to outlive the making of the text as
        // well as the loading, though no animal was chosen.
        Levels.getText();
        Assert.Equal(("boss", 60), (Main.level.leveltype, Main.level.target_boss?.hp));
    }

    [Fact]
    public void The_scores_of_a_level_that_had_none_stay_with_their_stars()
    {
        string file = EditorFileManager.pathOf("21");
        // Without its "star" line the level loads with no scores. Filling 3星 alone must write
        // zeros for the two before it, or 3000 would move to the first star.
        File.WriteAllLines(file, File.ReadLines(Path.Combine(Shipped, "21.json")).Where(line => !line.Contains("\"star\"")));
        Assert.True(Levels.loadLevel("21"));
        Fill("3星", "3000");
        Click("保存");
        Assert.Equal([0, 0, 3000], Saved("21").star);
    }

    [Fact]
    public void Steps_may_stay_empty()
    {
        Bring("21");
        Fill("步数", "");
        Keys.Down(Key.Backspace);
        Steps(1);
        Click("保存");
        // An empty field is no fault here as abc is; it is written as -1.
        Assert.Equal(("Saved 21", -1), (Message, Saved("21").step));
    }

    [Fact]
    public void A_tap_refuses_more_than_it_can_hold()
    {
        Main.module<EditorLayerManager>().selectLayer(EditorLayer.Entry);
        Click("水龙头设置");
        Choose("red");
        Click("添加");
        Click("添加");
        // Two such amounts would come to 4000000000, past the 2147483647 that an int can hold, so
        // each has to be checked by itself and not only their sum.
        foreach (var amount in Main.popup!.node.GetAll<TextField>().ToArray())
        {
            Click(amount.Node);
            Type("2000000000");
        }
        Click("确认");
        Assert.Equal("Each piece of a tap needs a number from 1 to 999", Message);
    }

    [Fact]
    public void A_name_that_is_refused_can_be_typed_anew_at_once()
    {
        Bring("20");
        Click("新建");
        Type("20");
        Keys.Down(Key.Return);
        Steps(2);
        // Nothing clicks into the field first: the refusal has to leave it ready for typing with
        // the old name out of the way, or the name would become 2021.
        Type("21");
        Click("新建");
        Assert.Equal("21", Main.levelname);
    }

    [Fact]
    public void No_name_leads_out_of_the_folder_of_levels()
    {
        // The editor opens the last level when it starts, so the bad name comes in without any
        // field being filled.
        EditorPieceConfig.lastLevel = "../out";
        World.LoadScene("LevelEditor");
        Steps(3);
        Assert.Equal("No level can be called ../out", Message);
        Click("保存");
        // The editor falls back to level 1, and the save goes there.
        Assert.Equal("1", Main.levelname);
        Assert.False(File.Exists(EditorFileManager.pathOf("../out")));
    }

    [Fact]
    public void A_buried_thing_lies_under_ice()
    {
        Click("埋藏");
        Click("埋藏1");
        ClickCell(2, 2);
        ClickCell(3, 3);
        Click("保存");
        Assert.Equal("Saved 1. 埋藏 (buried): without ice above it a buried thing is found at once", Message);
        Click("下层");
        Choose("ice_1");
        // Ice on one cell is enough to silence the hint. This cell was not clicked for the buried
        // thing, but it lies in the square between (2, 2) and (3, 3).
        ClickCell(3, 2);
        Click("保存");
        Assert.Equal("Saved 1", Message);
    }

    [Fact]
    public void No_boss_wants_a_fruit_that_chance_will_choose()
    {
        Kind("BOSS");
        Fill("BOSS:", "9");
        Fill("HP:", "60");
        Choose("random_1");
        Click("添加元素");
        Fill("伤害：", "5");
        Click("保存");
        Assert.Equal("Saved 1. 伤害 (damage): nothing counts for this: chance chooses its colour, or no hit takes it away", Message);
    }

    [Fact]
    public void A_race_goes_on_with_maps_that_there_are()
    {
        Kind("周赛");
        Fill("下一张", "0");
        Click("保存");
        Assert.Equal("Saved 1. 下一张 (next map): -1 ends the race, and 0 leads nowhere", Message);
        // It stays what it is.
        Assert.True(Levels.loadLevel("1"));
        // Another reason for a hint than 0: the number could be a map, but no such level is found.
        // -1 needs no level, so nothing is told about it.
        Fill("下一张", "10992");
        Click("保存");
        Assert.Equal(("weekly", "Saved 1. 下一张 (next map): there is no level 10992"), (Saved("1").leveltype, Message));
        Fill("下一张", "-1");
        Click("保存");
        Assert.Equal("Saved 1", Message);
    }

    [Fact]
    public void The_numbers_of_the_road_are_no_place_for_a_duel()
    {
        Kind("对战");
        Fill("BOSS:", "9");
        Click("下层");
        Choose("stream");
        ClickCell(0, 0);
        Choose("stream_purple");
        ClickCell(8, 8);
        Click("保存");
        Assert.Equal("Saved 1. 过关判定 (goal): 1 is a level of the road, and a duel gives and opens nothing there", Message);
        // The level itself stays the same, with a rival and honey for both sides; the new number
        // alone makes the hint go.
        Main.levelname = "20001";
        Click("保存");
        Assert.Equal("Saved 20001", Message);
    }

    /// <summary>Levels with nothing but fruit, of each kind.</summary>
    [Theory]
    [InlineData("收集", "收集 (collect): the level has no goal")]
    [InlineData("BOSS", "BOSS: which animal is it?", "HP: how much does it stand?", "伤害 (damage): no piece takes anything from it")]
    [InlineData("对战", "对战 BOSS (rival): which animal is the rival?", "对战 (duel): honey spreads from where some lies at the start, that of a rival too",
        "过关判定 (goal): 1 is a level of the road, and a duel gives and opens nothing there")]
    [InlineData("周赛")]
    [InlineData("收集下落", "收集下落 (bring down): the first acorn has to lie on the board, or to come in without another; "
        + "a tap gives only what its own list holds")]
    public void A_level_that_is_not_finished_says_what_is_missing_and_can_be_tried(string kind, params string[] missing)
    {
        Choose("random");
        Click("填充当前");
        if (kind != "收集") Kind(kind);
        Click("运行");
        // The hints stand in a fixed order with an empty line between them. 周赛 has none in its
        // case, so the text has to be empty.
        Assert.Equal(string.Join("\n\n", missing),
            World.Find("Canvas/EditorGame/sides/missing")!.Get<Label>()!.Text);

        var board = GridManager.Instance();
        // Steps until the game is loaded and the board takes moves. After 1500 steps the loop
        // gives up, so a board that never gets ready fails below instead of hanging the test.
        for (int i = 0; i < 1500 && (Scene.IsLoading() || Scene.Singleton.SceneType != SCENE_TYPE.GAME || board.dropLock
            || board.touchLock || !Pointer.On); i++) Steps(1);
        // isEnd has to be false, too: a level without a goal must not be over before the first
        // move.
        Assert.False(board.dropLock || board.touchLock || !Pointer.On || board.targetManager.isEnd);
    }

    /// <summary>
    /// Plays the other program: puts another number in place of 14000, the first score of level 21,
    /// without telling the editor.
    /// </summary>
    private static void Outside(int star)
    {
        string file = EditorFileManager.pathOf("21");
        File.WriteAllText(file, File.ReadAllText(file).Replace("14000", $"{star}"));
    }
}

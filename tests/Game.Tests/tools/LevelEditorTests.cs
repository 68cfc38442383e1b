/*
 * Follows level files through the editor: read, changed, refused, saved and tried in the game.
 * Bring copies a shipped level into the test's folder, where loading and saving take place, so the
 * shipped file remains as the measure to compare with. Faults are checked by the message together
 * with the unchanged level. Tests that press 运行 step the world until the game has loaded and then
 * look at its own objects.
 */
namespace GameTests;

public class LevelEditorTests : EditorStage
{
    [Fact]
    public void Every_level_is_written_as_it_was_read()
    {
        string[] files = Directory.GetFiles(Shipped, "*.json");
        foreach (string file in files)
        {
            string name = Path.GetFileNameWithoutExtension(file);
            Bring(name);
            Assert.Equal(File.ReadAllText(file), Levels.getText());
            Assert.True(Levels.saveLevel());
            // The bytes are compared as well because reading as text drops a byte order mark.
            Assert.Equal(File.ReadAllBytes(file), File.ReadAllBytes(EditorFileManager.pathOf(name)));
        }
        // An empty folder would pass the loop without a single comparison.
        Assert.True(files.Length > 120);
    }

    [Fact]
    public void A_change_touches_its_own_lines_alone()
    {
        Bring("20");
        string[] before = File.ReadAllLines(EditorFileManager.pathOf("20"));
        Choose("cupcake_2");
        ClickCell(4, 0);
        Click("保存");

        string[] after = File.ReadAllLines(EditorFileManager.pathOf("20"));
        Assert.Equal(before.Length, after.Length);
        // Zip stops at the shorter list, so the equal lengths checked before are needed to see
        // each line. Cell (4, 0) is row 0, column 4, where 122 now stands.
        var changed = before.Zip(after).Where(pair => pair.First != pair.Second).ToArray();
        Assert.Equal("      {\"col\": [  0,   0,   0,   0, 122,   0,   0,   0,   0]},", Assert.Single(changed).Second);
    }

    [Fact]
    public void A_level_is_made_from_nothing_tried_and_gone_on_with()
    {
        Click("新建");
        Type("300");
        Keys.Down(Key.Return);
        Steps(1);
        Click("开关");
        ClickCell(0, 8);
        ClickCell(4, 4);
        Choose("random");
        Click("填充当前");
        Click("下层");
        Choose("jam");
        ClickCell(2, 2);
        ClickCell(3, 2);
        Click("添加当前选择元素");
        Click("运行");

        var level = Saved("300");
        // Two holes leave 79 of 81 cells. The one at (0, 8) also takes its entry, so eight of nine
        // remain.
        Assert.Equal((79, 8), (level.grid.Count(cell => cell == '1'), level.portType.Count));
        // Jam lies on two cells, and the goal added from the chosen piece takes that number as its
        // count.
        Assert.Equal((331, 2), (level.target_common.Single().piece, level.target_common.Single().count));
        for (int i = 0; i < 300 && (Scene.IsLoading() || Scene.Singleton.SceneType != SCENE_TYPE.GAME); i++) Steps(1);
        Assert.Equal((300, 79), (Scene.Singleton.level, GridManager.Instance().getLevelConfig().getGridCount()));

        // The way to the map leads back, and nothing of the game is kept.
        GameRecord.User.silver = 5;
        Scene.Singleton.EnterMap();
        for (int i = 0; i < 300 && (Scene.IsLoading() || World.Find("EditorEntry") == null); i++) Steps(1);
        Assert.Equal("300", Main.levelname);
        Assert.False(Levels.isChanged);
        Assert.Empty(AudioSubject.GetInstance().Players);
        Application.Pause(true);
        Assert.Equal("", PlayerPrefsSystem.Singleton.GetString(GameRecord.kUserSettingKey, ""));
    }

    [Theory]
    [InlineData("{\"step\": \"many\"}", "\"step\" in line 1 cannot be read")]
    [InlineData("{\n\"steps\": 5}", "\"steps\" in line 2 cannot be read")]
    [InlineData("{\"column\": 9, \"row\": 9, \"grid\": \"0110\"}", "\"grid\" has 4 cells instead of 81")]
    [InlineData("", "the file is missing or empty")]
    public void A_file_with_a_fault_is_told_and_stays_as_it_is(string text, string fault)
    {
        Bring("20");
        File.WriteAllText(EditorFileManager.pathOf("21"), text);
        Assert.False(Levels.loadLevel("21"));
        Assert.Equal($"21.json: {fault}. Nothing was changed.", Message);

        // After the refusal level 20 is still the open one, so saving writes 20.json and leaves
        // the faulty file alone.
        Click("保存");
        Assert.Equal(text, File.ReadAllText(EditorFileManager.pathOf("21")));
        Assert.Equal(File.ReadAllText(Path.Combine(Shipped, "20.json")), File.ReadAllText(EditorFileManager.pathOf("20")));
    }

    /// <summary>Whole levels with one thing that no board of the editor can show.</summary>
    [Theory]
    [InlineData("\"hidden\": []", "\"hidden\": null", "\"hidden\" in line 43 cannot be read")]
    [InlineData("\"hidden\": []", "\"hidden\": [{\"type\": 1, \"count\": 1, \"list\": [null]}]", "\"list\" in line 43 cannot be read")]
    [InlineData("\"row\": 9", "\"row\": -2147483648", "\"column\" and \"row\" are not 9")]
    [InlineData("[8, 4], \"type\": 1", "[8, 4], \"type\": 4", "\"portType\" has no type 4")]
    [InlineData("\"hidden\": []", "\"extend_piece\": [{\"grid\": \"01\"}]", "on page 1 \"grid\" has 2 cells instead of 81")]
    public void What_the_editor_cannot_show_is_not_half_opened(string text, string other, string fault)
    {
        Bring("20");
        string level = File.ReadAllText(Path.Combine(Shipped, "21.json")), now = Levels.getText();
        // If the text were not in the level, Replace would change nothing and the case would test
        // a sound file.
        Assert.Contains(text, level);
        File.WriteAllText(EditorFileManager.pathOf("21"), level.Replace(text, other));
        Assert.False(Levels.loadLevel("21"));
        Assert.Equal($"21.json: {fault}. Nothing was changed.", Message);
        // Name and text are compared with those taken before the attempt, so a board that was
        // filled in part would show.
        Assert.Equal(("20", now), (Main.levelname, Levels.getText()));
    }

    [Fact]
    public void Whoever_leaves_a_changed_level_is_asked()
    {
        Bring("20");
        Choose("bomb");
        ClickCell(4, 0);
        Click("读取");
        // 取消 keeps the changed level open. The second question is answered with 保存, which writes
        // the bomb, number 7, before going on to the new name.
        Click("取消");
        Click("新建");
        Click("保存");
        Assert.Equal(7, Saved("20").piece[1].row[0].col[4]);
        // The name of a level that there is would replace it.
        Steps(1);
        Type("20");
        Click("新建");
        Assert.Equal("There is a level 20 already", Message);
        Click("关闭");
        Assert.Equal("20", Main.levelname);
    }

    /// <summary>Levels with something that the button takes away.</summary>
    [Theory]
    [InlineData("棋子", "26")]
    [InlineData("底格", "26")]
    [InlineData("传送门", "27")]
    [InlineData("入口", "26")]
    [InlineData("埋藏物", "26")]
    [InlineData("传动带", "26")]
    public void Nothing_is_cleared_unasked_and_nobody_is_asked_for_nothing(string button, string level)
    {
        Bring(level);
        Click(button);
        // Return must not count as consent: after it and 取消 the level is still unchanged.
        Keys.Down(Key.Return);
        Steps(1);
        Click("取消");
        Assert.False(Levels.isChanged);
        Click(button);
        Click("清理");
        Assert.True(Levels.isChanged);

        string text = Levels.getText();
        // The popup is emptied first, so null after the click means that no question was opened,
        // as there is nothing left to clear.
        Main.popup = null;
        Click(button);
        Assert.Equal((null, text), (Main.popup, Levels.getText()));
    }

    [Fact]
    public void A_level_with_a_name_is_called_by_it_while_it_is_tried()
    {
        Levels.createLevel("kitchen");
        Choose("random");
        Click("填充当前");
        Click("运行");
        for (int i = 0; i < 300 && (Scene.IsLoading() || Scene.Singleton.SceneType != SCENE_TYPE.GAME); i++) Steps(1);
        Assert.Equal("kitchen", LevelCaption.Of(GridManager.Instance().getLevelConfig()));
    }

    [Fact]
    public void A_look_at_other_levels_leads_back_to_the_first()
    {
        // Level 21 is brought first so that its file is there to be looked at, and 20 is the one
        // open when the window appears.
        Bring("21");
        Bring("20");
        Click("读取");
        Click("21");
        Assert.Equal("21", Main.levelname);
        Click("关闭");
        Assert.Equal("20", Main.levelname);
        Assert.False(Levels.isChanged);
    }

    /// <summary>What a level of one kind would be read as, if it kept what makes it that kind.</summary>
    [Theory]
    [InlineData("BOSS", TARGET_TYPE.BOSS)]
    [InlineData("周赛", TARGET_TYPE.WEEKLY)]
    [InlineData("对战", TARGET_TYPE.BATTLE)]
    [InlineData("收集下落", TARGET_TYPE.COLLECT)]
    public void Each_kind_is_played_as_what_it_is_and_may_become_another(string kind, TARGET_TYPE type)
    {
        Bring("21");
        Kind(kind);
        Choose("red");
        // These two kinds get an entry in their list before the type is read; the others are told
        // by the toggle alone.
        if (kind == "BOSS") Click("添加元素");
        if (kind == "收集下落") Click("添加一个收集物");
        Assert.Equal(type, Played());
        Levels.saveLevel();
        Assert.True(Levels.loadLevel("21"));
        Assert.Equal(type, Played());

        // The same level now changes its kind, and anything left from the former one would make
        // the game read it as that again.
        Kind("收集");
        Click("添加当前选择元素");
        Assert.Equal(TARGET_TYPE.COMMON, Played());

        // The editor's text goes through the game's own Level, so the type is what the game would
        // make of it and not what the toggle says.
        static TARGET_TYPE Played() =>
            new Level("21",
                System.Text.Json.JsonSerializer.Serialize(LevelText.Read(Levels.getText()),
                    LevelJson.Default.EditorModelLevel)).m_TargetType;
    }

    [Fact]
    public void The_star_scores_of_all_levels_fit_one_list()
    {
        Bring("20");
        EditorFileManager.OutputLevelScoreToCsv();
        string[] lines = File.ReadAllLines(Path.Combine(EditorFileManager.Folder, "scores.csv"));
        string stars = string.Join(',', LevelManager.Singleton.GetLevel(20).getStar().Take(3));
        Assert.Equal((121, "关卡,1星,2星,3星", $"20,{stars}", "21"), (lines.Length, lines[0], lines[20], lines[21]));
        // Were the stars empty, the comparison above would hold without proving anything.
        Assert.NotEqual("", stars);
    }

    [Fact]
    public void Each_trial_begins_with_all_hearts_and_without_a_lesson()
    {
        Bring("5");
        Click("运行");
        for (int i = 0; i < 3000 && !(IsSceneOpen() && Pointer.On); i++) Steps(1);
        // The extra steps give a lesson time to appear before its absence is checked.
        Steps(300);
        Assert.Equal(5, Scene.Singleton.level);
        Assert.Null(TutorialMain.Shown);
        int hearts = GameRecord.User.stamina;
        Assert.True(hearts > 0);
        // With the hearts used up, 重置 has to bring back the number the trial began with.
        GameRecord.User.stamina = 0;
        Click("重置");
        Steps(5);
        Assert.Equal(hearts, GameRecord.User.stamina);
    }

    [Theory]
    [InlineData("编辑")]
    [InlineData("重置")]
    public void What_a_tried_level_still_asks_goes_with_it(string button)
    {
        Bring("5");
        Click("运行");
        Load();
        StuckLevel.Tell(GridManager.Instance().getLevelConfig());
        Steps(60);
        // The box must be open here, or its absence after the button would prove nothing.
        Assert.True(WMessageBox.Singleton!.activeInHierarchy);
        Click(button);
        Load();
        Assert.False(WMessageBox.Singleton!.activeInHierarchy);

        static void Load()
        {
            // The wait ends quietly after 3000 steps; the 60 that follow let windows finish
            // opening or closing.
            for (int i = 0; i < 3000 && !IsSceneOpen(); i++) Steps(1);
            Steps(60);
        }
    }

    [Fact]
    public void A_race_is_tried_with_every_map_to_which_chance_may_lead_as_it_is_now()
    {
        foreach (string map in (string[])["13011", "13012", "13021"])
            File.WriteAllText(EditorFileManager.pathOf(map),
                File.ReadAllText(Path.Combine(Shipped, map + ".json")).Replace("\"step\": 20", "\"step\": 33"));
        Bring("13001");
        Click("运行");
        Assert.All((string[])["13011", "13012", "13021"], map => Assert.Equal(33, new Level(map).config.step));
    }
}

/*
 * Opens the map window in a simulated scene and checks what a player finds there: buttons, stars,
 * the marker, friends, animals, gates and the road itself. A test first writes a record, mostly
 * with Reach, may add a fresh win, tables or friends, and then shows the window with Open; what
 * the map is to show on opening has to be in place by then. Steps lets simulated time pass, so an
 * assertion before it sees the first state and one after it sees what the animations have left.
 * Record, tables, LevelManager and windows are singletons that the helpers and the tests share.
 */
using System.Numerics;
using vorlat.messages;

namespace GameTests;

public class MapTests : WindowStage
{
    /// <summary>
    /// xUnit makes a new instance for each fact and for each row of a theory, so the singletons are
    /// set up and the scene loaded anew before each case.
    /// </summary>
    public MapTests()
    {
        GameRecord.Singleton.Init();
        Device.IsDebug = false;
        World.LoadScene("MainScene");
        Steps(1);
    }

    /// <summary>The last level of the road.</summary>
    private static int End => TableDB.Singleton.BigMapTable.Rows.Last().LastLevel;

    /// <summary>
    /// Puts the player at a level with the same number of stars in each level before it. The loop
    /// stops short of the level itself: Reach(5, 3) wins 1 to 4 and leaves 5 without a result.
    /// LevelManager is initialised last, when the record is complete; whoever changes the record
    /// afterwards may have to do that again.
    /// </summary>
    private static void Reach(int level, int stars)
    {
        (GameRecord.User.level, GameRecord.User.taskToAchievement) = (level, 1);
        for (int won = 1; won < level; won++) GameRecord.Levels.updateLevelData(won, stars, 1000, 0, 0);
        LevelManager.Singleton.Init();
    }

    /// <summary>
    /// The pool is filled before the window that is built on it. No step is taken here, so the
    /// caller gets the map in its first state and decides how long the opening may run.
    /// </summary>
    private static BigMap Open()
    {
        PrefabPoolManager.Singleton.InitMap();
        var map = (BigMap)Windows.AddWindow("Prefabs/UI", "BigMap", true)!;
        map.IDisplay(true);
        return map;
    }

    private static string Face(BigMap map, int level) => map.getLevelBtn(level)!.m_BtnImage.Frame!.Name;

    /// <summary>
    /// Counts the stars that are drawn, not those in the record. The two differ while a win still
    /// waits to be celebrated on the map.
    /// </summary>
    private static int Stars(BigMap map, int level) => map.getLevelBtn(level)!.m_StarImage.Count(star => star.Active);

    [Fact]
    public void Deeds_that_an_early_version_has_not_counted_wait_for_the_player_as_soon_as_he_sees_the_map()
    {
        // The progress goes into the record before there is a map, so opening the map is the one
        // thing that can raise the red dot.
        GameRecord.Tasks.importTaskInfo((int)E_TASK_CONDITIONS_TYPE.PIECE_CLEAR, 1, 200, false, false);
        Open();
        Assert.Equal(1, RedDots.Count("deeds"));
    }

    [Fact]
    public void The_marker_shows_the_portrait_of_the_chat_until_another_is_chosen()
    {
        // The picture must lie at its place before the windows are shown, because the marker of
        // the map and that of the duels both take their face from this file.
        using (var portrait = new SkiaSharp.SKBitmap(40, 30)) portrait.Save(SDK.strTalvoFile);
        Reach(5, 3);
        BigMap map = Open();
        var duels = (BattleMap)Windows.AddWindow("Prefabs/UI", "BattleMap", true)!;
        duels.IDisplay(true);
        Assert.Equal([SDK.strTalvoFile, SDK.strTalvoFile], [map.head.Frame!.Name, duels.head.Frame!.Name]);
        SDK.ForgetPortrait();
        // Forgetting the portrait is followed by a notice to the map, which then chooses the face
        // again; the name of the new picture shows that it no longer comes from the file.
        map.OnDateChange([BIGMAP_UPDATE_TYPE.AVATAR]);
        Assert.StartsWith("avatar_", Path.GetFileName(map.head.Frame!.Name));
    }

    [Fact]
    public void A_new_level_is_on_the_road_as_soon_as_it_has_its_place()
    {
        // The eighth land now counts one level more and the record asks for 121, yet opening the
        // map must settle the player at 120.
        TableDB.Singleton.BigMapTable[8].m_LevelCount++;
        Reach(121, 3);
        Open();
        Assert.Equal(120, GameRecord.User.level);
    }

    [Fact]
    public void Who_has_come_to_the_end_of_the_road_goes_on_where_it_has_grown()
    {
        Reach(End, 3);
        // Reach has won all levels up to End - 1, and now the record places the player on a level
        // that he has already won. Opening the map has to notice this and move him on to End.
        GameRecord.User.level = End - 1;
        Assert.True(Open().getLevelBtn(End)!.m_Button.Enabled);
        Assert.Equal(End, LevelManager.Singleton.m_CurTipLevel);
    }

    /// <summary>
    /// The second row comes to 8192 + 208 - 1136 = 7264. Both values are compared with a tolerance
    /// of 0.01, as the position is a float.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]                          // the road begins at the lower edge
    [InlineData(120, 8 * 1024 + 208 - 1136)]    // and ends a little above the last land
    public void The_road_ends_where_the_map_rests(int level, float scrolled) =>
        Assert.Equal(scrolled, BigMap.getLevelDeltaPos(level), 0.01f);

    /// <summary>
    /// Neither a level nor who stands there lies under a button, though all of them show and two gifts; nor the level before a gate.
    /// </summary>
    [Fact]
    public void The_map_rests_for_a_level_where_it_lies_free()
    {
        Reach(End, 3);
        BigMap map = Open();
        var hub = (GameMainTop)Windows.AddWindow("Prefabs/UI", "UIMainTop", true)!;
        hub.IDisplay(true);
        Node[] buttons =
        [
            hub.m_BtnEvent, hub.m_BtnGuideTask, hub.m_BtnAffiche1, hub.m_BtnSign1, hub.m_BtnWeekMatch, hub.m_BtnRace,
            hub.m_BtnItemsGift, hub.m_BtnStaminaGift, hub.m_BtnShop, hub.m_BtnEasyLevel, hub.m_BtnHomeland, hub.m_BtnFriends,
        ];
        foreach (Node button in buttons) button.Active = true;
        // Failures are gathered rather than thrown at once, so one run names all bad places. "12
        // below 3" would say that level 12 or who stands there lies under buttons[3], the sign-in
        // button; a new button in the middle of the array shifts these numbers.
        var covered = new List<string>();
        for (int level = 1; level <= End; level++)
        {
            map.locateLevel(level);
            Node place = map.getLevelBtn(level)!.m_BtnImage.Node;
            // Before a closed gate the marker waits one level earlier, as at 15 for the gate of
            // 16. Where the row has m_IsLock 1, that earlier button must therefore be free as
            // well.
            Node? before = TableDB.Singleton.LevelBtnTable[level].m_IsLock == 1 ? map.getLevelBtn(level - 1)!.m_BtnImage.Node : null;
            // The marker is put on each level by hand, so that the head is measured where it would
            // stand if the player had come this far.
            map.m_LevelTip.LocalPosition = BigMap.getLevelTipPos(level);
            foreach (Node button in buttons)
                if (Overlap(place, button) || Overlap(map.head.Node, button) || (before != null && Overlap(before, button)))
                    covered.Add($"{level} below {Array.IndexOf(buttons, button)}");
        }
        Assert.Equal("", string.Join(", ", covered));
    }

    /// <summary>
    /// An attribute takes constants only, while End is read from the table at run time.
    /// int.MaxValue therefore stands for the end of the road and is cut down to it by Math.Min.
    /// </summary>
    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(48)]
    [InlineData(22)]
    public void A_friends_face_covers_neither_a_star_nor_the_player(int reached)
    {
        reached = Math.Min(reached, End);
        Reach(reached, 3);
        // One friend stands on each level, the fullest case with one face a level. The list is
        // filled before Open, so that the lands find it when they are built.
        Scene.Singleton.FriendsData.FriendsData =
            [.. Enumerable.Range(1, End).Select(level => new SCOtherPlayerData { userId = level, currentLevel = level })];
        BigMap map = Open();
        var covered = new List<string>();
        int seen = 0;
        for (int level = 1; level <= End; level++)
        {
            map.locateLevel(level);
            Steps(1);
            BigMapItem land = map.getLevelBtn(level)!.Node.GetAbove<BigMapItem>()!;
            Node[] faces = [.. land.friends.Children.Select(face => face.Get<FriendTip>()!.avatar.Node)];
            // Counting the faces keeps the test from passing on a map without friends. A land is
            // visited once for each of its levels and shows all its friends each time, so one with
            // 15 levels adds 15 * 15 = 225.
            seen += faces.Length;
            if (faces.Any(face => map.getLevelBtn(level)!.m_StarImage.Any(star => Overlap(star, face)))) covered.Add($"{level}");
            // The marker stands on a single level, so its overlap with a face is looked at there
            // and nowhere else.
            if (level == reached) Assert.DoesNotContain(faces, face => Overlap(map.head.Node, face));
        }
        Assert.Equal("", string.Join(", ", covered));
        // Each level shows the friends of its whole land.
        Assert.Equal(TableDB.Singleton.BigMapTable.Rows.Sum(land => land.m_LevelCount * land.m_LevelCount), seen);
    }

    /// <summary>
    /// Compares two boxes in world space, whatever parents the nodes have. The comparisons are
    /// strict, so boxes that merely touch don't overlap: 0 to 10 and 10 to 20 are apart.
    /// </summary>
    private static bool Overlap(Node one, Node other)
    {
        (Vector3 low, Vector3 high) = Corners(one);
        (Vector3 from, Vector3 to) = Corners(other);
        return low.X < to.X && from.X < high.X && low.Y < to.Y && from.Y < high.Y;
    }

    /// <summary>
    /// Takes the lower and the upper corner of the node's rectangle into the world. Two corners
    /// describe the box as long as the node is neither turned nor mirrored; a node without a
    /// rectangle throws.
    /// </summary>
    private static (Vector3, Vector3) Corners(Node node) =>
        (node.ToWorld(new(node.Rect!.Min, 0)), node.ToWorld(new(node.Rect.Max, 0)));

    [Fact]
    public void The_shop_wakes_only_a_map_that_it_has_put_to_rest()
    {
        BigMap map = Open();
        // The same map goes through the shop twice, first visible and then already hidden. The
        // second round is the one that would fail if the shop woke the map unconditionally on
        // closing.
        foreach (bool isSeen in new[] { true, false })
        {
            map.Node.Active = isSeen;
            Assert.True(Shop.Open(null, SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_ITEM));
            Steps(60);
            Assert.False(map.Node.Active);
            Windows.GetWindow<GameShop>("GameShop")!.ToBack();
            Steps(60);
            Assert.Equal(isSeen, map.Node.Active);
        }
    }

    [Fact]
    public void Hearts_that_come_back_from_the_shop_have_the_map_behind_them()
    {
        BigMap map = Open();
        Steps(90);
        StaminaRechargeMain.Open(null);
        Steps(60);
        // Looks up the texture of the first batch in the backdrop anew at each call, so the value
        // from before the shop can be compared with the one after it.
        Texture Lowest() => UICameraEffect.Singleton!.hlCamera!.Backdrop!.Content.Batches[0].Texture;
        Texture land = Lowest();
        Shop.Open(Windows.GetWindow(UIWindowType.UI_STAMINA_RECHARGE), SHOP_UI_SELECT_TYPE.ITEM, TEXTINFO_TYPE.NOT_ENOUGH_ITEM);
        Steps(60);
        Assert.False(map.Node.Active);
        Windows.GetWindow<GameShop>("GameShop")!.ToBack();
        // Two steps are enough on purpose: the backdrop has to be right as soon as the hearts are
        // back, not after the windows have finished moving.
        Steps(2);
        Assert.Same(land, Lowest());
    }

    [Fact]
    public void Buttons_show_how_far_the_player_has_come()
    {
        // Levels 1 to 4 are won with two stars, 5 is the next to play and 6 is still closed. That
        // gives one button of each kind to compare: 4 has stars and no effect, 5 has the effect
        // and can be pressed, 6 has the closed face.
        Reach(5, 2);
        BigMap map = Open();
        Assert.Equal("Prefabs/Textures/levelselect_tip_level_00", Face(map, 6));
        Assert.NotEqual(Face(map, 6), Face(map, 5));
        Assert.Equal(2, Stars(map, 4));
        Assert.True(map.getLevelBtn(5)!.m_Button.Enabled);
        Assert.False(map.getLevelBtn(6)!.m_Button.Enabled);
        Assert.True(map.getLevelBtn(5)!.m_Effect2!.Active);
        Assert.Null(map.getLevelBtn(4)!.m_Effect2);
    }

    /// <summary>
    /// The pattern in the assertion is false for a post that is missing as well as for one that is
    /// hidden, so the row of level 21 accepts either.
    /// </summary>
    [Theory]
    [InlineData(20, true)]
    [InlineData(21, false)]
    public void A_post_announces_the_duels_until_they_open(int level, bool stands)
    {
        Reach(level, 1);
        Assert.Equal(stands, Open().GetAnim(2)!.GetValueOrDefault("TipBattle") is { Active: true });
    }

    /// <summary>One sits at the right edge of the land, the other under the counters at the end of the road.</summary>
    [Theory]
    [InlineData("yanshu")]
    [InlineData("xiongmao")]
    public void What_an_animal_says_can_be_read(string animal)
    {
        Reach(End, 3);
        BigmapRoleItem talker = Open().GetAnim(8)![animal].Get<BigmapRoleItem>()!;
        talker.onClick();
        Steps(2);
        // The bubble's place is turned from world space into the map's own, so the bounds below
        // don't depend on where the window itself lies.
        var bubble = Windows.GetWindow<BigMap>("BigMap")!.Node.ToLocal(talker.m_Info1.Node.Position);
        Assert.InRange(bubble.X, -120, 120);
        Assert.InRange(bubble.Y, -568, 430);
        // The marker of the player is drawn last among those that stand on the road.
        Assert.Equal(1, talker.m_InfoParent1.Order!.Value.CompareTo(DrawOrder.Default(0)));
    }

    [Fact]
    public void What_an_animal_says_ends_before_the_road_carries_it_over_the_counters()
    {
        Reach(End, 3);
        BigMap map = Open();
        BigmapRoleItem talker = map.GetAnim(8)!["yanshu"].Get<BigmapRoleItem>()!;
        talker.onClick();
        Steps(2);
        // Makes sure that the bubble was there, or its absence at the end would prove nothing.
        Assert.True(talker.m_InfoParent1.Active);
        // The content is moved directly, by 600 upwards, as a long drag of the road would do it.
        map.warpContent.content!.Offset += new Vector2(0, 600);
        Steps(2);
        Assert.False(talker.m_InfoParent1.Active);
    }

    /// <summary>
    /// Reach wins what lies before the gap, and then the record claims level 62. Opening the map
    /// returns to the first level without a result. The row of 16 tells the three values apart: the
    /// level is 16, the marker waits at 15 before the closed gate, and the current land is already
    /// the second.
    /// </summary>
    [Theory]
    [InlineData(5, 5, 1)]
    [InlineData(16, 15, 2)]                     // before its gate
    public void A_record_with_a_gap_leads_back_to_it(int gap, int place, int land)
    {
        Reach(gap, 1);
        GameRecord.User.level = 62;
        LevelManager.Singleton.Init();
        Open();
        Assert.Equal((gap, place, land),
            (GameRecord.User.level, LevelManager.Singleton.m_CurTipLevel, LevelManager.Singleton.m_CurMapID));
    }

    /// <summary>The player comes from a level that he has won for the first time.</summary>
    private static void Win(int level, int stars)
    {
        LevelManager levels = LevelManager.Singleton;
        // The level on the board tells the map where the player comes from. The zero below stands
        // for the stars he had there before, which makes this a first win; the new stars go into
        // the record alone.
        GridManager.Instance().level = levels.GetLevel(level);
        levels.m_CurLevelStar = 0;
        GameRecord.Levels.updateLevelData(level, stars, 1000, 0, 0);
    }

    /// <summary>
    /// Lets the opening of the map pass and then asks for level 16, whose closed gate answers with
    /// the unlock window. The caller must have reached 16 with its gate still shut, or there is no
    /// window to return.
    /// </summary>
    private static LevelUnlockMain OpenGate(BigMap map)
    {
        Steps(90);
        map.openLevel(16);
        return Windows.GetWindow<LevelUnlockMain>("UILevelUnlock")!;
    }

    [Fact]
    public void After_a_won_level_the_marker_goes_on_and_the_input_comes_back()
    {
        Reach(4, 1);
        Win(4, 3);
        // The record is already one level ahead, while the map still has to tell of it. At first
        // level 4 shows no stars, 5 looks closed and the input is off; after 240 steps all of this
        // has turned round.
        GameRecord.User.level = 5;

        BigMap map = Open();
        Assert.Equal(0, Stars(map, 4));
        Assert.Equal("Prefabs/Textures/levelselect_tip_level_00", Face(map, 5));
        Assert.False(Pointer.On);
        Steps(60 * 4);
        Assert.Equal(3, Stars(map, 4));
        Assert.NotEqual("Prefabs/Textures/levelselect_tip_level_00", Face(map, 5));
        Assert.Equal(BigMap.getLevelTipPos(5), map.m_LevelTip.LocalPosition);
        Assert.True(map.getLevelBtn(5)!.m_Effect2!.Active);
        Assert.True(Pointer.On);
    }

    [Theory]
    [InlineData(14)]
    [InlineData(16)]                            // before a gate that wants more stars
    public void The_next_level_opens_when_the_hearts_of_an_old_one_have_landed(int reached)
    {
        Reach(reached, 1);
        TutorialMain.TutorialFlag = false;
        LevelManager levels = LevelManager.Singleton;
        // The player returns from level 5, an old one, with five hearts still to be handed out and
        // level 6 asked for next.
        GridManager.Instance().level = levels.GetLevel(5);
        (levels.m_CurLevelStar, levels.m_AwardStamina, levels.m_CurLevel, levels.isOpenNextLevel) = (1, 5, 6, true);
        Windows.AddWindow("Prefabs/UI", "UIMainTop", true)!.IDisplay(true);
        Open();
        // Stops in the very step in which the window of the next level appears, after 300 steps at
        // the latest. That the award is 0 at this moment shows that the hearts have been given
        // before the window and not behind it.
        for (int i = 0; i < 300 && !Windows.GetWindowActive("UIGamePrepare"); i++) Steps(1);
        Assert.True(Windows.GetWindowActive("UIGamePrepare"));
        Assert.Equal(0, levels.m_AwardStamina);
    }

    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(0, 2, true)]                    // tried again at once, for more stars
    [InlineData(1, 1, false)]
    [InlineData(3, 1, false)]
    public void The_end_of_the_road_is_told_once(int starsBefore, int wins, bool isTold)
    {
        Reach(End, 2);
        // With zero stars the last level gets no entry at all, since an entry would mean that it
        // had been won.
        if (starsBefore > 0) GameRecord.Levels.updateLevelData(End, starsBefore, 1000, 0, 0);
        LevelManager levels = LevelManager.Singleton;
        GridManager.Instance().level = levels.GetLevel(End);
        for (int stars = 1; stars <= wins; stars++)
        {
            // The stars from before must be read before Give writes the new ones. With two wins
            // the second round starts from one star, and the end must still be told, because the
            // map has not been seen in between.
            levels.m_CurLevelStar = GameRecord.Levels.getStar(End);
            new WinAward(levels.GetLevel(End), stars, 1000 * stars).Give();
        }
        // Its guest has been greeted.
        levels.m_ObtainAinmId = -1;
        BigMap map = Open();
        float Scrolled() => -map.warpContent.content!.Offset.Y;
        float lowest = Scrolled();
        // Plays on until the input is back, for at most 1800 steps, and keeps the lowest place
        // that the map has passed. It reaches 0 if the road is shown from its beginning; otherwise
        // the map stays where level End lies.
        for (int i = 0; i < 60 * 30 && !Pointer.On; i++)
        {
            Steps(1);
            lowest = Math.Min(lowest, Scrolled());
        }
        Assert.True(Pointer.On);
        Assert.Equal(isTold, WMessageBox.Singleton!.labelTitle!.Text.EndsWith("road"));
        // The way there is seen once more from its beginning.
        Assert.Equal(isTold ? 0 : BigMap.getLevelDeltaPos(End), lowest, 1f);
        Assert.Equal(BigMap.getLevelDeltaPos(End), Scrolled(), 1f);
    }

    /// <summary>
    /// Reach(16, 1) brings 15 stars, too few for the gate, and Reach(16, 2) brings 30, which are
    /// enough.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void A_gate_opens_for_enough_stars(int stars, bool opens)
    {
        Reach(16, stars);
        BigMap map = Open();
        Assert.True(map.getLevelBtn(15)!.m_Effect2!.Active);
        LevelUnlockMain window = OpenGate(map);
        Steps(60);
        window.StarOnClick();
        for (int i = 0; i < 60 * 5; i++)
        {
            Steps(1);
            // Looked at in each step, since the two windows might share the screen for a moment
            // that a single check at the end would miss.
            Assert.False(window.Node.Active && Windows.GetWindowActive("UIUnlockedAnimation"));
        }
        Assert.Equal(opens, !LevelUnlockManager.Singleton.UnlockCheck(16));
        Assert.Equal(opens ? 16 : 15, LevelManager.Singleton.m_CurTipLevel);
        Assert.Equal(!opens, map.getLevelBtn(15)!.m_Effect2!.Active);
        Assert.Equal(opens, map.getLevelBtn(16)!.m_LockAnimation == null);
        // The stars are counted at the gate but not spent there: 15 or 30 remain, whether it has
        // opened or not.
        Assert.Equal(stars * 15, GameRecord.Levels.m_TotalStarCount);
        Assert.True(Pointer.On);
    }

    [Fact]
    public void A_tap_hurries_the_gate_that_opens()
    {
        Reach(16, 3);
        LevelUnlockMain window = OpenGate(Open());
        Steps(60);
        window.StarOnClick();
        Steps(90);
        // The haste is still 1 here, so the rise below must come from the tap. That tap counts
        // although the input for everything else is switched off, and the clock has to return to 1
        // when the gate is done.
        Assert.Equal((false, 1), (Pointer.On, Clock.Haste));
        Pointer.Down(new(300, 300));
        Steps(1);
        Assert.InRange(Clock.Haste, 2, 20);
        Steps(300);
        Assert.Equal((true, 1), (Pointer.On, Clock.Haste));
    }

    /// <summary>
    /// The price is 40. With 39 nothing is taken, 40 leaves 0 and 90 leaves 50.
    /// </summary>
    [Theory]
    [InlineData(39, false, 39)]
    [InlineData(40, true, 0)]
    [InlineData(90, true, 50)]
    public void A_gate_opens_once_for_diamonds(int diamonds, bool opens, int left)
    {
        Reach(16, 1);
        GameRecord.User.diamond = diamonds;
        LevelUnlockMain window = OpenGate(Open());
        Assert.True(window.m_diamondUnlock.Active);
        window.DiamondOnClick();
        // The second click finds the gate already open and must not pay again, or 90 diamonds
        // would end at 10.
        window.DiamondOnClick();
        Assert.Equal(opens, !LevelUnlockManager.Singleton.UnlockCheck(16));
        Assert.Equal(left, GameRecord.User.diamond);
    }

    [Fact]
    public void A_gate_takes_no_tap_that_was_meant_for_the_map_but_one_as_soon_as_it_is_back_from_the_shop()
    {
        Reach(16, 1);
        GameRecord.User.diamond = 39;
        LevelUnlockMain window = OpenGate(Open());
        Node pay = window.m_diamondUnlock.GetBelow<Button>()!.Node;
        // After 40 steps the window still ignores a tap. With 39 diamonds, one too few, a tap that
        // counted would open the shop, which is how the test can tell.
        Steps(40);
        Tap(pay);
        Assert.False(Windows.GetWindowActive("GameShop"));
        Steps(60);
        Tap(pay);
        Steps(60);
        GameRecord.User.diamond = 90;
        // He comes back by a tap.
        Tap(window.Node);
        Windows.GetWindow<GameShop>("GameShop")!.ToBack();
        // These 35 steps are fewer than the 40 that were too few after the first opening. The
        // window must not begin its wait again when the shop closes, and 90 - 40 = 50 shows that
        // the tap has paid.
        Steps(35);
        Tap(pay);
        Assert.Equal(50, GameRecord.User.diamond);
    }

    /// <summary>
    /// The button sells while the gate is really shut. Three helpers open it without stars, two do
    /// not, and with two stars a level the 30 stars do it without any helper.
    /// </summary>
    [Theory]
    [InlineData(1, 2, true)]
    [InlineData(1, 3, false)]
    [InlineData(2, 0, false)]
    public void Nobody_pays_for_a_gate_that_opens_for_nothing(int stars, int helpers, bool sells)
    {
        Reach(16, stars);
        GameRecord.Levels.setLevel(16);
        GameRecord.Levels.setHelpCount(helpers);
        Assert.Equal(sells, OpenGate(Open()).m_diamondUnlock.GetBelow<Button>()!.Enabled);
    }

    [Fact]
    public void A_gate_that_asks_for_no_stars_speaks_of_none()
    {
        // The row is changed before the window reads it. With no stars to ask for, the hint is the
        // bare greeting of the land.
        TableDB.Singleton.LevelBtnTable[16].m_UnLockStars = 0;
        Reach(16, 1);
        Assert.Equal(TDictionary.SGetString("LAND_2_HELLO"), OpenGate(Open()).hint.Text);
    }

    [Fact]
    public void A_closed_gate_leads_to_the_nearest_level_with_a_star_left()
    {
        Reach(16, 1);
        // Level 15 gets three stars while those before it keep one, so the search backwards from
        // the gate must pass 15 and stop at 14. The 14 + 3 = 17 stars are still too few to open
        // it.
        GameRecord.Levels.updateLevelData(15, 3, 1000, 0, 0);
        LevelUnlockMain window = OpenGate(Open());
        Assert.Equal("Honey Hills", window.land.Text);
        Assert.Contains("5", window.hint.Text);
        window.StarOnClick();
        Steps(60 * 3);
        Assert.Equal(14, LevelManager.Singleton.m_CurLevel);
        Assert.True(Windows.GetWindowActive("UIGamePrepare"));
    }

    [Fact]
    public void After_the_last_level_the_feast_ends_with_a_word_and_the_input_on()
    {
        Reach(End, 1);
        Win(End, 1);
        Open();
        // Nobody taps during these 1200 steps, so the feast has to finish by itself.
        Steps(60 * 20);
        Assert.True(WMessageBox.Singleton is { activeInHierarchy: true });
        Assert.True(Pointer.On);
    }

    [Fact]
    public void A_double_click_on_a_friend_lets_his_name_slide_out()
    {
        Reach(5, 3);
        Scene.Singleton.FriendsData.FriendsData = [new SCOtherPlayerData { userId = 1, currentLevel = 4 }];
        BigMap map = Open();
        map.IsShowHintBoard = false;
        Steps(120);
        // Single also checks that the one friend is drawn once; none or two faces would throw
        // here.
        FriendTip friend = map.warpContent.GetItemList().SelectMany(land => land.GetAll<FriendTip>()).Single();
        Tap(friend.avatar.Node);
        Tap(friend.avatar.Node);
        Assert.Same(friend, map.OpenTip);
    }

    [Fact]
    public void A_friend_behind_a_gate_steps_aside_when_the_player_comes()
    {
        Reach(16, 3);
        // Range takes a start and a count, so friends stand on 14 to 18, on both sides of the gate
        // and on the very level to which the player is coming.
        Scene.Singleton.FriendsData.FriendsData =
            [.. Enumerable.Range(14, 5).Select(level => new SCOtherPlayerData { userId = level, currentLevel = level })];
        BigMap map = Open();
        LevelUnlockMain window = OpenGate(map);
        Steps(60);
        window.StarOnClick();
        Steps(60 * 5);
        Assert.Equal(BigMap.getLevelTipPos(16), map.m_LevelTip.LocalPosition);
        FriendTip[] faces = [.. map.warpContent.GetItemList().SelectMany(land => land.GetAll<FriendTip>())];
        // All five must still be there, because a friend who vanished would also be out of the
        // marker's way.
        Assert.Equal(5, faces.Length);
        Assert.DoesNotContain(faces, face => Overlap(map.head.Node, face.avatar.Node));
    }

    [Fact]
    public void What_is_offered_to_everybody_has_its_button_whatever_else_a_visit_shows()
    {
        Reach(5, 1);
        GameConfig.Singleton.IsGiftItemsOpen = true;
        BigMap map = Open();
        map.IsShowHintBoard = false;
        // The button is not there in the first moment and appears while the map opens. Its window
        // must stay closed, as an offer for everybody waits to be tapped.
        Assert.False(HubButtons.ItemsGift.IsShown);
        Steps(90);
        Assert.Equal((true, false, 0), (HubButtons.ItemsGift.IsShown, HubButtons.StaminaGift.IsShown, HubButtons.ItemsGift.Pack!.EndsAt));
        Assert.False(Windows.GetWindowActive(HubButtons.ItemsGift.Window));
    }

    [Fact]
    public void Nothing_comes_between_a_way_and_the_level_to_which_it_leads()
    {
        Reach(30, 1);
        BigMap map = Open();
        Steps(20);
        map.moveAndOpenLevel(12);
        for (int i = 0; i < 60 * 3; i++)
        {
            // The check runs after each of the 180 steps, so a window that pops up briefly on the
            // way is caught too. The last assertion makes sure that the way has led somewhere.
            Steps(1);
            Assert.DoesNotContain(World.TopNodes.SelectMany(node => node.GetAll<WWindow>()),
                window => window.activeInHierarchy && window is not (BigMap or GamePrepare));
        }
        Assert.True(Windows.GetWindowActive("UIGamePrepare"));
    }

    /// <summary>It asks for the fruit of the first present, as long as that lesson is shown.</summary>
    [Fact]
    public void The_animal_of_the_first_land_appears_with_a_lesson_and_says_its_words()
    {
        Reach(8, 1);
        TutorialMain.TutorialFlag = false;
        BigMap map = Open();
        Steps(120);
        map.locateLevel(1);
        TutorialMain.Tutorial(TUTORIAL_ORDER_TYPE.PLAY_LEVEL_2_1);
        // Not all that the land holds can speak, so the first node that carries a BigmapRoleItem
        // is taken.
        BigmapRoleItem guest = map.GetAnim(1)!.Values.Select(node => node.Get<BigmapRoleItem>()).First(found => found is not null)!;
        // The lesson runs as a routine of the map and goes on with the steps: after 30 the animal
        // is hidden and the input off, after 195 more it has spoken and the map lies at level 7.
        map.StartRoutine(TutorialMain._ShowPlayerLevelWindow(map));
        Steps(30);
        Assert.Equal((false, false), (guest.Node.Active, Pointer.On));
        Steps(60 * 3 + 15);
        Assert.Equal((true, "Is that fruit for me?", true), (guest.Node.Active, guest.m_Info1.Text, Pointer.On));
        Assert.Equal(BigMap.getLevelDeltaPos(7), -map.warpContent.content!.Offset.Y, 1f);
    }

    [Fact]
    public void The_map_wears_the_face_that_is_chosen_over_it()
    {
        Reach(5, 3);
        (GameRecord.User.headWithPetID, GameRecord.User.obtainAvatarID) = (1, [1, 2]);
        BigMap map = Open();
        string before = map.head.Frame!.Name;
        SettingHeadSelectPanel.Open(null);
        Steps(60);
        SettingHead face = Windows.GetWindow<SettingHeadSelectPanel>(UIWindowType.UI_AVATAR_FORM)!.Node.GetAll<SettingHead>()
            .Last(face => face.Node.ActiveInHierarchy);
        // The second tap comes 8 steps after the first, while the choice is still being answered.
        // The scale of 1 at the end shows that the face has not been left grown or shrunk by it.
        Tap(face.Node);
        Steps(8);
        // Whoever clicks twice chooses once.
        Tap(face.Node);
        Steps(60);
        Assert.NotEqual(before, map.head.Frame!.Name);
        Assert.Equal(1, face.imageHead.Node.Scale.X, 3);
    }

    /// <summary>It waits in two lands, and the player has scrolled from one to the other.</summary>
    [Fact]
    public void A_pet_on_the_map_wears_at_once_what_the_album_has_given_it()
    {
        const int Mittens = 13, StrawHat = 3001;
        GameRecord.Pets.obtainPet(Mittens);
        GameRecord.Items.addItem(StrawHat, 1);
        Reach(60, 3);
        BigMap map = Open();
        map.locateLevel(25);
        // The figure is held before the album opens, so the hat has to appear on this very figure
        // and not on one that a rebuilt map would bring.
        FigureVisual guest = map.GetAnim(2)!["mao"].GetBelow<FigureVisual>()!;
        GameManual.Open(null);
        Steps(60);
        var album = Windows.GetWindow<GameManual>("UIManual")!;
        album.onDressClick(StrawHat);
        album.ToBack();
        Steps(60);
        Assert.Contains(guest.Puppet.Parts.ToArray(), part => part.Picture.Name == "figures/dress/straw");
    }

    [Fact]
    public void An_animal_that_moves_in_with_a_present_is_hungry_no_more_on_the_map()
    {
        const int Clover = 11, SeventhDay = 340007;
        Reach(81, 3);
        FigureVisual guest = Open().m_PetShowDict.Single(shown => shown.Value == Clover).Key;
        // The present is given while the map is open, and no step follows: the figure must change
        // its animation in the same moment.
        ItemManager.Singleton.GiveAward(GIVE_AWARD_ORIGIN_TYPE.EVENT_SEVEN_DAY_SIGN, SeventhDay);
        Assert.Equal(BigmapRoleItem.OwnedIdle, guest.Playing);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_animal_of_the_map_answers_a_tap_with_its_voice(bool isFriend)
    {
        const int Clover = 11;
        Reach(81, 3);
        // A pet that has moved in is shown differently from a guest, so it must be in the record
        // before the map opens. Both have to answer.
        if (isFriend) GameRecord.Pets.obtainPet(Clover);
        FigureVisual guest = Open().m_PetShowDict.Single(shown => shown.Value == Clover).Key;
        Steps(2);
        guest.Node.GetAbove<BigmapRoleItem>()!.onClick();
        Steps(2);
        Assert.Contains(AudioSubject.GetInstance().Players, player => player.File.StartsWith("rabbit_happy_"));
    }

    [Fact]
    public void Who_comes_from_elsewhere_still_gets_the_lesson_of_his_level()
    {
        Reach(5, 3);
        // No map window is open during this visit, and it must not use up the lesson of level 5.
        TutorialMain.OnVisit();
        Assert.NotNull(Lessons.InLevel(5, again: false));
    }
}

/*
 * Opens the reward window on a prepared record and checks what can be taken from it, how often,
 * and what its rows show meanwhile. Each test first writes stars, deeds or awards into the shared
 * record, then calls Open, which steps the game until the window stands, and then clicks rows or
 * chests directly or by a tap. The results are read back from User, from the red dots and from the
 * rows themselves. The record has to be filled before Open where a test wants the window to show
 * it from the start.
 */
using System.Numerics;

namespace GameTests;

/// <summary>Deeds and the chests of lands, taken in their window.</summary>
public class RewardTests : MapStage
{
    private const int StarGet = (int)E_TASK_CONDITIONS_TYPE.STAR_GET;

    /// <summary>
    /// The forty steps let the window finish opening before it is looked up; a window that is
    /// missing would give null here in spite of the exclamation mark.
    /// </summary>
    private static GameReward Open()
    {
        GameReward.Open(null);
        Steps(40);
        return Windows.GetWindow<GameReward>("GameReward")!;
    }

    [Fact]
    public void Each_tier_of_a_deed_gives_its_award_once()
    {
        // A count of 25 stars reaches the first two tiers of this deed, so that both can be taken
        // one after the other.
        GameRecord.Tasks.importTaskInfo(StarGet, 0, 25, false, true);
        GameReward window = Open();
        window.m_toggle[1].On = true;
        Steps(2);
        int diamonds = User.diamond;
        GameAchievementItem first = window.Node.GetAll<GameAchievementItem>().Find(item => item.m_NameText.Text == "Stargazer")!;
        // The row shows the count cut off at what the tier asks for: 25 stars read as 10/10.
        Assert.Equal("10/10", first.m_ProcessText.Text);
        first.onGetAwardClick();
        // The same row turns to the next tier at once and the 15 diamonds are booked at once,
        // before the present has finished flying.
        Assert.Equal(("Pocketful of stars", diamonds + 15), (first.m_NameText.Text, User.diamond));
        Steps(300);
        first.onGetAwardClick();
        // The second click in a row must find nothing left to take, or the list below would hold
        // more than the two tiers.
        first.onGetAwardClick();
        Assert.Equal([2, 1005], User.achieveHaveGetAward);
        Assert.DoesNotContain(Achievements.Current, deed => deed.m_ID is 2 or 1005);
        Steps(300);
    }

    /// <summary>Nine neighbours say yes at once: one deed is announced, and both presents can be taken.</summary>
    [Fact]
    public void A_deed_is_not_announced_after_its_present_was_taken()
    {
        // Reports nine friends, which meets the deeds for 4 and for 8 together; only one of the
        // two can be announced at first.
        count();
        GameReward window = Open();
        window.m_toggle[1].On = true;
        Steps(2);
        foreach (int friends in (int[])[4, 8])
        {
            window.Node.GetAll<GameAchievementItem>().Find(item => item.m_DescText.Text == $"Have {friends} friends")!
                .onGetAwardClick();
            Steps(300);
        }
        // The same count is reported again after both presents were taken, which must not bring up
        // the deed for 8 friends that was still unannounced.
        count();
        Assert.DoesNotContain(PAchievementPop.Singleton!.Node.GetAll<Label>(), label => label.Text == "Have 8 friends");

        static void count() => ClientCore.Task.Singleton.onTaskFinised(
            E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.FRIEND_ADDED, 0, 9, false);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.95f)]
    public void While_the_present_of_a_deed_flies_the_next_one_shows_its_own(float scrolled)
    {
        GameRecord.Tasks.importTaskInfo(StarGet, 0, 25, false, true);
        GameReward window = Open();
        window.m_toggle[1].On = true;
        Steps(2);
        // The rows are checked in two places of the scroll range, at its end and a little away
        // from it, since the flying presents are compared with where the rows stand.
        window.Node.GetBelow<GameAchievementPanel>()!.warpContent.scrollRect!.Position = new(0, scrolled);
        Steps(2);
        // The rows are gathered before the click, so the same ones are compared afterwards,
        // whatever deed they show by then.
        GameAchievementItem[] rows = [.. window.Node.GetAll<GameAchievementItem>()];
        rows.First(row => row.m_NameText.Text == "Stargazer").onGetAwardClick();
        Steps(10);
        // Only pictures that are running and show the diamond count as flying; others in the award
        // window would spoil the comparison of distances.
        Node[] flying = [.. Windows.GetWindow<GameGetAward>("UIGetAward")!.Node.GetAll<Picture>()
            .Where(picture => picture.Running && picture.Frame == RTexture.LoadSprite("item_diamond")).Select(picture => picture.Node)];
        // Assert.All passes on an empty list, so without this line the test would succeed even if
        // no present flew.
        Assert.NotEmpty(flying);
        Assert.All(rows, row => Assert.All(flying, present =>
            Assert.True(Vector3.Distance(present.Position, row.m_ItemImage.Node.Position) > 0.5f)));
        // The count beside the picture has to be fully visible in the row that was clicked too, as
        // that row already offers its next tier.
        Assert.All(rows, row => Assert.Equal(1, row.m_ItemCount.Node.Alpha));
        Steps(300);
    }

    [Fact]
    public void A_portrait_to_win_leaves_nothing_of_itself_in_the_rows_of_other_deeds()
    {
        User.achieveHaveGetAward = [21, 1045];
        GameReward window = Open();
        window.m_toggle[1].On = true;
        Steps(2);
        UIWarpContent list = window.Node.GetBelow<GameAchievementPanel>()!.warpContent;
        // Taken before any scrolling, as the measure that each row is held to afterwards.
        Vector2 size = window.Node.GetBelow<GameAchievementItem>()!.m_ItemImage.Rect.Size;
        // Going to row 18 and back to the top makes the list show other deeds in its rows, which
        // is when something of the portrait could be left behind.
        foreach (int row in (int[])[18, 0])
        {
            list.SetCurPositionByIndex(row);
            Steps(2);
        }
        // A picture is in order when it has its first size again and no child nodes hang on it.
        Assert.All(list.GetItemList().Select(row => row.Get<GameAchievementItem>()!.m_ItemImage), picture =>
            Assert.Equal((size, 0), (picture.Rect.Size, picture.Node.Children.Count)));
    }

    [Fact]
    public void What_was_announced_can_be_taken_even_when_its_count_has_gone_down()
    {
        TableAchievement deed = TableDB.Singleton.AchievementTable[2];
        GameRecord.Tasks.importTaskInfo(StarGet, 0, 9, false, true);
        // Nine stars are one short of the ten this deed asks for, so it is not finished by count
        // alone.
        Assert.Equal((9, ACHIEVEMENT_STATUS_TYPE.NOT_FINISH), (Achievements.ProgressOf(deed), Achievements.StatusOf(deed)));
        User.achieveHaveShow.Add(2);
        // Once the deed is in the list of those shown, its progress reads as the full 10 and it
        // can be taken, though the record still says 9.
        Assert.Equal((10, ACHIEVEMENT_STATUS_TYPE.FINISHED), (Achievements.ProgressOf(deed), Achievements.StatusOf(deed)));
        // A deed that can be taken stands at the head of the list.
        Assert.Equal(2, Achievements.Current[0].m_ID);
    }

    [Fact]
    public void A_chest_that_waits_far_behind_is_in_view()
    {
        // Only the first 15 levels have their stars, while the player is at 118: the one full land
        // lies far behind him.
        for (int level = 1; level <= 15; level++) GameRecord.Levels.updateLevelData(level, 3, 1000, 1, 0);
        User.level = 118;
        LevelManager.Singleton.Init();
        // The highest row of the open list is the land with the waiting chest, not the one the
        // player is in.
        Assert.Equal("Sunny Meadow",
            Open().Node.GetAll<MapOverviewItem>().MaxBy(item => item.Node.Position.Y)!.m_EasyLevelName.Text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_land_full_of_stars_opens_its_chest_once(bool hurries)
    {
        // Fourteen levels with three stars make 42 of 45, so the click on the chest below must
        // leave the list of awards empty.
        for (int level = 1; level < 15; level++) GameRecord.Levels.updateLevelData(level, 3, 1000, 1, 0);
        User.level = 16;
        MapOverviewItem land = Open().Node.GetAll<MapOverviewItem>().Find(item => item.m_EasyLevelName.Text == "Sunny Meadow")!;
        land.onAwardBoxClick();
        Assert.Equal(("42/45", 0), (land.m_StarNum.Text, User.mapFullStarAward.Count));

        GameRecord.Levels.updateLevelData(15, 3, 1000, 1, 0);
        Assert.Equal(1, RedDots.Count("lands"));
        // The window is opened anew and the row looked up again, so that it shows the fifteenth
        // level.
        land = Open().Node.GetAll<MapOverviewItem>().Find(item => item.m_EasyLevelName.Text == "Sunny Meadow")!;
        // Whoever taps on, to hurry what was in it, stays here; so does he who wants to tap it away just as it ends.
        for (int tap = 0; tap < (hurries ? 15 : 2); tap++)
        {
            Tap(land.m_AwardBox.Node);
            // A hurrying player taps every 25 steps whatever is on the screen; the other waits
            // until the award window is gone before he taps again. Neither may close the reward
            // window or open the chest twice.
            Steps(25);
            while (!hurries && Windows.GetWindowActive("UIGetAward")) Steps(1);
        }
        Assert.True(Windows.GetWindowActive("GameReward"));
        Assert.Equal([1], User.mapFullStarAward);
        Assert.Equal(0, RedDots.Count("lands"));
    }

    [Fact]
    public void With_the_last_chest_goes_the_line_that_tells_how_to_open_one()
    {
        // Every level is full of stars and each chest but the sixth is taken, so a single click
        // empties the list.
        for (int level = 1; level <= 120; level++) GameRecord.Levels.updateLevelData(level, 3, 1000, 1, 0);
        (User.level, User.mapFullStarAward) = (120, [1, 2, 3, 4, 5, 7, 8]);
        GameEasyLevelPanel lands = Open().Node.GetBelow<GameEasyLevelPanel>()!;
        Assert.Equal((true, false), (lands.rule.Active, lands.done.Active));

        lands.Node.GetAll<MapOverviewItem>().Find(item => item.m_EasyLevelName.Text == "Lavender Pass")!.onAwardBoxClick();
        // The two lines change places at the click, without waiting for the award to end.
        Assert.Equal((false, true), (lands.rule.Active, lands.done.Active));
        Steps(300);
    }

    [Fact]
    public void An_opened_chest_stays_open_when_its_land_gets_another_level()
    {
        // Level 15 has no stars yet, so the land stands at 42 of 45 although its chest is already
        // in the list of awards. The list decides, not the stars.
        for (int level = 1; level <= 14; level++) GameRecord.Levels.updateLevelData(level, 3, 1000, 1, 0);
        (User.level, User.mapFullStarAward) = (16, [1]);
        MapOverviewItem land = Open().Node.GetAll<MapOverviewItem>().Find(item => item.m_EasyLevelName.Text == "Sunny Meadow")!;
        Assert.Equal(RTexture.LoadSprite("7task_tip_get"), land.m_AwardBox.Frame);
    }

    [Fact]
    public void A_land_in_which_a_star_is_missing_has_no_award_yet()
    {
        // Level 7 lacks one star, which makes 44 of 45.
        for (int level = 1; level <= 15; level++) GameRecord.Levels.updateLevelData(level, level == 7 ? 2 : 3, 1000, 1, 0);
        User.level = 16;
        Assert.Equal(0, RedDots.Count("lands"));
        // Its closed chest leads to where the star is to be had, as all of its card does.
        GameReward window = Open();
        Tap(window.Node.GetAll<MapOverviewItem>().Find(item => item.m_EasyLevelName.Text == "Sunny Meadow")!.m_AwardBox.Node);
        Steps(40);
        Assert.False(window.activeInHierarchy);
        // The third star of level 7 replaces the two it had, and the dot appears without the
        // window being opened again.
        GameRecord.Levels.updateLevelData(7, 3, 1000, 1, 0);
        Assert.NotEqual(0, RedDots.Count("lands"));
    }
}

/*
 * Plays boards that die or cannot be built and checks that the player gets back what he paid.
 * Begin pays for a try with hearts and a booster, Make and Enter bring the drawn board onto the
 * screen, and one swap leads to its end. Owned then puts the possessions into one line of text, so
 * that a single comparison covers them all. Begin also sets the purse, so it has to run before
 * anything is bought, and the race, which has its own way in, sets its diamonds itself.
 */
using vorlat.messages;

namespace GameTests;

/// <summary>A board that fails costs nothing: neither hearts nor boosters, tools or diamonds.</summary>
public class FailedBoardTests : LevelRoadTest
{
    private const int Hammer = (int)Item_Type.HAMMER;

    /// <summary>One move, after which nothing moves any more, however it is shuffled.</summary>
    private static EditorModelLevel Narrow()
    {
        // Without ports no new pieces come in. Swapping g with the b on its right gives three b in
        // a row, and when they are gone a single g is left.
        var level = BoardTest.Draw("bbgb");
        level.portType.Clear();
        return level;
    }

    /// <summary>Pays for a try with a booster that costs silver.</summary>
    private static void Begin()
    {
        (User.silver, User.stamina, User.diamond) = (5000, 20, 100);
        LevelStart start = new(Number, $"{Number}", false);
        // The first booster is chosen before the start, and the try then takes 5 of the 20 hearts.
        Assert.True(start.Boosters.Choose(0) && start.Begin());
        Assert.Equal(15, User.stamina);
    }

    private static string Owned() =>
        $"{User.stamina} hearts, {User.diamond} diamonds, {GameRecord.Items.getItemCount(Hammer)} hammers, "
            + $"{GameRecord.Items.getItemCount((int)Item_Type.ADD_FIVE_STEP)} times five steps, "
            + $"{GameRecord.Items.getItemCount(StartBoosters.GoodsOf(0).m_ItemID)} boosters";

    /// <summary>
    /// The message is known by the start of its title; with no box or no title the answer is false.
    /// </summary>
    private static bool IsStuck() => WMessageBox.Singleton is { } box && box.labelTitle?.Text.StartsWith("Nothing") == true;

    [Fact]
    public void Steps_that_were_bought_for_a_dead_board_are_given_back_with_all_else()
    {
        Make(Narrow());
        // Uses up the five steps in stock, until useItem says no, so that steps later have to be
        // paid with diamonds.
        while (GameRecord.Items.useItem((int)Item_Type.ADD_FIVE_STEP, 1)) { }
        Begin();
        Enter();
        // Leaves exactly one step, so the swap below is both the last step and the end of the last
        // possible move.
        Board.targetManager.useStep(Board.targetManager.getStep() - 1);
        Board.exchangePiece(2, 8, new(1, 0), true);
        Until(() => Shown<GameOverLose>("UIGameOverLose") != null && Pointer.On);
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        // Only after the steps were bought does the game find that nothing can move.
        Until(IsStuck);
        // Gives a second refund the time to happen, should there be one.
        Wait(2);
        // Hearts and diamonds stand where Begin put them; the booster that was paid with silver
        // comes back as one in stock.
        Assert.Equal("20 hearts, 100 diamonds, 0 hammers, 0 times five steps, 1 boosters", Owned());
    }

    [Fact]
    public void A_race_on_a_dead_board_keeps_its_result_and_gives_the_bought_steps_back()
    {
        var level = BoardTest.Draw("bbgb.o");
        level.portType.Clear();
        (level.leveltype, level.weekly_next, level.target_common) = ("weekly", -1, []);
        // As long as a cloud holds a fish the race goes on.
        level.piece[1].row[8].col[5] = TableDB.Singleton.ObstacleTable.Rows.Last(row => row.m_ObstacleName == "yun").m_ID;
        Make(level, "10000");
        while (GameRecord.Items.useItem((int)Item_Type.ADD_FIVE_STEP, 1)) { }
        User.diamond = 100;
        // The week starts with no tries used, so that the one counted at the end is this race.
        GameRecord.Weeks.SetWeekData(new() { weekType = E_WEEKGAME_TYPE.ROCK, weekCount = 0, lastWeekAwardTime = 1 });
        GameRecord.Weeks.weekMatchTempTime = 1;
        Assert.True(WeekMatch.Begin());
        Until(IsPlayersTurn);
        Board.targetManager.useStep(Board.targetManager.getStep() - 1);
        ((WeeklyMatchRocket)Board.weeklyMatch).addEnergy(7);
        Board.exchangePiece(2, 8, new(1, 0), true);
        Until(() => Shown<GameOverLose>("UIGameOverLose") != null && Pointer.On);
        Shown<GameOverLose>("UIGameOverLose").onBuyStepClick();
        Until(() => Shown<UIWeekMatchOver>("UIWeekMatchOver") != null && Pointer.On);
        // The diamonds for the steps are back at 100, but the try stays used and the 7 of energy
        // stay as the best result: a race is not undone as a level is.
        Assert.Equal((100, 1, 7), (User.diamond, WeekMatch.Tries, GameRecord.Weeks.Best));
    }

    [Fact]
    public void A_boss_who_throws_onto_a_dead_board_ends_the_level_once()
    {
        var level = Narrow();
        level.leveltype = "boss";
        level.target_common.Clear();
        level.target_boss = new() { boss = "19", hp = 900, target = [new(0, 1, 1)] };
        Make(level);
        Begin();
        Enter();
        // Brings the boss to one step before his throw, so that the swap both kills the board and
        // makes him throw.
        for (int step = 1; step < BossGoals.Throws; step++) Board.targetManager.goals.Step();
        Board.exchangePiece(2, 8, new(1, 0), true);
        Until(IsStuck);
        // Two ends could ask for the message now. One gives the hearts back, 15 + 5 = 20; a second
        // would make 25.
        Wait(3);
        Assert.Equal(20, User.stamina);
    }

    [Fact]
    public void A_board_that_cannot_be_built_leads_back_to_the_map_and_costs_nothing()
    {
        // A tap that gives an empty field.
        var level = BoardTest.Draw([.. Enumerable.Repeat("ooooooooo", 9)]);
        (level.portType[0].type, level.portType[0].pieces) = (3, [new(0, 1, 5), new(0, 2, -1)]);
        Make(level);
        Begin();
        Scene.Singleton.EnterLevel(Number);
        // All three are needed: the name of the scene alone does not tell that loading is over and
        // the player can tap.
        Until(() => World.SceneName == "MainScene" && !Scene.IsLoading() && Pointer.On);
        Assert.Equal("20 hearts, 100 diamonds, 0 hammers, 0 times five steps, 1 boosters", Owned());
    }

    [Fact]
    public void A_level_that_begins_anew_with_its_lesson_keeps_its_boosters()
    {
        Make(BoardTest.Draw([.. Enumerable.Repeat("ooooooooo", 9)]));
        (User.silver, User.stamina, User.level) = (5000, 20, 30);
        LevelStart start = new(Number, $"{Number}", false);
        Assert.True(start.Boosters.Choose(0) && start.Boosters.Choose(2) && start.Begin());
        Enter();
        for (int round = 0; round < 2; round++)
        {
            Until(IsPlayersTurn);
            // The 23 steps and the one bomb must be the same in both rounds: the boosters are
            // neither lost nor added twice when the level begins anew.
            Assert.Equal((23, 1), (Board.targetManager.getStep(), Board.Columns().Count(grid => grid.middlePiece is Bomb)));
            // The second round only checks; without the break the level would be started once
            // more.
            if (round > 0) break;
            TutorialReplay.Open(Number);
            Shown<TutorialReplay>(UIWindowType.UI_TUTORIAL_REPLAY).OnOk();
            // The next round reads Board, so the new scene has to be open and its logic in place
            // first.
            Until(() => IsSceneOpen() && Scene.Singleton.logicMain != null);
        }
    }
}

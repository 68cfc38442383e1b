/*
 * Checks what a try at a level takes from the player and what it gives back. The constructor sets
 * up a small shop that the tests share: three booster slots at one price, a stamina cost of 5 and
 * a lock on the third item. A test then builds a LevelStart, picks boosters through its Boosters,
 * and pays by calling Begin or Retry. TryCost.GiveBack afterwards undoes the payment, and the user
 * record shows the result.
 */
using System.Text.Json;

namespace GameTests;

public class LevelStartTests : RecordTest
{
    private const int Price = 300;

    public LevelStartTests()
    {
        TableDB.Singleton.GameCofnigTable[1].m_UseStamina = 5;
        TableDB.Singleton.GoodsTable.Fill(Folder,
            new TableGoods { m_Index = 1, m_ItemID = 6, m_Price = Price },
            new TableGoods { m_Index = 2, m_ItemID = 9, m_Price = Price },
            new TableGoods { m_Index = 3, m_ItemID = 30, m_Price = Price });
        // The tests start level 4, so an item locked until 20 cannot be chosen unless a test
        // lowers this.
        TableDB.Singleton.ItemTable[30].m_ItemLockedLevel = 20;
    }

    [Fact]
    public void A_start_takes_stamina_silver_and_owned_boosters_at_once()
    {
        User.silver = 500;
        GameRecord.Items.addItem(6, 1);
        LevelStart start = new(4, "4", false);
        // Select is lazy, so Choose runs slot by slot during this comparison and the total below
        // is ready only after it. Slot 0 uses the owned item, slot 1 costs 300, and slot 2 is
        // locked.
        Assert.Equal([true, true, false], Enumerable.Range(0, 3).Select(slot => start.Boosters.Choose(slot)));
        Assert.Equal(Price, start.Boosters.m_TotalCost);
        Assert.True(start.Begin());
        EndFrame();
        Restart();

        // Stamina falls from 30 to 25 and silver from 500 to 200. The values are read after
        // Restart, so they must outlast it.
        Assert.Equal((25, 200, 4, 1), (User.stamina, User.silver, User.recordLevel, User.levelPlayTime));
        Assert.Equal(0, GameRecord.Items.getItemCount(6));
        // The third level brings a try at the race.
        Assert.Equal(1, GameRecord.Weeks.levelPlayTime);
    }

    [Fact]
    public void The_board_gets_the_chosen_boosters()
    {
        User.silver = 500;
        LevelStart start = new(4, "4", false);
        start.Boosters.Choose(0);
        // This choice is refused: slot 0 has already claimed 300 of the 500 silver, and 200 do not
        // pay for another. Dropping slot 0 frees the sum again.
        start.Boosters.Choose(1);
        Assert.Equal((true, false), (start.Boosters.IsChosen(0), start.Boosters.IsChosen(1)));
        start.Boosters.Drop(0);
        Assert.Equal(0, start.Boosters.m_TotalCost);
        start.Boosters.Choose(1);
        start.Retry();
        GridManager board = GridManager.Instance();
        Assert.Equal((false, true, false), (board.isBuyAddStepItem, board.isBuyRefreshItem, board.isBuyBombStartItem));
        // Retry pays for the booster but leaves the record level at 1, whereas Begin moves it to
        // 4.
        Assert.Equal((1, 200), (User.recordLevel, User.silver));
    }

    [Fact]
    public void A_present_costs_nothing_whether_it_is_kept_or_dropped()
    {
        LevelStart start = new(4, "4", false);
        Assert.False(start.Boosters.Choose(0));
        Assert.True(start.Boosters.Choose(0, isPresent: true));
        start.Boosters.Drop(0);
        start.Boosters.Choose(0, isPresent: true);
        start.Begin();
        Assert.Equal(0, User.silver);
    }

    [Fact]
    public void A_board_that_cannot_be_played_gives_back_what_it_took_and_no_present()
    {
        User.silver = Price;
        GameRecord.Items.addItem(6, 1);
        TableDB.Singleton.ItemTable[30].m_ItemLockedLevel = 1;
        LevelStart start = new(4, "4", false);
        // Slot 0 uses the owned item, slot 1 spends the whole 300 silver, and slot 2 is a present.
        for (int slot = 0; slot < StartBoosters.Count; slot++) Assert.True(start.Boosters.Choose(slot, isPresent: slot == 2));
        int stamina = User.stamina;
        start.Begin();
        TryCost.GiveBack();
        EndFrame();
        Restart();

        Assert.Equal((stamina, 0), (User.stamina, User.silver));
        // The bought booster comes back as an item, not as silver, which is why silver stays at 0
        // above. The present leaves nothing behind.
        Assert.Equal([1, 1, 0], ((int[])[6, 9, 30]).Select(GameRecord.Items.getItemCount));
        // What the lesson of the level brings is free again.
        Assert.Equal(0, TutorialMain.TaughtBooster(4));
    }

    [Fact]
    public void Without_stamina_nothing_starts_unless_it_is_unlimited()
    {
        User.stamina = 4;
        User.silver = 500;
        LevelStart start = new(4, "4", false);
        start.Boosters.Choose(0);
        Assert.False(start.Begin());
        // Choosing a booster only reserves its price, so a refused start leaves the silver at 500.
        Assert.Equal((4, 500, 1), (User.stamina, User.silver, User.recordLevel));

        User.unlimitedStamina = SystemTime.Singleton.ServerTimeSecond + 60;
        Assert.True(start.Begin());
        Assert.Equal(4, User.stamina);

        // They end while the heart flies.
        start.Promise();
        // The unlimited time was 60 seconds, so it is over after 61. The promise made before still
        // lets the start through with only 4 stamina.
        Clock.Date += TimeSpan.FromSeconds(61);
        Assert.True(start.Begin());
        Assert.Equal(4, User.stamina);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_that_is_tried_in_the_editor_can_be_lost_without_end(bool isBattle)
    {
        Scene.Singleton.MapInstead = 1;
        int before = isBattle ? User.battleTicket : User.stamina;
        // Twenty paid tries would need 100 stamina or 20 tickets, far more than the player has.
        for (int tries = 0; tries < 20; tries++) Assert.True(new LevelStart(4, "4", isBattle).Retry());
        Assert.Equal(before, isBattle ? User.battleTicket : User.stamina);
    }

    [Theory]
    [InlineData(20001, 1)]
    [InlineData(LevelStart.BattleTutorial, 2)]
    public void A_battle_takes_a_ticket_except_the_one_that_teaches(int level, int left)
    {
        // Copies the board of level 4 under the battle's number, so that this level can be
        // started.
        string text = JsonSerializer.Serialize(LevelManager.Singleton.GetLevel(4).config, LevelJson.Default.EditorModelLevel);
        LevelManager.Singleton.PutLevel(new Level(level.ToString(), text));
        Assert.True(new LevelStart(level, "battle", true).Begin());
        Assert.Equal((left, 30), (User.battleTicket, User.stamina));
        // A board on which nothing moves any more costs nothing.
        TryCost.GiveBack();
        Assert.Equal(2, User.battleTicket);
        Assert.True(new LevelStart(level, "battle", true).Retry());
        // Begin and Retry both count as joining, even though the first ticket was given back.
        Assert.Equal(2, GameRecord.Tasks.getTaskProcess((int)E_TASK_CONDITIONS_TYPE.BATTLE_JOINED, 0));
        Assert.Contains("ButtonClick_WeekMatch_WeekMatch_Start",
            File.ReadAllText(Path.Combine(Files.Persistent, "statistics", "events.log")));
    }
}

/*
 * Plays a killed game by resetting the singletons and reading the player's store again, so that
 * only what TickSaveRecord wrote comes back. The constructor leaves a free turn and a finished
 * task waiting and saves them. Try then draws twice: killed before saving, the old belongings and
 * the waiting draw have to return; killed after saving, the award has to stay and nothing may
 * wait.
 */
namespace GameTests;

/// <summary>
/// The game is killed between a draw and its picture: what was drawn is there with its price, or both never happened.
/// </summary>
public class KillTests : GameTest
{
    public KillTests()
    {
        // A Monday, with one free turn.
        Clock.Date = new DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind.Utc);
        Begin();
        User.level = 12;
        Roulette.Renew();
        EveryDayTasks.Renew();
        TableEveryDayTask task = EveryDayTasks.Current!;
        TableAchievement goal = TableDB.Singleton.AchievementTable[task.m_AchivementID];
        GameRecord.Tasks.importTaskInfo(goal.m_Type, goal.m_Param, task.m_Status, true, true);
        GameRecord.Singleton.TickSaveRecord();
    }

    private static UserSetting User => GameRecord.User;

    private static void Begin()
    {
        TableDB.Singleton.LoadTables();
        World.LoadScene("MainScene");
        World.Step();
        GameRecord.Singleton.Init();
    }

    /// <summary>
    /// Begin has to come last, since the tables, the scene and the record are gone with the
    /// singletons.
    /// </summary>
    private static void Kill()
    {
        Singletons.Reset();
        Store.Player.Reload();
        Begin();
    }

    private static string Belongings => $"{User.diamond} {User.silver} {User.stamina} {GameRecord.Items.Format()}";

    [Fact]
    public void The_wheel_loses_nothing_and_gives_nothing_twice() =>
        Try(() => Roulette.Turn() is not null, () => Roulette.IsFree);

    [Fact]
    public void The_chests_lose_nothing_and_give_nothing_twice() =>
        Try(() => EveryDayTasks.OpenChest() is not null, () => EveryDayTasks.IsDone);

    private static void Try(Func<bool> draw, Func<bool> waits)
    {
        string before = Belongings;
        Assert.True(draw());
        Kill();
        Assert.Equal((before, true), (Belongings, waits()));

        Assert.True(draw());
        string after = Belongings;
        GameRecord.Singleton.TickSaveRecord();
        Kill();
        // Without this, a draw that gives nothing would pass the next comparison.
        Assert.NotEqual(before, after);
        Assert.Equal((after, false), (Belongings, waits()));
    }
}

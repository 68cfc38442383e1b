/*
 * Presses a button in a freshly set up game, drops everything in memory after some frames and
 * reads the belongings back from what was saved. A press with 300 frames to finish gives the two
 * allowed results, before and after; presses cut off after 0, 1 and 10 frames must give one of
 * them. Press makes the runs comparable by starting each from the same belongings and the same
 * seed.
 */
using System.Numerics;

namespace GameTests;

/// <summary>
/// The game is killed soon after a button that costs or brings something: all of it has happened then, or nothing.
/// </summary>
public class KilledTests : SampleStage
{
    /// <summary>
    /// A value tuple, so Equals compares amount by amount even when it is boxed.
    /// </summary>
    private static (int Diamonds, int Silver, int Tickets, int Hearts, int Things) Belongings =>
        (GameRecord.User.diamond, GameRecord.User.silver,
            GameRecord.User.ticket, GameRecord.User.stamina, GameRecord.Items.itemMap.Values.Sum());

    [Theory]
    [InlineData(nameof(GameBuyItem), "onBuyClick")]
    [InlineData(nameof(GameShopItemBuyPanel), "onBuyClick")]
    [InlineData(nameof(StaminaItemBuy), "OnBuy")]
    [InlineData(nameof(UIPointShop), "onRefreshClick")]
    [InlineData(nameof(UIPointShop), "onBuyClick")]
    [InlineData(nameof(GiftItemsMain), "OnClick")]
    [InlineData(nameof(GiftRebackMain), "OnClick")]
    [InlineData(nameof(LevelUnlockMain), "DiamondOnClick")]
    [InlineData(nameof(GameGuideTask), "onBtnClick")]
    [InlineData(nameof(GameReward), "onAwardBoxClick")]
    [InlineData(nameof(EventSevenDaySignPanel), "onBtnClick")]
    [InlineData(nameof(EventMain), "OnClick")]
    [InlineData(nameof(GameOverLose), "onBuyStepClick")]
    public void Price_and_goods_are_saved_together(string window, string call)
    {
        var (before, after) = Press(window, call, frames: 300);
        // Without a difference the press did nothing, and the checks below would prove nothing.
        Assert.NotEqual(before, after);
        foreach (int frames in (int[])[0, 1, 10])
        {
            object then = Press(window, call, frames).Then;
            Assert.True(then.Equals(before) || then.Equals(after), $"{then} after {frames} frames, neither {before} nor {after}");
        }
    }

    private (object Before, object Then) Press(string window, string call, int frames)
    {
        World.Reset();
        Singletons.Reset();
        // A profile for each number of frames, so that no run of a test reads what another has
        // saved.
        Files.UseProfile(Path.Combine(Folder, $"killed after {frames}"));
        (Action open, int level) = Samples.Find(window)!.Value;
        Enter(level);
        (GameRecord.User.diamond, GameRecord.User.silver, GameRecord.User.ticket) = (3000, 9000, 500);
        GameRecord.Levels.m_TotalStarCount = 0; // a gate costs nothing to whoever has its stars
        open();
        Steps(90);
        // Puts the starting amounts on disk; otherwise a kill before the next save would bring
        // back something older than before.
        GameRecord.Singleton.ForceSave();
        var before = Belongings;

        // The same seed for each run, so that goods drawn by chance match those of the full run.
        Global.Seed(5);
        Node button = World.TopNodes.SelectMany(node => node.GetAll<Button>())
            .First(button => button.Running && button.Click?.ToString() == call).Node;
        Vector2 place = Camera.Active[^1].ToScreen(button.Position);
        Pointer.Down(place);
        Pointer.Up(place);
        // One frame to take the tap in, then the given number until the kill.
        Steps(1 + frames);

        // The kill: nothing is saved here. The store is read again and the tables are loaded
        // before the records are set up from them.
        World.Reset();
        Singletons.Reset();
        Store.Player.Reload();
        TableDB.Singleton.LoadTables();
        GameRecord.Singleton.Init();
        return (before, Belongings);
    }
}

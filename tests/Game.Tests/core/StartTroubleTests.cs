/*
 * Starts the game with a plain file in place of its storage folder, with a record that cannot be
 * read and with a server that never answers, and checks that the player still gets through. Until
 * steps the world for up to 60 seconds of real time, because the number of updates that pass
 * during a write to disk is not fixed. The last test moves the simulated clock instead.
 */
using System.Diagnostics;
using System.Net;

namespace GameTests;

/// <summary>The start where something stands in its way.</summary>
public class StartTroubleTests : GameTest
{
    public StartTroubleTests()
    {
        LayoutReader.Learn(typeof(ClientApp).Assembly);
        World.Begin("Scenes/Always");
    }

    private static BeginGame? Begin => UIManager.Singleton.GetWindow<BeginGame>("BeginGame");

    private static void Until(Func<bool> done)
    {
        for (var wait = Stopwatch.StartNew(); !done() && wait.Elapsed.TotalSeconds < 60;) World.Step();
        Assert.True(done(), $"in {World.SceneName}");
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_can_be_played_all_the_same()
    {
        File.WriteAllText(Files.Persistent, "in the way");
        World.LoadScene("LoginScene");
        Until(() => Begin is { guestButton.Active: true });
        Assert.Equal(Device.Id, GameDevice.Singleton.m_Udid);
        Begin!.OnBeginClicked();
        Until(() => World.SceneName == "GameScene" && IsSceneOpen());

        // Room is made: what was done meanwhile is kept, and the player is still the same.
        Until(() => PlayerPrefsSystem.Singleton.IsFailing);
        // The obstacle goes only after a write has failed, so that the recovery is tested and not
        // a first attempt.
        File.Delete(Files.Persistent);
        Until(() => File.Exists(Path.Combine(Files.Persistent, "device")));
        Assert.Equal(GameDevice.Singleton.m_Udid, File.ReadAllText(Path.Combine(Files.Persistent, "device")));
        // What was on its way when there was room may be older; the newest follows it.
        Until(() => File.ReadAllText(Path.Combine(Files.Persistent, "player.json")).Contains("userSetting"));
    }

    [Fact]
    public void A_step_that_fails_says_so_and_is_taken_again_when_the_player_wishes()
    {
        string record = Path.Combine(Files.Persistent, "player.json");
        Directory.CreateDirectory(Files.Persistent);
        // On Linux this target can be opened, but reading from its start fails because nothing is
        // mapped at address 0.
        File.CreateSymbolicLink(record, "/proc/self/mem");
        World.LoadScene("LoginScene");
        for (int tries = 0; tries < 2; tries++)
        {
            Until(() => WMessageBox.Singleton!.activeInHierarchy && Pointer.On);
            Assert.Contains(record, WMessageBox.Singleton!.labelText!.Text);
            if (tries > 0) File.Delete(record);
            WMessageBox.Singleton.OnConfirm();
            // Waiting for the box to close keeps the next round from taking the old message for a
            // new one. The first confirmation leaves the link in place and must fail again; the
            // second follows its removal.
            Until(() => !WMessageBox.Singleton!.activeInHierarchy);
        }
        Until(() => Begin is { guestButton.Active: true });
    }

    /// <summary>A slow computer makes few updates meanwhile: the time counts, not they.</summary>
    [Fact]
    public void A_silent_server_holds_up_nobody_for_more_than_half_of_five_seconds()
    {
        // Nobody completes this task, so only a time limit can end the wait for it.
        NetworkInterface.Neighbours = static () => new TaskCompletionSource<IPEndPoint?>().Task;
        World.LoadScene("LoginScene");
        Until(() => Begin is { guestButton.Active: true });
        Begin!.OnBeginClicked();
        for (int i = 0; i < 10; i++) World.Step();
        Assert.False(Scene.IsLoading());
        // Ten updates alone did not end the wait; 2.5 seconds on the clock and a single update do.
        Clock.Date += TimeSpan.FromSeconds(2.5);
        World.Step();
        Assert.True(Scene.IsLoading());
    }
}

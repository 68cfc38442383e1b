/*
 * Drives the SDK singleton by hand. Start fills the channel table and runs initBeforeDownload,
 * Tick pumps tickLoop with the shared _app, and SDK.onCallBack plays the platform by passing a
 * type number and a JSON text. Callers of login and logout get their callback during later ticks,
 * so those tests tick several times before they count. The callback tests for sharing and for the
 * name need neither Start nor Tick, because they see the effect as soon as onCallBack returns.
 */
namespace GameTests;

public class SDKTests : GameTest
{
    private readonly ClientApp _app = new();

    private void Start(int enabled)
    {
        // The row must be there before initBeforeDownload. The blanks around the name prove that
        // getChannel hands it out trimmed, as "grove".
        TableDB.Singleton.ChannelTable.Fill(Folder,
            new TableChannel { m_Index = 1, m_ChannelName = " grove ", m_SDKEnable = enabled, m_StatsID = 7 });
        SDK.Singleton.initBeforeDownload();
    }

    private void Tick() => SDK.Singleton.tickLoop(_app);

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void The_start_is_answered_with_and_without_a_platform(int enabled, bool hasLogin)
    {
        Start(enabled);
        Assert.False(_app.bSDKInit);
        // Initialising alone leaves bSDKInit false; the first tick sets it, with the platform
        // disabled too.
        Tick();
        Assert.Equal((true, hasLogin), (_app.bSDKInit, SDK.Singleton.hasLogin));
        Assert.Equal(("grove", 7), (SDK.Singleton.getChannel(), SDK.Singleton.getStatsID()));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void A_login_calls_back_once_where_there_is_a_platform(int enabled, int expected)
    {
        Start(enabled);
        int calls = 0, logouts = 0;
        SDK.Singleton.login(() => calls++);
        // One tick too many would show a callback that fires twice as a count of 2 or 3.
        for (int i = 0; i < 3; i++) Tick();
        Assert.Equal(expected, calls);
        Assert.True(SDK.Singleton.isLoggin());

        GameRecord.Account.strAccount = "someone";
        SDK.Singleton.logout(() => logouts++);
        for (int i = 0; i < 3; i++) Tick();
        Assert.Equal((1, ""), (logouts, GameRecord.Account.strAccount));
        Assert.Equal("", SDK.Singleton.getLoginUID());
    }

    [Theory]
    [InlineData(2, "{\"errornu\":\"0\",\"uid\":\"9\"}")]
    [InlineData(2, "{\"errornu\":\"0\",\"uid\":")]
    [InlineData(8, "{\"errornu\":\"\"}")]
    [InlineData(21, "[1,2]")]
    [InlineData(99, null)]
    public void An_answer_that_nobody_waits_for_or_that_is_broken_changes_nothing(int type, string? text)
    {
        Start(1);
        // No login was started, so even the well-formed first row must not replace "test" with its
        // uid 9.
        SDK.onCallBack(type, text);
        for (int i = 0; i < 3; i++) Tick();
        Assert.Equal("test", SDK.Singleton.getLoginUID());
    }

    [Theory]
    [InlineData("{\"errornu\":\"0\"}", 1)]
    [InlineData("{\"errornu\":\"cancelled\"}", 0)]
    [InlineData("{}", 0)]
    public void Only_what_was_shared_is_rewarded(string answer, int rewards)
    {
        int given = 0;
        SDK.Singleton.shareCallback = () => given++;
        SDK.onCallBack(11, answer);
        // The repeated answer checks that the callback is used up: one success pays once, not
        // twice.
        SDK.onCallBack(11, answer);
        Assert.Equal(rewards, given);
    }

    [Fact]
    public void The_platforms_name_gives_way_to_one_chosen_in_the_game()
    {
        const string answer = "{\"errornu\":\"0\",\"usertqinfo\":{\"nickname\":\"Pip\",\"sex\":1}}";
        SDK.onCallBack(21, answer);
        Assert.Equal("Pip", GameRecord.User.userName);
        GameRecord.User.userName = "Zoë";
        // From here on the name counts as the player's own, so the same answer no longer
        // overwrites it.
        GameRecord.User.isChangeName = 1;
        SDK.onCallBack(21, answer);
        Assert.Equal("Zoë", GameRecord.User.userName);
    }
}

/*
 * Tests sharing, friend links, the portrait and the platform's page on a stage with windows and a
 * fake web. The constructor sets up the record, the configuration and the SDK, and Play then
 * advances stage and SDK together, since requests and pop-ups need several frames. Web.Answer
 * decides what each address returns, where null stands for no answer. Results are read from the
 * clipboard, the files, the log and the pop-up messages, which Said collects.
 */
using System.Security.Cryptography;
using System.Text;

namespace GameTests;

/// <summary>Sharing, and what comes back: links of friends and the platform's page.</summary>
public class ShareTests : WindowStage
{
    public ShareTests()
    {
        GameRecord.Singleton.Init();
        GameConfig.Singleton.ChannelID = 2;
        GameConfig.Singleton.IsNetEnable = true;
        SDK.Singleton.initBeforeDownload();
        Play();
    }

    /// <summary>
    /// One round is a step of the stage and then a tick of the SDK. Stepping the stage alone would
    /// leave the SDK's own loop standing still.
    /// </summary>
    private static void Play(int frames = 10)
    {
        for (int i = 0; i < frames; i++)
        {
            Steps(1);
            SDK.Singleton.tickLoop(null);
        }
    }

    /// <summary>
    /// Reads only the messages that the pop-up holds at this moment, so a test must call it after
    /// enough frames for them to appear and before they go.
    /// </summary>
    private static string[] Said => [.. PMessagePop.Singleton!.Messages.Select(message => message.m_sText)];
    private static string Text(TEXTINFO_TYPE text) => TDictionary.SGetString(text);

    [Fact]
    public void A_checksum_joins_the_values_in_the_order_of_their_names()
    {
        (string, string)[] param = [("uid", "7"), ("time", "1000"), ("level", "12"), ("os", "android"), ("platform", "test")];
        // Sorted by name the five values run level, os, platform, time, uid. They are joined as
        // name=value with nothing between them, the key follows bare at the end, and the MD5 is
        // written in small hex letters. buildUrl differs: it keeps the order given, escapes the
        // values and leaves a trailing "&".
        string expected =
            Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes("level=12os=androidplatform=testtime=1000uid=7key")));
        Assert.Equal(expected, SDK.getShareSign(param, "key"));
        Assert.Equal("http://x?name=Tom%20%26%20Jo&level=3&", SDK.buildUrl("http://x", [("name", "Tom & Jo"), ("level", "3")]));
    }

    [Theory]
    [InlineData("""{"error":0,"url":"http://page/1","title":"Look!"}""", "Look!\nhttp://page/1", true)]
    [InlineData("""{"error":5,"msg":"no","url":""}""", "", false)]
    [InlineData("<html>", "", false)]
    [InlineData(null, "", false)]
    public void A_page_is_shared_when_the_service_has_made_one_and_only_then_rewarded(string? answer, string shared,
        bool rewarded)
    {
        (GameConfig.Singleton.TalvoShareTimeURL, GameConfig.Singleton.TalvoShareURL) = ("http://time", "http://share");
        // Sharing takes two requests, first the time and then the page. The time is answered in
        // each row, so a null answer fails only the second one.
        Web.Answer =
            address => address == "http://time" ? "1000"u8.ToArray() : answer == null ? null : Encoding.UTF8.GetBytes(answer);
        (Keys.Clipboard, bool wasRewarded) = ("", false);
        // The callback has to be set before the request. A row with an error must leave it
        // uncalled.
        SDK.Singleton.shareCallback = () => wasRewarded = true;
        SDK.Singleton.getShareLevel("7", "12", "Level 12");
        Play();
        Web.Answer = null;
        Assert.Equal((shared, rewarded), (Keys.Clipboard, wasRewarded));
        // Dropped after a failure as well, so a later share can't pay out for this one.
        Assert.Null(SDK.Singleton.shareCallback);
    }

    [Fact]
    public void A_picture_to_share_takes_the_place_of_the_one_before_unless_it_is_none()
    {
        string folder = Path.Combine(Files.Persistent, "share");
        // Runs one download to its end and returns the files left in the folder. A folder that
        // doesn't exist yet counts as empty, which is what the first call with no answer meets.
        string[] Fetch(byte[]? answer)
        {
            Clock.Date = Clock.Date!.Value.AddSeconds(5);
            Play();
            Web.Answer = _ => answer;
            WindowRoot.current!.StartRoutine(SDK.DownloadPicture("http://picture"));
            Play();
            Web.Answer = null;
            return Directory.Exists(folder) ? Directory.GetFiles(folder) : [];
        }
        // The width is what tells the pictures apart after they have been stored: 30 for the
        // first, 40 for the second.
        byte[] Draw(int width)
        {
            using var picture = new SkiaSharp.SKBitmap(width, 10);
            return picture.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray();
        }
        Assert.Empty(Fetch(null));
        string first = Assert.Single(Fetch(Draw(30)));
        Assert.Equal(30, RTexture.LoadFromUrl(first)!.Width);
        // An answer that is no picture must leave the earlier file in place, so the old one may go
        // only once the new one has been decoded.
        Assert.Equal([first], Fetch("<html>"u8.ToArray()));
        string second = Assert.Single(Fetch(Draw(40)));
        Assert.Equal((".jpg", 40), (Path.GetExtension(second), RTexture.LoadFromUrl(second)!.Width));
        // The picture is sent as PNG but stored as JPEG, so both the extension and the first two
        // bytes, the JPEG start marker, have to agree.
        Assert.Equal([0xFF, 0xD8], File.ReadAllBytes(second)[..2]);
    }

    [Theory]
    [InlineData("0", 5, TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED)]
    [InlineData("1", 35, TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED)]
    [InlineData("1", 36, TEXTINFO_TYPE.BIND_LEVEL_ERROR)]
    public void The_link_of_a_friend_is_followed_once(string type, int level, TEXTINFO_TYPE said)
    {
        // The level matters for type "1": 35 is still accepted and 36 gets the error text.
        GameRecord.User.level = level;
        // Five answers arrive but one message is expected. The two repeats, the uid "0" and the
        // answer without errornu must all stay silent.
        for (int i = 0; i < 3; i++) SDK.onCallBack(26, $$"""{"errornu":"0","friend_type":"{{type}}","uid":"100007"}""");
        SDK.onCallBack(26, """{"errornu":"0","friend_type":"0","uid":"0"}""");
        SDK.onCallBack(26, """{"friend_type":"0","uid":"9"}""");
        Play(190);
        Assert.Equal([Text(said)], Said);
    }

    [Fact]
    public void A_link_that_comes_back_after_another_one_is_followed_again()
    {
        // Level 40 is above the limit for type "1", so each link that is followed shows one error
        // message, and counting messages counts links.
        GameRecord.User.level = 40;
        int followed = 0;
        // Only the link just before is remembered. 1007 is followed, its repeat is not, 1008 is,
        // and the last 1007 is again, which makes 3.
        foreach (int user in (int[])[1007, 1007, 1008, 1007])
        {
            SDK.onCallBack(26, $$"""{"errornu":"0","friend_type":"1","uid":"{{user}}"}""");
            Play(190);
            followed += Said.Length;
            // Gives the message time to leave the pop-up; otherwise the next round would count it
            // a second time.
            Play(300);
        }
        Assert.Equal(3, followed);
    }

    [Fact]
    public void The_chat_gives_a_name_and_a_face_until_the_player_chooses_his_own()
    {
        using SkiaSharp.SKBitmap picture = new(4, 4);
        using SkiaSharp.SKData png = picture.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100);
        Web.Answer = address => address == "http://face" ? png.ToArray() : null;
        (GameConfig.Singleton.PlatformName, GameConfig.Singleton.PlatformPortrait) = ("Nora", "http://face");
        SDK.Singleton.getUserInformation();
        Play();
        Assert.Equal(("Nora", true), (GameRecord.User.userName, File.Exists(SDK.strTalvoFile)));

        // Also when the answer is still on its way.
        SDK.Singleton.getUserInformation();
        // Owning the avatar and selecting it come before the panel opens, so that OK confirms a
        // choice of the player's own.
        GameRecord.User.obtainAvatarID.Add(GameRecord.User.headWithPetID = 1);
        SettingHeadSelectPanel.Open(null);
        Play();
        Windows.GetWindow<SettingHeadSelectPanel>("Avatar")!.Node.GetBelow<SettingHead>()!.OnOKClick();
        Play(30);
        // The web still serves the face here, so a missing file shows that the choice holds and
        // not that the download failed.
        for (int login = 0; login < 2; login++)
        {
            SDK.Singleton.getUserInformation();
            Play();
            Assert.False(File.Exists(SDK.strTalvoFile));
        }
        Web.Answer = null;
    }

    [Fact]
    public void Settings_and_options_answer_for_the_platform()
    {
        Assert.False(SDK.Singleton.isShowInnerBrowse);
        GameConfig.Singleton.PlatformPage = "http://page";
        // Here the link waits on the platform and checkNeedAddFriend fetches it, whereas the other
        // tests push it in through onCallBack.
        Platform.Link = new() { errornu = "0", friend_type = "0", uid = "1007" };
        SDK.Singleton.checkInnerBrowseDisplay();
        SDK.Singleton.checkNeedAddFriend();
        Play(190);
        Assert.True(SDK.Singleton.isShowInnerBrowse);
        Assert.Equal([Text(TEXTINFO_TYPE.SEND_REQUEST_SUCCESSED)], Said);
    }

    [Fact]
    public void The_log_never_shows_the_sign_that_opens_the_players_page()
    {
        SDK.Singleton.openFastLogin("http://page", "1000");
        // Computed from the same parameters and key as the address, so the search below looks for
        // the very sign that was sent. The address is logged up to the "&" before it.
        string sign = SDK.getShareSign([("login_name", "0"), ("time", "1000")], GameConfig.Singleton.FastLoginKey);
        Assert.Contains("url:http://page?login_name=0&time=1000&", ReadLog(LogLevel.Log));
        Assert.DoesNotContain(sign, ReadLog(LogLevel.Log));
    }

    [Theory]
    [InlineData("""{"errornu":"0","data":[{"status":1,"content":"http://x"}]}""", true)]
    [InlineData("""{"errornu":"0","data":[]}""", false)]
    [InlineData("""{"errornu":"3","data":[{"status":1}]}""", false)]
    public void The_platforms_page_shows_its_button_when_there_is_one(string answer, bool shown)
    {
        SDK.Singleton.checkInnerBrowseDisplay();
        // The button needs both errornu "0" and an entry in data: the second row has an empty
        // list, and the third has an entry but errornu "3".
        SDK.onCallBack(22, answer);
        Assert.Equal(shown, SDK.Singleton.isShowInnerBrowse);
    }
}

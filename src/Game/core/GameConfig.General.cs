namespace ClientCore;

// Set by "Channel" and "Game.conf".
public sealed partial class GameConfig
{
    /// <summary>Where new content comes from; empty: from nowhere.</summary>
    public string CDNServerBaseURL = "";

    /// <summary>Tells whether a text of the content server is genuine; nothing is taken without it.</summary>
    public string ContentKey = "";

    /// <summary>The row of the channel table that counts.</summary>
    public int ChannelID = 1;

    public bool IsEnableDebug;
    public bool DebugLogInReleaseBuild;

    /// <summary>Milliseconds between two copies of the record to the server.</summary>
    public long SaveRecordTime = long.MaxValue;

    /// <summary>Off: nothing is sent, and every question for a network is answered with no.</summary>
    public bool IsNetEnable;

    /// <summary>Least milliseconds between two requests.</summary>
    public long AskFriendTime = long.MaxValue;
    public long AskFriendRecommondTime = long.MaxValue;

    public bool IsShopGiftOpen;
    public bool IsShopItemOpen = true;
    public bool IsShopDecorOpen = true;
    public bool IsShopDiamondOpen;
    public bool IsEventOpen = true;

    [Key("TalvoShareUrl")] public string TalvoShareURL = "";
    [Key("TalvoShareServerTime")] public string TalvoShareTimeURL = "";
    [Key("BossShareUrl")] public string BossShareURL = "";
    public int ShareAwardID;

    /// <summary>Parts of the checksums of what is shared and of the platform's pages; who answers has the same.</summary>
    public string ShareKey = "a-pear-for-everyone";
    public string FastLoginKey = "the-gate-of-the-grove-is-open-x";

    // What the stand-in for a platform knows; empty: nothing.

    /// <summary>The player's name and portrait on the chat; the portrait is a web address.</summary>
    public string PlatformName = "";
    public string PlatformPortrait = "";

    /// <summary>The address of the page about what is on.</summary>
    public string PlatformPage = "";

    /// <summary>Off: nothing is offered for real money.</summary>
    public bool IsRealMoneyOpen = true;

    public string LogicServerURL = "";
    public int LogicServerPort = 10000;

    /// <summary>Where the server is looked for when nobody knows its name.</summary>
    public string LogicServerFallback = "";

    /// <summary>Part of every login's signature; the server has the same text in its settings.</summary>
    public string LoginKey = "";

    [Key("UpdateVersionAwardID")] public int NewVersionAwardID;
    public int BindAccountAwardID;
    public int HomeLandLikeAwardID = 542001;
    public int HomeLandFriendFeedAwardID = 542002;
    public int HomeLandChestAwardID = 546001;

    /// <summary>A record that holds a lower number starts the running event or period anew.</summary>
    public int EventTempID = 1;
    public int SignID = 1;

    public int FriendInvitationMaxCount = 20;

    /// <summary>In seconds.</summary>
    public int EveryDayTaskCoolDown = 1800;

    /// <summary>Diamonds for the first change of the player's name.</summary>
    public int ChangeNameAward = 50;

    [Key("TalVoShareCardServerTime")] public string TalVeShareCardServerTimeUrl = "";
    public string TalVoShareCardURL = "";

    // The tabs of the event panel: which are open, and at which place among them (a negative one stays where it is).
    public bool IsEventGiftRouletteOpen = true;
    public bool IsEventGiftLuxuryOpen = true;
    public bool IsEventGiftNewPlayerOpen = true;
    public bool IsEventGiftEveryWeekOpen = true;
    public bool IsEventGiftChristmasOpen;
    public bool IsEventGiftTempOpen;
    public bool IsEventGiftEveryDayTaskOpen = true;
    public bool IsEventGiftX9Open = true;

    public int EventGiftChristmas;
    public int EventGiftRoulette = 1;
    public int EventGiftStamina = 2;
    public int EventGiftLuxury = 3;
    public int EventGiftNewPlayer = 4;
    public int EventGiftEveryWeek = 5;
    public int EventGiftTemp = 6;
    public int EventGiftEveryDayTask = 7;
    public int EventGiftX9 = 8;
}

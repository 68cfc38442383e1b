namespace ClientCore;

// Set by "HotConfig", which may change between two starts.
public sealed partial class GameConfig
{
    /// <summary>How every purchase is paid; -1 leaves it to the platform.</summary>
    [Hot] public int DefaultPay = -1;

    // Which gift packs the map offers.
    [Hot] public bool IsGiftOpen = true;
    [Hot] public bool IsGiftStaminaOpen;
    [Hot] public bool IsGiftLimitTimeOpen;
    [Hot] public bool IsGiftItemsOpen;
    [Hot] public bool IsGiftFeedbackOpen;
    [Hot] public bool IsGiftRebackOpen;
    [Hot] public bool IsGiftNewOrOldLimitTime = true;
    [Hot] public bool IsGiftDiamondLimitTimeOpen = true;

    /// <summary>No gift window opens by itself; its button is always there.</summary>
    [Hot] public bool IsMarvaneDady;

    /// <summary>A level at which gifts are offered as they are to beginners.</summary>
    [Hot] public int IsGiftCloseLevel;

    /// <summary>First day of the winter parcel and the day after its last, every year, as mmdd.</summary>
    [Hot, Day(EveryYear = true)] public string ChristmasOpenTime = "1201";
    [Hot, Day(EveryYear = true, NotBefore = nameof(ChristmasOpenTime))] public string ChristmasOverTime = "1226";

    /// <summary>The same for days that give as many free turns of the wheel as a Sunday.</summary>
    [Hot, Day(EveryYear = true)] public string RouletteFeastOpenTime = "0127";
    [Hot, Day(EveryYear = true, NotBefore = nameof(RouletteFeastOpenTime))] public string RouletteFeastOverTime = "0203";

    /// <summary>What the update window opens.</summary>
    [Hot] public string UpdateApkURL = "";

    /// <summary>First day of the seven-day sign-in and the day after its last, as yyyymmdd.</summary>
    [Hot, Day] public string SevenDayOpenTime = "20170220";
    [Hot, Day(NotBefore = nameof(SevenDayOpenTime))] public string SevenDayOverTime = "20170303";

    /// <summary>A record that holds another version starts its seven days anew.</summary>
    [Hot] public int SevenDaySignVersion;

    /// <summary>A new version of the program has to be installed before the game goes on.</summary>
    [Hot] public bool bFoceUpdate;

    [Hot] public bool IsGiftExchangeEnable = true;
}

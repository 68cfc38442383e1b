using System.Runtime.CompilerServices;

namespace ClientCore;

/// <summary>Asks a player without a name of his own for one, on the map: twice at most, with two days between.</summary>
public static class NameNotice
{
    private const int Place = 60, Settled = 10, FirstDays = 3, MostOffers = 2, Pause = 2 * (int)SystemTime.SECONDS_PER_DAY;

    private static UserSetting User => GameRecord.User;
    private static int Now => SystemTime.Singleton.ServerTimeSecond;

    [ModuleInitializer]
    internal static void Add() => VisitNotices.Add(Place, IsDue, Ask);

    public static void Ask()
    {
        (User.lastShowChangeNameTime, User.changeNameShowCount) = (Now, User.changeNameShowCount + 1);
        GameRecord.Singleton.SaveUser(true);
        WMessageBox.Ask(MESSAGEBOX_TYPE.E_SHOW_CHANGE_NAME, () => SettingMain.Open(null));
    }

    public static bool IsDue() =>
        User.isChangeName == 0 && User.changeNameShowCount < MostOffers && Now - User.lastShowChangeNameTime >= Pause &&
        (User.level > Settled || User.rechargeCount >= 1 || HubDots.DaysPlayed >= FirstDays) && !File.Exists(SDK.strTalvoFile);
}
